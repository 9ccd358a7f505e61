/*
 * Turns the stages into rows keyed from 1. The numerals reach five, so a longer list needs more of
 * them.
 */
import { KINGDOM_STAGES } from '../stages';

export default Object.fromEntries(
  KINGDOM_STAGES.map(({ name, funID, client_str }, i) => [
    i + 1,
    {
      cycle: 1,
      stage: i + 1,
      stage_name: `第${'一二三四五'[i]}阶段`,
      name,
      stage_icon: `kingdom_${i + 1}`,
      funID,
      client_str,
    },
  ]),
);
