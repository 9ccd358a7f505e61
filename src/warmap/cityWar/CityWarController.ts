/*
 * Connects the city war feature to the socket and to its windows. Bus events become requests or
 * opened windows, incoming messages go straight to `CityWarManager`, and the remaining methods are
 * called by the views themselves. The controller stores no war data: answers land in the manager,
 * which then announces them with events of its own.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { CityWarDataVo } from './CityWarDataVo';
import { CityWarManager } from './CityWarManager';
import {
  C_CITY_BATTLE_HELP,
  C_CITY_BATTLE_INFO,
  C_CITY_BATTLE_JOIN,
  C_CITY_BATTLE_READY,
  M_CITY_BATTLE_INFO,
  M_CITY_BATTLE_LIST,
  M_CITY_BATTLE_WARN_DELETE,
  M_CITY_BATTLE_WARN_LIST,
  M_CITY_BATTLE_WARN_UPDATE,
} from './messages';

export class CityWarController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_CITYWAR_READY, ({ data }) => {
      // The message names three fields differently from the event: `timeType` is sent as `time`,
      // `embattleId` as `formatId` and `constType` as `costType`.
      const { posX, posY, type, timeType: time, embattleId: formatId, constType: costType } = data;
      this.socket.request(C_CITY_BATTLE_READY, { posX, posY, type, time, formatId, costType });
    });
    this.addEventListener(EventName.REQUEST_CITYWAR_JOIN, ({ data: { posX, posY, atkId, embattleId } }) =>
      this.socket.request(C_CITY_BATTLE_JOIN, { posX, posY, atkId, formatId: embattleId }),
    );
    this.addEventListener(EventName.OPEN_CITY_WAR_SELECT_VIEW, ({ data }) => {
      PopPanelManager.creatPanel('cityWar.CityWarSelectView')?.open(data);
    });
    this.addEventListener(EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW, ({ data }) => {
      PopPanelManager.creatPanel('cityWar.CityWarCountDownView')?.showPanel(data);
    });
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const wars = CityWarManager.getInstance();
    // The handlers are passed as bare methods that use `this`, so the manager goes along as the
    // third argument.
    socket.addMsgListener(M_CITY_BATTLE_INFO, wars.parseCityWarMsgInfo, wars);
    socket.addMsgListener(M_CITY_BATTLE_LIST, wars.parseCityWarMsgList, wars);
    socket.addMsgListener(M_CITY_BATTLE_WARN_LIST, wars.parseCityWarWarnMsgList, wars);
    socket.addMsgListener(M_CITY_BATTLE_WARN_UPDATE, wars.parseCityWarWarnUpdateMsgList, wars);
    socket.addMsgListener(M_CITY_BATTLE_WARN_DELETE, wars.parseCityWarWarnDelMsgList, wars);
  }

  requestCityWarData(posX: number, posY: number): void {
    this.socket.request(C_CITY_BATTLE_INFO, { posX, posY });
  }

  /**
   * Returns whether the request was sent, not whether the call for help succeeded;
   * `CityWarHelpView` stays open on false.
   */
  requestCityWarHelp(posX: number, posY: number, channel: number, atkId: string): boolean {
    return attempt(C_CITY_BATTLE_HELP, { posX, posY, channel, atkId }).until(M_CITY_BATTLE_LIST).isSent;
  }

  openCityWarHelpView(war: CityWarDataVo): void {
    PopPanelManager.creatPanel('cityWar.CityWarHelpView')?.open(war);
  }
}
