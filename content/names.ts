// Lists all sheets and pictures: those that have a recipe, and those that the sources name.
import { OWN_PICTURES } from './features';
import frames from './frames.json';
import { FEATURES } from './pictures/features';
import { SHARED } from './pictures/shared';
import { textsIn } from './textsIn';

/** "icon_[1-3]" is icon_1, icon_2, icon_3; leading zeros stay. */
function expand(pattern: string): string[] {
  const found = /^(.*?)\[(\d+)-(\d+)\](.*)$/.exec(pattern);
  if (!found) return [pattern];
  const [, head, from = '', to, tail = ''] = found;
  const names: string[] = [];
  for (let n = Number(from); n <= Number(to); n++) {
    for (const rest of expand(tail)) names.push(`${head}${String(n).padStart(from.length, '0')}${rest}`);
  }
  return names;
}

const named = (name: string) => (/_(png|jpg)$/.test(name) ? name : `${name}_png`);

export interface Names {
  /** Frames by sheet. A sheet's name stands here without `_json`. */
  readonly sheets: ReadonlyMap<string, ReadonlySet<string>>;
  /** Resource names of pictures that stand alone. */
  readonly pictures: ReadonlySet<string>;
}

const FOLDERS = ['src', 'theme', 'content/tables', 'content/features'];

type Sheets = Map<string, Set<string>>;

function sheetOf(sheets: Sheets, name: string): Set<string> {
  const there = sheets.get(name) ?? new Set<string>();
  sheets.set(name, there);
  return there;
}

/** The frames that have a recipe by name, and those in `frames.json`, whose names the program puts together. */
function listedFrames(): Sheets {
  const sheets: Sheets = new Map();
  for (const [name, list] of Object.entries(frames)) {
    for (const frame of list.split(' ').flatMap(expand)) sheetOf(sheets, name).add(named(frame));
  }
  for (const known of [SHARED, FEATURES, ...OWN_PICTURES.map(([, { frames = {} }]) => frames)]) {
    for (const [name, list] of Object.entries(known)) {
      for (const frame of Object.keys(list)) sheetOf(sheets, name).add(named(frame));
    }
  }
  return sheets;
}

/**
 * The frames meant by a name with `${…}` in it. Usually that is a number from 0 to 20; if frames of that kind are
 * listed, only those exist.
 */
function spelledOut(name: string, listed: ReadonlySet<string>): string[] {
  const parts = name.split(/\$\{[^}]*\}/);
  const pattern = new RegExp(`^${parts.join('\\w*')}$`);
  if (parts.length > 2 || (parts.length === 2 && [...listed].some((frame) => pattern.test(frame)))) return [];
  return expand(parts.join('[0-20]'));
}

export function collect(): Names {
  const listed = listedFrames();
  const sheets: Sheets = new Map([...listed].map(([name, list]) => [name, new Set(list)]));
  const pictures = new Set<string>();
  const texts = FOLDERS.flatMap((folder) => [...textsIn(folder)]);
  const spokenOf = texts.map((text) => {
    const found = text.matchAll(/(?<![\w}])([A-Za-z]\w*)_json\b(?:\.([\w-]+(?:\$\{[^}]*\}[\w-]*)*))?/g);
    return [...found].map(([, name, frame = '']) => {
      const there = sheetOf(sheets, name);
      if (/_(png|jpg)$/.test(frame)) for (const one of spelledOut(frame, sheetOf(listed, name))) there.add(one);
      return there;
    });
  });
  texts.forEach((text, at) => {
    const here = new Set(spokenOf[at]);
    const there = new Set([...here].flatMap((frames) => [...frames]));
    const found = text.matchAll(/['"`>]([A-Za-z][\w-]*(?:\$\{[^}]*\}[\w-]*)*_(?:png|jpg))['"`<]/g);
    // A name that isn't on one of the sheets that this file mentions may be a frame of any of them, or a picture of its
    // own. So it is added as both.
    for (const one of [...found].flatMap(([, name]) => spelledOut(name, there)).filter((one) => !there.has(one))) {
      pictures.add(one);
      for (const frames of here) frames.add(one);
    }
  });
  return { sheets, pictures };
}
