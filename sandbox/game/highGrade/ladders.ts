/*
 * Reads the level and star tables of treasures and war horses, and works out from them what a
 * piece gives and what has been spent on it. Attributes of a level come from its one row, while
 * those of the stars are summed over the steps reached.
 */
import type { SampleSkill } from '#content/features/highGrade/ladders';
import { rowsOf } from '#content/tables';
import { attsOf } from '#hero/att/atts';
import type { UpgradeRow, UpStarRow } from '#items/highGrade/configs';
import { amountsOf } from '#items/prop/amounts';
import type { Amount } from '../bag/Bag';
import type { Growth } from '../equip/pieces';

/**
 * Rows are later picked by position, so those of one item must stand in rising order without gaps.
 */
const LEVELS = Object.values(rowsOf<UpgradeRow>('highGradeLevel')) as UpgradeRow[];
const STEPS = Object.values(rowsOf<UpStarRow>('highGradeStar')) as UpStarRow[];
const SKILLS = rowsOf<SampleSkill>('highGradeSkill');

/** From level 1. */
export const levelsOf = (tid: number): UpgradeRow[] => LEVELS.filter(({ item_id }) => item_id === tid);
/** From step 0. */
export const stepsOf = (tid: number): UpStarRow[] => STEPS.filter(({ item_id }) => item_id === tid);

export function growthOf(tid: number, level: number, star: number): Growth {
  const steps = stepsOf(tid).slice(0, star + 1);
  // A skill needs ten steps for each of its stars: at step 25 those of 1 and 2 stars count, and
  // one of 3 waits for step 30.
  const learnt = (steps[star]?.skill_show ?? []).filter(([stars]) => stars * 10 <= star);
  const gains = [
    ...steps.flatMap(({ attr }) => attsOf(attr)),
    ...steps.flatMap(({ attr_type = [] }) => attr_type.map(([type, value]) => ({ type, value }))),
    ...learnt.flatMap(([, id]) => SKILLS[id]?.gives ?? []),
  ];
  const sums = new Map<number, number>();
  for (const { type, value } of gains) sums.set(type, (sums.get(type) ?? 0) + value);
  return {
    levelAttList: attsOf(levelsOf(tid)[level - 1]?.attr),
    starAttList: [...sums].map(([type, value]) => ({ type, value })),
  };
}

/** All that it has cost to raise a piece so far. */
export function spentOn(tid: number, level: number, star: number): Amount[] {
  const levels = levelsOf(tid).filter((row) => row.level < level);
  // Leaves out the present step, whose price is for the next: star 2 has cost rows 0 and 1.
  const steps = stepsOf(tid).slice(0, star);
  return [...levels.map(({ item_cost }) => item_cost), ...steps.map(({ cost }) => cost)].flatMap((cost) =>
    amountsOf(cost),
  );
}
