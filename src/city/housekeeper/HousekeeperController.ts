/*
 * Connects the housekeeper's manager to the server, to the city's events and to the windows.
 * Messages and changes of the city's level go straight to methods of `HousekeeperManager`, which
 * keeps the state and announces what changed. In the other direction, this class opens the windows
 * by name and sends the chosen settings.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HousekeeperManager } from './HousekeeperManager';
import type { HousekeeperSettingVo } from './HousekeeperTypeVo';
import {
  C_AUTO_CHAMBERLAIN_SETTING,
  HousekeeperSettingMsgVo,
  M_AUTO_CHAMBERLAIN_BUY_TIMES,
  M_AUTO_CHAMBERLAIN_SETTING,
  M_AUTO_CHAMBERLAIN_STATES_CHANG,
  M_AUTO_CHAMBERLAIN_STATES_UPDATE,
  M_AUTO_CHAMBERLAIN_TYPE_LIST,
} from './messages';

export class HousekeeperController extends Controller {
  private readonly manager = HousekeeperManager.getInstance();

  override listNotification(): void {
    const { manager } = this;
    const city = MainCityManager.getInstance();
    // The methods are passed unbound, so the manager goes along as their `this`.
    city.addEventListener(MainCityManager.MAINCITY_LEVEL_DATA, manager.updateAutoTypeIsOpen, manager);
    // Some kinds of work open at a level of the city, which changes only after `MAINCITY_LEVEL_DATA` was sent.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, manager.updateAutoTypeIsOpen, manager);
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // This message gives the manager its records. The four below each change a single kind of work
    // and count on its record being there.
    socket.addMsgListener(M_AUTO_CHAMBERLAIN_TYPE_LIST, manager.updateAutoTypeListMsg, manager);
    socket.addMsgListener(M_AUTO_CHAMBERLAIN_STATES_UPDATE, manager.updateAutoTypeStatesMsg, manager);
    socket.addMsgListener(M_AUTO_CHAMBERLAIN_STATES_CHANG, manager.updateAutoTypeStatesChangMsg, manager);
    socket.addMsgListener(M_AUTO_CHAMBERLAIN_SETTING, manager.updateSettingMsg, manager);
    socket.addMsgListener(M_AUTO_CHAMBERLAIN_BUY_TIMES, manager.updateBuyTimesMsg, manager);
  }

  showHousekeeperMainPanel(): void {
    // If no window is created for the name, `?.` skips the opening.
    PopPanelManager.creatPanel('HousekeeperMainPanel')?.open();
  }

  showHousekeeperBuildView(): void {
    PopPanelManager.creatPanel('HousekeeperBuildView')?.open();
  }

  showHousekeeperRecruitView(): void {
    PopPanelManager.creatPanel('HousekeeperRecruitView')?.open();
  }

  showHousekeeperResearchView(): void {
    PopPanelManager.creatPanel('HousekeeperResearchView')?.open();
  }

  showHousekeeperBuyTimesView(kind: number): void {
    // The kind is passed on opening, so one window can serve several kinds of work.
    PopPanelManager.creatPanel('HousekeeperTimesBuyView')?.open(kind);
  }

  sendHousekeeperSettingCMD(type: number, chosen?: readonly HousekeeperSettingVo[]): void {
    const list = chosen?.map((setting) => filled(HousekeeperSettingMsgVo, setting));
    // An empty array still sends a command with an empty list, which is how the player unchecks
    // everything. Only a missing `chosen` sends nothing.
    if (list) this.socket.request(C_AUTO_CHAMBERLAIN_SETTING, { type, list });
  }
}
