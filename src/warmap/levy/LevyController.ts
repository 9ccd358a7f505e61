/*
 * Connects the levy events of the client with the socket. Request events become messages to the
 * server, and the levy data that comes back goes straight to WarfareManager, which keeps it. After
 * a successful levy the whole list is requested again, so the record follows the server and isn't
 * worked out here.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { CityCmdVo } from '#country/city/messages';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '../army/WarfareManager';
import { C_MAP_LEVY, C_MAP_LEVY_DATA, C_MAP_PART_LEVY_DATA, M_MAP_LEVY, M_MAP_LEVY_DATA } from './messages';

export class LevyController extends Controller {
  private readonly warfare = WarfareManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_LEVY_PANEL, ({ data: { posX, posY } }) => {
      PopPanelManager.creatPanel('warMap.MapLevyPanel')?.showPanel(posX, posY);
      // The client has no record yet of a city that was never in sight, so it asks for the list.
      this.dispatcherEvent(EventName.MAP_LEVY_LIST_SEND);
    });
    this.addEventListener(EventName.CLOSE_MAP_LEVY_PANEL, () => PopPanelManager.closePanel('warMap.MapLevyPanel'));
    this.addEventListener(EventName.MAP_LEVY_LIST_SEND, () => socket.request(C_MAP_LEVY_DATA));
    // The event carries points with x and y, which are turned into the posX and posY of the
    // message.
    this.addEventListener(EventName.MAP_PART_LEVY_LIST_SEND, ({ data }) =>
      socket.request(C_MAP_PART_LEVY_DATA, { list: data.map(({ x, y }) => filled(CityCmdVo, { posX: x, posY: y })) }),
    );
    this.addEventListener(EventName.MAP_LEVY_SEND, ({ data }) => socket.request(C_MAP_LEVY, data));
  }

  override registerMsgHandler(): void {
    const { socket, warfare } = this;
    socket.addMsgListener(M_MAP_LEVY_DATA, warfare.updateLevyData, warfare);
    socket.addMsgListener(M_MAP_LEVY, ({ errorCode }) => {
      // The error code doubles as the number of the text to show. After a failed levy the list
      // isn't requested again.
      if (errorCode) {
        Message.say(errorCode);
        return;
      }
      this.dispatcherEvent(EventName.MAP_CITY_LEVY);
      socket.request(C_MAP_LEVY_DATA);
    });
  }

  /**
   * The levy check runs in the manager, which outlives this call, so it has to be stopped
   * explicitly.
   */
  override clear(): void {
    this.warfare.stopLevyCheck();
  }
}
