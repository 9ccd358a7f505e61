/*
 * Feeds the shop's three server messages into its manager, which stores them for the view. It
 * sends nothing itself, as the season's messages have no command for buying a pack.
 */
import { Controller } from '#core/bus/Controller';
import { M_SEASON_SHOP_CFG, M_SEASON_SHOP_INFO, M_SEASON_SHOP_MY_INFO } from '../messages';
import { SeasonPreferenceManager } from './SeasonPreferenceManager';

export class SeasonPreferenceController extends Controller {
  override registerMsgHandler(): void {
    const shop = SeasonPreferenceManager.getInstance();
    this.socket.addMsgListener(M_SEASON_SHOP_CFG, shop.onSeasonReturnCfgHandler, shop);
    this.socket.addMsgListener(M_SEASON_SHOP_INFO, shop.onBaseInfoHandler, shop);
    this.socket.addMsgListener(M_SEASON_SHOP_MY_INFO, shop.onMyInfoHandler, shop);
  }
}
