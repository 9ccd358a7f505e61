/*
 * Turns raw config rows about dragon souls into objects for the rest of the game. Each row
 * interface describes the data under its own keys, and the `setData` of the matching class copies
 * it, with costs converted by `amountsOf`. `setData` returns the object itself, so creating and
 * filling it can be one expression.
 */
import { listOf } from '#core/config/listOf';
import { type AmountCell, amountsOf } from '../prop/amounts';
import type { ComPropNumVo } from '../prop/ComPropNumVo';

export const SoulParam = {
  /** The stars that a hero needs, counted in steps. */
  FIRST_SLOT: 7614001,
  SECOND_SLOT: 7614002,
  /** The progress at which failed composes bring an award, and the item and count of that award. */
  NEED_PROGRESS: 7614003,
  AWARD: 7614004,
  AWARD_COUNT: 7614005,
} as const;

/**
 * With `as const` the values keep the literal types 1 and 2, and the object can't be assigned to
 * in typed code.
 */
export const QuenchType = { ATTRIBUTE: 1, SKILL: 2 } as const;

export interface SoulSkillRow {
  readonly level: number;
  readonly rarity_type: number;
  readonly type: number;
  readonly skill_list: readonly number[];
}

/**
 * The fields have empty defaults until `setData` fills them. The id is passed separately because
 * the row doesn't contain it.
 */
export class DragonSoulSkillConfigVo {
  id = 0;
  level = 0;
  rarityType = 0;
  type = 0;
  /** Skills of heroes. The first one gives the name, the description and the icon. */
  skillList: readonly number[] = [];

  setData(id: number, row: SoulSkillRow): this {
    this.id = id;
    this.level = row.level;
    this.rarityType = row.rarity_type;
    this.type = row.type;
    this.skillList = listOf(row.skill_list);
    return this;
  }
}

export interface ComposeRow {
  readonly quality: number;
  readonly cost_num: number;
  readonly cost_soul: number;
  readonly get_soul: number;
  readonly success_rate: number;
  readonly cost: readonly AmountCell[];
  readonly need_lvl: number;
}

export class DragonSoulComposeConfigVo {
  id = 0;
  quality = 0;
  costNum = 0;
  costSoul = 0;
  getSoul = 0;
  /** In hundredths of a percent. */
  successRate = 0;
  cost: ComPropNumVo[] = [];
  needLvl = 0;

  setData(id: number, row: ComposeRow): this {
    this.id = id;
    this.quality = row.quality;
    this.costNum = row.cost_num;
    this.costSoul = row.cost_soul;
    this.getSoul = row.get_soul;
    // Copied without conversion, so a rate of 2500 still means 25% and has to be divided by 100
    // for display.
    this.successRate = row.success_rate;
    // The item costs become objects here, while `costNum` and `costSoul` above stay plain numbers.
    this.cost = amountsOf(row.cost);
    this.needLvl = row.need_lvl;
    return this;
  }
}

export interface QuenchRow {
  readonly type: number;
  readonly parma: number;
  readonly desc: string;
  readonly op_desc: string;
  readonly step_name: string;
  readonly show_item: number;
  readonly cost: readonly AmountCell[];
}

export class DragonSoulQuenchConfigVo {
  step = 0;
  /** One of `QuenchType`. */
  type = 0;
  /** The number of the skill that this step changes, from 1. */
  param = 0;
  desc = '';
  opDesc = '';
  stepName = '';
  showItem = 0;
  cost: ComPropNumVo[] = [];

  setData(step: number, row: QuenchRow): this {
    // The step number isn't in the row either, so the caller has to pass it.
    this.step = step;
    this.type = row.type;
    // The row's key is `parma`. Reading another name would give undefined, so the two must change
    // together.
    this.param = row.parma;
    this.desc = row.desc;
    this.opDesc = row.op_desc;
    this.stepName = row.step_name;
    this.showItem = row.show_item;
    this.cost = amountsOf(row.cost);
    return this;
  }
}

export interface RebuildRow {
  readonly quality: number;
  readonly is_lucky: number;
  readonly is_insure: number;
  readonly insure_num: number;
  readonly cost: readonly AmountCell[];
  readonly lucky_cost: readonly AmountCell[];
}

/**
 * Takes no id, unlike the other classes here, as the row brings its own `quality`.
 */
export class DragonSoulRebuildConfigVo {
  quality = 0;
  isLucky = false;
  isInsure = false;
  insureNum = 0;
  cost: ComPropNumVo[] = [];
  luckyCost: ComPropNumVo[] = [];

  setData(row: RebuildRow): this {
    this.quality = row.quality;
    // Flags come as numbers: 0 becomes false and 1, or a larger number, true.
    this.isLucky = row.is_lucky > 0;
    this.isInsure = row.is_insure > 0;
    this.insureNum = row.insure_num;
    this.cost = amountsOf(row.cost);
    // Kept apart from `cost`, so that a reader can tell the price of a lucky rebuild from the
    // ordinary one.
    this.luckyCost = amountsOf(row.lucky_cost);
    return this;
  }
}
