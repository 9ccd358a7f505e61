/*
 * Keeps the packs of the festival gift activities, one manager for each activity. An info message
 * replaces the whole list, while a purchase changes the count of one pack in place. Both then
 * dispatch `updated` on the manager itself, where the pages listen.
 */
import { RmbGoodsVo } from '#activity/operate/RmbGoodsVo';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { FESTIVAL, type GiftKind, PREFERENTIAL } from './kinds';
import type { GiftBoughtMsg, GiftInfoMsg } from './messages';

export abstract class GiftManager extends Manager {
  /** In the server's order. */
  rmbGoodsList: readonly RmbGoodsVo[] = [];
  abstract readonly updated: GiftKind['updated'];

  initGiftInfo({ rmbGoods }: GiftInfoMsg): void {
    this.rmbGoodsList = rmbGoods.map((record) => new RmbGoodsVo(record));
    this.dispatchEventWith(this.updated);
  }

  /** Returns the contents of the bought pack. */
  buyGiftReturn({ index, buyTimes }: GiftBoughtMsg): readonly PropBaseMsgVo[] {
    // An unknown index changes no count and returns an empty list, but the event is still
    // dispatched.
    const gift = this.rmbGoodsList.find((gift) => gift.index === index.value);
    if (gift) gift.buyTimes = buyTimes.value;
    this.dispatchEventWith(this.updated);
    return gift?.rewardList ?? [];
  }
}

export class FestivalGiftManager extends GiftManager {
  readonly updated = FESTIVAL.updated;
}

export class PreferentialGiftManager extends GiftManager {
  readonly updated = PREFERENTIAL.updated;
}
