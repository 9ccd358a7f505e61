/*
 * Carries the event's traffic between the page, the server and the manager. Clicks and claims
 * arrive as bus events and become windows or requests. The server's messages go straight to the
 * manager, which updates its state and sends events back, among them the one that shows the
 * awards.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { KingsComeManager } from './KingsComeManager';
import * as wire from './messages';

export class KingsComeController extends Controller {
  private readonly kings = KingsComeManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.KINGS_COME) PopPanelManager.creatPanel('kingsCome.KingsComePanel', true);
    });
    // An icon may be added after its dot was set, so the dots are applied again for the icon that
    // has just appeared.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => this.kings.dots.repeat(data));
    this.addEventListener(EventName.CLOSE_KINGS_COME_PANEL, () =>
      PopPanelManager.closePanel('kingsCome.KingsComePanel'),
    );
    // Only an answer for the same task ends the attempt: after a claim for type 3, an update of
    // type 2 does not count.
    this.addEventListener(EventName.KINGS_COME_GET_AWARD, ({ data: type }) =>
      attempt(wire.C_KINGS_COME_AWARD_GET, { type }).until(
        wire.M_KINGS_COME_AWARD_UPDATE,
        ({ task }) => task.type.value === type,
      ),
    );
    // There is just one final award, so its status message needs no further check.
    this.addEventListener(EventName.KINGS_COME_GET_FINAL_AWARD, () =>
      attempt(wire.C_KINGS_COME_FINAL_AWARD_GET).until(wire.M_KINGS_COME_FINAL_AWARD_STATUS),
    );
    this.addEventListener(EventName.KINGS_COME_SHOW_AWARD, ({ data }) => GetRewardTipsPanel.show(data));
  }

  override registerMsgHandler(): void {
    const { socket, kings } = this;
    socket.addMsgListener(wire.M_KING_COME_TASK_INFO, kings.initAllTaskListStatus, kings);
    socket.addMsgListener(wire.M_KINGS_COME_AWARD_UPDATE, kings.updateTaskStatus, kings);
    socket.addMsgListener(wire.M_KINGS_COME_FINAL_AWARD_STATUS, kings.updateFinalTaskStatus, kings);
  }
}
