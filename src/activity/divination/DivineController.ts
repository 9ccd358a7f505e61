/*
 * Links the divination's events and server messages to its manager. Events from the interface
 * become requests; the answers either replace whole records in the manager or, through `change`,
 * alter single fields of the player's record. The views learn of both by events.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DivineManager } from './DivineManager';
import {
  C_DIVINE_LOTTERY,
  C_DIVINE_TAKE_JOIN_AWARD,
  C_DIVINE_WINNERS,
  M_DIVINE_GIFT_BUY,
  M_DIVINE_GIFT_INFO,
  M_DIVINE_INFO,
  M_DIVINE_LOTTERY,
  M_DIVINE_OPEN,
  M_DIVINE_TAKE_JOIN_AWARD,
  M_DIVINE_TICKET_UPDATE,
  M_DIVINE_WINNERS,
} from './messages';
import { PARAM_TICKET } from './params';
import type { DivineInfoVo } from './records';

const divine = () => DivineManager.getInstance();

export class DivineController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.DIVINE_LOTTERY, () => socket.request(C_DIVINE_LOTTERY));
    this.addEventListener(EventName.DIVINE_TAKE_JOIN_AWARD, () => socket.request(C_DIVINE_TAKE_JOIN_AWARD));
    this.addEventListener(EventName.OPEN_DIVINE_WINNERS_PANEL, () => {
      // The window opens without waiting for the list, which reaches it later through the
      // manager's DIVINE_WINNERS_UPDATE.
      PopPanelManager.creatPanel('DivineWinnersView')?.open();
      socket.request(C_DIVINE_WINNERS);
    });
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_DIVINE_INFO, (message) => {
      // The order matters: the bubble is worked out from the record that `updateInfo` has just
      // stored.
      divine().updateInfo(message);
      divine().updateJoinAwardBubble();
    });
    socket.addMsgListener(M_DIVINE_GIFT_INFO, (message) => divine().updateGiftInfo(message));
    socket.addMsgListener(M_DIVINE_GIFT_BUY, ({ buyNum }) => divine().setGiftsBought(buyNum.value));
    socket.addMsgListener(M_DIVINE_WINNERS, (message) => divine().updateWinners(message));
    // A ticket update that comes before the player's record is dropped.
    socket.addMsgListener(M_DIVINE_TICKET_UPDATE, (message) => divine().infoVo?.updateTickets(message));
    socket.addMsgListener(M_DIVINE_LOTTERY, ({ awardList, remainNum }) => {
      // Added to the awards because the panel looks for this very `tid` to find the cell from
      // which the ticket flies.
      const ticket = { tid: param(PARAM_TICKET), count: 1 };
      PopPanelManager.creatPanel('DivineAwardPanel')?.showPanel([...awardList, ticket]);
      this.change({ remainNum: remainNum.value });
    });
    socket.addMsgListener(M_DIVINE_OPEN, ({ winningNum, state }) => this.change({ winningNum, state: state.value }));
    socket.addMsgListener(M_DIVINE_TAKE_JOIN_AWARD, ({ awardList, state }) => {
      GetRewardTipsPanel.show(awardList);
      this.change({ state: state.value });
    });
  }

  /**
   * Writes only the given fields into the existing record, so a new `remainNum` leaves `state` as
   * it was. Without a record the values are ignored. The bubble is brought up to date before the
   * views are told.
   */
  private change(values: Partial<DivineInfoVo>): void {
    const { infoVo } = divine();
    if (!infoVo) return;
    Object.assign(infoVo, values);
    divine().updateJoinAwardBubble();
    this.dispatcherEvent(EventName.DIVINE_INFO_UPDATE);
  }
}
