/*
 * Turns `KING_STAGES` into rows numbered from 1. The numerals cover five stages, and `king_1` to
 * `king_5` are the names that the icon address expects.
 */
import { KING_CYCLE, KING_STAGES } from '../stages';

export default Object.fromEntries(
  KING_STAGES.map(({ name, how, errand: { jump, params } }, i) => [
    i + 1,
    {
      cycle: KING_CYCLE,
      stage: i + 1,
      stageName: `第${'一二三四五'[i]}阶段`,
      name,
      stageIcon: `king_${i + 1}`,
      how,
      funID: jump,
      clientStr: params,
    },
  ]),
);
