/*
 * Gives each hero three stages, keyed by ten times his id plus the stage, so 1002 at stage 3 is
 * 10023. Level limit and bonuses rise evenly with the stage, while the extra attribute is a
 * different one each time.
 */
import { AttType } from '#core/const/AttType';
import type { HeroStageRow } from '#hero/config/growth';
import { MaterialType } from '#hero/config/materials';
import { cardOf, ROSTER } from '../roster';

const STAGES = [1, 2, 3];

export default Object.fromEntries(
  ROSTER.flatMap(({ id, quality }) =>
    STAGES.map((lvl): [number, HeroStageRow] => [
      id * 10 + lvl,
      {
        hero_id: id,
        lvl,
        limit_lv: lvl * 15,
        quality_limit: quality,
        need: 0,
        attr_add: lvl * 300,
        attack_step_inc: lvl * 300,
        def_step_inc: lvl * 300,
        hp_step_inc: lvl * 300,
        attr: [{ attr: [AttType.BAO_JI, AttType.SHAN_BI, AttType.MING_ZHONG][lvl - 1], val: 50 * lvl }],
        step_mate: [{ type: MaterialType.CARD, effect: [cardOf(id), lvl] }],
      },
    ]),
  ),
);
