// The configuration tables, packed into the one file that the client unpacks at its start.
import { readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { deflateSync } from 'node:zlib';
import unworded from './texts/unworded.json';

const FOLDER = 'content/tables';
const TEXTS = 'content/texts';

type Row = Record<string, unknown>;
export type Table = Record<string, Row>;

/** Tables whose rows follow from a rule. */
const computed = import.meta.glob<{ default: Table }>('./tables/*.ts', { eager: true });

const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
const within = (folder: string) => readdirSync(folder).filter((file) => file.endsWith('.json'));

/** All texts by id. An id that is in use and has no wording yet shows itself. */
function language(): Table {
  const words = Object.assign(
    {},
    ...within(TEXTS)
      .filter((file) => file !== 'unworded.json')
      .map((file) => read(`${TEXTS}/${file}`)),
  );
  const table: Table = {};
  for (const id of unworded) table[id] = { word: `〔${id}〕` };
  for (const [id, word] of Object.entries(words)) table[id] = { word };
  return table;
}

/** By name: one for each file in the folder, and the texts. */
export function tables(): Map<string, Table> {
  const all = new Map<string, Table>([['language', language()]]);
  for (const file of within(FOLDER)) all.set(file.slice(0, -'.json'.length), read(`${FOLDER}/${file}`));
  for (const [file, table] of Object.entries(computed)) all.set(basename(file, '.ts'), table.default);
  return all;
}

/** A text behind the number of its bytes. */
export function counted(text: string): Buffer {
  const bytes = Buffer.from(text);
  const length = Buffer.alloc(2);
  length.writeUInt16LE(bytes.length);
  return Buffer.concat([length, bytes]);
}

/** Name and body, each behind its length; the client drops the last five characters of the name. */
export function packTables(all: ReadonlyMap<string, unknown> = tables()): Buffer {
  const parts: Buffer[] = [];
  for (const [table, value] of all) {
    const body = Buffer.from(JSON.stringify(value));
    const length = Buffer.alloc(4);
    length.writeInt32LE(body.length);
    parts.push(counted(`${table}.json`), length, body);
  }
  return deflateSync(Buffer.concat(parts));
}

/** What players may not write, as the client's filter reads it. */
export function packWords(): Buffer {
  const words: string[] = read('content/forbidden.json');
  return deflateSync(Buffer.concat(words.map(counted)));
}

let known: readonly Table[] | null = null;

/** The name in the row of any table that has this value in this column; "" is the row's own key. */
export function nameOf(column: string, value: number | string): string | null {
  known ??= [...tables()].filter(([name]) => name !== 'language').map(([, table]) => table);
  for (const table of known) {
    const row = column ? Object.values(table).find((row) => String(row[column]) === String(value)) : table[value];
    if (typeof row?.name === 'string') return row.name;
  }
  return null;
}
