/*
 * Connects the first-payment gift to the bus and the socket. A claim request from the view goes
 * out as a draw command, while the config, info and payment messages go straight to the manager.
 * The answer to a draw opens the reward tip; the claimed state comes separately, with the player's
 * own info message.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import {
  C_SEASON_FIRST_PAY_DRAW,
  M_SEASON_FIRST_PAY_CFG,
  M_SEASON_FIRST_PAY_DRAW,
  M_SEASON_FIRST_PAY_INFO,
  M_SEASON_FIRST_PAY_MY_INFO,
} from '../messages';
import { SeasonFirstRechargeManager } from './SeasonFirstRechargeManager';

export class SeasonFirstRechargeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_SEASON_FIRST_PAY_DRAW, () =>
      attempt(C_SEASON_FIRST_PAY_DRAW).until(M_SEASON_FIRST_PAY_DRAW),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const gift = SeasonFirstRechargeManager.getInstance();
    socket.addMsgListener(M_SEASON_FIRST_PAY_CFG, gift.onFirstPayCfgHandler, gift);
    socket.addMsgListener(M_SEASON_FIRST_PAY_INFO, gift.onFirstPayInfoHandler, gift);
    socket.addMsgListener(M_SEASON_FIRST_PAY_MY_INFO, gift.onFirstPayMyInfoHandler, gift);
    // A refused answer shows no awards. The list comes from the stored config, as the answer
    // carries only `succ`.
    socket.addMsgListener(M_SEASON_FIRST_PAY_DRAW, (answer) => {
      if (!isRefused(answer)) GetRewardTipsPanel.show(gift.getAwardList());
    });
  }
}
