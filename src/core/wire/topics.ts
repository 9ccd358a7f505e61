import { FightCmd } from './FightCmd';
import type { Outgoing } from './GameSocket';
import { SteadyCmd } from './SteadyCmd';

const FIGHTS = 'fights';

/** The folder that declares each command, by the command's id. */
const folders = new Map<number, string>();

/** Registers which commands belong to the same feature: those of the same folder. */
export function learnCommands(modules: Readonly<Record<string, object>>): void {
  for (const [file, module] of Object.entries(modules)) {
    const folder = file.slice(0, file.lastIndexOf('/'));
    for (const value of Object.values(module)) {
      if (typeof value === 'function' && 'CMD' in value) folders.set(value.CMD as number, folder);
    }
  }
}

/** The topics of all features. */
export const everyTopic = (): readonly string[] => [...new Set(folders.values())];

/**
 * The topics of a command: what its answer may change. That is its feature, with its prices, lists and free tries, or
 * the fight that is shown.
 */
export function topicsOf({ id, command }: Outgoing): readonly string[] {
  if (command instanceof SteadyCmd) return [];
  const feature = folders.get(id) ?? `${id}`;
  return command instanceof FightCmd ? [feature, FIGHTS] : [feature];
}
