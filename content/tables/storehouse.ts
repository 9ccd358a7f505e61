/*
 * Builds one storehouse row for each level. Protection starts at two steps, so level 1 protects
 * 20,000 wood, while `rob` starts at 60,000.
 */
import type { StorehouseRow } from '#city/storehouse/WareHouseProtectCFG';
import { WareHouseResType as Res } from '#city/storehouse/WareHouseProtectVo';
import { LEVELS } from '../city/economy';

/** What each level adds to the protection. */
const STEPS = [
  [Res.WOOD, 10_000],
  [Res.FOOD, 12_000],
  [Res.STONE, 6000],
  [Res.COPPER, 5000],
];

const rowOf = (level: number): StorehouseRow => ({
  rob: 50_000 + 10_000 * level,
  protect: STEPS.map(([type, step]) => ({ type, val: step * (level + 1) })),
});

export default Object.fromEntries(LEVELS.map((level) => [level, rowOf(level)]));
