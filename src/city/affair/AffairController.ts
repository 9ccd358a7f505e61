/*
 * Connects the affairs' bus events with the server. Opening the window is gated by `mayUse`, and
 * the two commands become requests. On the way back, `M_AFFAIR_INFO` goes to the manager, which
 * stores it and tells the window, while `M_AFFAIR_OPTION` only brings the award to show.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { AffairManager } from './AffairManager';
import { C_AFFAIR_OPTION, C_AFFAIR_USE_ITEM, M_AFFAIR_INFO, M_AFFAIR_OPTION } from './messages';

export class AffairController extends Controller {
  private readonly manager = AffairManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_AFFAIR_PANEL, () => {
      if (mayUse(SystemIconID.AFFAIR)) PopPanelManager.creatPanel('affair.AffairPanel', true);
    });
    this.addEventListener(EventName.SEND_AFFAIR_OPTION_CMD, ({ data: optionId }) =>
      attempt(C_AFFAIR_OPTION, { optionId }).until(M_AFFAIR_OPTION),
    );
    // The message awaited here differs from the one above: a used item counts as answered once the
    // affairs' new state arrives, while a chosen option waits for its award.
    this.addEventListener(EventName.SEND_AFFAIR_USE_ITEM_CMD, ({ data: type }) =>
      attempt(C_AFFAIR_USE_ITEM, { type }).until(M_AFFAIR_INFO),
    );
    // This listener stays after the affairs have opened, since another account may log in for which they aren't open
    // yet.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () => this.manager.updateMainCityBubble());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_AFFAIR_INFO, (message) => this.manager.updateInfo(message));
    this.socket.addMsgListener(M_AFFAIR_OPTION, ({ awardItem }) =>
      GetRewardTipsPanel.show(awardItem, null, null, false),
    );
  }
}
