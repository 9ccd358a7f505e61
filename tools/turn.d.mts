/**
 * Types the turn taking for TypeScript callers: the promise resolves once this process holds a
 * port, and no call gives it back.
 */
export function takeTurn(kind: 'tests' | 'browser'): Promise<void>;
