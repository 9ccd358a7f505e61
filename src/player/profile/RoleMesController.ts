/*
 * Links the events about player profiles with the windows and the socket. A request for another
 * player's data goes out with his id; the answer is wrapped in an OtherPlayerInfoVo and passed on
 * as an event, so that its listeners need not know the message.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_OTHER_PLAYER_INFO, M_OTHER_PLAYER_INFO } from './messages';
import { OtherPlayerInfoVo } from './OtherPlayerInfoVo';

export class RoleMesController extends Controller {
  /** The last name that the player has copied from a card. Text inputs offer to paste it. */
  otherName = '';

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_OTHER_PLAYER_DATA, ({ data }) =>
      this.socket.request(C_OTHER_PLAYER_INFO, { id: data }),
    );
    this.addEventListener(EventName.SHOW_ROLE_MESSAGE, () =>
      PopPanelManager.creatPanel('roleMessage.MainRolePanel', true),
    );
    this.addEventListener(EventName.HIDE_ROLE_MESSAGE, () => PopPanelManager.closePanel('roleMessage.MainRolePanel'));
    // If creatPanel returns nothing, showPanel is skipped. The id reaches the window only after it
    // has been created.
    this.addEventListener(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('roleMessage.OtherPlayerInfoPanel')?.showPanel(data),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_OTHER_PLAYER_INFO, (message) =>
      this.dispatcherEvent(EventName.UPDATE_OTHER_PLAYER_INFO, new OtherPlayerInfoVo(message)),
    );
  }
}
