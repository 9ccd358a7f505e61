import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import type { PowerBuyMsgVo } from './messages';

/** The marching orders: how they are bought and how they recover. */
export class PowerBuyVo {
  /** What the player has. */
  curPower = 0;
  /** The price of the next purchase, and its currency. */
  price = 0;
  moneyType = 0;
  /** What a purchase gives. */
  count = 0;
  leftBuyNum = 0;
  totalBuyNum = 0;
  /** They recover by themselves up to here. */
  maxPower = 0;
  /** The server's time in seconds when the last one recovered. */
  lastReplyTime = 0;
  /** The seconds that one takes to recover. */
  consumeReplyTime = 0;
  /** What the last ones came from. */
  gainType = 0;

  /** The seconds until the next one recovers; null when the player has as many as recover by themselves. */
  get leftReplyTime(): number | null {
    if (this.curPower >= this.maxPower) return null;
    return Math.max(0, this.consumeReplyTime - (GameManager.getInstance().serverSec - this.lastReplyTime));
  }

  setData(msg: PowerBuyMsgVo): void {
    fillFrom(this, msg);
  }
}
