/*
 * Passes the rebate's three server messages to its manager. It has no command to send, as the gold
 * comes back without a claim and the client just shows what is left.
 */
import { Controller } from '#core/bus/Controller';
import { M_SEASON_FEEDBACK_CFG, M_SEASON_FEEDBACK_INFO, M_SEASON_FEEDBACK_MY_INFO } from '../messages';
import { seasonReturnManager } from './seasonReturnManager';

export class seasonReturnController extends Controller {
  override registerMsgHandler(): void {
    const rebate = seasonReturnManager.getInstance();
    this.socket.addMsgListener(M_SEASON_FEEDBACK_CFG, rebate.onSeasonReturnCfgHandler, rebate);
    this.socket.addMsgListener(M_SEASON_FEEDBACK_INFO, rebate.onBaseInfoHandler, rebate);
    this.socket.addMsgListener(M_SEASON_FEEDBACK_MY_INFO, rebate.onMyInfoHandler, rebate);
  }
}
