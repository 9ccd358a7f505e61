// Gathers the sample's rows, texts and titles by id from all files that define some.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { isDeepStrictEqual } from 'node:util';

/** The texts and the windows' titles are gathered like tables, under these names. */
export const TEXTS = 'texts';
export const TITLES = 'titles';

export interface Source {
  readonly table: string;
  readonly file: string;
  read(): object;
}

const PLACES: readonly (readonly [place: RegExp, table?: string])[] = [
  [/\/tables\/(\w+)\.json$/],
  [/\/texts(\/[^/]+)?\.json$/, TEXTS],
  [/\/titles\.json$/, TITLES],
];

export function jsonSources(root = 'content'): Source[] {
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  return files.sort().flatMap((name) => {
    const file = `${root}/${name}`;
    for (const [place, table] of PLACES) {
      const found = place.exec(`/${name}`);
      if (found) return { table: table ?? found[1], file, read: () => JSON.parse(readFileSync(file, 'utf8')) };
    }
    return [];
  });
}

/** "file(line)", where the id can be found in the file as it is written. */
function placeOf(file: string, id: string): string {
  const lines = existsSync(file) ? readFileSync(file, 'utf8').split('\n') : [];
  const line = lines.findIndex((text) => text.trimStart().startsWith(`"${id}":`));
  return `${file}(${Math.max(line, 0) + 1})`;
}

/** A faulty file loses only its own rows, so that the others can go on working on the same sample. */
export function merge(sources: readonly Source[]): { rows: Record<string, unknown>; faults: string[] } {
  const rows: Record<string, unknown> = {};
  const origins = new Map<string, string>();
  const faults: string[] = [];
  for (const { table, file, read } of sources) {
    try {
      for (const [id, row] of Object.entries(read())) {
        const first = origins.get(id);
        if (!first) {
          origins.set(id, file);
          rows[id] = row;
        } else if (!isDeepStrictEqual(rows[id], row)) {
          faults.push(`${placeOf(file, id)}: ${id} of ${table} is defined differently in ${placeOf(first, id)}`);
        }
      }
    } catch (error) {
      faults.push(`${file}(1): ${error}`);
    }
  }
  return { rows, faults };
}
