// The sample's side of the web server: whatever the client asks for below /resource/ is made here.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import type { Canvas } from '@napi-rs/canvas';
import { fontFile, rendered } from './brush/canvas';
import { collect } from './names';
import { addressOf } from './pictures/addresses';
import { frameOf } from './pictures/find';
import { resourceConfiguration } from './resources';
import { drawSheet, type Sheet, sheetOf } from './sheets';

export interface Produced {
  readonly type: string;
  readonly body: Buffer;
}

const names = collect(['src', 'theme', 'content/tables']);

/** Changes whenever a recipe, a table or a name in the sources does, and with it all that was kept of them. */
export const recipeVersion: string = version();

function version(): string {
  const hash = createHash('md5');
  const files = (folder: string): string[] =>
    readdirSync(folder, { withFileTypes: true })
      .flatMap((entry) => (entry.isDirectory() ? files(`${folder}/${entry.name}`) : [`${folder}/${entry.name}`]))
      .sort();
  for (const file of files('content')) if (!file.endsWith('.test.ts')) hash.update(readFileSync(file));
  hash.update(JSON.stringify([[...names.sheets].map(([name, frames]) => [name, [...frames]]), [...names.pictures]]));
  return hash.digest('hex').slice(0, 12);
}

const json = (value: unknown): Produced => ({ type: 'application/json', body: Buffer.from(JSON.stringify(value)) });

async function encoded(canvas: Canvas, jpeg = false): Promise<Produced> {
  return jpeg
    ? { type: 'image/jpeg', body: await canvas.encode('jpeg', 88) }
    : { type: 'image/png', body: await canvas.encode('png') };
}

const sheetFile = (name: string, sheet: Sheet): Produced =>
  json({
    file: `${name}.png`,
    frames: Object.fromEntries(
      sheet.places.map(({ name: frame, x, y, picture }) => [frame, { x, y, w: picture.w, h: picture.h }]),
    ),
  });

type Maker = (name: string, ending: string, path: string) => Produced | Promise<Produced> | null;

/** By the folder that a file lies in; the rest are pictures by address. */
const FOLDERS: Record<string, Maker> = {
  'assets/sheet': (name, ending) => {
    const frames = names.sheets.get(name);
    if (!frames) return null;
    const sheet = sheetOf(name, [...frames]);
    return ending === 'json' ? sheetFile(name, sheet) : encoded(drawSheet(sheet));
  },
  'assets/picture': (name, ending) => encoded(rendered(frameOf(name)), ending === 'jpg'),
  'assets/font': () => ({ type: 'font/woff2', body: readFileSync(fontFile('Song')) }),
};

/** The file at a path below /resource/, or null where there is none. */
export async function produce(path: string): Promise<Produced | null> {
  if (path === 'default.res.json') return json(resourceConfiguration(names));
  const [, folder = '', name = '', ending = ''] = /^(.*)\/([^/]*)\.(\w+)$/.exec(path) ?? [];
  const make = FOLDERS[folder];
  if (make) return make(name, ending, path);
  if (ending === 'png' || ending === 'jpg') return encoded(rendered(addressOf(path)), ending === 'jpg');
  return null;
}
