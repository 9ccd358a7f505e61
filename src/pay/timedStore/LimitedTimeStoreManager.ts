/*
 * Holds the store's packs and how often each was bought. A full list replaces them, a purchase
 * changes one count, and both end in a sort and an event for the page.
 */
import { RmbGoodsVo } from '#activity/operate/RmbGoodsVo';
import { EventName } from '#core/bus/EventName';
import { Manager } from '#core/state/Manager';
import { soldOutLast } from '../pack/packs';
import type { M_LIMITED_TIME_STORE_BUY, M_LIMITED_TIME_STORE_INFO } from './messages';

type LimitedTimeStoreGoodsVo = RmbGoodsVo;

export class LimitedTimeStoreManager extends Manager {
  private goods: LimitedTimeStoreGoodsVo[] = [];

  /** Sorted as the page shows them. */
  get StoreItemList(): readonly LimitedTimeStoreGoodsVo[] {
    return this.goods;
  }

  initLimitedTimeStoreInfo({ goodsInfoList }: M_LIMITED_TIME_STORE_INFO): void {
    this.goods = goodsInfoList.map((record) => new RmbGoodsVo(record));
    this.sortStoreList();
  }

  limitedTimeStoreboughtGoodsReturn({ index, buyTimes }: M_LIMITED_TIME_STORE_BUY): void {
    const bought = this.goods.find((pack) => pack.index === index.value);
    // The message carries the new total, so it is set and not added.
    if (bought) bought.buyTimes = buyTimes.value;
    this.sortStoreList();
  }

  private sortStoreList(): void {
    // Sorts in place, so a list taken from `StoreItemList` earlier changes its order too.
    this.goods.sort(soldOutLast);
    this.dispatchEventWith(EventName.LIMITED_TIME_STORE_UPDATE);
  }
}
