import type { Plugin } from 'rolldown';

export function bundle(files: readonly string[], dir: string, plugins?: Plugin[]): Promise<void>;
export function bundleTool(file: string): Promise<string>;
export function skins(): Plugin;
