import { listOf } from '#core/config/listOf';
import { AttVo } from '../att/AttVo';
import type { AttCell } from '../att/atts';
import { type Material, namedCards } from './materials';

/** A hero's `star` counts steps. This many steps make one star on the screen. */
export const STEPS_A_STAR = 6;

/** The kinds of steps from one star row to the next. */
export const StarStatus = { TOP: 0, PLAIN: 1, BREAKTHROUGH: 2, STAGE: 4, AWAKEN: 5, FLY_UP: 6 } as const;

export const AwakeType = { NONE: 0, AWAKEN: 1, FLY_UP: 2 } as const;

export interface HeroStarRow {
  readonly lvl: number;
  readonly quality: number;
  readonly need: number;
  readonly star_item_id: number;
  readonly lv_toplimit: number;
  readonly star_lv: number;
  readonly lattice: number;
  readonly stage: number;
  readonly max_star: number;
  readonly player_level: number;
  readonly hero_special: number;
  readonly status: number;
  readonly lvl_max: number;
  readonly is_awake: number;
  readonly dragon_level: number;
  readonly attr: readonly AttCell[];
  readonly hero_star?: readonly { readonly hero_id: number; readonly materials: readonly Material[] }[];
  readonly hero_skill?: readonly {
    readonly hero_id: number;
    readonly skill_level1: number;
    readonly skill_level2: number;
  }[];
}

/**
 * A hero's star at one quality. The kind of a step (`status`) is in the row before it, the price in the row after it.
 */
export class HeroStarConfigVo {
  readonly starLv: number;
  readonly quality: number;
  readonly cost: number;
  readonly needPropId: number;
  /** The highest level that a hero with this star can reach. */
  readonly upgradeMaxLv: number;
  /** The stars on the screen: `starNum` are lit, `emptyStar` is the number of places, and `stage` is the style. */
  readonly starNum: number;
  readonly emptyStar: number;
  readonly stage: number;
  /** The steps that are done towards the next star on the screen, from 0 to 5. */
  readonly progress: number;
  /** The main-city level that this star needs. */
  readonly playerLevelLimit: number;
  /** In hundredths of a percent. */
  readonly specialProperty: number;
  readonly status: number;
  readonly maxStarLevel: number;
  readonly isAwaken: boolean;
  readonly isFlyUp: boolean;
  readonly dragonLevel: number;
  /** By attribute type. */
  readonly attr: Record<number, number | undefined> = {};
  // The keys of these three are ids of heroes.
  readonly soulList: Record<number, readonly Material[] | undefined> = {};
  readonly excludeList: Record<number, readonly number[] | undefined> = {};
  readonly skill: Record<number, { heroId: number; skill1: number; skill2: number } | undefined> = {};

  constructor(
    readonly tempId: number,
    row: HeroStarRow,
  ) {
    this.starLv = row.lvl;
    this.quality = row.quality;
    this.cost = row.need;
    this.needPropId = row.star_item_id;
    this.upgradeMaxLv = row.lv_toplimit;
    this.starNum = row.star_lv;
    this.emptyStar = row.max_star;
    this.stage = row.stage;
    this.progress = row.lattice;
    this.playerLevelLimit = row.player_level;
    this.specialProperty = row.hero_special;
    this.status = row.status;
    this.maxStarLevel = row.lvl_max;
    this.isAwaken = row.is_awake === AwakeType.AWAKEN;
    this.isFlyUp = row.is_awake === AwakeType.FLY_UP;
    this.dragonLevel = row.dragon_level;
    for (const { type, val } of listOf(row.attr)) this.attr[type] = val;
    for (const { hero_id, materials } of listOf(row.hero_star)) {
      this.soulList[hero_id] = listOf(materials);
      this.excludeList[hero_id] = namedCards(materials);
    }
    for (const { hero_id: heroId, skill_level1: skill1, skill_level2: skill2 } of listOf(row.hero_skill)) {
      this.skill[heroId] = { heroId, skill1, skill2 };
    }
  }
}

export interface HeroStageRow {
  readonly hero_id: number;
  readonly lvl: number;
  readonly limit_lv: number;
  readonly quality_limit: number;
  readonly need: number;
  readonly attr_add: number;
  readonly attack_step_inc: number;
  readonly def_step_inc: number;
  readonly hp_step_inc: number;
  readonly attr: readonly { readonly attr: number; readonly val: number }[];
  readonly step_mate: readonly Material[];
}

/** A stage of a hero. Stages rise independently of stars. */
export class HeroStageConfigVo {
  readonly heroId: number;
  readonly stageLv: number;
  readonly limitLv: number;
  readonly qualityLimit: number;
  readonly cost: number;
  readonly addPercent: number;
  // In hundredths of a percent.
  readonly attack: number;
  readonly defend: number;
  readonly hp: number;
  readonly attrList: readonly AttVo[];
  readonly materialList: readonly Material[];
  readonly excludeList: readonly number[];

  constructor(
    readonly tempId: number,
    row: HeroStageRow,
  ) {
    this.heroId = row.hero_id;
    this.stageLv = row.lvl;
    this.limitLv = row.limit_lv;
    this.qualityLimit = row.quality_limit;
    this.cost = row.need;
    this.addPercent = row.attr_add / 10000;
    this.attack = row.attack_step_inc;
    this.defend = row.def_step_inc;
    this.hp = row.hp_step_inc;
    this.attrList = listOf(row.attr).map(({ attr, val }) => new AttVo(attr, val));
    this.materialList = listOf(row.step_mate);
    this.excludeList = namedCards(row.step_mate);
  }
}
