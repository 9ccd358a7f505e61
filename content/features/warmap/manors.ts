// What the targets of the world map are worth, level by level.
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import type { ManorRow } from '#warmap/store/configs';

/**
 * The ten field boss types are taken as consecutive numbers from FIELD_BOSS_1 on, so MapType has
 * to keep them in one unbroken run.
 */
const FIELD_BOSSES = Array.from({ length: 10 }, (_, at) => MapType.FIELD_BOSS_1 + at);

/**
 * Highest level of each type. MANORS makes one row for every level from 1 up to it, and the search
 * table reads its upper bound here, so a type left out gets no rows at all.
 */
export const TOP_LEVELS: Readonly<Record<number, number>> = {
  ...Object.fromEntries(FIELD_BOSSES.map((type) => [type, 5])),
  [MapType.MONSTER]: 20,
  [MapType.WOOD]: 8,
  [MapType.FARM]: 8,
  [MapType.ORE]: 8,
  [MapType.VILLAGE]: 5,
  [MapType.TREASURE_BOX]: 6,
};

const [BOOK, IRON, WOODEN_CHEST, QUICK_MARCH, QUICK_BUILD] = [110031, 120001, 110051, 111005, 111101];
const FIRST_MODEL = 6000;
const MODELS = 8;

const awards = (...pairs: (readonly [tid: number, num: number])[]) => pairs.map(([tid, num]) => ({ tid, num }));
/**
 * Five chests in a row, 110051 to 110055. A monster of level 4 has grade 0.8 and gives the first;
 * a box of level 6 has grade 5, which the cap brings down to the last.
 */
const chestOf = (grade: number) => WOODEN_CHEST + Math.min(4, Math.floor(grade));
/**
 * Rounding comes before the factor 10, so strengths end in a zero: level 4 gives 15 * 32 = 480,
 * hence 4800.
 */
const fightOf = (level: number) => 10 * Math.round(15 * level ** 2.5);

type Worth = Partial<ManorRow>;

/**
 * Models run from 6001 to 6008, and levels above 8 share the last.
 */
const monster = (level: number): Worth => ({
  city_lvl: Math.ceil(level ** 2 / 10),
  deploy_fight: fightOf(level),
  model_id: FIRST_MODEL + Math.min(level, MODELS),
  first_award: awards(
    [MoneyId.GOLD_COIN, 10 * level],
    [MoneyId.COPPER_COIN, 1000 * level],
    [chestOf(level / 5), 1],
    [BOOK, 2 * level],
  ),
  normal_award: awards([MoneyId.COPPER_COIN, 300 * level], [MoneyId.FOOD, 200 * level], [IRON, level]),
});

const point = (level: number): Worth => ({ normal_award: awards([IRON, level], [QUICK_BUILD, 1]) });

const village = (level: number): Worth => ({
  deploy_fight: fightOf(3 * level),
  first_award: awards([MoneyId.GOLD_COIN, 20 * level], [chestOf(level - 1), 1]),
  normal_award: awards([MoneyId.COPPER_COIN, 800 * level], [MoneyId.FOOD, 500 * level]),
});

const box = (level: number): Worth => ({
  normal_award: awards([MoneyId.GOLD_COIN, 15 * level], [chestOf(level - 1), 1], [QUICK_MARCH, 1]),
});

function fieldBoss(level: number): Worth {
  // Both awards of the row hold this same array, so a change made to one in place would show in
  // the other.
  const loot = awards([MoneyId.GOLD_COIN, 40 * level], [chestOf(level - 1), 2], [IRON, 20 * level], [BOOK, 10 * level]);
  return { real_lvl: 10 * level, deploy_fight: fightOf(1 + 4 * level), first_award: loot, normal_award: loot };
}

const WORTH: Readonly<Record<number, (level: number) => Worth>> = {
  ...Object.fromEntries(FIELD_BOSSES.map((type) => [type, fieldBoss])),
  [MapType.MONSTER]: monster,
  [MapType.VILLAGE]: village,
  [MapType.TREASURE_BOX]: box,
};

/**
 * Ids stay unique only while levels are below 100.
 */
export const manorIdOf = (type: number, level: number): number => 100 * type + level;

export const MANORS: Readonly<Record<number, ManorRow | undefined>> = Object.fromEntries(
  Object.entries(TOP_LEVELS).flatMap(([type, top]) =>
    Array.from({ length: top }, (_, at) => {
      const [define, lvl] = [Number(type), at + 1];
      const nothing = { deploy_fight: 0, model_id: 0, first_award: [], normal_award: [] };
      // Later spreads win: the zeros and empty lists fill what a worth leaves out, and types
      // without an entry in WORTH fall back to point.
      return [manorIdOf(define, lvl), { define, lvl, ...nothing, ...(WORTH[define] ?? point)(lvl) }];
    }),
  ),
);
