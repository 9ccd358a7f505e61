/*
 * Connects the contest to the bus and the server. Events from the windows open panels or send
 * requests, and the server's messages go straight to the manager, which keeps the data and
 * announces changes. The red dot is worked out when the game starts and again when the icon
 * appears.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_STRONGEST_ARMY_DRAW,
  C_STRONGEST_ARMY_INFO,
  C_STRONGEST_ARMY_RANK,
  M_STRONGEST_ARMY_INFO,
  M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE,
  M_STRONGEST_ARMY_RANK,
  M_STRONGEST_ARMY_SERVER_GOAL_UPDATE,
} from './messages';
import { StrongestArmyManager } from './StrongestArmyManager';

export class StrongestArmyController extends Controller {
  private readonly army = StrongestArmyManager.getInstance();

  override listNotification(): void {
    const { socket, army } = this;
    this.addEventListener(EventName.OPEN_STRONGEST_ARMY_PANEL, () => this.openPanel());
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      // The event is sent for other icons too, so the id is compared.
      if (data === SystemIconID.STRONGEST_ARMY) this.openPanel();
    });
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === SystemIconID.STRONGEST_ARMY) army.repeatFlag();
    });
    this.addEventListener(EventName.OPEN_STRONGEST_ARMY_RANK_PANEL, () =>
      PopPanelManager.creatPanel('StrongestArmyRankPanel', true),
    );
    this.addEventListener(EventName.OPEN_STRONGEST_ARMY_RANK_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('StrongestArmyRankAwardPanel', true),
    );
    this.addEventListener(EventName.OPEN_STRONGEST_ARMY_MY_SCORE_VIEW, () =>
      PopPanelManager.creatPanel('StrongestArmyMyScoreView')?.showTips(),
    );
    this.addEventListener(EventName.SEND_STRONGEST_ARMY_INFO_CMD, () => socket.request(C_STRONGEST_ARMY_INFO));
    this.addEventListener(EventName.SEND_STRONGEST_ARMY_RANK_CMD, ({ data }) =>
      socket.request(C_STRONGEST_ARMY_RANK, data),
    );
    this.addEventListener(EventName.SEND_STRONGEST_ARMY_DRAW_CMD, ({ data }) =>
      attempt(C_STRONGEST_ARMY_DRAW, data).until(
        EventName.STRONGEST_ARMY_GOAL_GET_SUCCESS,
        ({ data: { id } }) => id === data.id,
      ),
    );
  }

  override registerMsgHandler(): void {
    const { socket, army } = this;
    // The manager is passed along as the `this` of its methods, which they need to reach their
    // fields.
    socket.addMsgListener(M_STRONGEST_ARMY_INFO, army.updateInfo, army);
    socket.addMsgListener(M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE, army.updatePrivateGoal, army);
    socket.addMsgListener(M_STRONGEST_ARMY_SERVER_GOAL_UPDATE, army.updateServerGoal, army);
    socket.addMsgListener(M_STRONGEST_ARMY_RANK, army.updateRank, army);
  }

  override gameStartCallBack(): void {
    // If no info has arrived by now, the start time is still 0 and the dot is set to off.
    this.army.checkFlag();
  }

  private openPanel(): void {
    // The icon and the open event both come through here, so the same condition holds for both.
    if (mayUse(SystemIconID.STRONGEST_ARMY)) PopPanelManager.creatPanel('StrongestArmyPanel', true);
  }
}
