/*
 * Expands compact lines into the full rows of the expedition table, deriving costs and most
 * rewards from the colour.
 */
import { EXPEDITION_TOKEN } from '#pve/campaign/data/constants';
import { type Condition, ExpeditionCondition } from '#pve/expedition/ExpeditionConst';
import type { ExpeditionRow } from '#pve/expedition/records';

const { CAMP, QUALITY, STAR, ARM_TYPE } = ExpeditionCondition;

/**
 * Whatever follows the fifth value is a condition, so a line may have any number of them.
 */
type Line = [name: string, color: number, seconds: number, slots: number, prize: number, ...conditions: Condition[]];

// biome-ignore format: a table
const LINES: readonly Line[] = [
  ['护送商队', 1, 45, 2, 110001, [CAMP, 2], [ARM_TYPE, 2]],
  ['巡查乡里', 0, 30, 1, 111102, [QUALITY, 2]],
  ['清剿山贼', 1, 600, 2, 100025, [CAMP, 1], [ARM_TYPE, 1]],
  ['押运粮草', 0, 300, 1, 111102, [ARM_TYPE, 3]],
  ['寻访名士', 2, 1800, 2, 110401, [CAMP, 3], [QUALITY, 3], [ARM_TYPE, 3]],
  ['平定羌乱', 2, 3600, 3, 110001, [CAMP, 2], [QUALITY, 4], [STAR, 1]],
  ['出使辽东', 3, 7200, 3, 110062, [CAMP, 1], [CAMP, 3], [QUALITY, 4], [ARM_TYPE, 2]],
  ['远涉夷洲', 3, 7200, 3, 100025, [CAMP, 3], [QUALITY, 5], [STAR, 2]],
  ['凿通西域', 4, 14400, 3, 110401, [CAMP, 1], [CAMP, 2], [QUALITY, 6], [STAR, 3]],
];

/**
 * Colour 3 costs 4 tokens and gives 4 of the line's prize, 8000 of item 100004 and 30 of item
 * 100002. That last reward is left out for colours 0 and 1.
 */
const rowOf = ([name, color, time, groove, prize, ...conditions]: Line): ExpeditionRow => ({
  name,
  color,
  tid: EXPEDITION_TOKEN,
  time,
  cost: 1 + color,
  groove,
  condition_show: conditions,
  award: [
    { tid: prize, num: 1 + color },
    { tid: 100004, num: 2000 * (1 + color) },
    ...(color > 1 ? [{ tid: 100002, num: 10 * color }] : []),
  ],
});

/**
 * Ids count from 1 in the order of the lines, so a line inserted in the middle renumbers those
 * after it.
 */
export default Object.fromEntries(LINES.map((line, at) => [at + 1, rowOf(line)]));
