import { listOf } from '#core/config/listOf';
import type { Attribute, AttVo } from '#hero/att/AttVo';
import { type AttCell, attsOf } from '#hero/att/atts';
import type { AmountCell } from '../prop/amounts';

export interface GodEquipRow {
  readonly item_id: number;
  readonly suit_id: number;
  readonly star: number;
  readonly star_step: number;
  readonly quality: number;
  readonly base_attr: readonly AttCell[];
  readonly rand_attr_num: number;
  readonly rand_attr_show: readonly { readonly type: number; readonly val_min: number; readonly val_max: number }[];
}

interface AttrRange {
  readonly type: number;
  readonly minValue: number;
  readonly maxValue: number;
}

export const kindKey = (tid: number, quality: number, step: number): number => tid * 100 + quality * 10 + step;
export const suitKey = (suitId: number, star: number): number => suitId * 10 + star;
export const stepKey = (star: number, step: number): number => star * 10 + step;

/** The values of a template at one quality and one star step. */
export class GodEquipConfigVo {
  itemId = 0;
  suitId = 0;
  star = 0;
  starStep = 0;
  quality = 0;
  baseAttr: AttVo[] = [];
  randomAttrNum = 0;
  randomAttrShow: AttrRange[] = [];
  private ranges = new Map<number, AttrRange>();

  setData(row: GodEquipRow): this {
    this.itemId = row.item_id;
    this.suitId = row.suit_id;
    this.star = row.star;
    this.starStep = row.star_step;
    this.quality = row.quality;
    this.baseAttr = attsOf(row.base_attr);
    this.randomAttrNum = row.rand_attr_num;
    this.randomAttrShow = listOf(row.rand_attr_show).map((its) => ({
      type: its.type,
      minValue: its.val_min,
      maxValue: its.val_max,
    }));
    this.ranges = new Map(this.randomAttrShow.map((range) => [range.type, range]));
    return this;
  }

  getRandomAttrByType(type: number): AttrRange | null {
    return this.ranges.get(type) ?? null;
  }
}

export interface SuitBonus extends Attribute {
  /** The number of worn pieces that gives this bonus. */
  readonly count: number;
  /** One of `BonusType`. */
  readonly mainType: number;
  readonly skillList: readonly number[];
}

/** A suit at one star. The table's key is `suitKey`. */
export class GodEquipSuitConfigVo {
  suitId = 0;
  star = 0;
  attList: readonly SuitBonus[] = [];
}

export class GodEquipSuitNameVo {
  suitId = 0;
  suitNameLangId = 0;
  /** 1 if the shop has a tab for this suit. */
  inShop = 0;
}

/** The price of rebuilding a piece, by its star. */
export class GodEquipRebuildConfigVo {
  costItemList: readonly AmountCell[] = [];
  /** The price in gold for one locked attribute, for two, and so on. */
  lockCost: readonly number[] = [];
}

/** A step towards the top star. The table's key is the `stepKey` of the piece before the step. */
export class GodEquipUpgradeStarCfgVo {
  /** One of `StarStepGain`. */
  step = 0;
  stepName = '';
  desc = '';
  opDesc = '';
  cost: readonly AmountCell[] = [];
}

export interface ShowAllRow {
  readonly suit_id: number;
  readonly item_id: number;
  readonly quality: number;
}

export class GodEquipShowAllConfigVo {
  suitId = 0;
  itemId = 0;
  quality = 0;

  setData(row: ShowAllRow): this {
    this.suitId = row.suit_id;
    this.itemId = row.item_id;
    this.quality = row.quality;
    return this;
  }
}
