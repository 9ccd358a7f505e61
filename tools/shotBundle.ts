import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import type { Plugin, PluginContext } from 'rolldown';
import { writeBundle } from './bundle.mjs';

const PAGES = { 'index.html': 'src/boot/page/open.ts', 'test/gallery/index.html': 'test/gallery/gallery.ts' };
const ENTRY = '\0page';

/** Makes a folder to be served, whose pages are played by hand. Of the gallery it has only these pages. */
export async function bundleForShots(dir: string, galleryPages: readonly string[]): Promise<void> {
  const [client, gallery] = Object.values(PAGES).map((file) => `import(${JSON.stringify(resolve(file))})`);
  const plugin: Plugin = {
    name: 'shots',
    resolveId: { filter: { id: /^\0page$/ }, handler: (id) => id },
    load: {
      filter: { id: /^\0page$|\.page\.ts$|\?url$/ },
      handler(id) {
        if (id === ENTRY) {
          return `import { ready } from ${JSON.stringify(resolve('test/gallery/sitter.ts'))};
            ready.then(() => location.pathname.includes('gallery') ? ${gallery} : ${client});`;
        }
        if (id.endsWith('.ts')) return galleryPages.includes(basename(id, '.page.ts')) ? null : 'export {}';
        return fileAtAddress(this, id);
      },
    },
  };
  // Where the chunks are cut would otherwise decide in which order PixiJS learns of its parts.
  const output = { dir, strictExecutionOrder: true };
  await writeBundle(() => ({ input: { page: ENTRY }, plugins: [plugin], platform: 'browser' }), output);
  for (const file of Object.keys(PAGES)) {
    const html = readFileSync(file, 'utf8').replace(/(<script type="module" src=")[^"]*/, '$1/page.js');
    mkdirSync(dirname(join(dir, file)), { recursive: true });
    writeFileSync(join(dir, file), html);
  }
}

/** What `import address from 'FILE?url'` gives, with the file at that address. */
export function fileAtAddress(bundler: PluginContext, id: string): { code: string; moduleType: 'js' } {
  const file = id.slice(0, -'?url'.length);
  bundler.emitFile({ type: 'asset', fileName: basename(file), source: readFileSync(file) });
  return { code: `export default '/${basename(file)}'`, moduleType: 'js' };
}
