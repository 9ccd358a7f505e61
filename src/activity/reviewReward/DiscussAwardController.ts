/*
 * Connects the review reward to the bus and the socket. The icon opens the panel, two events
 * become requests to the server, and the incoming state and page addresses go to
 * DiscussAwardManager.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DiscussAwardManager } from './DiscussAwardManager';
import * as wire from './messages';

export class DiscussAwardController extends Controller {
  private readonly review = DiscussAwardManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.DISSCUSS_AWARD) PopPanelManager.creatPanel('DiscussPanel', true);
    });
    // DiscussAwardManager sends this event itself once the player may have the offer, so no tap is
    // needed.
    this.addEventListener(EventName.REQUEST_DISCUSS_AWARD_OPEN, () => this.socket.request(wire.C_DISCUSS_AWARD_TIME));
    // The answer to the draw merely ends the attempt. That the reward is taken is learnt from
    // M_DISCUSS_AWARD_INFO.
    this.addEventListener(EventName.GOTO_DISCUSS_REQUEST_AWARD, () =>
      attempt(wire.C_DISCUSS_AWARD_DRAW).until(wire.M_DISCUSS_AWARD_DRAW),
    );
  }

  override registerMsgHandler(): void {
    const { socket, review } = this;
    socket.addMsgListener(wire.M_DISCUSS_AWARD_INFO, review.onDiscussInfoHandler, review);
    socket.addMsgListener(wire.M_DISCUSS_AWARD_CFG, review.onDiscussUrlHandler, review);
  }
}
