import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import type { Plugin } from 'rolldown';
import { writeBundle } from './bundle.mjs';
import { fileAtAddress } from './shotBundle';

const PAGES = ['index.html', 'test/bench/index.html'];
const SOURCE = /\/?((?:\.\/)?src\/[^"']*)\.ts(?=["'])/g;

/**
 * Bundles these sources into a folder that can be served. Each script gets the path of its source, ending in `.js`.
 * Without this, the browser would request thousands of files, which takes minutes on a busy machine.
 */
export async function bundleForBench(dir: string, files: readonly string[]): Promise<void> {
  const pages = PAGES.map((file) => ({ file, html: readFileSync(file, 'utf8') }));
  const scripts = pages.flatMap(({ html }) => [...html.matchAll(SOURCE)].map(([, path]) => `${path}.ts`));
  const entries = [...scripts, ...files].map((file) => file.replace('./', ''));
  const input = Object.fromEntries(entries.map((file) => [file.replace(/\.ts$/, ''), resolve(file)]));
  const plugin: Plugin = {
    name: 'bench',
    load: {
      filter: { id: /\?url$/ },
      handler(id) {
        return fileAtAddress(this, id);
      },
    },
  };
  // The modules of PixiJS register its parts while they are loaded, so they have to run in the order of the imports.
  const output = {
    dir,
    strictExecutionOrder: true,
    entryFileNames: '[name].js',
    chunkFileNames: 'chunks/[name]-[hash].js',
  };
  await writeBundle(() => ({ input, plugins: [plugin], platform: 'browser' }), output);
  for (const { file, html } of pages) {
    mkdirSync(dirname(join(dir, file)), { recursive: true });
    writeFileSync(join(dir, file), html.replace(SOURCE, '/$1.js').replaceAll('/./', '/'));
  }
}
