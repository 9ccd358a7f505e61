/*
 * Links the seven lamps' page events with the server and the manager. Lighting a lamp and claiming
 * a rebate both wait for the same info message, which also brings the manager's data up to date.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { C_ACTIVITY_QXJC, C_ACTIVITY_QXJC_GET, M_ACTIVITY_QXJC_INFO } from './messages';
import { SevenStarManager } from './SevenStarManager';

const sevenStar = () => SevenStarManager.getInstance();

export class SevenStarController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SEND_SEVENSTAR_LIGHT, () => attempt(C_ACTIVITY_QXJC).until(M_ACTIVITY_QXJC_INFO));
    this.addEventListener(EventName.SEND_SEVENSTAR_RECEIVE, ({ data: rebateDays }) =>
      attempt(C_ACTIVITY_QXJC_GET, { rebateDays }).until(M_ACTIVITY_QXJC_INFO),
    );
    // Sends nothing to the server; only the hint behind the red dot changes.
    this.addEventListener(EventName.SEVEN_STAR_REDICON, () => sevenStar().IsFirstOpen());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_QXJC_INFO, (message) => sevenStar().updataData(message));
  }
}
