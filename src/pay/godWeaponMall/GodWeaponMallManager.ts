/*
 * Keeps the packs of the mall, sorted for display, and announces each change. A full list and a
 * single purchase both end in `offer`, so order and event can't drift apart.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { byScarcity, type Pack } from '../pack/packs';
import type { M_GOD_WEAPON_MALL_BUY, M_GOD_WEAPON_MALL_INFO } from './messages';

type GodWeaponMallGoodsVo = Pack;

export class GodWeaponMallManager extends Manager {
  /** Sorted as the page shows them. */
  StoreItemList: readonly GodWeaponMallGoodsVo[] = [];

  onInfoMsgHandler({ goodsInfoList }: M_GOD_WEAPON_MALL_INFO): void {
    this.offer(
      goodsInfoList.map(({ index, itemId, buyLimit, buyTimes, rewardList }) => ({
        index: index.value,
        itemId,
        buyLimit: buyLimit.value,
        buyTimes: buyTimes.value,
        rewardList,
      })),
    );
  }

  onBuyMsgHandler({ index, buyTimes }: M_GOD_WEAPON_MALL_BUY): void {
    // Swaps in a copy of the pack that was bought; an unknown index changes no pack.
    this.offer(
      this.StoreItemList.map((pack) => (pack.index === index.value ? { ...pack, buyTimes: buyTimes.value } : pack)),
    );
  }

  /**
   * Sorts in place, so callers must pass a new array.
   */
  private offer(packs: GodWeaponMallGoodsVo[]): void {
    this.StoreItemList = packs.sort(byScarcity);
    GameDispatcher.send(EventName.GOD_WEAPON_MALL_UPDATE);
  }
}
