import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { checkMainCityBuildBubble } from './pvpModes';

export class ArenaEntranceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ARENA_ENTRANCE_PANEL, () =>
      PopPanelManager.creatPanel('arenaEntrance.ArenaEntrancePanel')?.open(),
    );
    MainCityPanelManager.getInstance().addEventListener(
      MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE,
      checkMainCityBuildBubble,
    );
  }
}
