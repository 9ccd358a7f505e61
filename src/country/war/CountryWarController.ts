/*
 * Links the bus, the socket and the windows of the nation's wars. Bus events turn into server
 * requests or open a window, while server messages are stored in CountryWarManager or in the
 * shared countryWarVo. The messages about attacked cities also start the regular check of the city
 * button. A successful declaration of war ends in the same window that OPEN_MAP_COUNTRY_WAR opens,
 * because both go through showWarPanel.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import type { MapVo } from '#warmap/tile/MapVo';
import { StrongestKingdomManager } from '../kingdom/StrongestKingdomManager';
import { CountryManager } from '../nation/CountryManager';
import { CityWarButton } from './CityWarButton';
import { CountryWarManager } from './CountryWarManager';
import { WarPage, WarTab } from './CountryWarPanel';
import {
  C_MAP_NATION_DATA,
  C_NATION_FIRST_RANK,
  C_NATION_PREVIEW_AWARD,
  C_NATION_QUN_RANK,
  C_NATION_TASK_AWARD,
  M_MAP_MSG,
  M_MAP_NATION_DATA,
  M_NATION_FIRST_RANK,
  M_NATION_PREVIEW,
  M_NATION_QUN_INFO,
  M_NATION_QUN_RANK,
  M_NATION_QUN_UPDATE,
  M_NATION_TASK_LIST,
  M_NATION_TASK_UPDATE,
} from './messages';
import { tellWarLimit } from './tellWarLimit';

/** Sends and receives the messages about the nation's wars, and opens their windows. */
export class CountryWarController extends Controller {
  private readonly wars = CountryWarManager.getInstance();
  private readonly button = new CityWarButton();

  override listNotification(): void {
    const { socket } = this;
    // Both functions are called without their class from here on, so they have to work without
    // `this`.
    const { creatPanel, closePanel } = PopPanelManager;
    this.addEventListener(EventName.OPEN_COUNTRY_WAR_PANEL, ({ data }) => {
      // The red dot on the nation's window counts the wars. So while there are any, the button leads to their list.
      this.openCountryWarPanel(data, CountryManager.getInstance().totalWarCount ? WarTab.WARS : WarTab.OWN);
    });
    this.addEventListener(EventName.OPEN_MAP_COUNTRY_WAR, ({ data }) => this.showWarPanel(data));
    this.addEventListener(EventName.OPEN_MAP_WAR_LIST, () => this.openCountryWarPanel(WarPage.NATION_WAR, WarTab.WARS));
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data: icon }) => {
      if (icon === SystemIconID.COUNTRYWAR) this.openCountryWarPanel(WarPage.NATION_WAR);
      if (icon === SystemIconID.STRONGEST_COUNTRY) this.openCountryWarPanel(WarPage.STRONGEST_KINGDOM);
    });
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data: icon }) => {
      if (icon === SystemIconID.COUNTRYWAR || icon === SystemIconID.STRONGEST_COUNTRY) this.wars.checkFlag();
    });
    // Until the goals have arrived there is nothing to do, because parseTaskInfo itself updates
    // the icons and the dot when they come.
    this.addEventListener(EventName.MERGE_TIME_GET_COMPLETE, () => {
      if (!this.wars.init) return;
      SystemOpenManager.getInstance().updateSystemIcon();
      this.wars.checkFlag();
    });
    this.addEventListener(EventName.REQ_NATION_QUN_RANK, ({ data: lvl }) => socket.request(C_NATION_QUN_RANK, { lvl }));
    this.addEventListener(EventName.REQ_NATION_TASK, ({ data: taskId }) =>
      socket.request(C_NATION_TASK_AWARD, { taskId }),
    );
    // The window opens before the request goes out, so it is already listening when the answer
    // arrives. It empties its old list at that moment too.
    this.addEventListener(EventName.OPEN_COUNTRY_WAR_FIRST_RANK, ({ data: { posX, posY } }) => {
      creatPanel('country.CountryWarFirstRankPanel', true);
      socket.request(C_NATION_FIRST_RANK, { posX, posY });
    });
    this.addEventListener(EventName.OPEN_COUNTRY_WARPRE_PANEL, () => creatPanel('country.CountryWarTipsView', true));
    this.addEventListener(EventName.CLOSE_COUNTRY_WARPRE_PANEL, () => closePanel('country.CountryWarTipsView'));
    this.addEventListener(EventName.REQUEST_COUNTRY_WARPRE_AWARD_GET, ({ data }) =>
      attempt(C_NATION_PREVIEW_AWARD, data).until(M_NATION_PREVIEW),
    );
  }

  override registerMsgHandler(): void {
    const { socket, wars, button } = this;
    socket.addMsgListener(M_MAP_NATION_DATA, (war) => WarfareManager.getInstance().countryWarVo.setData(war));
    socket.addMsgListener(M_MAP_MSG, this.onDeclared, this);
    // These handlers are methods that use `this`, so the manager is passed along as the object to
    // run them on.
    socket.addMsgListener(M_NATION_TASK_LIST, wars.parseTaskInfo, wars);
    socket.addMsgListener(M_NATION_TASK_UPDATE, wars.updateTaskInfo, wars);
    socket.addMsgListener(M_NATION_QUN_RANK, wars.updateRankInfo, wars);
    socket.addMsgListener(M_NATION_FIRST_RANK, wars.updateFirstRankList, wars);
    socket.addMsgListener(M_NATION_PREVIEW, wars.updatePreviews, wars);
    // The cities are stored first, because watch checks them at once. If the player's nation
    // attacks none of them, that check stops the timer again.
    socket.addMsgListener(M_NATION_QUN_INFO, (cities) => {
      wars.nationQunInfoList(cities);
      button.watch();
    });
    // The button may have stopped itself after an earlier war, so a single changed city has to
    // start the check again.
    socket.addMsgListener(M_NATION_QUN_UPDATE, (city) => {
      wars.updateQunInfoList(city);
      button.watch();
    });
  }

  override clear(): void {
    this.button.stop();
  }

  /** Opens the window, or closes it if it is open already. */
  openCountryWarPanel(page: number = WarPage.NATION_WAR, tab: number = WarTab.OWN): void {
    // The panel is fetched before anything is decided, since its isPop tells whether this call
    // closes or opens it.
    const panel = PopPanelManager.creatPanel('country.CountryWarPanel');
    // A wish for the kingdom page counts only while that contest is open. Otherwise the page of
    // the nation's wars is shown, and its icon is the one that mayUse checks.
    const isKingdom = page === WarPage.STRONGEST_KINGDOM && StrongestKingdomManager.getInstance().isActvityOpen;
    if (panel?.isPop) panel.close();
    else if (mayUse(isKingdom ? SystemIconID.STRONGEST_COUNTRY : SystemIconID.COUNTRYWAR)) {
      // Each opening starts at group 1, whatever was chosen before. The event below then makes the
      // listener above request the ranking of that group.
      this.wars.select = 1;
      this.dispatcherEvent(EventName.REQ_NATION_QUN_RANK, this.wars.select);
      panel?.showPanel(isKingdom ? WarPage.STRONGEST_KINGDOM : WarPage.NATION_WAR, tab);
    }
  }

  private showWarPanel(city: MapVo): void {
    if (!mayUse(SystemIconID.MAIN_COUNTRY)) return;
    // The panel hides its old contents first and fills them when the answer to this request
    // arrives.
    PopPanelManager.creatPanel('warMap.MapCountryWarPanel')?.showPanel(city);
    this.socket.request(C_MAP_NATION_DATA, { posX: city.posX, posY: city.posY });
  }

  private onDeclared({ result, posX, posY }: M_MAP_MSG): void {
    const city = WarfareMapManager.getInstance().getMapVo(posX.value, posY.value);
    // tellWarLimit stands first in the condition, so it sees every result, including 0. The window
    // opens only if it returns a falsy value, the result is 0 and the map knows the city.
    if (!tellWarLimit(result.value) && result.value === 0 && city) this.showWarPanel(city);
  }
}
