/*
 * Links the scratch card windows with the server. Events from the windows become commands, and the
 * answers go to the manager, which stores them and tells the windows to redraw. Awards are shown
 * from here, once the answer turns out not to be a refusal.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Clock } from '#engine/time/Clock';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GuaGuaLeManager } from './GuaGuaLeManager';
import {
  C_AA_SCRATCHCARD_BIG_DRAW,
  C_AA_SCRATCHCARD_DO,
  C_AA_SCRATCHCARD_NEXT,
  C_AA_SCRATCHCARD_SHOP_BUY,
  M_AA_SCRATCHCARD_BIG_DRAW,
  M_AA_SCRATCHCARD_CFG,
  M_AA_SCRATCHCARD_DO,
  M_AA_SCRATCHCARD_INFO,
  M_AA_SCRATCHCARD_NEXT,
  M_AA_SCRATCHCARD_SHOP_BUY,
} from './messages';

/** Milliseconds in which the player sees what he has scratched, before the award lies over it. */
const POP_TIME = 350;

const manager = () => GuaGuaLeManager.getInstance();

export class GuaGuaLeController extends Controller {
  /**
   * The timer of the latest award window, kept so that `clear` can cancel it.
   */
  private award = 0;

  override listNotification(): void {
    // The data is a card's position from 1, or 0 for all remaining cards.
    this.addEventListener(EventName.REQUEST_GUA_GUA_LE_DRAW, ({ data }) =>
      this.socket.request(C_AA_SCRATCHCARD_DO, { pos: data }),
    );
    this.addEventListener(EventName.RESET_GUA_GUA_LE_DATA, () => this.socket.request(C_AA_SCRATCHCARD_NEXT));
    this.addEventListener(EventName.REQUEST_GET_BIG_AWARD, () => this.socket.request(C_AA_SCRATCHCARD_BIG_DRAW));
    this.addEventListener(EventName.REQUEST_BUY_GUA_GUA_LE_ITEM, ({ data }) =>
      this.socket.request(C_AA_SCRATCHCARD_SHOP_BUY, { id: data }),
    );
    this.addEventListener(EventName.OPEN_AWARD_RECORD_TIP_PANEL, () =>
      PopPanelManager.creatPanel('GuaGuaLeAwardRecordTip', true),
    );
    // The shop gets its activity after it is created; if no panel comes back, this step is
    // skipped.
    this.addEventListener(EventName.OPEN_GUA_GUA_LE_SHOP_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('GuaGuaLeShopPanel')?.setData(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_AA_SCRATCHCARD_CFG, (message) => manager().onShopConfHandler(message));
    socket.addMsgListener(M_AA_SCRATCHCARD_INFO, (message) => manager().onInfoHandler(message));
    // The manager goes first, so the card is already open while the award waits. The picture's pop
    // takes 260 ms and thus fits into the 350 ms of `POP_TIME`. On a refusal the manager changes
    // nothing and no award is shown.
    socket.addMsgListener(M_AA_SCRATCHCARD_DO, (message) => {
      manager().onAwardDoHandler(message);
      if (isRefused(message)) return;
      this.award = Clock.getInstance().setTimeout(GetRewardTipsPanel.show, null, POP_TIME, message.awardList);
    });
    // This answer carries no cards. It just announces the change; the new set reaches the manager
    // with `M_AA_SCRATCHCARD_INFO`.
    socket.addMsgListener(M_AA_SCRATCHCARD_NEXT, (message) => {
      if (!isRefused(message)) this.dispatcherEvent(EventName.GUA_GUA_LE_RESET_RETURN);
    });
    socket.addMsgListener(M_AA_SCRATCHCARD_BIG_DRAW, (message) => {
      if (!isRefused(message)) GetRewardTipsPanel.show(message.awardList);
    });
    socket.addMsgListener(M_AA_SCRATCHCARD_SHOP_BUY, (message) => {
      manager().onScratchShopBuyHandler(message);
      // Called for its effect alone, as nothing follows that a refusal would have to stop.
      isRefused(message);
    });
  }

  override clear(): void {
    // Otherwise an award window that is still waiting would open after the clearing.
    Clock.getInstance().clearTimeout(this.award);
  }
}
