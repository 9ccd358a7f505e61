/*
 * Links the war token to the server: claims from the bus go out as `C_COUNTRY_ORDER_DRAW`, and
 * four kinds of messages come in and go to the manager. It also opens the window for the advanced
 * token.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { kingdomWarTokenManager } from './kingdomWarTokenManager';
import * as wire from './messages';

export class kingdomWarTokenController extends Controller {
  override listNotification(): void {
    // The event's data becomes the command's data as it is, so the field names of both must agree.
    this.addEventListener(EventName.REQUEST_KINGDOM_WAR_TOKEN_AWARD, ({ data }) =>
      attempt(wire.C_COUNTRY_ORDER_DRAW, data).until(wire.M_COUNTRY_ORDER_DRAW),
    );
  }

  override registerMsgHandler(): void {
    const token = kingdomWarTokenManager.getInstance();
    this.socket.addMsgListener(wire.M_COUNTRY_ORDER_CFG, token.onCountryConfigHandler, token);
    this.socket.addMsgListener(wire.M_COUNTRY_ORDER_INFO, token.onCountryInfoHandler, token);
    this.socket.addMsgListener(wire.M_COUNTRY_ORDER_MY_INFO, token.onMyInfoHandler, token);
    this.socket.addMsgListener(wire.M_COUNTRY_ORDER_DRAW, token.onCountryDrawHandler, token);
  }

  showAdvanceView(): void {
    PopPanelManager.creatPanel('warToken.KingdomRewardAdvancePanel', true);
  }
}
