// What a task of any feature asks for, and how far the player is with it.
import type { Goal } from '#content/features/task/goals';
import { Campaign } from '../campaign/Campaign';
import { City } from '../city/City';
import { countDeeds, type Deed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';

type Measure = (game: Game, of?: number) => number;

const highest = (things: readonly { level: number }[]) => Math.max(0, ...things.map(({ level }) => level));

/** A building by its id, or all buildings of a kind, whose ids begin with the same thousand. */
const buildingsOf = (game: Game, of = 0) =>
  game.state(City).all.filter(({ id }) => id === of || (of >= 1000 && id - (id % 1000) === of));

/** Goals that ask what the player has, not what he has done. A start gives him much without any deed. */
const STANDINGS: Readonly<Record<string, Measure>> = {
  login: () => 1,
  cityLevel: (game) => game.player.mainCityLv.value,
  power: (game) => Number(game.player.fight),
  buildingLevel: (game, of) => highest(buildingsOf(game, of)),
  buildings: (game, of) => buildingsOf(game, of).length,
  citiesTaken: (game) => game.state(Campaign).taken.size,
  heroes: (game) => game.state(Heroes).history.size,
  heroLevel: (game) => highest([...game.state(Heroes).owned.values()]),
};

/**
 * How far the player is with a goal, at most the goal's count. Deeds count from `since` on, by default from the role's
 * beginning.
 */
export function progressOf(game: Game, { kind, of, count }: Goal, since = 0): number {
  return Math.min(count, STANDINGS[kind]?.(game, of) ?? countDeeds(game, kind as Deed['kind'], { of, since }));
}

export const isReached = (game: Game, goal: Goal, since = 0): boolean => progressOf(game, goal, since) >= goal.count;

/** Remembers what the client has been told, so that `game.onChange` sends only what is new. */
export class Told {
  private readonly values = new Map<number | string, number | string>();

  /**
   * Remembers the value, and returns whether it is news. A key's first value isn't, since the client gets it at the
   * login.
   */
  isNews(key: number | string, value: number | string): boolean {
    const before = this.values.get(key);
    this.values.set(key, value);
    return before !== undefined && before !== value;
  }
}

/** A table's awards as the bag takes them. */
