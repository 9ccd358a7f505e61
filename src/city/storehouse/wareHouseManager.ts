import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { type StorehouseRow, WareHouseProtectCFG } from './WareHouseProtectCFG';

/** Knows what the storehouse protects at each level. */
export class wareHouseManager extends EventDispatcher {
  private levels: Readonly<Record<string, WareHouseProtectCFG>> = {};

  static getInstance(): wareHouseManager {
    return single(wareHouseManager);
  }

  parseStoreHouseCFG(table: Readonly<Record<string, StorehouseRow>>): void {
    this.levels = Object.fromEntries(
      Object.entries(table).map(([level, row]) => [level, new WareHouseProtectCFG(row)]),
    );
  }

  /** By level. */
  getWareHouseCFG(): Readonly<Record<string, WareHouseProtectCFG>> {
    return this.levels;
  }

  getWareHouseDataByLv(level: number): WareHouseProtectCFG | null {
    return this.levels[level] ?? null;
  }
}
