// One counter of what the player has done. Features report to it; tasks and events read it.
import type { Game } from './Game';
import { sum } from './sum';

/** A feature declares each kind of deed that it reports. The type says in words what is counted. */
export interface DeedKinds {
  spend: 'what has been charged, of its item';
}

export interface Deed {
  readonly kind: keyof DeedKinds;
  readonly count: number;
  /** What the deed was done with, if a task may ask for that: an item, or a kind of building. */
  readonly of?: number;
  readonly time: number;
}

class Deeds {
  readonly all: Deed[] = [];
}

class Listeners {
  readonly all: ((deed: Deed) => void)[] = [];
}

export function reportDeed(
  game: Game,
  kind: Deed['kind'],
  { count = 1, of }: { count?: number; of?: number } = {},
): void {
  if (!count) return;
  const deed = { kind, count, of, time: game.now() };
  game.state(Deeds).all.push(deed);
  for (const hear of game.rules(Listeners).all) hear(deed);
}

/** Counts all deeds of a kind, or those since a time; today's are `{ since: midnightOf(game.now()) }`. */
export function countDeeds(
  game: Game,
  kind: Deed['kind'],
  { of, since = 0 }: { of?: number; since?: number } = {},
): number {
  const counts = (deed: Deed) => deed.kind === kind && deed.time >= since && (of === undefined || deed.of === of);
  return sum(game.state(Deeds).all, (deed) => (counts(deed) ? deed.count : 0));
}

export function onDeed(game: Game, hear: (deed: Deed) => void): void {
  game.rules(Listeners).all.push(hear);
}
