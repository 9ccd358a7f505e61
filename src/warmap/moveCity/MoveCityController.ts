import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '../army/WarfareManager';
import { C_MOVE_CITY } from '../tile/messages';

const TEXT_MOVED = 7503002;

/** The command itself is sent by `WarfareMapController`. */
export class MoveCityController extends Controller {
  private readonly warfare = WarfareManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_MOVE_CITY_VIEW, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapMoveCityView')?.showPanel(data);
    });
    this.addEventListener(EventName.MAP_MOVE_CITY, () => {
      this.warfare.isMoveCity = true;
    });
    this.addEventListener(EventName.OPEN_MOVE_CITY_SUCCESS_PANEL, () => Message.say(TEXT_MOVED));
  }

  override registerMsgHandler(): void {
    // Or a move that is forced on the player later would be greeted as his own.
    this.socket.addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => {
      if (cmdId === C_MOVE_CITY.CMD) this.warfare.isMoveCity = false;
    });
  }

  /** Likewise one that was lost with the last connection. */
  override gameStartCallBack(): void {
    this.warfare.isMoveCity = false;
  }
}
