/*
 * Turns each science into its table row, keyed by its id, which also names its icon; auto_up_seq
 * counts from 1 in listing order.
 */
import type { ScienceRow } from '#city/science/ScienceConfigVo';
import { SCIENCES, TOP_SCIENCE_LEVEL } from '../sciences';

export default Object.fromEntries(
  Object.entries(SCIENCES).map(([id, { type, name, bonus, from, inPercent }], i): [string, ScienceRow] => [
    id,
    {
      type,
      name,
      icon: id,
      max_lvl: TOP_SCIENCE_LEVEL,
      build_lv: from,
      content: `提升${bonus} `,
      dec: bonus,
      percent: inPercent ? 2 : 1,
      auto_up_seq: i + 1,
    },
  ]),
);
