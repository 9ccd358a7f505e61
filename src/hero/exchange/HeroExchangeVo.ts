import { fillFrom } from '#core/wire/values';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { HeroExchangeMsgVo } from './messages';

const GIVES_HERO = 10;

/** An offer: an item for a number of tokens. It can be taken `maxChangeTimes` times. */
export class HeroExchangeVo {
  readonly index: number = 0;
  exchangeTimes = 0;
  readonly maxChangeTimes: number = 0;
  readonly exchangeTId: number = 0;
  readonly exchangeItemCount: number = 0;
  readonly needItemTid: number = 0;
  readonly needItemCount: number = 0;
  /** The hero whom the item gives; 0 if it gives none. */
  readonly heroId: number;

  constructor(record: HeroExchangeMsgVo) {
    fillFrom(this, record);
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
