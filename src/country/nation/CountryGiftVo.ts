/*
 * Keeps the player's gifts in step with four kinds of message: the full list, additions, deletions
 * and openings. Opened contents and deleted ids are stored by gift id, and `giftAllList` is
 * brought into line with them after a change. Ids are turned into strings, since a `Map` or `Set`
 * would compare `Int64` objects by identity.
 */
import type { Int64 } from '#core/wire/Int64';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { CountryGiftItemMsgVo, CountryGiftReceiveMsgVo, M_COUNTRY_GIFT_LIST } from './messages';

interface CountryGiftReceiveVo {
  readonly awardList: readonly ComPropNumVo[];
}

export interface CountryGiftItemVo {
  readonly giftId: string;
  readonly giftItemId: number;
  readonly endTime: number;
  /** The gift's contents, after it was opened. */
  receiveVo?: CountryGiftReceiveVo;
}

/** The nation's gifts for the player. */
export class CountryGiftVo {
  /** How many gifts the player has opened today. */
  receiveCount = 0;
  readonly receiveGiftList = new Map<string, CountryGiftReceiveVo>();
  deleteIdList = new Set<string>();
  giftAllList: CountryGiftItemVo[] = [];

  /**
   * True while at least one gift is still unopened.
   */
  get hasReceiveGift(): boolean {
    return this.giftAllList.some(({ receiveVo }) => !receiveVo);
  }

  /**
   * The order matters: the deleted ids filter the gifts, and the contents can only be attached to
   * gifts already listed. With gifts 1, 2 and 3, where 2 is deleted and 3 opened, the list becomes
   * 1 and 3, and only 3 has a `receiveVo`.
   */
  setData({ receiveGiftList, deleteIdList, giftAllList, receiveCount }: M_COUNTRY_GIFT_LIST): void {
    this.receiveGiftList.clear();
    this.deleteIdList = new Set(deleteIdList.map(String));
    this.giftAllList = [];
    this.updateGiftList(giftAllList.filter(({ giftId }) => !this.deleteIdList.has(giftId.toString())));
    this.updateGiftReceiveList(receiveGiftList, receiveCount.value);
  }

  /**
   * Appends without looking for known ids, so the list passed in must hold new gifts only.
   */
  updateGiftList(list: readonly CountryGiftItemMsgVo[]): void {
    for (const { giftId, giftItemId, endTime } of list) {
      this.giftAllList.push({ giftId: giftId.toString(), giftItemId, endTime });
    }
  }

  updateDelectList(ids: readonly Int64[]): void {
    for (const id of ids.map(String)) {
      this.deleteIdList.add(id);
      this.receiveGiftList.delete(id);
    }
    this.giftAllList = this.giftAllList.filter(({ giftId }) => !this.deleteIdList.has(giftId));
  }

  /**
   * `count` is the new total, not an increase.
   */
  updateGiftReceiveList(list: readonly CountryGiftReceiveMsgVo[], count: number): void {
    this.receiveCount = count;
    for (const { giftId, awardList } of list) this.receiveGiftList.set(giftId.toString(), { awardList });
    for (const gift of this.giftAllList) gift.receiveVo = this.receiveGiftList.get(gift.giftId);
  }
}
