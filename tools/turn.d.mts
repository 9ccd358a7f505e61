export function takeTurn(kind: 'tests' | 'browser' | 'alone'): Promise<void>;
