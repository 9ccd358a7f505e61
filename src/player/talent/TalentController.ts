/*
 * Connects the talent panels with `TalentManager` and the server. Most requests arrive as events
 * and leave as commands, without touching the manager. The server's messages are what changes it,
 * and an event then tells the panels to read it again.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_TALENT_LV_CFG,
  C_TALENT_RESET,
  C_TALENT_UPGRADE,
  C_TALENT_USE,
  M_TALENT_GROUPS,
  M_TALENT_LV_CFG,
  M_TALENT_STATE,
  M_TALENT_UPDATE,
} from './messages';
import { TalentManager } from './TalentManager';

export class TalentController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    const talents = TalentManager.getInstance();
    // Groups count from 1 but the panel takes an index from 0, so group 2 is shown with 1.
    this.addEventListener(EventName.OPEN_TALENT_PANEL, () =>
      PopPanelManager.creatPanel('TalentPanel')?.showPanel(talents.useGroupId - 1),
    );
    this.addEventListener(EventName.OPEN_TALENT_PROGRESS_PANEL, ({ data: { groupId, id } }) =>
      PopPanelManager.creatPanel('TalentProgressPanel')?.showPanel(groupId, id),
    );
    this.addEventListener(EventName.SEND_TALENT_UPGRADE, ({ data }) => socket.request(C_TALENT_UPGRADE, data));
    this.addEventListener(EventName.SEND_TALENT_RESET, ({ data: groupId }) =>
      socket.request(C_TALENT_RESET, { groupId }),
    );
    this.addEventListener(EventName.SEND_TALENT_USE, ({ data: groupId }) => socket.request(C_TALENT_USE, { groupId }));
    this.addEventListener(EventName.SEND_TALENT_LV_CFG, ({ data }) => socket.request(C_TALENT_LV_CFG, data));
    // Answered at once from the manager, without the server. The type goes back with the bonus, so
    // that a listener can tell which request is answered.
    this.addEventListener(EventName.SEND_TALENT_ATTR_BY_TYPE, ({ data: type }) =>
      this.dispatcherEvent(EventName.TALENT_ATTR_BY_TYPE, { type, data: talents.bonusOf(type) }),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const talents = TalentManager.getInstance();
    socket.addMsgListener(M_TALENT_GROUPS, ({ groups }) => {
      for (const group of groups) talents.getGroupVo(group.groupId.value).setData(group);
      // Sent once after the loop, so that listeners find all the groups of the message filled.
      this.announce();
    });
    socket.addMsgListener(M_TALENT_UPDATE, ({ groupId, updateList, typeUsedPt, usedPt }) => {
      talents.getGroupVo(groupId.value).update(updateList, typeUsedPt, usedPt);
      this.announce();
    });
    socket.addMsgListener(M_TALENT_STATE, (state) => {
      talents.setState(state);
      this.announce();
    });
    socket.addMsgListener(M_TALENT_LV_CFG, (levels) => {
      talents.addLvCfgs(levels);
      this.dispatcherEvent(EventName.TALENT_LV_CFG_UPDATE);
    });
  }

  /**
   * Call this only after the manager has been changed, as listeners that read it during these
   * events would otherwise get the old talents.
   */
  private announce(): void {
    this.dispatcherEvent(EventName.TALENT_UPDATE);
    this.dispatcherEvent(EventName.UPDATE_TALENT_TIPS);
  }
}
