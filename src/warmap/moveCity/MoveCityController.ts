import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '../army/WarfareManager';
import { C_MOVE_CITY } from '../tile/messages';

const TEXT_MOVED = 7503002;

/** Opens the windows for moving the city, and reports the result. `WarfareMapController` sends the command. */
export class MoveCityController extends Controller {
  private readonly warfare = WarfareManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_MOVE_CITY_VIEW, ({ data }) => {
      PopPanelManager.creatPanel('warMap.MapMoveCityView')?.showPanel(data);
    });
  }

  override registerMsgHandler(): void {
    // A refusal has to reset `isMoveCity`. Otherwise the player would be told of a success when his city is moved later
    // for another reason.
    this.socket.addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => {
      if (cmdId === C_MOVE_CITY.CMD) this.warfare.isMoveCity = false;
    });
  }

  /** An order that was lost with the last connection is forgotten too. */
  override gameStartCallBack(): void {
    this.warfare.isMoveCity = false;
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.onMoved, this);
  }

  /** The player may have left the map since he gave the order. */
  private onMoved(): void {
    if (this.warfare.isMoveCity) Message.say(TEXT_MOVED);
    this.warfare.isMoveCity = false;
  }
}
