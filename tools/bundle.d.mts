/*
 * Gives types to the exports of bundle.mjs, which is plain JavaScript, so that the TypeScript
 * tools can import them with checked arguments.
 */
import type { InputOptions, OutputOptions, Plugin } from 'rolldown';

export function bundle(files: readonly string[], dir: string, plugins?: Plugin[]): Promise<void>;
export function writeBundle(
  makeOptions: () => Omit<InputOptions, 'plugins'> & { plugins?: Plugin[] },
  output: OutputOptions & { dir: string },
): Promise<void>;
export function chunksIn(dir: string): string[];
export function runTool(file: string): Promise<unknown>;
export function skins(): Plugin;
