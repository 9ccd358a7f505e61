import type { AttVo } from '#hero/att/AttVo';
import { type AttCell, attsOf } from '#hero/att/atts';
import { type AmountCell, amountsOf } from '../prop/amounts';
import type { ComPropNumVo } from '../prop/ComPropNumVo';

/** The system parameter with the price of an exchange: an item and its count. */
export const TRANSFER_PRICE = 945;

export class CountryTreasureConfigVo {
  id = 0;
  name = '';
  /** The camp whose heroes this treasure strengthens. */
  belong = 0;
  modelId = 0;
  offsetX = 0;
  offsetY = 0;
}

/** A row of the levels, or of the steps. */
export interface CountryTreasureRow {
  readonly treasure_id: number;
  readonly level?: number;
  readonly step?: number;
  readonly need_lvl: number;
  readonly item_cost: readonly AmountCell[];
  readonly attr: readonly AttCell[];
}

/** What a treasure gives at a level or step, and the price of the next one. */
export class CountryTreasureRungVo {
  readonly id: number;
  /** The main-city level that the next level or step takes. */
  readonly needLevel: number;
  readonly itemCost: readonly ComPropNumVo[];
  readonly attList: readonly AttVo[];

  constructor(protected readonly row: CountryTreasureRow) {
    this.id = row.treasure_id;
    this.needLevel = row.need_lvl;
    this.itemCost = amountsOf(row.item_cost);
    this.attList = attsOf(row.attr);
  }
}

/** The row of level 0 has the price of the activation. */
export class CountryTreasureLevelUpConfigVo extends CountryTreasureRungVo {
  readonly level = this.row.level ?? 0;
}

export class CountryTreasureStepUpConfigVo extends CountryTreasureRungVo {
  readonly step = this.row.step ?? 0;
}
