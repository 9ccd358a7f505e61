// The sample's side of the web server: whatever the client asks for below /resource/ is made here.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import type { Canvas } from '@napi-rs/canvas';
import { fontFile, rendered } from './brush/canvas';
import { clipSheet } from './clips';
import { digits } from './digits';
import { collect } from './names';
import { addressOf } from './pictures/addresses';
import { resourceConfiguration } from './resources';
import { arrange, drawSheet, type Sheet, sheetOf } from './sheets';
import { sound } from './sounds';
import { packTables, packWords } from './tables';
import tips from './tips.json';

export interface Produced {
  readonly type: string;
  readonly body: Buffer;
}

const names = collect(['src', 'theme', 'content/tables']);

/** Changes whenever a recipe, a table or a name in the sources does, and with it all that was kept of them. */
export const recipeVersion: string = version();

function version(): string {
  // The bundler writes here what stands for the recipes that it has read.
  const hash = createHash('md5').update('__RECIPES__');
  const files = (folder: string): string[] =>
    readdirSync(folder, { withFileTypes: true })
      .flatMap((entry) => (entry.isDirectory() ? files(`${folder}/${entry.name}`) : [`${folder}/${entry.name}`]))
      .sort();
  for (const file of files('content')) if (file.endsWith('.json')) hash.update(readFileSync(file));
  hash.update(JSON.stringify([[...names.sheets].map(([name, frames]) => [name, [...frames]]), [...names.pictures]]));
  return hash.digest('hex').slice(0, 12);
}

const json = (value: unknown): Produced => ({ type: 'application/json', body: Buffer.from(JSON.stringify(value)) });
const bytes = (body: Buffer): Produced => ({ type: 'application/octet-stream', body });

async function encoded(canvas: Canvas, ending = 'png'): Promise<Produced> {
  return ending === 'jpg'
    ? { type: 'image/jpeg', body: await canvas.encode('jpeg', 88) }
    : { type: 'image/png', body: await canvas.encode('png') };
}

/** A sheet is two files: where its frames lie, and their picture. */
function half(name: string, ending: string, sheet: Sheet): Produced | Promise<Produced> {
  if (ending !== 'json') return encoded(drawSheet(sheet));
  const frames = sheet.places.map(({ name, x, y, picture: { w, h } }) => [name, { x, y, w, h }]);
  return json({ file: `${name}.png`, frames: Object.fromEntries(frames) });
}

type Maker = (name: string, ending: string) => Produced | Promise<Produced> | null;

/** Folders whose files are not pictures by address. */
const FOLDERS: Record<string, Maker> = {
  'assets/sheet': (name, ending) => {
    const frames = names.sheets.get(name);
    return frames ? half(name, ending, sheetOf(name, [...frames])) : null;
  },
  'assets/digits': (name, ending) => half(name, ending, arrange(digits(name))),
  'assets/font': () => ({ type: 'font/woff2', body: readFileSync(fontFile('Song')) }),
  'assets/config': (name) => bytes(name === 'res_mpt' ? packTables() : packWords()),
};

/** The file at a path below /resource/, or null where there is none. */
export async function produce(path: string): Promise<Produced | null> {
  if (path === 'default.res.json') return json(resourceConfiguration(names));
  if (path === 'assets/progress_tips.json') return json(tips);
  const [, folder = '', name = '', ending = ''] = /^(.*)\/([^/]*)\.(\w+)$/.exec(path) ?? [];
  const make = FOLDERS[folder];
  if (make) return make(name, ending);
  if (/^(mp3|wav|ogg|m4a)$/.test(ending)) return { type: 'audio/wav', body: sound(name) };
  if (ending === 'json') return json(clipSheet(`${folder}/${name}`).description);
  // The sheet of a clip stands beside its description; both come from folders of their own.
  if (/\/(effect|model|body)\//.test(path) && ending === 'png') {
    return encoded(drawSheet(clipSheet(`${folder}/${name}`).sheet));
  }
  return ending === 'png' || ending === 'jpg' ? encoded(rendered(addressOf(path)), ending) : null;
}
