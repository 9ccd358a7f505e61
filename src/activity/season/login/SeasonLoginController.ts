/*
 * Passes claims of a day's reward to the server, and the server's login messages to the manager.
 * The reward tip opens on an answer that isn't refused, while the list of claimed days changes
 * with the player's info message.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import {
  C_SEASON_LOGIN_DRAW,
  M_SEASON_LOGIN_CFG,
  M_SEASON_LOGIN_DRAW,
  M_SEASON_LOGIN_INFO,
  M_SEASON_LOGIN_MY_INFO,
} from '../messages';
import { SeasonLoginManager } from './SeasonLoginManager';

export class SeasonLoginController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_SEASON_LOGIN_AWARD, ({ data }) =>
      attempt(C_SEASON_LOGIN_DRAW, data).until(M_SEASON_LOGIN_DRAW),
    );
    // The manager works out the day from the clock, so at a new day it only has to count again.
    this.addEventListener(EventName.NEW_DAY, () => SeasonLoginManager.getInstance().changed());
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const login = SeasonLoginManager.getInstance();
    socket.addMsgListener(M_SEASON_LOGIN_CFG, login.onLoginCfgHandler, login);
    socket.addMsgListener(M_SEASON_LOGIN_INFO, login.onLoginInfoHandler, login);
    socket.addMsgListener(M_SEASON_LOGIN_MY_INFO, login.onLoginMyInfoHandler, login);
    socket.addMsgListener(M_SEASON_LOGIN_DRAW, (answer) => {
      // The answer names just the day, so its awards are looked up in the config. An unknown day
      // gives an empty list.
      if (!isRefused(answer)) GetRewardTipsPanel.show(login.getStageConfVoDic(answer.day.value)?.awardList ?? []);
    });
  }
}
