/*
 * Connects the rank windows, the server and MilitaryRankManager. Events open or close windows or
 * become requests, and the server's messages go into the manager, which sends out update events of
 * its own. A request changes nothing locally; the state changes when a message arrives.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MilitaryRankManager } from './MilitaryRankManager';
import {
  C_MILITARY_RANK_TAKE_AWARD,
  C_MILITARY_RANK_UP,
  C_MILITARY_TASK_DRAW,
  M_MILITARY_RANK_AWARD,
  M_MILITARY_RANK_CFG,
  M_MILITARY_TASK_LIST,
  M_MILITARY_TASK_UPDATE,
} from './messages';

const TEXT_AT_TOP = 46005;

export class MilitaryRankController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    // Shared by the direct event and the icon, so that both pass the same mayUse check. If it
    // fails, no window is created.
    const open = () =>
      mayUse(SystemIconID.MILITARY_RANK) && PopPanelManager.creatPanel('militaryRank.MilitaryRankSystemPanel', true);
    this.addEventListener(EventName.OPEN_MILITARYRANKSYSTEM_VIEW, open);
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => data === SystemIconID.MILITARY_RANK && open());
    this.addEventListener(EventName.CLOSE_MILITARYRANKSYSTEM_VIEW, () =>
      PopPanelManager.closePanel('militaryRank.MilitaryRankSystemPanel'),
    );
    this.addEventListener(EventName.OPEN_MILITARYRANKSALARYEVERYDAY_VIEW, () =>
      PopPanelManager.creatPanel('militaryRank.MilitaryRankSalaryEveryDayPanel', true),
    );
    this.addEventListener(EventName.OPEN_MILITARYRANKALLPRIVILEGE_VIEW, () =>
      PopPanelManager.creatPanel('militaryRank.MilitaryRankSalaryPanel', true),
    );
    this.addEventListener(EventName.SEND_MILITARYRANK_UPGRADE, () => {
      // The highest rank is 0 until the list of ranks has arrived, so before that no promotion is
      // requested either.
      if (MilitaryRankManager.getInstance().isAtTop) Message.say(TEXT_AT_TOP);
      else socket.request(C_MILITARY_RANK_UP);
    });
    this.addEventListener(EventName.SEND_MILITARYRANK_TAKE_AWARD, () => socket.request(C_MILITARY_RANK_TAKE_AWARD));
    this.addEventListener(EventName.MILITARYRANK_AWARD_DRAW, ({ data: type }) =>
      socket.request(C_MILITARY_TASK_DRAW, { type }),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const ranks = MilitaryRankManager.getInstance();
    socket.addMsgListener(M_MILITARY_RANK_CFG, ({ militaryRankCfgArr }) => ranks.initCfgData(militaryRankCfgArr));
    socket.addMsgListener(M_MILITARY_RANK_AWARD, ({ state }) => {
      // This setter also dispatches the events that redraw the salary window and the red dot.
      ranks.awardState = state.value;
    });
    socket.addMsgListener(M_MILITARY_TASK_LIST, ({ taskList }) => ranks.setMilitaryTaskList(taskList));
    // Unlike the full list above, an update changes only tasks that are already stored.
    socket.addMsgListener(M_MILITARY_TASK_UPDATE, ({ taskList }) => ranks.updateMilitaryTaskList(taskList));
  }
}
