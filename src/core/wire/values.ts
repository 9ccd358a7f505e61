import type { BaseCmd } from './BaseCmd';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import type { WireRecord } from './WireRecord';

type Plain<Field> = Field extends Int64 ? string | number : Field extends Int8 | Int16 ? number : Field;

/** All fields of a command, with plain numbers for the integers of any width and texts for ids. */
type Values<Command> = { readonly [Name in Exclude<keyof Command, keyof BaseCmd>]: Plain<Command[Name]> };

/** What follows a command's class in a call: nothing, where it has no fields. */
export type ValuesOf<Command> = keyof Values<Command> extends never ? [values?: object] : [values: Values<Command>];

/** Takes only what the command has fields for, so that a larger record may be given. */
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
 * The inverse: a record takes each number and text for which it has a field of that name, and the kind of the field's
 * first value says how. Lists, and what has another name or meaning here, is the record's own affair.
 */
export function fillFrom(record: object, message: WireRecord): void {
  const fields = record as Record<string, unknown>;
  const values = message as unknown as Record<string, unknown>;
  // A message may bring hundreds of records, for whose fields `Object.entries` would make a list each.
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
