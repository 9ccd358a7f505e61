/*
 * Holds the growth packs, keeps them sorted by index and answers which can be shown or bought.
 * Every server message changes the list and then ends in `onChange`, which sorts it and tells the
 * views. Expiry is worked out from the server's time on each query, so a pack drops out of the
 * answers without any message.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import { GrowSelectVo } from './GrowSelectVo';
import type {
  GrowSelectMsgVo,
  M_ACT_GROW_GIFT_DELETE,
  M_ACT_GROWUP_GIFT_ADD,
  M_ACT_GROWUP_GIFT_LIST,
  M_ACT_GROWUP_GIFT_UPDATE,
} from './messages';

/**
 * An end time of 0 means no end. At second 100 a pack ending at 99 has expired, while one ending
 * at 100 has not.
 */
export const hasExpired = ({ effecttiveTime }: GrowSelectVo): boolean =>
  effecttiveTime > 0 && effecttiveTime < GameManager.getInstance().serverSec;

const made = (record: GrowSelectMsgVo) => new GrowSelectVo().parseData(record);

export class GrowSelectManager extends Manager {
  /** Sorted by index. */
  private packs: GrowSelectVo[] = [];

  initGrowSelectListData({ growSelectList }: M_ACT_GROWUP_GIFT_LIST): void {
    this.packs = growSelectList.map(made);
    this.onChange();
  }

  updateGrowSelectData({ growSelectUpdate }: M_ACT_GROWUP_GIFT_UPDATE): void {
    // Changes the existing objects, so views that hold a pack see its new values. Records with an
    // unknown index are ignored.
    for (const record of growSelectUpdate)
      for (const pack of this.packs) if (pack.index === record.index) pack.parseData(record);
    this.onChange();
  }

  addGrowSelectData({ growSelectAdd }: M_ACT_GROWUP_GIFT_ADD): void {
    this.packs.push(...growSelectAdd.map(made));
    this.onChange();
  }

  delGrowSelectData({ growSelectDel }: M_ACT_GROW_GIFT_DELETE): void {
    // `filter` makes a separate array first, so `delItem` can replace `packs` during the loop.
    for (const pack of this.packs.filter(({ index }) => growSelectDel.includes(index))) this.delItem(pack);
    this.onChange();
  }

  /**
   * Sends no event; the caller has to announce the change.
   */
  delItem({ index }: GrowSelectVo): void {
    this.packs = this.packs.filter((pack) => pack.index !== index);
  }

  sortMonthlyList(): void {
    this.packs.sort((a, b) => a.index - b.index);
  }

  /**
   * Packs that are sold out stay in the list, in index order.
   */
  getAllShowList(): GrowSelectVo[] {
    return this.packs.filter((pack) => pack.isShow && !hasExpired(pack));
  }

  /** The first pack of this type that can still be bought. */
  getCanBuyVoByType(type: number): GrowSelectVo | null {
    // The list is sorted, so this finds the lowest index; null means nothing of this type is left
    // to buy.
    return this.packs.find((pack) => pack.type === type && pack.count < pack.maxCount && !hasExpired(pack)) ?? null;
  }

  getCountAndMaxCount({ count, maxCount }: GrowSelectVo): string {
    return `${count}/${maxCount}`;
  }

  /** Seconds until the pack's offer ends. */
  getSurplusTime({ effecttiveTime }: GrowSelectVo): number {
    // Also 0 for a pack without an end, so 0 alone doesn't mean that it has expired.
    return Math.max(0, effecttiveTime - GameManager.getInstance().serverSec);
  }

  getRechargeInfo(innerId: number | string): RechargeInfoVo | null {
    return goodOf(rechargeType.GROW_SELECT, innerId);
  }

  /**
   * Sorts before sending, so listeners read the packs in order.
   */
  private onChange(): void {
    this.sortMonthlyList();
    GameDispatcher.send(EventName.GROWUP_SELECT_UPDATE);
  }
}
