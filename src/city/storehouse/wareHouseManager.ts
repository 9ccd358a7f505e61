/*
 * Holds two independent sets of data: the table's values for each level, and the amounts that the
 * server reports as protected now. Each message replaces the list, updates the lookup by type and
 * then announces the change, which makes an open window redraw.
 */
import { EventName } from '#core/bus/EventName';
import { Manager } from '#core/state/Manager';
import type { M_STORE_HOUSE_INFO } from './messages';
import { type StorehouseRow, WareHouseProtectCFG } from './WareHouseProtectCFG';
import { WareHouseProtectVo } from './WareHouseProtectVo';

/** What the storehouse protects at each level, and what it protects now. */
export class wareHouseManager extends Manager {
  private levels: Readonly<Record<string, WareHouseProtectCFG>> = this.kept({});
  private list: readonly WareHouseProtectVo[] = [];
  private readonly byType = new Map<number, WareHouseProtectVo>();

  parseStoreHouseInfo({ data }: M_STORE_HOUSE_INFO): void {
    // Builds new objects for each message, so a list that was handed out earlier keeps its old
    // values.
    this.list = data.map((record) => new WareHouseProtectVo().setData(record));
    for (const vo of this.list) this.byType.set(vo.type, vo);
    // Comes last, because listeners read the list back from this manager and must find the new
    // records.
    this.dispatchEventWith(EventName.WAREHOUSE_DATA_UPDATE);
  }

  getWareHouseList(): readonly WareHouseProtectVo[] {
    return this.list;
  }

  /** Also knows resources that were missing in the last message. */
  getWareHouseProtectedVoByType(type: number): WareHouseProtectVo | null {
    return this.byType.get(type) ?? null;
  }

  parseStoreHouseCFG(table: Readonly<Record<string, StorehouseRow>>): void {
    this.levels = Object.fromEntries(
      Object.entries(table).map(([level, row]) => [level, new WareHouseProtectCFG(row)]),
    );
  }

  /** By the storehouse's level. */
  getWareHouseCFG(): Readonly<Record<string, WareHouseProtectCFG>> {
    return this.levels;
  }

  /**
   * The number becomes a string key of the table; a level without a row gives null.
   */
  getWareHouseDataByLv(level: number): WareHouseProtectCFG | null {
    return this.levels[level] ?? null;
  }
}
