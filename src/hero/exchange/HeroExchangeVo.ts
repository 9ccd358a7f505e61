import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { HeroExchangeMsgVo } from './messages';

const GIVES_HERO = 10;

/** So many tokens for an item, so many times. */
export class HeroExchangeVo {
  readonly index: number;
  exchangeTimes: number;
  readonly maxChangeTimes: number;
  readonly exchangeTId: number;
  readonly exchangeItemCount: number;
  readonly needItemTid: number;
  readonly needItemCount: number;
  /** 0 when the item grants no hero. */
  readonly heroId: number;

  constructor(record: HeroExchangeMsgVo) {
    this.index = record.index.value;
    this.exchangeTimes = record.exchangeTimes.value;
    this.maxChangeTimes = record.maxChangeTimes.value;
    this.exchangeTId = record.exchangeTId;
    this.exchangeItemCount = record.exchangeItemCount.value;
    this.needItemTid = record.needItemTid;
    this.needItemCount = record.needItemCount.value;
    const item = PropManager.getInstance().getPropConfigData(record.exchangeTId);
    this.heroId = item?.effect === GIVES_HERO ? (item.effectParam[0] ?? 0) : 0;
  }

  get tokens(): number {
    return BagManager.getInstance().getPropCountByTid(this.needItemTid);
  }

  get isSoldOut(): boolean {
    return this.exchangeTimes >= this.maxChangeTimes;
  }

  get isExchangeable(): boolean {
    return !this.isSoldOut && this.tokens >= this.needItemCount;
  }
}
