import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** `RECOVERING`: the beauty is back from captivity, and visits have to restore her loyalty first. */
export const BeautyState = { AT_HOME: 1, CAUGHT: 2, RECOVERING: 3 } as const;

/** Ids of system parameters. */
export const BeautyParam = {
  ENERGY_FOR_BUBBLE: 469,
  HELD_SECONDS: 932,
  QUESTION_COST: 933,
  QUESTION_LOSS: 934,
  LOOK_COST: 935,
  HELD_BONUS: 936,
} as const;

export const BeautyItem = { GIFTS: [110115, 110116], INTIMACY: 100053, EXP: 100052 } as const;

export class BeautyConfigInfoVo {
  id = 0;
  /** The first and the last id of the texts that the beauty says after a summon. */
  talk: readonly number[] = [];
  /** The beauty's maximum loyalty. */
  loyalty = 0;
  backImg = '';
}

export interface BeautySkillRow {
  readonly beauty_id: number;
  readonly skill_id: number;
  readonly level: number;
  readonly need_intimacy: number;
  readonly exp_cost: number;
  readonly skill_main_type: number;
  readonly skill_sub_type: number;
  readonly skill_value: number;
  readonly skill_name: string;
  readonly skill_desc: string;
  readonly item_cost?: readonly AmountCell[];
}

/** A level of a skill. Conditions and price are those for reaching the next level. */
export class BeautySkillCfg {
  id = 0;
  beautyId = 0;
  skillId = 0;
  level = 0;
  needIntimacy = 0;
  expCost = 0;
  skillType = 0;
  skillSubType = 0;
  skillValue = 0;
  skillName = '';
  skillDesc = '';
  costItem: ComPropNumVo[] = [];

  parseData(key: number | string, row: BeautySkillRow): this {
    this.id = Number(key);
    this.beautyId = row.beauty_id;
    this.skillId = row.skill_id;
    this.level = row.level;
    this.needIntimacy = row.need_intimacy;
    this.expCost = row.exp_cost;
    this.skillType = row.skill_main_type;
    this.skillSubType = row.skill_sub_type;
    this.skillValue = row.skill_value;
    this.skillName = row.skill_name;
    this.skillDesc = row.skill_desc;
    this.costItem = amountsOf(row.item_cost);
    return this;
  }
}
