// Several people may work in one tree, so some files are half written. A command that names folders, as
// `npm run unit -- src/items`, doesn't fail for a broken file outside them: it takes that file from the last commit, or
// leaves it out. A command that names no folder is strict.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

/** Each round finds broken files that are one import further away. After this many rounds, the command fails. */
const ROUNDS = 12;

// Each bundled tool has its own copy of this module. All copies share this map.
globalThis.takenBack ??= new Map();
/** File → its text in the last commit, or null when it is left out. */
const takenBack = globalThis.takenBack;

const local = (file) => relative('.', file).split(sep).join('/');
const named = process.argv.slice(2);
const own = named.filter((word) => word && existsSync(word)).map(local);
const isOwn = (file) => own.some((path) => !path || file === path || file.startsWith(`${path}/`));

/** Whether this command tolerates broken files outside the named folders. */
export const isLenient = named.length > 0;

function git(...words) {
  const { status, stdout } = spawnSync('git', words, { encoding: 'utf8', maxBuffer: 1 << 28 });
  return status === 0 ? stdout : null;
}

const committed = (file) => git('show', `HEAD:./${file}`);
const onDisk = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : null);
const isInWork = (file) => !isOwn(file) && !takenBack.has(file) && onDisk(file) !== committed(file);

/** The file as this command sees it; null when it is left out. */
export function readSource(file) {
  return takenBack.has(local(file)) ? takenBack.get(local(file)) : onDisk(file);
}

/** Replaces a file by its last commit or, if that is broken too, leaves it out. */
function takeBack(file, why) {
  if (!isLenient || isOwn(file) || /^\.\.|node_modules/.test(file) || takenBack.get(file) === null) return false;
  const text = isInWork(file) ? committed(file) : null;
  takenBack.set(file, text);
  console.warn(`${file} is ${text === null ? 'left out' : 'taken from HEAD'}: ${why.trim().split('\n')[0]}`);
  return true;
}

/** Repeats the build until it succeeds. After each failure, the files that caused it are replaced or left out. */
export async function despiteOthers(build) {
  if (isLenient) takeBackBrokenJson();
  for (let round = 1; ; round++) {
    try {
      return await build();
    } catch (error) {
      const culprits = isLenient && round < ROUNDS ? new Map((error.errors ?? [error]).flatMap(culpritsOf)) : [];
      if (![...culprits].filter(([file, why]) => takeBack(file, why)).length) throw error;
    }
  }
}

/** The sample reads JSON files only when it runs, so the bundler doesn't notice broken ones. */
function takeBackBrokenJson() {
  const changed = git('ls-files', '-mo', '--exclude-standard', '--', 'content/*.json') ?? '';
  for (const file of changed.split('\n').filter((name) => name && !takenBack.has(name))) {
    try {
      JSON.parse(onDisk(file) ?? '0');
    } catch (error) {
      takeBack(file, error.message);
    }
  }
}

function culpritsOf({ code, id, exporter, message, loc }) {
  const text = stripVTControlCharacters(message).replace(/^\[\w+\] (Error: )?/, '');
  const skins = [...text.matchAll(/((?:theme|src)\/[\w/.-]+):\d+: (.*)/g)].filter(() => code === 'PLUGIN_ERROR');
  if (skins.length) return skins.map(([, file, why]) => [file, why]);
  const at = id ?? loc?.file ?? /\[ ?(\S+?):\d+:\d+ ?\]/.exec(text)?.[1];
  if (!at) return [];
  const file = local(at);
  // An export may be missing because somebody is changing the file that had it, so that file is replaced first.
  if (code === 'MISSING_EXPORT' && exporter && isInWork(local(exporter))) {
    const name = /"(.+?)"/.exec(text)?.[1];
    const exported = new RegExp(`export (\\{[^}]*\\b|[a-z ]*)${name}\\b`);
    if (exported.test(committed(local(exporter)) ?? '')) return [[local(exporter), text]];
  }
  const target = code === 'UNRESOLVED_IMPORT' && fileOf(exporter ?? '', file);
  return [[target && isInWork(target) ? target : file, text]];
}

/** The path that an import leads to, even if there is no file. */
function fileOf(name, importer) {
  const ending = /\.(ts|mjs|json)$/.test(name) ? '' : '.ts';
  if (name.startsWith('.')) return local(join(dirname(importer), name + ending));
  if (!name.startsWith('#')) return null;
  return `${/^#(sandbox|content|test)\//.test(name) ? '' : 'src/'}${name.slice(1)}${ending}`;
}

/**
 * Finds the half-written file that threw while a bundle loaded, by the error's stack, and replaces it. Returns whether
 * there was one. `bundleAt` gives the path of a script that the stack names.
 */
export function takeBackThrower(stack, bundleAt = (path) => path) {
  for (const [, path, line] of stack.matchAll(
    /(?:file:\/\/\/?|http:\/\/[^/]+|[ (])((?:\w:)?[/\\][^\s():]+):(\d+):\d+/g,
  )) {
    const above = path.endsWith('.ts') ? [] : (onDisk(bundleAt(path)) ?? '').split('\n', Number(line));
    // In a bundle each module begins with its name.
    const source = path.endsWith('.ts') ? path : above.findLast((text) => /^\/\/ \S+\.\w+$/.test(text))?.slice(3);
    if (source && isOwn(local(source))) break;
    if (source && isInWork(local(source)) && takeBack(local(source), stack)) return true;
  }
  return false;
}

const FILES = '\0fallback:fs';

/** The file system as the sample sees it: with the replaced texts, and without the files that are left out. */
function files() {
  return `import * as fs from 'node:fs';
    import { resolve } from 'node:path';
    export * from 'node:fs';
    const texts = new Map(${JSON.stringify([...takenBack].map(([file, text]) => [resolve(file), text]))});
    export function readFileSync(file, options) {
      const text = texts.get(resolve(String(file)));
      return text == null ? fs.readFileSync(file, options) : options ? text : Buffer.from(text);
    }
    export const readdirSync = (folder, options) => fs.readdirSync(folder, options)
      .filter((entry) => texts.get(resolve(entry.parentPath ?? folder, entry.name ?? entry)) !== null);`;
}

/** A plugin by which the bundler reads the replaced texts. */
export function fallback() {
  if (!takenBack.size) return null;
  const leftOut = [...takenBack].filter(([, text]) => text === null).map(([file]) => file);
  return {
    name: 'fallback',
    resolveId(name, importer) {
      if (name === FILES.slice(1)) return FILES;
      const file = importer && !importer.startsWith('\0') && fileOf(name, importer);
      return takenBack.has(file) ? resolve(file) : null;
    },
    load(id) {
      if (id === FILES) return files();
      if (id.startsWith('\0') || id.includes('node_modules') || !/\.(ts|json)$/.test(id)) return null;
      // A file that imports something from one that is left out fails now, and is replaced in the next round.
      let text = readSource(id) ?? (id.endsWith('.json') ? '{}' : 'export {}');
      if (local(id).startsWith('content/')) text = text.replace("'node:fs'", `'${FILES.slice(1)}'`);
      const but = leftOut.map((file) => `, '!${relative(dirname(id), file).replace(/^(?!\.)/, './')}'`).join('');
      return text.replace(
        /(import\.meta\.glob(?:<.*>)?\(\s*)(?:\[([^\]]*?),?\s*\]|('[^']*'))/g,
        (_, call, list, one) => `${call}[${list ?? one}${but}]`,
      );
    },
  };
}
