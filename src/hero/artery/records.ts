import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { Cost } from '#ui/cost/price';
import type { AttVo } from '../att/AttVo';
import { type AttCell, attsOf } from '../att/atts';
import type { DragonArterySlotMsgVo, M_DRAGON_ARTERY_DATA_UPDATE, M_DRAGON_ARTERY_INFO_UPDATE } from './messages';

export const ELITE = 110026;

export const ArteryParam = {
  /** The seconds for which a slot rests after its hero has left. */
  COOLDOWN: 489,
  /** The highest level that the artery can reach by its envoys alone. */
  CAP: 853,
} as const;

export class DragonArteryInfoVo {
  readonly envoyLvl: number;
  readonly breakLvl: number;
  readonly isBreakOpen: boolean;
  readonly increaseLvl: number;
  readonly isIncreaseOpen: boolean;
  /** How many levels the break allows above this limit. */
  readonly breakMaxLvl: number;
  readonly envoyMaxStar: number;

  constructor(
    readonly lvl: number,
    message: M_DRAGON_ARTERY_DATA_UPDATE | M_DRAGON_ARTERY_INFO_UPDATE,
  ) {
    this.envoyLvl = message.envoy_lvl.value;
    this.breakLvl = message.break_lvl.value;
    this.isBreakOpen = message.isBreakOpen.value === 1;
    this.increaseLvl = message.increaseLvl.value;
    this.isIncreaseOpen = message.isIncreaseOpen.value === 1;
    this.breakMaxLvl = message.breakMaxLvl.value;
    this.envoyMaxStar = message.envoyMaxStar;
  }
}

export class DragonArterySlotVo {
  heroId = 0;
  cd = 0;
  unlock = false;

  constructor(public id: number) {}

  setData({ id, heroId, cd }: DragonArterySlotMsgVo): void {
    this.id = id.value;
    this.heroId = heroId;
    this.cd = cd;
    this.unlock = true;
  }
}

export class DragonArteryEliteInfoVo {
  constructor(
    /** Elites that are finished, and that the player hasn't claimed yet. */
    readonly eliteNum = 0,
    /** Experience that the player has paid in, and that isn't used up yet. */
    readonly heroExp = 0,
    /** The server's second at which the next elite is finished; 0 if none is being made. */
    readonly nextTime = 0,
  ) {}
}

export interface StepupRow {
  readonly level: number;
  readonly item_cost: readonly AmountCell[];
  readonly attr: readonly AttCell[];
  readonly convert_level: number;
  readonly convert_speed: number;
  readonly convert_cost: number;
  readonly convert_max_num: number;
}

/** A level of the increase. */
export class DragonArteryStepupConfigVo {
  id = 0;
  lvl = 0;
  /** The price of the next level. */
  itemCost: Cost[] = [];
  attrList: AttVo[] = [];
  convertLvl = 0;
  /** The seconds that one elite takes. */
  convertSpeed = 0;
  /** The hero experience that one elite takes. */
  convertCost = 0;
  convertMaxNum = 0;

  setData(key: number, row: StepupRow): this {
    this.id = key;
    this.lvl = row.level;
    this.itemCost = amountsOf(row.item_cost);
    this.attrList = attsOf(row.attr);
    this.convertLvl = row.convert_level;
    this.convertSpeed = row.convert_speed;
    this.convertCost = row.convert_cost;
    this.convertMaxNum = row.convert_max_num;
    return this;
  }
}

/** The price of a break level. Row 0 has the price of opening the break. */
export class DragonArteryLvlupConfigVo {
  costItem: readonly Cost[] = [];
}

export class DragonArteryStarAddConfigVo {
  min = 0;
  max = 0;
  rate = 0;
}

export class DragonArterySlotConfigVo {
  /** The price in artery coins. */
  price1 = 0;
  /** The price in gold, if the player has too few coins. */
  price2 = 0;
}
