/*
 * Declares the types of the plain JavaScript in `fallback.mjs` for the TypeScript code that
 * imports it.
 */
import type { Plugin } from 'rolldown';

export const isLenient: boolean;
export function readSource(file: string): string | null;
export function despiteOthers<T>(build: () => Promise<T>): Promise<T>;
export function takeBackThrower(stack: string, bundleAt?: (path: string) => string): boolean;
export function fallback(): Plugin | null;
