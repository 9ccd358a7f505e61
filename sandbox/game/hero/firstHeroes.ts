import { cardOf } from '#content/features/hero/roster';
import { STAR_ITEM } from '#content/features/hero/stars';
import { EmbattleId } from '#core/const/EmbattleId';
import { MoneyId } from '#core/money/MoneyId';
import type { Start } from '../../Account';
import { Bag } from '../bag/Bag';
import { addItems, putItems } from '../bag/items';
import type { Game } from '../Game';
import { Heroes, makeHero } from './Heroes';

/** A treasure or a war horse comes with its level and its star step. */
type Worn = number | readonly [tid: number, level: number, star: number];
type First = readonly [id: number, level: number, star: number, worn?: readonly Worn[]];

interface Seed {
  readonly heroes: readonly First[];
  readonly team: readonly number[];
  readonly items: Readonly<Record<number, number>>;
}

/** The modes in which the `late` player has fought before. In each he has the team of the campaign. */
const FOUGHT_BY_LATE: readonly number[] = [
  EmbattleId.WAR_ARENA,
  EmbattleId.ARENA_DEFENCE,
  EmbattleId.SELF_BOSS,
  EmbattleId.THOUSAND_FLOORS_TOWER,
  EmbattleId.DAILY_DUP,
];

/** No start has 刘备, whose debris lies in the bag, nor 貂蝉, whose card does. */
const SEEDS: Readonly<Partial<Record<Start, Seed>>> = {
  middle: {
    heroes: [
      // Heroes before an awakening, a stage step, and a breakthrough with a material and without.
      [2010, 35, 35, [115103, 115202, [115602, 9, 19]]],
      [1005, 26, 23, [115102]],
      [2006, 22, 17],
      [3010, 24, 11],
      // Heroes before a plain step, and two levels below the cap.
      [1002, 18, 3],
      [4007, 15, 6],
      [3009, 12, 2],
      [3011, 10, 0],
      [2012, 8, 6],
      [1012, 5, 0],
      [2013, 3, 0],
      [4013, 1, 0],
    ],
    team: [1002, 2010, 1005, 3010, 2006, 0],
    items: {
      [STAR_ITEM]: 90,
      [MoneyId.GENERALS_EXP]: 3500,
      [cardOf(2010)]: 1,
      [cardOf(1011)]: 1,
      [cardOf(1013)]: 3,
      [cardOf(3014)]: 1,
    },
  },
  late: {
    // biome-ignore format: a table
    heroes: [
      // Heroes before a fly-up, before an awakening, and at the top.
      [2003, 90, 65, [115106, 115205, 115306, 115405, [115502, 100, 60], [115603, 25, 19]]],
      [2010, 80, 41, [115105, 115204]], [4001, 85, 60, [115105, [115501, 1, 24]]],
      [3010, 70, 35, [115104]], [2004, 70, 36], [1001, 65, 30], [2002, 60, 29], [1003, 50, 24], [1005, 50, 23],
      [1002, 45, 18], [2006, 40, 17], [3003, 30, 12], [4003, 25, 11], [3001, 20, 6], [3005, 12, 5], [4004, 1, 0],
      [1004, 30, 12], [4007, 45, 24], [3009, 30, 12], [3011, 30, 12], [2008, 20, 6], [1007, 20, 6], [4010, 5, 0],
      [2012, 20, 6], [1012, 20, 6], [3012, 10, 3], [4012, 1, 0], [2013, 50, 18], [1014, 1, 0], [4013, 1, 0],
    ],
    team: [2003, 4001, 2010, 3010, 2004, 1001],
    items: {
      [STAR_ITEM]: 900,
      ...Object.fromEntries([2003, 2010, 3010, 2002, 1011, 1013, 3014, 4008].map((id) => [cardOf(id), 3])),
    },
  },
};

export function seedHeroes(game: Game, start: Start): void {
  const seed = SEEDS[start];
  if (!seed) return;
  const heroes = game.state(Heroes);
  for (const [id, level, star, worn = []] of seed.heroes) {
    const equips = worn.flatMap((piece) => {
      const [tid, level = 0, star = 0] = [piece].flat();
      return putItems(game, { tid, count: 1 }, level ? { level, star } : {});
    });
    for (const piece of equips) game.state(Bag).props.delete(piece.id);
    heroes.add(makeHero(id, { level, star, equips }));
  }
  for (const id of [EmbattleId.NORMAL_ONE, ...(start === 'late' ? FOUGHT_BY_LATE : [])]) {
    heroes.teams.set(id, { heroIds: [...seed.team], godWeaponId: 0, pets: [] });
  }
  addItems(
    game,
    Object.entries(seed.items).map(([tid, count]) => ({ tid: Number(tid), count })),
  );
}
