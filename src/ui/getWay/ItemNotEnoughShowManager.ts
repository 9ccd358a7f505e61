import { single } from '#engine/base/single';
import { ItemNotEnoughShowCfgVo } from './ItemNotEnoughShowCfgVo';

export type ItemNotEnoughTable = Readonly<Record<string, ConstructorParameters<typeof ItemNotEnoughShowCfgVo>[1]>>;

/** The items for which `ItemNotEnoughShowPanel` has a list of ways to get them. */
export class ItemNotEnoughShowManager {
  private configs = new Map<number, ItemNotEnoughShowCfgVo>();

  static getInstance(): ItemNotEnoughShowManager {
    return single(ItemNotEnoughShowManager);
  }

  static isItemNotEnoughShow(itemId: number): boolean {
    return ItemNotEnoughShowManager.getInstance().isItemNotEnoughShow(itemId);
  }

  parseConfig(table: ItemNotEnoughTable): void {
    this.configs = new Map(
      Object.entries(table).map(([id, row]) => [Number(id), new ItemNotEnoughShowCfgVo(Number(id), row)]),
    );
  }

  getConfig(itemId: number): ItemNotEnoughShowCfgVo | null {
    return this.configs.get(itemId) ?? null;
  }

  /** Whether `ItemNotEnoughShowPanel` can show where to get this item. For other items, their tips do this. */
  isItemNotEnoughShow(itemId: number): boolean {
    return this.configs.has(itemId);
  }
}
