import type { BaseCmd } from './BaseCmd';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import type { WireRecord } from './WireRecord';

type Plain<Field> = Field extends Int64 ? string | number : Field extends Int8 | Int16 ? number : Field;

/** The values of all fields of a command. Integers of any size are plain numbers, and ids are texts. */
type Values<Command> = { readonly [Name in Exclude<keyof Command, keyof BaseCmd>]: Plain<Command[Name]> };

/** The arguments after a command's class in a call. There are none if it has no fields. */
export type ValuesOf<Command> = keyof Values<Command> extends never ? [values?: object] : [values: Values<Command>];

/**
 * Makes a command with these values. Values without a field of the same name are ignored, so a larger record can be
 * passed.
 */
export function filled<Command extends BaseCmd>(Class: new () => Command, values: Values<Command>): Command {
  const command = new Class();
  const fields = command as Record<string, unknown>;
  for (const [name, model] of Object.entries(fields)) {
    const value = (values as Record<string, unknown>)[name];
    if (value === undefined) continue;
    if (model instanceof Int8 || model instanceof Int16) model.value = value as number;
    else if (!(model instanceof Int64)) fields[name] = value;
    else if (typeof value === 'string') fields[name] = Int64.of(value);
    else model.value = value as number;
  }
  return command;
}

/**
 * Copies a message's numbers and texts into the record's fields of the same name. The type of a field's present value
 * decides the conversion. Lists, and fields with another name or meaning, have to be copied by the record itself.
 */
export function fillFrom(record: object, message: WireRecord): void {
  const fields = record as Record<string, unknown>;
  const values = message as unknown as Record<string, unknown>;
  // This loop doesn't use `Object.entries`, which would make a list for each record. A message may have hundreds of
  // them.
  for (const name in values) {
    const plain = plainAs(fields[name], values[name]);
    if (plain !== undefined) fields[name] = plain;
  }
}

function plainAs(model: unknown, value: unknown): unknown {
  const kind = typeof model;
  if (typeof value !== 'object') return kind === typeof value ? value : undefined;
  if (value instanceof Int64 && kind !== 'number') {
    if (kind === 'string') return value.toString();
    return model instanceof Int64 ? value : undefined;
  }
  const isInteger = value instanceof Int8 || value instanceof Int16 || value instanceof Int64;
  return isInteger && kind === 'number' ? value.value : undefined;
}
