// The sample's side of the web server: whatever the client asks for below /resource/ is made here.
import { isPlain, rendered, webp } from './brush/canvas';
import { Cache, digest } from './cache';
import { digits } from './digits';
import { packMap } from './features/warmap/packMap';
import { characters, cutFont } from './font';
import { seenBy, takeLooks } from './lookUp';
import { collect } from './names';
import { addressRecipe, clipRecipe, frameRecipe, isClip, soundRecipe } from './recipes';
import { resourceConfiguration } from './resources';
import { arrange, drawSheet, type Sheet } from './sheets';
import { packTables, packWords, rowsOf, tables } from './tables';
import tips from './tips.json';

interface Produced {
  readonly type: string;
  readonly body: Buffer;
}

const names = collect();
const cache = new Cache('.build/content');

/** The bundler fills this in: for each module a hash of its code and imports, and the tables that these read. */
const MODULES: Record<string, [code: string, ...tables: string[]]> = JSON.parse('__RECIPES__');
/** Table values that recipes looked up while their modules loaded. Any picture may depend on them. */
const seenByAll = takeLooks().map(seenBy);

/** Changes whenever any of the sample's files may have changed. */
export const recipeVersion: string = digest([MODULES, [...tables()], resourceConfiguration(names)]).slice(0, 12);

/**
 * Pictures that were asked for and have no drawing of their own: addresses as `produce` got them, and frames as
 * "sheet_json.frame_png". Of a sheet that was asked for, all such frames are here, also those that nobody uses.
 */
export const plainTiles = new Set<string>();

function versionOf(file: string): string {
  const [code, ...read] = MODULES[file];
  return digest([code, read.map((table) => rowsOf(table))]);
}

/** Call this right after the recipes are chosen: values looked up since the last call count as theirs. */
async function kept(type: string, what: unknown, files: readonly string[], make: () => Buffer | Promise<Buffer>) {
  const madeFrom = [what, [...new Set(files)].map(versionOf), takeLooks().map(seenBy), seenByAll];
  return { type, body: await cache.get(madeFrom, make) };
}

const json = (value: unknown): Produced => ({ type: 'application/json', body: Buffer.from(JSON.stringify(value)) });
const bytes = (body: Buffer): Produced => ({ type: 'application/octet-stream', body });

const spotsOf = ({ places }: Sheet) =>
  Object.fromEntries(places.map(({ name, x, y, picture: { w, h } }) => [name, { x, y, w, h }]));

/** All pictures are WebP files, whatever their addresses end in. */
const sheetPicture = (path: string, sheet: Sheet, files: readonly string[]) =>
  kept('image/webp', [path, spotsOf(sheet)], ['content/sheets.ts', ...files], () => webp(drawSheet(sheet), 'cutOut'));

/** A sheet is two files: where its frames lie, and their picture. */
function half({ path, name, ending }: Asked, sheet: Sheet, files: readonly string[]): Produced | Promise<Produced> {
  return ending === 'json' ? json({ file: `${name}.png`, frames: spotsOf(sheet) }) : sheetPicture(path, sheet, files);
}

interface Asked {
  readonly path: string;
  readonly name: string;
  readonly ending: string;
}

type Maker = (asked: Asked) => Produced | Promise<Produced> | null;

const sheetFile: Maker = (asked) => {
  const frames = names.sheets.get(asked.name);
  if (!frames) return null;
  const recipes = [...frames].map((frame) => ({ frame, ...frameRecipe(frame, asked.name) }));
  for (const { frame, made } of recipes) if (isPlain(made)) plainTiles.add(`${asked.name}_json.${frame}`);
  const files = recipes.map(({ file }) => file);
  return half(asked, arrange(recipes.map(({ frame, made }) => [frame, made])), files);
};

const clipFile: Maker = ({ path, ending }) => {
  const { file, made } = clipRecipe(path.replace(/\.\w+$/, ''));
  return ending === 'json' ? json(made.description) : sheetPicture(path, made.sheet, [file]);
};

const pictureFile: Maker = ({ path, ending }) => {
  const { file, made } = addressRecipe(path);
  if (isPlain(made)) plainTiles.add(path);
  const files = ['content/brush/canvas.ts', file];
  return kept('image/webp', path, files, () => webp(rendered(made), ending === 'jpg' ? 'painting' : 'cutOut'));
};

const soundFile: Maker = ({ path, name }) => {
  const { file, made } = soundRecipe(name);
  return kept('audio/wav', path, ['content/sounds.ts', file], made);
};

let written: string | undefined;
let packed: Buffer | undefined;
let packedMap: Buffer | undefined;

/** The folders whose files aren't single pictures, each with the function that makes its files. */
const FOLDERS: Record<string, Maker> = {
  'assets/sheet': sheetFile,
  'assets/digits': (asked) => half(asked, arrange(digits(asked.name)), ['content/digits.ts']),
  'assets/font': () => {
    written ??= characters();
    const text = written;
    return kept('font/woff', text, ['content/font.ts'], () => cutFont(text));
  },
  'assets/config': ({ name }) => {
    if (name === 'map_xx') {
      packedMap ??= packMap();
      return bytes(packedMap);
    }
    packed ??= packTables();
    return bytes(name === 'res_mpt' ? packed : packWords());
  },
};

/** The file at a path below /resource/, or null where there is none. */
export async function produce(path: string): Promise<Produced | null> {
  if (path === 'default.res.json') return json(resourceConfiguration(names));
  if (path === 'assets/progress_tips.json') return json(tips);
  const [, folder = '', name = '', ending = ''] = /^(.*)\/([^/]*)\.(\w+)$/.exec(path) ?? [];
  const asked = { path, name, ending };
  takeLooks();
  if (Object.hasOwn(FOLDERS, folder)) return FOLDERS[folder](asked);
  if (/^(mp3|wav|ogg|m4a)$/.test(ending)) return soundFile(asked);
  if (isClip(path)) return clipFile(asked);
  return ending === 'png' || ending === 'jpg' ? pictureFile(asked) : null;
}
