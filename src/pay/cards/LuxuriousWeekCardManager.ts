/*
 * Keeps the end time and the awards of the weekly card as the server last sent them. An info
 * message replaces both, sends the view update, and starts or stops a timer. While the card runs,
 * checkEnd polls the remaining time and sends the same update when it reaches 0.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import type { M_WEEKLY_CARD_INFO } from './messages';

export class LuxuriousWeekCardManager extends Manager {
  /** The end of the card; 0 if the player has never bought one. */
  effectTime = 0;
  /**
   * Replaced as a whole by the next info message; empty before the first.
   */
  awardList: readonly ComPropNumVo[] = [];

  get surplusTime(): number {
    return Math.max(0, this.effectTime - GameManager.getInstance().serverSec);
  }

  onWeekCardInfoHandler({ effectTime, awardList }: M_WEEKLY_CARD_INFO): void {
    this.effectTime = effectTime;
    this.awardList = awardList;
    GameDispatcher.send(EventName.UPDATE_WEEKLY_CARD_VIEW);
    // The card can end between two messages, so the clock has to be watched here.
    if (this.surplusTime > 0) Timer.add(2, 0, this, this.checkEnd);
    else this.stopCheck();
  }

  getRechargeInfo(innerId: string): RechargeInfoVo | null {
    return goodOf(rechargeType.LUXURIOUS_WEEK_CARD, innerId);
  }

  stopCheck(): void {
    Timer.remove(this, this.checkEnd);
  }

  private checkEnd(): void {
    if (this.surplusTime > 0) return;
    // Without this, the timer would send the update again at each later tick.
    this.stopCheck();
    GameDispatcher.send(EventName.UPDATE_WEEKLY_CARD_VIEW);
  }
}
