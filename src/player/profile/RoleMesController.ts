import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { C_OTHER_PLAYER_INFO, M_OTHER_PLAYER_INFO } from './messages';
import { OtherPlayerInfoVo } from './OtherPlayerInfoVo';

export class RoleMesController extends Controller {
  /** The name that was last copied from a player's card; fields for words offer to paste it. */
  otherName = '';

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_OTHER_PLAYER_DATA, ({ data }) =>
      this.socket.request(C_OTHER_PLAYER_INFO, { id: data }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_OTHER_PLAYER_INFO, (message) =>
      this.dispatcherEvent(EventName.UPDATE_OTHER_PLAYER_INFO, new OtherPlayerInfoVo(message)),
    );
  }
}
