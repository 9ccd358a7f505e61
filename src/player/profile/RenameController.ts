/*
 * Opens the windows for a new name and for another sex, sends both requests and reports their
 * success. Each request goes out through attempt, paired with the message that answers it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_CHANGE_SEX, C_RENAME, M_CHANGE_SEX, M_RENAME } from './messages';

const TEXT_RENAMED = 59081;
const TEXT_SEX_CHANGED = 1000873;

export class RenameController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RENAME_PANEL, () => PopPanelManager.creatPanel('rename.RenamePanel', true));
    this.addEventListener(EventName.OPEN_RESEX_PANEL, () => PopPanelManager.creatPanel('ReSexPanel', true));
    // The name is sent as it stands; its checks are made in RenamePanel before the event is
    // dispatched.
    this.addEventListener(EventName.SEND_RENAME, ({ data }) => attempt(C_RENAME, { newName: data }).until(M_RENAME));
    this.addEventListener(EventName.SEND_RESEX, ({ data }) => attempt(C_CHANGE_SEX, { sex: data }).until(M_CHANGE_SEX));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_RENAME, () => {
      PopPanelManager.closePanel('rename.RenamePanel');
      Message.say(TEXT_RENAMED);
    });
    // Shows a text and closes nothing, since ReSexPanel sees to its own closing when it sends.
    this.socket.addMsgListener(M_CHANGE_SEX, () => Message.say(TEXT_SEX_CHANGED));
  }
}
