// Which sheets and pictures there are: those that are known, and those that the sources name.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { OWN_PICTURES } from './features';
import frames from './frames.json';
import { FEATURES } from './pictures/features';
import { SHARED } from './pictures/shared';

/** "icon_[1-3]" is icon_1, icon_2, icon_3; "[10-30:10]" takes steps; leading zeros stay. */
export function expand(pattern: string): string[] {
  const found = /^(.*?)\[(\d+)-(\d+)(?::(\d+))?\](.*)$/.exec(pattern);
  if (!found) return [pattern];
  const [, head, from = '', to, step = '1', tail = ''] = found;
  const names: string[] = [];
  for (let n = Number(from); n <= Number(to); n += Number(step)) {
    for (const rest of expand(tail)) names.push(`${head}${String(n).padStart(from.length, '0')}${rest}`);
  }
  return names;
}

const named = (name: string) => (/_(png|jpg)$/.test(name) ? name : `${name}_png`);

export interface Names {
  /** Frames by sheet, both without what their resource names end in. */
  readonly sheets: ReadonlyMap<string, ReadonlySet<string>>;
  /** Resource names of pictures that stand alone. */
  readonly pictures: ReadonlySet<string>;
}

function* sources(folder: string): Generator<string> {
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = `${folder}/${entry.name}`;
    if (entry.isDirectory()) yield* sources(path);
    else if (/\.(ts|xml|json)$/.test(entry.name) && !entry.name.endsWith('.test.ts')) yield readFileSync(path, 'utf8');
  }
}

/** A number that the program fills in could be any of these. */
const FILLED = '[0-20]';

const FOLDERS = ['src', 'theme', 'content/tables', 'content/features'];

export function collect(): Names {
  const sheets = new Map<string, Set<string>>();
  const pictures = new Set<string>();
  const sheet = (name: string) => {
    const there = sheets.get(name) ?? new Set<string>();
    sheets.set(name, there);
    return there;
  };
  for (const [name, list] of Object.entries(frames)) {
    const there = sheet(name);
    for (const pattern of list.split(' ').filter(Boolean)) for (const frame of expand(pattern)) there.add(named(frame));
  }
  for (const known of [SHARED, FEATURES, ...OWN_PICTURES.map(([, { frames = {} }]) => frames)]) {
    for (const [name, list] of Object.entries(known)) {
      for (const frame of Object.keys(list)) sheet(name).add(named(frame));
    }
  }
  for (const folder of FOLDERS) {
    for (const text of sources(folder)) {
      const here = new Set<string>();
      const found = text.matchAll(/([A-Za-z]\w*)_json\b(?:\.([\w-]+(?:\$\{[^}]*\}[\w-]*)*))?/g);
      for (const [, name, frame] of found) {
        if (!name) continue;
        here.add(name);
        const there = sheet(name);
        if (frame)
          for (const one of expand(frame.replace(/\$\{[^}]*\}/g, FILLED))) if (/_(png|jpg)$/.test(one)) there.add(one);
      }
      for (const [, lone] of text.matchAll(/['"`>]([A-Za-z][\w-]*(?:\$\{[^}]*\}[\w-]*)*_(?:png|jpg))['"`<]/g)) {
        for (const one of expand((lone ?? '').replace(/\$\{[^}]*\}/g, FILLED))) {
          // It may lie on any of the sheets that the file speaks of, or stand alone.
          if (![...here].some((name) => sheet(name).has(one))) pictures.add(one);
          for (const name of here) sheet(name).add(one);
        }
      }
    }
  }
  return { sheets, pictures };
}
