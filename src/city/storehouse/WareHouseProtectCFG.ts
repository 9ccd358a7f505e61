import type { MoneyRow } from '#core/money/MoneyTypeVo';
import { WareHouseProtectVo } from './WareHouseProtectVo';

export interface StorehouseRow {
  readonly rob: number;
  readonly protect: Readonly<Record<number, MoneyRow>>;
}

/** The storehouse at one of its levels. */
export class WareHouseProtectCFG {
  readonly pillageLimit: number;
  /** Under the keys of the table, which say nothing of the resource. */
  readonly protect: Readonly<Record<string, WareHouseProtectVo>>;

  constructor({ rob, protect }: StorehouseRow) {
    this.pillageLimit = rob;
    this.protect = Object.fromEntries(
      Object.entries(protect).map(([key, entry]) => [key, new WareHouseProtectVo().setConfigData(entry)]),
    );
  }

  /** How much is safe of one of `WareHouseResType`. */
  protectedOf(type: number): number {
    return Object.values(this.protect).find((entry) => entry.type === type)?.val ?? 0;
  }
}
