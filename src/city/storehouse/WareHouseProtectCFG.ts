import type { MoneyRow } from '#core/money/MoneyTypeVo';
import { WareHouseProtectVo } from './WareHouseProtectVo';

export interface StorehouseRow {
  readonly rob: number;
  readonly protect: Readonly<Record<number, MoneyRow>>;
}

/** The storehouse's values at one of its levels. */
export class WareHouseProtectCFG {
  readonly pillageLimit: number;
  /** The keys are those of the table. They don't identify the resource; `protectedOf` finds it by its type. */
  readonly protect: Readonly<Record<string, WareHouseProtectVo>>;

  constructor({ rob, protect }: StorehouseRow) {
    this.pillageLimit = rob;
    this.protect = Object.fromEntries(
      Object.entries(protect).map(([key, entry]) => [key, new WareHouseProtectVo().setConfigData(entry)]),
    );
  }

  /** How much is protected of this `WareHouseResType`. */
  protectedOf(type: number): number {
    return Object.values(this.protect).find((entry) => entry.type === type)?.val ?? 0;
  }
}
