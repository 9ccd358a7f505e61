// Bundles TypeScript so that it can run in Node. One file loads faster than thousands.
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, resolve, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { rolldown } from 'rolldown';
import { viteImportGlobPlugin } from 'rolldown/experimental';
import { despiteOthers, fallback, readSource, takeBackThrower } from './fallback.mjs';
import { recipes } from './recipes.mjs';

const { devDependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const outside = Object.keys(devDependencies);

/**
 * Whether a package stays outside of the bundle. That is so for the tools' packages. Those of the client are bundled,
 * as in its own build.
 */
function external(id) {
  return id.startsWith('node:') || outside.some((name) => id === name || id.startsWith(`${name}/`));
}

/** Bundles the files into `dir`, each under its own path, and what they share into `dir`/chunks. */
export async function bundle(files, dir, plugins = []) {
  const input = Object.fromEntries(files.map((file) => [file.replace(/\.ts$/, ''), resolve(file)]));
  const entries = new Set(Object.values(input));
  await writeBundle(() => ({ input, external, plugins: [recipes(), ...plugins], platform: 'node' }), {
    dir,
    sourcemap: true,
    entryFileNames: '[name].mjs',
    chunkFileNames: 'chunks/[name]-[hash].mjs',
    // Everything else goes into one chunk, which loads once for all entries. A single entry gets that chunk too.
    codeSplitting: { groups: [{ name: 'client', test: (id) => !entries.has(id) }] },
  });
}

/** Bundles our sources. Where the command allows it, files that others have broken are left out. */
export function writeBundle(makeOptions, output) {
  return despiteOthers(async () => {
    const { plugins = [], ...options } = makeOptions();
    const unresolved = [];
    const build = await rolldown({
      ...options,
      plugins: [fallback(), viteImportGlobPlugin(), skins(), ...plugins],
      tsconfig: resolve('tsconfig.json'),
      // All that the entries share goes into one chunk, however it is imported.
      checks: { ineffectiveDynamicImport: false, pluginTimings: false },
      // An import with "#" that leads nowhere would be taken for a package, and fail only when it runs.
      onLog: (level, log, usual) => (log.code === 'UNRESOLVED_IMPORT' ? unresolved.push(log) : usual(level, log)),
    });
    try {
      rmSync(output.dir, { recursive: true, force: true });
      // Minifying drops the code after a "throw", and with it all modules that follow a broken one.
      await build.write({ minify: false, ...output });
    } finally {
      await build.close();
    }
    if (unresolved.length) throw new AggregateError(unresolved, unresolved.map(({ message }) => message).join('\n'));
  });
}

/** The chunks that the entries of a bundle share. */
export function chunksIn(dir) {
  const folder = resolve(dir, 'chunks');
  const names = existsSync(folder) ? readdirSync(folder).filter((name) => /^client-.*\.mjs$/.test(name)) : [];
  return names.map((name) => pathToFileURL(resolve(folder, name)).href);
}

/** Runs a tool from a folder of its own, since somebody else may start the same tool at the same time. */
export async function runTool(file) {
  const dir = resolve('.build', 'run', `${basename(file, '.ts')}-${process.pid}`);
  const forget = () => rmSync(dir, { recursive: true, force: true });
  process.once('exit', forget);
  // PixiJS reads the browser's name while it loads, and Node 20 has none.
  globalThis.navigator ??= { userAgent: 'node' };
  for (let loaded = false; !loaded; ) {
    await bundle([file], dir);
    try {
      for (const chunk of chunksIn(dir)) await import(chunk);
      loaded = true;
    } catch (error) {
      if (!takeBackThrower(String(error?.stack))) throw error;
    }
  }
  const module = await import(pathToFileURL(resolve(dir, file.replace(/\.ts$/, '.mjs'))).href);
  forget();
  return module;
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
      const compiled = (await compiler).compileSkins('theme', 'src', readSource);
      for (const file of compiled.files) this.addWatchFile(resolve(file));
      if (compiled.faults.length) this.error(compiled.faults.join('\n'));
      const folder = `theme${id.slice(SKINS.length)}/`;
      const wanted = compiled.skins.filter(({ file }) => file.startsWith(folder));
      const table = JSON.stringify(Object.fromEntries(wanted.map(({ name, node }) => [name, node])));
      // Browsers read this several times faster than the same as an object literal.
      return { code: `export default JSON.parse(${JSON.stringify(table)})`, moduleType: 'js' };
    },
    /** Vite only watches files that it has read, so it wouldn't notice a new skin. */
    configureServer({ watcher, moduleGraph }) {
      watcher.on('all', (_, file) => {
        if (!file.startsWith(resolve('theme') + sep)) return;
        for (const [id, module] of moduleGraph.idToModuleMap)
          if (id.startsWith(SKINS)) moduleGraph.invalidateModule(module);
      });
    },
  };
}
