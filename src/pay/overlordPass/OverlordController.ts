/*
 * Connects the overlord pass to the server. Incoming messages go to the manager, which stores them
 * and tells the views. Claims go out through the inherited `claim`, which checks the reward's
 * state first and waits for the matching update message. A refusal comes as
 * `M_OVERLORD_PROTO_RET`, whatever was claimed, and its code is shown to the player.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import * as wire from './messages';
import { OverlordManager } from './OverlordManager';
import { PassController } from './PassController';

const pass = () => OverlordManager.getInstance();

export class OverlordController extends PassController {
  constructor() {
    super(pass());
  }

  override listNotification(): void {
    // The base listens for the icon, the activity and the new day; without this call the icon
    // would do nothing.
    super.listNotification();
    this.addEventListener(EventName.OPEN_OVERLORD_PANEL, () => this.openPanel());
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_OVERLORD_CFG, (message) => pass().initOverlordCfg(message));
    this.socket.addMsgListener(wire.M_OVERLORD_INFO, (message) => pass().initOverlordInfo(message));
    this.socket.addMsgListener(wire.M_UPDATE_OVERLORD_TASK, (message) => pass().updateOverlordTaskStatus(message));
    this.socket.addMsgListener(wire.M_UPDATE_OVERLORD_PAY, (message) => pass().updateOverlordPayStatus(message));
    this.socket.addMsgListener(wire.M_UPDATE_OVERLORD_LEVEL, (message) => pass().updateOverlordLevelStatus(message));
    this.socket.addMsgListener(wire.M_OVERLORD_PROTO_RET, ({ errCode }) => Message.say(errCode));
  }

  getTaskRewardCMD(taskId: number): void {
    // Wrapped in a function so that `claim` can turn the request down before any command is made.
    const send = () => attempt(wire.C_OVERLORD_TASK_GET, { taskId }).unless(wire.M_OVERLORD_PROTO_RET);
    this.claim(this.manager.tasks, taskId, send, wire.M_UPDATE_OVERLORD_TASK);
  }

  getPayRewardCMD(id: number): void {
    const send = () => attempt(wire.C_OVERLORD_PAY_GET, { id }).unless(wire.M_OVERLORD_PROTO_RET);
    this.claim(this.manager.payTiers, id, send, wire.M_UPDATE_OVERLORD_PAY);
  }

  getLevelRewardCMD(id: number): void {
    const send = () => attempt(wire.C_OVERLORD_LEVEL_GET, { id }).unless(wire.M_OVERLORD_PROTO_RET);
    this.claim(this.manager.levels, id, send, wire.M_UPDATE_OVERLORD_LEVEL);
  }
}
