import type { Plugin } from 'rolldown';

export function bundle(files: readonly string[], dir: string, plugins?: Plugin[]): Promise<void>;
export function runTool(file: string): Promise<unknown>;
export function skins(): Plugin;
