// The configuration tables, packed into the one file that the client unpacks at its start.
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { deflateSync } from 'node:zlib';
import { jsonSources, merge, type Source, TEXTS, TITLES } from './definitions';
import { larger } from './larger';

type Row = Record<string, unknown>;
export type Table = Record<string, Row>;

/** Computed rows. A file whose rows depend on another table exports a function. */
const computed = import.meta.glob<{ default: object | (() => object) }>(
  ['./tables/*.ts', './features/**/tables/*.ts', '!**/*.test.ts'],
  { eager: true },
);

let listed: readonly Source[] | undefined;

function sources(): readonly Source[] {
  listed ??= [
    ...jsonSources(),
    ...Object.entries(computed).map(([file, module]) => ({
      table: basename(file, '.ts'),
      file: `content${file.slice(1)}`,
      read: () => (typeof module.default === 'function' ? module.default() : module.default),
    })),
  ];
  return listed;
}

const merged = new Map<string, ReturnType<typeof merge>>();

function gathered(name: string): ReturnType<typeof merge> {
  let table = merged.get(name);
  if (!table) {
    table = merge(sources().filter((source) => source.table === name));
    if (process.env.SAMPLE === 'larger')
      for (const [id, row] of Object.entries(table.rows)) table.rows[id] = larger(name, row);
    merged.set(name, table);
    for (const fault of table.faults) console.error(fault);
  }
  return table;
}

const allNames = () => [...new Set(sources().map(({ table }) => table))];

/** Files that can't be read, and ids that two files define differently. */
export const tableFaults = (): string[] => allNames().flatMap((name) => gathered(name).faults);

/** A table with the rows of all features, by id; empty until one of them brings it. */
export function rowsOf<Shape = Row>(table: string): Readonly<Record<number, Shape | undefined>> {
  return gathered(table).rows as Record<number, Shape>;
}

function language(): Table {
  const table: Table = Object.fromEntries(Object.entries(rowsOf<string>(TEXTS)).map(([id, word]) => [id, { word }]));
  // The client shows this text in place of every text without words, so that the gap is noticed.
  return { ...table, missing: { word: '〔{0}〕' } };
}

/** All tables that the client gets, by name. */
export function tables(): Map<string, Table> {
  const names = allNames().filter((name) => name !== TEXTS && name !== TITLES);
  return new Map([['language', language()], ...names.map((name) => [name, gathered(name).rows as Table] as const)]);
}

/** A text, preceded by its length in bytes. */
export function counted(text: string): Buffer {
  const bytes = Buffer.from(text);
  const length = Buffer.alloc(2);
  length.writeUInt16LE(bytes.length);
  return Buffer.concat([length, bytes]);
}

/**
 * The name and the rows of each table, each preceded by its length. The client cuts the last five characters off the
 * name.
 */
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
  const words: string[] = JSON.parse(readFileSync('content/forbidden.json', 'utf8'));
  return deflateSync(Buffer.concat(words.map(counted)));
}
