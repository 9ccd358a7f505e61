import type { BaseCmd } from './BaseCmd';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';

type Plain<Field> = Field extends Int64 ? string | number : Field extends Int8 | Int16 ? number : Field;

/** All fields of a command, with plain numbers for the integers of any width and texts for ids. */
export type Values<Command> = { readonly [Name in Exclude<keyof Command, keyof BaseCmd>]: Plain<Command[Name]> };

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
