import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { ActivityGiftManager } from './ActivityGiftManager';
import { C_ACTIVITY_GIFT, M_ACTIVITY_GIFT } from './messages';

export class ActivityGiftController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.GET_GIFT, ({ data: code }) =>
      attempt(C_ACTIVITY_GIFT, { code }).until(M_ACTIVITY_GIFT),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(
      M_ACTIVITY_GIFT,
      (answer) => ActivityGiftManager.getInstance().parseActivityGiftMsgVo(answer),
      this,
    );
  }
}
