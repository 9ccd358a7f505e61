/*
 * Carries a gift code to the server and its answer back to the player. GET_GIFT starts the
 * request, the answer is stored in ActivityGiftManager, and the manager's TIPS_UPDATE then calls
 * `showAnswer`.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { ActivityGiftManager } from './ActivityGiftManager';
import { C_ACTIVITY_GIFT, GiftCodeError, M_ACTIVITY_GIFT } from './messages';

const TEXT_FAILED = 1000019;
/**
 * Maps the server's error codes to texts. A code that isn't listed gets TEXT_FAILED.
 */
const REFUSAL_TEXTS: Readonly<Record<number, number>> = {
  [GiftCodeError.UNKNOWN]: 33002,
  [GiftCodeError.USED]: 1000017,
  [GiftCodeError.EXPIRED]: 33005,
  [GiftCodeError.HAD_ITS_KIND]: 1000018,
  [GiftCodeError.NOT_HERE]: 1000016,
};

const manager = () => ActivityGiftManager.getInstance();

export class ActivityGiftController extends Controller {
  override listNotification(): void {
    // The attempt lasts until M_ACTIVITY_GIFT arrives, whether that brings gifts or a refusal.
    this.addEventListener(EventName.GET_GIFT, ({ data: code }) =>
      attempt(C_ACTIVITY_GIFT, { code }).until(M_ACTIVITY_GIFT),
    );
    manager().addEventListener(ActivityGiftManager.TIPS_UPDATE, this.showAnswer, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_GIFT, (answer) => manager().parseActivityGiftMsgVo(answer));
  }

  /** The page doesn't show the answer itself, since the player may have left it by then. */
  private showAnswer(): void {
    const gifts = manager().getActivityGiftMsgVo();
    // The gifts decide, not the error code: a list that isn't empty counts as success.
    if (gifts.length) GetRewardTipsPanel.show(gifts);
    else Message.say(REFUSAL_TEXTS[manager().getErrCodeMsgVo()] ?? TEXT_FAILED);
  }
}
