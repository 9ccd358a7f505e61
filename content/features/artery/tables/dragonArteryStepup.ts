/*
 * Lists the twenty levels of the dragon artery with their costs, attributes and conversion values.
 */
import { AttType } from '#core/const/AttType';
import { MoneyId } from '#core/money/MoneyId';
import { ELITE, type StepupRow } from '#hero/artery/records';

/**
 * From level 1 to 20 `convert_speed` falls from 30 to 11 while `convert_max_num` rises from 10 to
 * 48. The speed would reach 0 at level 31, so a longer table needs another formula.
 */
const rowOf = (level: number): StepupRow => ({
  level,
  item_cost: [
    { tid: MoneyId.DRAGON_ARTERY_COIN, num: 100 * level },
    { tid: ELITE, num: 2 * level },
  ],
  attr: [
    { type: AttType.GONG_JI, val: 20 * level },
    { type: AttType.FANG_YU, val: 12 * level },
    { type: AttType.DAI_BING_SHU, val: 80 * level },
  ],
  convert_level: level,
  convert_speed: 31 - level,
  convert_cost: 1000,
  convert_max_num: 8 + 2 * level,
});

export default Object.fromEntries(Array.from({ length: 20 }, (_, at) => [at + 1, rowOf(at + 1)]));
