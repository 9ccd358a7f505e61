import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import type { WireBytes } from './WireBytes';
import { WireRecord } from './WireRecord';

type RecordClass = new () => WireRecord;
type Reader = (bytes: WireBytes) => unknown;
type Fields = Record<string, unknown>;

/** The fields of a class and how each is read. This is worked out once per class. */
interface Shape {
  readonly names: readonly string[];
  readonly readers: readonly Reader[];
}

const shapes = new Map<unknown, Shape>();

function shapeOf(record: WireRecord): Shape {
  return shapes.get(record.constructor) ?? prepare(record.constructor as RecordClass);
}

function prepare(Class: RecordClass): Shape {
  const model = new Class() as unknown as Fields;
  const names = Object.keys(model).filter((name) => name !== 'gPropertyList');
  const shape = { names, readers: names.map((name) => readerFor(model[name])) };
  shapes.set(Class, shape);
  return shape;
}

/** The names of the record's fields in the order in which they are sent. */
export function fieldNames(record: WireRecord): readonly string[] {
  record.initList();
  return record.gPropertyList ?? shapeOf(record).names;
}

/** Reads the named fields into the record. */
export function readFields(record: WireRecord, names: readonly string[], bytes: WireBytes): void {
  const shape = shapeOf(record);
  const fields = record as unknown as Fields;
  const readers =
    names === shape.names ? shape.readers : names.map((n) => shape.readers[shape.names.indexOf(n)] ?? nothing);
  for (let i = 0; i < names.length; i++) fields[names[i]] = readers[i](bytes);
}

const nothing: Reader = () => undefined;
const number: Reader = (bytes) => bytes.readInt();
const text: Reader = (bytes) => bytes.readString();
const int8: Reader = (bytes) => bytes.readInt8();
const int16: Reader = (bytes) => bytes.readInt16();
const int64: Reader = (bytes) => bytes.readInt64();

/**
 * The function that reads values of the same type as `model`. For a list, its first element is the model of all
 * elements.
 */
export function readerFor(model: unknown): Reader {
  if (typeof model === 'number') return number;
  if (typeof model === 'string') return text;
  if (model instanceof Int8) return int8;
  if (model instanceof Int16) return int16;
  if (model instanceof Int64) return int64;
  if (Array.isArray(model)) return listReader(readerFor(model[0]));
  if (model instanceof WireRecord) return recordReader(model.constructor as RecordClass);
  return nothing;
}

function listReader(element: Reader): Reader {
  return (bytes) => {
    const count = bytes.readShort();
    if (count > 0 && element === nothing) throw new TypeError('a list without a model element');
    const list: unknown[] = [];
    for (let i = 0; i < count; i++) list.push(element(bytes));
    return list;
  };
}

function recordReader(Class: RecordClass): Reader {
  return (bytes) => {
    const record = new Class();
    readFields(record, fieldNames(record), bytes);
    return record;
  };
}

/** Writes the named fields of the record. */
export function writeFields(record: WireRecord, names: readonly string[], bytes: WireBytes): void {
  const fields = record as unknown as Fields;
  if (!record.gPropertyList) refuseStrays(fields, names);
  for (const name of names) writeValue(fields[name], bytes);
}

/**
 * Throws if the record has a field without a default value. Such a field has no place in the order, and the server
 * would read wrong values.
 */
function refuseStrays(fields: Fields, names: readonly string[]): void {
  const present = Object.keys(fields);
  if (present.length === names.length) return;
  const strays = present.filter((name) => !names.includes(name));
  throw new TypeError(`no default value, so no place on the wire: ${strays} (say "= undefined" where there is none)`);
}

/** Writes one value. Its type decides the format. Null, undefined and booleans aren't written. */
export function writeValue(value: unknown, bytes: WireBytes): void {
  if (typeof value === 'number') bytes.writeUnsignedInt(value);
  else if (typeof value === 'string') bytes.writeString(value);
  else if (value instanceof Int8) bytes.writeByte(value.value);
  else if (value instanceof Int16) bytes.writeUnsignedShort(value.value);
  else if (value instanceof Int64) bytes.writeInt64(value);
  else if (Array.isArray(value)) writeList(value, bytes);
  else if (value instanceof WireRecord) writeFields(value, fieldNames(value), bytes);
}

function writeList(list: readonly unknown[], bytes: WireBytes): void {
  if (list.length > 0xffff) throw new RangeError(`a list of ${list.length} elements is too long to send`);
  bytes.writeUnsignedShort(list.length);
  for (const element of list) writeValue(element, bytes);
}
