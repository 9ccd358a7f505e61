import { fieldNames, readerFor, writeFields } from '#core/wire/fields';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { WireBytes } from '#core/wire/WireBytes';
import { WireRecord } from '#core/wire/WireRecord';

type Fields = { [name: string]: unknown };
type Method = (...args: never[]) => unknown;

/** What may stand for a field: a bare number or text for a typed integer, an object for a record. */
type Plain<Value> = Value extends Int8 | Int16
  ? Value | number
  : Value extends Int64
    ? Value | number | string
    : Value extends readonly (infer Element)[]
      ? readonly Plain<Element>[]
      : Value extends WireRecord
        ? Value | Values<Value>
        : Value;

/** The fields of a record, any of which may be left out. */
export type Values<Record> = {
  readonly [Name in keyof Record as Record[Name] extends Method ? never : Exclude<Name, 'gPropertyList'>]?: Plain<
    Record[Name]
  >;
};

/** Makes a record: what isn't given keeps its default, and lists are empty. */
export function make<Record extends WireRecord>(Class: new () => Record, values: Values<Record> = {}): Record {
  const record = new Class();
  const fields = record as unknown as Fields;
  const given = values as Fields;
  for (const name of Object.keys(record)) {
    const model = fields[name];
    if (name === 'gPropertyList') continue;
    if (name in given) fields[name] = valueLike(model, given[name]);
    else if (Array.isArray(model)) fields[name] = [];
  }
  return record;
}

function valueLike(model: unknown, value: unknown): unknown {
  if (Array.isArray(value)) return value.map((element) => valueLike((model as unknown[])[0], element));
  if (typeof value === 'object') {
    // A record is written in the order of its own fields. The record of a command has another order, so it is copied
    // into the class that the message has.
    const fits = value === null || !(model instanceof WireRecord) || value instanceof model.constructor;
    return fits ? value : make(model.constructor as new () => WireRecord, value);
  }
  if (model instanceof Int8) return new Int8(value as number);
  if (model instanceof Int16) return new Int16(value as number);
  if (model instanceof Int64) return typeof value === 'string' ? Int64.of(value) : new Int64(value as number);
  return value;
}

/** Writes the body of a message, as the client reads it. */
export function encode(message: WireRecord, bytes = new WireBytes()): WireBytes {
  writeFields(message, fieldNames(message), bytes);
  return bytes;
}

/**
 * Reads a command's body. A list that is empty by default, or a field that is null, doesn't say what it holds: `models`
 * does, as in `{ heroIds: [0] }`.
 */
export function decode<Record extends WireRecord>(
  Class: new () => Record,
  body: Uint8Array,
  models: Values<Record> = {},
): Record {
  const record = new Class();
  const fields = record as unknown as Fields;
  const bytes = new WireBytes(body);
  for (const name of fieldNames(record)) {
    fields[name] = readerFor((models as Fields)[name] ?? fields[name])(bytes);
  }
  if (bytes.bytesAvailable) throw new Error(`${Class.name} has ${bytes.bytesAvailable} bytes more than its fields`);
  return record;
}
