/*
 * Answers the events that ask for a city window by handing their data to the panel. Two of them
 * take a detour: a city's details are requested from the server first, and an application leads
 * over the map and a timer before its window opens. The pending application lives in one field,
 * which `goToApply` fills and `openApplication` empties. Messages about builds are passed on as a
 * single event, to which the open build windows react.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_CHOOSE_NATION } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_MAP_VIEW } from '#warmap/tile/messages';
import type { CityApplication } from './cityRecords';
import { M_CAPITAL_INFO, M_FAMOUS_CITY_INFO } from './messages';

/** Opens the windows for the nations' cities. */
export class CountryCityController extends Controller {
  /**
   * Filled only from the jump to the map until the window opens. A newer application replaces one
   * that is still waiting.
   */
  private application: CityApplication | null = null;

  override listNotification(): void {
    const { creatPanel } = PopPanelManager;
    this.addEventListener(EventName.OPEN_COUNTRY_CITY_VIEW, ({ data }) => {
      // `mayUse` comes first, so a player who can't use the nation yet isn't asked to choose one.
      if (!mayUse(SystemIconID.MAIN_COUNTRY)) return;
      if (RoleManager.selfPlayerVo.campid) creatPanel('country.CountryCityView')?.showPanel(data ?? 0);
      else Message.say(TEXT_CHOOSE_NATION);
    });
    this.addEventListener(EventName.REQUEST_CITY_DETAIL, ({ data: { posX, posY, hideControl } }) => {
      // The update event can also concern other tiles, so the position is compared before the
      // answer is accepted.
      attempt(C_MAP_VIEW, { targetX: posX, targetY: posY })
        .until(EventName.MAP_CHECK_VO_UPDATE, ({ data: vo }) => vo.posX === posX && vo.posY === posY)
        .done(({ data: vo }) => {
          // `hideControl` means that the player has tapped a row in the list of cities. If he has closed the list since
          // then, the details don't open.
          const isWanted = !hideControl || PopPanelManager.getPanel('country.CountryCityView')?.isPop;
          if (isWanted) this.dispatcherEvent(EventName.OPEN_CITY_DETAIL_PANEL, { vo, hideControl });
        });
    });
    this.addEventListener(EventName.OPEN_CITY_DETAIL_PANEL, ({ data }) =>
      creatPanel('warMap.MapCityDetailPanel')?.showPanel(data.vo, data.hideControl),
    );
    this.addEventListener(EventName.GO_TO_RUN_FOR, ({ data }) => this.goToApply(data));
    this.addEventListener(EventName.OPEN_RUN_FOR_PANEL, ({ data }) =>
      creatPanel('warMap.MapRunForPanel')?.showPanel(data.posX, data.posY, data.type),
    );
    this.addEventListener(EventName.OPEN_MAP_CITY_REBUILD_CONFIRM_VIEW, ({ data }) =>
      creatPanel('warMap.MapCityRebuildConfirmView')?.showPanel(data.strContent, data.confirmCallBack),
    );
    this.addEventListener(EventName.OPEN_CAPITAL_BUILD_PANEL, ({ data }) =>
      creatPanel('warMap.CapitalBuildPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_FAMOUS_CITY_BUILD_PANEL, ({ data }) =>
      creatPanel('warMap.FamousCityBuildPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_FAMOUS_CITY_VALUE_PANEL, () =>
      creatPanel('warMap.FamousCityValuePanel', true),
    );
    this.addEventListener(EventName.OPEN_MANOR_GUIDE, () => creatPanel('ManorGuidePanel', true));
  }

  override registerMsgHandler(): void {
    // The event carries no counts; the build windows read them from `WarfareManager` when they
    // redraw.
    const changed = () => this.dispatcherEvent(EventName.CITY_BUILD_COUNTS_UPDATE);
    this.socket.addMsgListener(M_FAMOUS_CITY_INFO, changed);
    this.socket.addMsgListener(M_CAPITAL_INFO, changed);
  }

  override clear(): void {
    // A timer that is still running would otherwise call `openApplication` after the clearing.
    Timer.remove(this, this.openApplication);
    this.application = null;
  }

  private goToApply(application: CityApplication): void {
    // Stored before the map is entered, because the timer calls `openApplication` without
    // arguments and that method reads the field.
    this.application = application;
    const pos = { x: application.posX, y: application.posY };
    // The window opens a moment later, so that the player first sees the city on the map.
    const callBack = () => Timer.add(1, 1, this, this.openApplication);
    this.dispatcherEvent(EventName.ENTER_WARFARE_MAP, { pos, showMenu: true, callBack });
    PopPanelManager.closeAll();
  }

  private openApplication(): void {
    // With two quick applications, the first timer opens the newer one and the second finds null,
    // so the window opens once.
    if (this.application) this.dispatcherEvent(EventName.OPEN_RUN_FOR_PANEL, this.application);
    this.application = null;
  }
}
