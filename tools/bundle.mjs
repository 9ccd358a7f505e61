// TypeScript that runs in Node: bundled first, since one file loads faster than thousands.
import { readFileSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { rolldown } from 'rolldown';

const { devDependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const outside = Object.keys(devDependencies);

/** Packages for tools stay outside the bundle; those of the client come in, as they do in its own build. */
function external(id) {
  return id.startsWith('node:') || outside.some((name) => id === name || id.startsWith(`${name}/`));
}

/** Bundles the files into `dir`, each under its own path, and what they share into `dir`/chunks. */
export async function bundle(files, dir, plugins = []) {
  const input = Object.fromEntries(files.map((file) => [file.replace(/\.ts$/, ''), resolve(file)]));
  const build = await rolldown({ input, external, plugins, platform: 'node', tsconfig: resolve('tsconfig.json') });
  await build.write({ dir, sourcemap: true, entryFileNames: '[name].mjs', chunkFileNames: 'chunks/[name]-[hash].mjs' });
  await build.close();
}

export async function bundleTool(file) {
  const dir = resolve('.build', 'run', basename(file, '.ts'));
  await bundle([file], dir);
  return resolve(dir, file.replace(/\.ts$/, '.mjs'));
}
