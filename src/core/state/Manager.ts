import { isSingle, single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ListenerTable } from '#engine/events/ListenerTable';
import { Subscriptions } from '#engine/events/Subscriptions';
import { ConfigTable } from '../config/ConfigTable';

type Fields = Record<PropertyKey, unknown>;

/** What belongs to the run wherever it is found. */
const LASTING = [ConfigTable, ListenerTable, Subscriptions];

class Beginnings {
  /** Each step puts one object back as it was made. */
  readonly steps: (() => void)[] = [];
  /** The values of `kept`, by the place of their field in its manager. */
  readonly kept = new Map<Manager, Map<number, unknown>>();
}

/**
 * The base of managers that hold anything of the player's. At a logout every field is again what it was when the
 * manager was made, and nobody hears of it. The lists, maps and records that it began with are put back in place,
 * so whoever holds one or listens to it goes on doing so. Listeners, `ConfigTable`s and `kept` fields stay.
 */
export class Manager extends EventDispatcher {
  private isNoted = false;

  /** The one instance of the manager it is called on. */
  static getInstance<T extends Manager>(this: new () => T): T {
    const manager = single(this);
    if (!manager.isNoted) manager.noteBeginning();
    return manager;
  }

  /** Ends the player's data in all managers. */
  static forgetPlayer(): void {
    for (const step of single(Beginnings).steps) step();
  }

  /** The names of the fields that were marked as `kept`. */
  static keptOf(manager: Manager): string[] {
    const names = Object.keys(manager);
    return [...(single(Beginnings).kept.get(manager)?.keys() ?? [])].map((place) => names[place]);
  }

  /** Marks a field that outlives a logout, such as a table or what is made of one: `levels = this.kept([])`. */
  protected kept<Value>(first: Value): Value {
    const { kept } = single(Beginnings);
    // The field has no name yet, but it will be the next one.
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
    // A part of the manager may hold what is kept, too.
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

/** Adds the step that gives the object its present contents again, and returns those. */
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
  // Symbols too: fields that announce their changes keep their values there.
  const names = () => Reflect.ownKeys(fields).filter((name) => !without.includes(name));
  const first = new Map(names().map((name) => [name, fields[name]]));
  steps.push(() => {
    for (const name of names()) if (!first.has(name)) delete fields[name];
    for (const [name, value] of first) fields[name] = value;
  });
  return [...first.values()];
}
