// npm run protocol -- wire|tables|numbers [WORD...]: prints what a server needs to know, read from the source code.
// `wire` lists the messages, commands and records with their fields and comments, `tables` the columns of the
// configuration tables, and `numbers` the constants. With words, only what contains them is listed.
import { readFileSync } from 'node:fs';
import { tables } from '#content/tables';
import { fieldNames } from '#core/wire/fields';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { WireRecord } from '#core/wire/WireRecord';
import { constantsIn } from './constants';
import { sources } from './files';

type RecordClass = (new () => WireRecord) & { readonly MSG?: number; readonly CMD?: number };

interface Field {
  readonly name: string;
  readonly kind: string;
}

const [subject = '', ...words] = process.argv.slice(2);
const modules = import.meta.glob<Record<string, unknown>>(
  [
    '../src/**/*essages.ts',
    '../src/**/records.ts',
    '../src/**/commands.ts',
    '../src/**/M_*.ts',
    '../src/**/*MsgVo.ts',
    // `ui` has no records. Its `FlyingMessages` shows texts to the player, and needs a display.
    '!../src/ui/**',
  ],
  { eager: true },
);

/** A word in small letters finds every case: constants are in capitals, fields in both. */
const isWanted = (text: string) =>
  words.every((word) => (word === word.toLowerCase() ? text.toLowerCase() : text).includes(word));

const isRecord = (value: unknown): value is RecordClass =>
  typeof value === 'function' && value.prototype instanceof WireRecord;

/** The name of the type as which this value is sent; null if it can't be sent. */
function kindOf(value: unknown): string | null {
  if (typeof value === 'number') return 'int32';
  if (typeof value === 'string') return 'text';
  for (const Int of [Int8, Int16, Int64]) if (value instanceof Int) return Int.name.toLowerCase();
  if (value instanceof WireRecord) return nameOf(value.constructor);
  return null;
}

/** Two features may have a record of the same name. The bundler then adds a number, which is cut off here. */
const nameOf = ({ name }: { readonly name: string }): string => name.replace(/\$\d+$/, '');

/** The type of a list's elements. A command's list is empty at first, so the type is read from the source code. */
function elementOf(source: string, owner: string, field: string): string {
  const list = new RegExp(`\\b${field}: (?:readonly )?(\\w+)\\[\\]`);
  const body = source.slice(source.search(new RegExp(`class ${owner}\\b`)));
  // Fields that a command inherits are declared in a class above it.
  const type = (list.exec(body) ?? list.exec(source))?.[1] ?? 'record';
  return { number: 'int32', string: 'text' }[type] ?? type.replace(/^Int\d+$/, (name) => name.toLowerCase());
}

/** Every record with the text of its file, also records that aren't exported. */
function records(): Map<RecordClass, string> {
  const found = new Map<RecordClass, string>();
  for (const [path, exported] of Object.entries(modules)) {
    const source = readFileSync(path.replace('../', ''), 'utf8');
    for (const Class of Object.values(exported)) if (isRecord(Class)) found.set(Class, source);
  }
  // `for … of` also visits the records that are added meanwhile.
  for (const [Class, source] of found) {
    for (const value of Object.values(new Class()).flat()) {
      const Part = value instanceof WireRecord && value.constructor;
      if (isRecord(Part) && !found.has(Part)) found.set(Part, source);
    }
  }
  return found;
}

function fieldsOf(Class: RecordClass, source: string): Field[] {
  const record = new Class();
  return fieldNames(record).flatMap((name) => {
    const value = (record as unknown as Record<string, unknown>)[name];
    const kind = Array.isArray(value)
      ? `${value.length ? kindOf(value[0]) : elementOf(source, nameOf(Class), name)}[]`
      : kindOf(value);
    return kind ? { name, kind } : [];
  });
}

/** The text of the comment above a declaration. It often explains codes and flags. */
function remark(source: string, declaration: string): string {
  const [, comment] = new RegExp(`/\\*\\*((?:(?!\\*/)[^])*)\\*/\\s+${declaration}\\b`).exec(source) ?? [];
  return comment?.replace(/\s+(\* )?/g, ' ').trim() ?? '';
}

function headOf(Class: RecordClass): string {
  const sort = Class.MSG ? 'message' : Class.CMD ? 'command' : 'record ';
  return `${sort} ${`${Class.MSG ?? Class.CMD ?? ''}`.padStart(5)} ${nameOf(Class)}`;
}

function lineOf(Class: RecordClass, source: string, all: ReadonlyMap<RecordClass, string>): string {
  const bodies = [bodyOf(Class, source)];
  // The comment of an inherited field stands in a base class.
  for (let Base = Object.getPrototypeOf(Class); isRecord(Base); Base = Object.getPrototypeOf(Base)) {
    bodies.push(bodyOf(Base, all.get(Base) ?? source));
  }
  const fields = fieldsOf(Class, source).map((field) => {
    const meaning = remark(bodies.join('\n'), field.name).replace(/\.$/, '');
    return `${field.name} ${field.kind}${meaning && ` (${meaning})`}`;
  });
  const purpose = remark(source, `(?:export )?(?:abstract )?class ${nameOf(Class)}`);
  return `${headOf(Class)}: ${fields.join(', ') || 'no fields'}${purpose && ` · ${purpose}`}`;
}

function bodyOf(Class: RecordClass, source: string): string {
  return new RegExp(`class ${nameOf(Class)}\\b[^{]*{(?:}|[^]*?\\n})`).exec(source)?.[0] ?? '';
}

/** The records whose names or fields match the words, and the records that these contain. */
function wire(): string[] {
  const all = records();
  const byName = new Map([...all.keys()].map((Class) => [nameOf(Class), Class]));
  const namesIn = (Class: RecordClass, source: string) =>
    [headOf(Class), ...fieldsOf(Class, source).flatMap(({ name, kind }) => [name, kind])].join(' ');
  const shown = new Map([...all].filter(([Class, source]) => isWanted(namesIn(Class, source))));
  // `for … of` also visits the records that are added meanwhile.
  for (const [Class, source] of shown) {
    for (const { kind } of fieldsOf(Class, source)) {
      const Part = byName.get(kind.replace('[]', ''));
      if (Part) shown.set(Part, all.get(Part)!);
    }
  }
  return [...shown].map(([Class, source]) => lineOf(Class, source, all)).sort();
}

function columns(): string[] {
  const lines = [...tables()].map(([name, rows]) => {
    const examples = new Map<string, unknown>();
    for (const row of Object.values(rows)) {
      if (typeof row !== 'object' || row === null) continue;
      for (const [column, value] of Object.entries(row)) if (!examples.has(column)) examples.set(column, value);
    }
    const shown = [...examples].map(([column, value]) => `${column} ${JSON.stringify(value)?.slice(0, 40)}`);
    return `${name}: ${shown.join(' · ') || 'a value for each id'}`;
  });
  return lines.filter(isWanted);
}

function numbers(): string[] {
  const files = sources(['src']).filter((file) => !file.includes('.test.'));
  return constantsIn(files.map((file) => readFileSync(file, 'utf8'))).filter(isWanted);
}

const SUBJECTS: Readonly<Record<string, () => string[]>> = { wire, tables: columns, numbers };
const list = SUBJECTS[subject];
if (list) for (const line of list()) console.log(line);
else {
  console.error(`npm run protocol -- ${Object.keys(SUBJECTS).join('|')} [WORD...]`);
  process.exitCode = 1;
}
