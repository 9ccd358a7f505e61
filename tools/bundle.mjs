// TypeScript that runs in Node: bundled first, since one file loads faster than thousands.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync } from 'node:fs';
import { basename, resolve, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { rolldown } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';

const { devDependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const outside = Object.keys(devDependencies);

/** Packages for tools stay outside the bundle; those of the client come in, as they do in its own build. */
function external(id) {
  return id.startsWith('node:') || outside.some((name) => id === name || id.startsWith(`${name}/`));
}

/** Bundles the files into `dir`, each under its own path, and what they share into `dir`/chunks. */
export async function bundle(files, dir, plugins = []) {
  const input = Object.fromEntries(files.map((file) => [file.replace(/\.ts$/, ''), resolve(file)]));
  const entries = new Set(Object.values(input));
  const build = await rolldown({
    input,
    external,
    plugins: [viteImportGlobPlugin(), skins(), recipes(), ...plugins],
    platform: 'node',
    tsconfig: resolve('tsconfig.json'),
    // All that the entries share goes into one chunk, however it is imported.
    checks: { ineffectiveDynamicImport: false },
  });
  await build.write({
    dir,
    sourcemap: true,
    entryFileNames: '[name].mjs',
    chunkFileNames: 'chunks/[name]-[hash].mjs',
    // What the entries share is loaded once, also when there is only one of them today.
    codeSplitting: { groups: [{ name: 'client', test: (id) => !entries.has(id) }] },
  });
  await build.close();
}

/** Runs a tool from a folder of its own: others may start the same one while it is being written. */
export async function runTool(file) {
  const dir = resolve('.build', 'run', `${basename(file, '.ts')}-${process.pid}`);
  const forget = () => rmSync(dir, { recursive: true, force: true });
  process.once('exit', forget);
  await bundle([file], dir);
  const module = await import(pathToFileURL(resolve(dir, file.replace(/\.ts$/, '.mjs'))).href);
  forget();
  return module;
}

/**
 * Tells the sample by which recipes it draws. By the time it runs, their files may have changed, and what it keeps on
 * disk would be taken for the work of the new ones.
 */
function recipes() {
  const sources = new Map();
  return {
    name: 'recipes',
    transform: { filter: { id: /[\\/]content[\\/]/ }, handler: (code, id) => void sources.set(id, code) },
    generateBundle(_, files) {
      const version = createHash('md5')
        .update(JSON.stringify([...sources].sort()))
        .digest('hex');
      for (const file of Object.values(files)) {
        if (file.type === 'chunk') file.code = file.code.replace('__RECIPES__', version);
      }
    },
  };
}

const SKINS = '\0virtual:skins';
let compiler;

/**
 * `import skins from 'virtual:skins'` gives the theme, checked and compiled; 'virtual:skins/login' only what
 * lies in that folder of it.
 */
export function skins() {
  return {
    name: 'skins',
    resolveId: (id) => (id.startsWith('virtual:skins') ? `\0${id}` : null),
    async load(id) {
      if (!id.startsWith(SKINS)) return null;
      // The compiler is the client's own code, so it has to be bundled itself before it can run here.
      compiler ??= runTool('tools/compileSkins.ts');
      const compiled = (await compiler).compileSkins();
      for (const file of compiled.files) this.addWatchFile(resolve(file));
      if (compiled.faults.length) this.error(compiled.faults.join('\n'));
      const folder = `theme${id.slice(SKINS.length)}/`;
      const wanted = compiled.skins.filter(({ file }) => file.split(sep).join('/').startsWith(folder));
      const table = JSON.stringify(Object.fromEntries(wanted.map(({ name, node }) => [name, node])));
      // Browsers read this several times faster than the same as an object literal.
      return { code: `export default JSON.parse(${JSON.stringify(table)})`, moduleType: 'js' };
    },
    /** Vite would only notice changes of the files that were there before. */
    configureServer({ watcher, moduleGraph }) {
      watcher.on('all', (_, file) => {
        if (!file.startsWith(resolve('theme') + sep)) return;
        for (const [id, module] of moduleGraph.idToModuleMap)
          if (id.startsWith(SKINS)) moduleGraph.invalidateModule(module);
      });
    },
  };
}
