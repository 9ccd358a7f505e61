// Finds data of the player that managers still have after his logout. For this, it compares them with those of a new
// client.
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { allSingles, single } from '#engine/base/single';
import { ListenerTable } from '#engine/events/ListenerTable';
import { furnishGame } from '../game/furnish';
import { TestGame } from '../game/TestGame';

/** Managers without any data of the player. */
const OF_THE_RUN = /^(Game|Resource|Sound|SoundData|MovieClipData|Model|Font|Version|PopPanel|Login)Manager$/;

type Known = Set<unknown>;

/** What is left, as `Manager.field` with the beginning of its value. The client can't be used afterwards. */
export async function leftovers(): Promise<Map<string, string>> {
  const singles = allSingles();
  const managers = singles.filter(isManager).map((manager) => ({ manager, keys: playersFields(manager) }));
  await furnishGame(new TestGame());
  const found = new Map<string, string>();
  for (const { manager, keys } of managers) {
    const fresh = single(manager.constructor as new () => object);
    for (const key of keys) {
      const left = surplus(Reflect.get(manager, key), Reflect.get(fresh, key), key, new Set(singles));
      if (left !== null) found.set(`${nameOf(manager)}.${keyName(key)}`, left);
    }
  }
  return found;
}

/**
 * This also finds classes that are named like managers but don't extend `Manager`. They are the most likely to keep
 * data.
 */
function isManager(one: object): boolean {
  return one instanceof Manager || (/Manager$/.test(nameOf(one)) && !OF_THE_RUN.test(nameOf(one)));
}

function playersFields(manager: object): PropertyKey[] {
  const kept: PropertyKey[] = manager instanceof Manager ? ['isNoted', ...Manager.keptOf(manager)] : [];
  return Reflect.ownKeys(manager).filter((key) => !kept.includes(key));
}

/**
 * The name of the object's class. If several classes have the same name, the bundler adds a number, which is cut off
 * here.
 */
export function nameOf(object: object): string {
  return object.constructor?.name.replace(/\$\d+$/, '') ?? '';
}

/** The first thing in `used` that `fresh` lacks. A list or object that was emptied doesn't count. */
function surplus(used: unknown, fresh: unknown, key: PropertyKey, known: Known): string | null {
  if (!used || used === fresh || key === 'hashCode' || typeof used === 'function') return null;
  if (typeof used !== 'object') return ` = ${String(used).slice(0, 40)}`;
  if (known.has(used) || used instanceof ListenerTable || 'touchEnabled' in used) return null;
  known.add(used);
  const other = new Map(used instanceof ConfigTable ? rowsMade(used, fresh as typeof used) : entries(fresh));
  for (const [inner, value] of used instanceof ConfigTable ? rowsMade(used, used) : entries(used)) {
    const left = surplus(value, other.get(inner), inner as PropertyKey, known);
    if (left !== null) return `.${keyName(inner)}${left}`;
  }
  return null;
}

function entries(value: unknown): [unknown, unknown][] {
  if (!value || typeof value !== 'object') return [];
  if (value instanceof Map || value instanceof Set) return [...value.entries()];
  return Reflect.ownKeys(value).map((key) => [key, Reflect.get(value, key)]);
}

/** A table makes its rows on demand, so the new table is asked for the rows that the used one has made. */
function rowsMade(used: ConfigTable<object>, from: ConfigTable<object> | undefined): [unknown, unknown][] {
  const made: Map<number, object> = Reflect.get(used, 'made');
  return [...made.keys()].map((id) => [id, from?.get(id)]);
}

function keyName(key: unknown): string {
  return typeof key === 'symbol' ? (key.description ?? '') : String(key);
}
