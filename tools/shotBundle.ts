import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import type { Plugin, PluginContext } from 'rolldown';
import { writeBundle } from './bundle.mjs';

const PAGES = { 'index.html': 'src/boot/page/open.ts', 'test/gallery/index.html': 'test/gallery/gallery.ts' };
const ENTRY = '\0page';

/**
 * Bundles the pages for pictures into a folder that can be served. Of the gallery only the named pages are included.
 */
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
  // The modules of PixiJS register its parts while they are loaded, so they have to run in the order of the imports.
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
