/*
 * Connects the events and messages of the weapon reward board to its manager and windows. Claims
 * for tasks, lines and stages go out as three requests, and their answers meet in show(), which
 * reports the error or the awards. A successful line or stage claim updates the manager first. The
 * config, info and update messages go straight to the manager.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodWeaponRewardManager } from './GodWeaponRewardManager';
import {
  C_GODWEAPON_REWARD_GET_LINE_AWARD,
  C_GODWEAPON_REWARD_GET_STAGE_AWARD,
  C_GODWEAPON_REWARD_GET_TASK_AWARD,
  M_GODWEAPON_REWARD_CFG,
  M_GODWEAPON_REWARD_GET_LINE_AWARD,
  M_GODWEAPON_REWARD_GET_STAGE_AWARD,
  M_GODWEAPON_REWARD_GET_TASK_AWARD,
  M_GODWEAPON_REWARD_INFO,
  M_GODWEAPON_REWARD_LINE_UPDATE,
  M_GODWEAPON_REWARD_TASK_UPDATE,
} from './messages';

/**
 * The part that the three award answers share, so that show() can take each of them.
 */
interface Answer {
  readonly errorCode: number;
  readonly awards: readonly PropBaseMsgVo[];
}

export class GodWeaponRewardController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_GOD_WEAPON_REWARD_TASK_PANEL, ({ data: taskId }) =>
      PopPanelManager.creatPanel('GodWeaponRewardTaskPanel')?.showPanel(taskId),
    );
    this.addEventListener(EventName.OPEN_GOD_WEAPON_REWARD_BOX_PANEL, ({ data: { type, id } }) =>
      PopPanelManager.creatPanel('GodWeaponRewardBoxPanel')?.setData(type, id),
    );
    // A task claim is a plain request, not an attempt like those for lines and stages.
    this.addEventListener(EventName.REQUEST_GOD_WEAPON_REWARD_TASK_AWARD, ({ data: taskId }) =>
      socket.request(C_GODWEAPON_REWARD_GET_TASK_AWARD, { taskId }),
    );
    // The attempt lasts until the answer for this very line, so one for another line doesn't end
    // it. The id in the answer is wrapped, so its value is compared.
    this.addEventListener(EventName.REQUEST_GET_GOD_WEAPON_REWARD_LINE_AWARD, ({ data }) =>
      attempt(C_GODWEAPON_REWARD_GET_LINE_AWARD, data).until(
        M_GODWEAPON_REWARD_GET_LINE_AWARD,
        ({ id }) => id.value === data.id,
      ),
    );
    // Stages follow the same rule with their own pair of messages, so a line's answer with an
    // equal id can't end this attempt.
    this.addEventListener(EventName.REQUEST_GET_GOD_WEAPON_REWARD_STAGE_AWARD, ({ data }) =>
      attempt(C_GODWEAPON_REWARD_GET_STAGE_AWARD, data).until(
        M_GODWEAPON_REWARD_GET_STAGE_AWARD,
        ({ id }) => id.value === data.id,
      ),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = GodWeaponRewardManager.getInstance();
    // The manager is passed along because its methods are handed over without their object.
    socket.addMsgListener(M_GODWEAPON_REWARD_CFG, manager.onCfgMsgHandler, manager);
    socket.addMsgListener(M_GODWEAPON_REWARD_INFO, manager.onInfoMsgHandler, manager);
    socket.addMsgListener(M_GODWEAPON_REWARD_TASK_UPDATE, manager.onTaskUpdateMsgHandler, manager);
    socket.addMsgListener(M_GODWEAPON_REWARD_LINE_UPDATE, manager.onLineUpdateMsgHandler, manager);
    // The answer only has the awards. The task's new state comes with the next update.
    socket.addMsgListener(M_GODWEAPON_REWARD_GET_TASK_AWARD, (message) => this.show(message));
    // An error code skips the manager, so a failed claim changes nothing there, but show() still
    // runs to tell the reason.
    socket.addMsgListener(M_GODWEAPON_REWARD_GET_LINE_AWARD, (message) => {
      if (!message.errorCode) manager.onGetLineAwardHandler(message);
      this.show(message);
    });
    socket.addMsgListener(M_GODWEAPON_REWARD_GET_STAGE_AWARD, (message) => {
      if (!message.errorCode) manager.onGetStageAwardHandler(message);
      this.show(message);
    });
  }

  /**
   * A nonzero error code is said as a message, and awards are shown only when the code is 0.
   */
  private show({ errorCode, awards }: Answer): void {
    if (errorCode) Message.say(errorCode);
    else GetRewardTipsPanel.show(awards);
  }
}
