// npm run build: makes dist/, what an operator uploads.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { relative } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, type Rollup } from 'vite';
import { MAPS } from './maps';
import { configurationFile, configurationName, exampleKeys, readSettings, withSettings } from './settings';

/** The most bytes, compressed, that may be loaded before the first screen. On a slow line they take two seconds. */
const FIRST_BUNDLE = 350 * 1024;
/**
 * The most bytes, compressed, that may be loaded during the login. If there were more, the player would have to wait
 * after it.
 */
const SECOND_BUNDLE = 1.2 * 1024 * 1024;
/** The source maps of this many builds are kept, 15 MB each. */
const BUILDS = 20;

// Read before anything is built, so that a mistake in the settings leaves the last build whole.
const settings = readSettings();
const { output } = (await build({
  logLevel: 'warn',
  // Switches off Vite's own warning about sizes. The limits above are checked below.
  build: { chunkSizeWarningLimit: Number.POSITIVE_INFINITY, sourcemap: 'hidden' },
})) as Rollup.RollupOutput;

const name = new Date().toISOString().replace(/[-:]|\..*/g, '');
keepMaps();
const { level, pages } = settings;
const html = readFileSync('dist/index.html', 'utf8');
writeFileSync('dist/index.html', withSettings(html, { level, ...pages[level], build: name }));
writeFileSync(`dist/${configurationName(level)}`, configurationFile(settings));
const borrowed = exampleKeys(settings);
if (borrowed.length) {
  console.warn(`not for players: this build has the example's keys. Set in settings.json: ${borrowed.join(', ')}`);
}

const scripts = new Map(output.flatMap((file) => (file.type === 'chunk' ? [[file.fileName, file]] : [])));
const size = (file: string) => gzipSync(readFileSync(`dist/${file}`)).length;
const kilobytes = (bytes: number) => `${(bytes / 1024).toFixed(0)} KB`;

/** Moves the source maps out of `dist/`, so that `npm run trace` finds them and no player does. */
function keepMaps(): void {
  const folder = `${MAPS}/${name}`;
  mkdirSync(folder, { recursive: true });
  for (const file of readdirSync('dist/assets').filter((file) => file.endsWith('.map'))) {
    renameSync(`dist/assets/${file}`, `${folder}/${file}`);
  }
  for (const old of readdirSync(MAPS).sort().slice(0, -BUILDS)) rmSync(`${MAPS}/${old}`, { recursive: true });
}

/** A script with everything that it imports, except for dynamic imports. All of this is loaded together. */
function together(file: string, all = new Set<string>()): Set<string> {
  if (all.has(file)) return all;
  all.add(file);
  for (const name of scripts.get(file)?.imports ?? []) together(name, all);
  return all;
}

const page = [...scripts.values()].find(({ isEntry }) => isEntry)!;
const opened = together(page.fileName);
// The page starts the client by a dynamic import, which the first screen needs too.
const first = new Set([page.fileName, ...page.dynamicImports].flatMap((file) => [...together(file)]));
const total = [...first].reduce((sum, file) => sum + size(file), 0);
console.log(`the page alone: ${kilobytes([...opened].reduce((sum, file) => sum + size(file), 0))} compressed`);
console.log(`first bundle: ${kilobytes(total)} compressed (at most ${kilobytes(FIRST_BUNDLE)})`);
const later = [...scripts.values()].filter(({ fileName }) => !first.has(fileName));
const laterTotal = later.reduce((sum, { fileName }) => sum + size(fileName), 0);
console.log(`second bundle: ${kilobytes(laterTotal)} compressed: ${byRoom(later, laterTotal)}`);
if (laterTotal > SECOND_BUNDLE) console.warn(`warning: the second bundle is above ${kilobytes(SECOND_BUNDLE)}`);

/** Only whole files are compressed. A room's share of them is estimated from how well its own code compresses. */
function byRoom(chunks: readonly Rollup.OutputChunk[], whole: number): string {
  const rooms = new Map<string, string>();
  for (const [id, { code }] of chunks.flatMap(({ modules }) => Object.entries(modules))) {
    const room = id.includes('virtual:skins')
      ? 'skins'
      : (/^src[/\\](\w+)[/\\]/.exec(relative('.', id))?.[1] ?? 'others');
    rooms.set(room, (rooms.get(room) ?? '') + (code ?? ''));
  }
  const weights = [...rooms].map(([room, code]) => ({ room, weight: gzipSync(code).length }));
  const sum = weights.reduce((all, { weight }) => all + weight, 0);
  weights.sort((a, b) => b.weight - a.weight);
  return weights.map(({ room, weight }) => `${room} ${kilobytes((whole * weight) / sum)}`).join(', ');
}

process.exit(total > FIRST_BUNDLE ? 1 : 0);
