/*
 * Connects the server and the bus to `DailyPayManager`, which keeps the tiers. Configuration and
 * claimed ids go straight to the manager, and claims from the bus go to the server. The answer to
 * a claim has no listener here, because `DailyPayItem` waits for it itself.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Subscriptions } from '#engine/events/Subscriptions';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { DailyPayManager } from './DailyPayManager';
import { C_ACT_DAILY_PAY_GET, M_AA_DAILY_PAY_CFG, M_ACT_DAILY_PAY_INFO } from './messages';

const tiers = () => DailyPayManager.getInstance();

export class DailyPayController extends Controller {
  /**
   * Kept apart from the other listeners so that the one on the player object can be ended by
   * itself.
   */
  private readonly ofPlayer = new Subscriptions(this);

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_DAILY_PAY_AWARD, ({ data: id }) =>
      this.socket.request(C_ACT_DAILY_PAY_GET, { id }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_AA_DAILY_PAY_CFG, (message) => tiers().DailyPayCfgHandler(message));
    this.socket.addMsgListener(M_ACT_DAILY_PAY_INFO, (message) => tiers().DailyPayInfoHandler(message));
  }

  override gameStartCallBack(): void {
    // Each login creates a new `selfPlayerVo`, so the listener has to be added again.
    this.ofPlayer.end();
    this.ofPlayer.add(RoleManager.selfPlayerVo, SelfPlayerVo.DAY_PAY_UPDATE, () => tiers().makeState());
    // The listener reports only later changes, so the states are computed once for the new player
    // right away.
    tiers().makeState();
  }

  override clear(): void {
    this.ofPlayer.end();
  }
}
