import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { Cost } from '#ui/cost/price';
import type { AttVo } from '../att/AttVo';
import { type AttCell, attsOf } from '../att/atts';
import { OddsVo } from '../party/odds';

/** What the base gives at a level or step, and the price of the next one. */
export interface PetBaseRow {
  readonly fight: number;
  readonly item_cost: readonly AmountCell[];
  readonly attr: readonly AttCell[];
  readonly hero_attr: readonly AttCell[];
}

export interface PetBaseLevelRow extends PetBaseRow {
  readonly lvl: number;
  readonly need_player_lvl: number;
}

export interface PetBaseStepRow extends PetBaseRow {
  readonly step: number;
  readonly unlock_lvl: number;
  readonly model_id: number;
  readonly offset_x?: number;
  readonly offset_y?: number;
}

class PetBaseCfgVo {
  readonly fight: number;
  readonly itemCost: readonly Cost[];
  readonly attList: readonly AttVo[];
  readonly heroAttList: readonly AttVo[];

  constructor(row: PetBaseRow) {
    this.fight = row.fight;
    this.itemCost = amountsOf(row.item_cost);
    this.attList = attsOf(row.attr);
    this.heroAttList = attsOf(row.hero_attr);
  }
}

export class PetBaseLvlCfgVo extends PetBaseCfgVo {
  readonly level: number;
  /** The main-city level that the next level needs. */
  readonly needPlayerLv: number;

  constructor(row: PetBaseLevelRow) {
    super(row);
    this.level = row.lvl;
    this.needPlayerLv = row.need_player_lvl;
  }
}

export class PetBaseStepCfgVo extends PetBaseCfgVo {
  readonly step: number;
  /** The last level of the step. */
  readonly unlockLv: number;
  readonly modelId: number;
  readonly offsetX: number;
  readonly offsetY: number;

  constructor(row: PetBaseStepRow) {
    super(row);
    this.step = row.step;
    this.unlockLv = row.unlock_lvl;
    this.modelId = row.model_id;
    this.offsetX = row.offset_x ?? 0;
    this.offsetY = row.offset_y ?? 0;
  }
}

/** The settings of the pets' building. The table `petGarden` has only this row. */
export class PetGardenCfgVo {
  costItemId = 0;
  /** The price of one recruit in gold, and of each missing ticket for ten recruits. */
  costPrice1 = 0;
  costPrice2 = 0;
  maxGoldTimes = 0;
  wishItemIdList: readonly number[] = [];
  showModelIdList: readonly number[] = [];
  canBuyEggList: readonly number[] = [];
  getWayList: readonly number[] = [];
}

export class PetRecruitPreviewVo extends OddsVo {}

export class PetHatchNestCfgVo {
  condition2 = '';
  needGold = 0;
}

export class PetHatchEggCfgVo {
  tid = 0;
  /** The seconds until an egg hatches. */
  hatchTime = 0;
  desc = '';
}

export class PetHatchEggComposeCfgVo {
  needTid = 0;
  needNum = 1;
  assetsType = 0;
  assetsNum = 0;
}
