import { isSingle, single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ListenerTable } from '#engine/events/ListenerTable';
import { Subscriptions } from '#engine/events/Subscriptions';
import { ConfigTable } from '../config/ConfigTable';

type Fields = Record<PropertyKey, unknown>;

/** Objects of these classes are never reset, wherever they are. */
const LASTING = [ConfigTable, ListenerTable, Subscriptions];

class Beginnings {
  /** Each function resets one object to its first state. */
  readonly steps: (() => void)[] = [];
  /** The values that were marked with `kept`, by the index of their field in the manager. */
  readonly kept = new Map<Manager, Map<number, unknown>>();
}

/**
 * The base of managers with data of the player. At a logout, every field gets the value back that it had when the
 * manager was created, without any event. Its first lists, maps and records are emptied or reset and not replaced, so
 * references and listeners to them stay valid. Listeners, `ConfigTable`s and `kept` fields don't change.
 */
export class Manager extends EventDispatcher {
  private isNoted = false;

  /** The only instance of the class on which this is called. */
  static getInstance<T extends Manager>(this: new () => T): T {
    const manager = single(this);
    if (!manager.isNoted) manager.noteBeginning();
    return manager;
  }

  /** Resets the player's data in all managers. */
  static forgetPlayer(): void {
    for (const step of single(Beginnings).steps) step();
  }

  /** The names of the fields that were marked with `kept`. */
  static keptOf(manager: Manager): string[] {
    const names = Object.keys(manager);
    return [...(single(Beginnings).kept.get(manager)?.keys() ?? [])].map((place) => names[place]);
  }

  /** Marks a field that keeps its value at a logout, such as a table: `levels = this.kept([])`. */
  protected kept<Value>(first: Value): Value {
    const { kept } = single(Beginnings);
    // The field doesn't exist yet while its initialiser runs, but it will be the next one.
    kept.set(this, (kept.get(this) ?? new Map()).set(Object.keys(this).length, first));
    return first;
  }

  private noteBeginning(): void {
    this.isNoted = true;
    const { steps, kept } = single(Beginnings);
    const fields = Object.entries(this);
    const names = [...(kept.get(this) ?? [])].map(([place, first]) => {
      const [name, value] = fields[place] ?? [];
      if (name && Object.is(value, first)) return name;
      throw new Error(`${this.constructor.name}: kept() must be the whole first value of a plain field`);
    });
    // Kept values are skipped, also inside the manager's parts.
    const seen = new Set<unknown>(kept.get(this)?.values());
    const note = (value: unknown): void => {
      if (!isData(value) || seen.has(value)) return;
      seen.add(value);
      for (const inner of noteContents(value, steps)) note(inner);
    };
    for (const value of noteContents(this, steps, names)) note(value);
  }
}

function isData(value: unknown): value is object {
  if (typeof value !== 'object' || !value || Object.isFrozen(value)) return false;
  return !isSingle(value) && !LASTING.some((Class) => value instanceof Class);
}

/** Adds a function that restores the object's present contents, and returns these contents. */
function noteContents(object: object, steps: (() => void)[], without: readonly PropertyKey[] = []): unknown[] {
  if (object instanceof Map) {
    const entries = [...object];
    steps.push(() => {
      object.clear();
      for (const [key, value] of entries) object.set(key, value);
    });
    return [...object.values()];
  }
  if (object instanceof Set) {
    const members = [...object];
    steps.push(() => {
      object.clear();
      for (const member of members) object.add(member);
    });
    return members;
  }
  const fields = object as Fields;
  // Symbols are included, since fields that announce their changes store their values under symbols.
  const names = () => Reflect.ownKeys(fields).filter((name) => !without.includes(name));
  const first = new Map(names().map((name) => [name, fields[name]]));
  steps.push(() => {
    for (const name of names()) if (!first.has(name)) delete fields[name];
    for (const [name, value] of first) fields[name] = value;
  });
  return [...first.values()];
}
