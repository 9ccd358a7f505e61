/*
 * Fills one row of the storehouse window from a `WareHouseProtectVo` and the player's own amounts.
 * `WareHousePanel` takes rows from a shared pool, calls `setData` at each refresh and `dispose` at
 * the end, so one row can serve different resources in turn. The record gives the limits, but the
 * owned and plundered amounts are read from the player during the call, so a row shows old numbers
 * until `setData` runs again.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { type WareHouseProtectVo, WareHouseResType } from './WareHouseProtectVo';

const TEXT_FULL = 1000473;
/** The fields of `selfPlayerVo` with the resources that were plundered. Copper has none. */
const PLUNDERED: Readonly<Record<number, 'plunderWood' | 'plunderForage' | 'plunderIronore' | undefined>> = {
  [WareHouseResType.WOOD]: 'plunderWood',
  [WareHouseResType.FOOD]: 'plunderForage',
  [WareHouseResType.STONE]: 'plunderIronore',
};

/**
 * The arrow function delays the use of the class, which is declared further down and doesn't exist
 * yet when this line runs.
 */
const pool = new Pool(() => new WareHouseItem());

/**
 * The caller decides what is full, because the two uses differ: protection is full only above its
 * limit, plunder already at its limit.
 */
function outOf(amount: number, limit: number, isFull: boolean): string {
  const both = [amount, limit].map(MoneyUtil.formatMoney);
  return isFull ? LanguageUtil.getLanguage(TEXT_FULL, ...both) : both.join('/');
}

/** The row for a resource: how much is protected, how much isn't, and how much has been plundered. */
export class WareHouseItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtExposed: Label;
  gTxtProtected: Label;
  gGroupPlundered: Group;
  gTxtPlundered: Label;

  static getWareHouseItemView(): WareHouseItem {
    return pool.take();
  }

  constructor() {
    super('skin.wareHouseItem');
  }

  setData({ type, val, maxPlunderNum }: WareHouseProtectVo): void {
    const owned = MoneyUtil.getMoneyCountByType(type);
    this.gImgIcon.loadByURL(MoneyUtil.bigIconByType(type));
    this.gTxtName.text = MoneyUtil.getMoneyNameByType(type);
    // With 200,000 owned and 40,000 protected, 160,000 are exposed and the next line shows 40,000
    // of 40,000 as full. With 900 owned and 48,000 protected, nothing is exposed and it shows 900
    // of 48,000.
    this.gTxtExposed.text = MoneyUtil.formatMoney(Math.max(0, owned - val));
    this.gTxtProtected.htmlText = outOf(Math.min(owned, val), val, owned > val);
    const field = PLUNDERED[type];
    // Set in both directions, because a pooled row that last showed copper may show wood next.
    this.gGroupPlundered.visible = !!field;
    if (!field) return;
    const plundered = RoleManager.selfPlayerVo[field];
    this.gTxtPlundered.htmlText = outOf(plundered, maxPlunderNum, plundered >= maxPlunderNum);
  }

  reset(): void {
    this.gImgIcon.reset();
  }

  /** Removes the row and returns it to the pool. */
  override dispose(): void {
    this.removeFromParent();
    this.reset();
    pool.giveBack(this);
  }
}
