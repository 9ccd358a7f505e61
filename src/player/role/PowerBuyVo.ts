import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import type { PowerBuyMsgVo } from './messages';

/** The player's marching orders: their number, their price, and how fast new ones are added. */
export class PowerBuyVo {
  /** How many marching orders the player has. */
  curPower = 0;
  /** The price of the next purchase, and its currency. */
  price = 0;
  moneyType = 0;
  /** How many marching orders one purchase gives. */
  count = 0;
  leftBuyNum = 0;
  totalBuyNum = 0;
  /** New marching orders are only added over time while the player has fewer than this. */
  maxPower = 0;
  /** When the last marching order was added over time, in the server's seconds. */
  lastReplyTime = 0;
  /** How many seconds it takes until another marching order is added. */
  consumeReplyTime = 0;
  /** Where the last marching orders came from. */
  gainType = 0;

  /** Seconds until the next marching order is added; null if the player has `maxPower` or more. */
  get leftReplyTime(): number | null {
    if (this.curPower >= this.maxPower) return null;
    return Math.max(0, this.consumeReplyTime - (GameManager.getInstance().serverSec - this.lastReplyTime));
  }

  setData(msg: PowerBuyMsgVo): void {
    fillFrom(this, msg);
  }
}
