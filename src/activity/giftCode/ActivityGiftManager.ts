/*
 * Keeps the latest answer until the next one replaces it, and tells listeners that it has come.
 */
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { M_ACTIVITY_GIFT } from './messages';

/** The server's answer to the last gift code. */
export class ActivityGiftManager extends Manager {
  static readonly TIPS_UPDATE = 'TIPS_UPDATE';

  private gifts: readonly PropBaseMsgVo[] = [];
  private errcode = 0;

  parseActivityGiftMsgVo({ errcode, giftlist }: M_ACTIVITY_GIFT): void {
    this.errcode = errcode;
    this.gifts = giftlist;
    // Sent last, because the listener reads both fields back through the getters.
    this.dispatchEventWith(ActivityGiftManager.TIPS_UPDATE);
  }

  getActivityGiftMsgVo(): readonly PropBaseMsgVo[] {
    return this.gifts;
  }

  getErrCodeMsgVo(): number {
    return this.errcode;
  }
}
