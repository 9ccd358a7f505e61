/*
 * Connects the campaign's map with the rest of the client when it is loaded. It registers the
 * controller, the windows, the tags for skins and the jumps, and answers `progress.isCityPassed`
 * for features that ask about a city. The jumps meet in `goTo`, which clears the screen and sends
 * `SHOW_CITY_MAP`.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { progress } from '#guide/functionOpen/progress';
import { ComIconFunButton } from '#ui/widget/ComIconFunButton';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { CityEnemyEmbattlePanel } from '../attack/CityEnemyEmbattlePanel';
import { CityState } from '../data/constants';
import type { CityMapTarget } from '../data/events';
import { MapManager } from '../data/MapManager';
import { BattlePreIcon } from '../preview/BattlePreIcon';
import { BattlePrePanel } from '../preview/BattlePrePanel';
import { CityBattleMapView } from '../regions/CityBattleMapView';
import { CityBattleTips } from './CityBattleTips';
import { CityMapController } from './CityMapController';
import { CityRoad } from './CityRoad';

/**
 * Adds to the `Windows` interface of that module, so that the names registered below are known to
 * the type checker together with their classes. A new window needs an entry here and a
 * `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'map.CityEnemyEmbattlePanel': CityEnemyEmbattlePanel;
    'map.CityBattleMapView': CityBattleMapView;
    BattlePrePanel: BattlePrePanel;
  }
}

registerController(CityMapController);
registerWindow('map.CityEnemyEmbattlePanel', CityEnemyEmbattlePanel);
registerWindow('map.CityBattleMapView', CityBattleMapView);
registerWindow('BattlePrePanel', BattlePrePanel);
registerTag('ComIconFunButton', ComIconFunButton, { source: 'text' });
registerTag('CityRoad', CityRoad);
registerTag('CityBattleTips', CityBattleTips);
registerTag('BattlePreIcon', BattlePreIcon);

// The manager is fetched at each call and not when this module is loaded.
progress.isCityPassed = (cityId) => MapManager.getInstance().isCityPassed(cityId);

/** Opens the map, and closes all windows that would cover it. */
function goTo(target?: CityMapTarget): void {
  PopPanelManager.closeAll();
  // Forgets the city chosen last, before the event is sent, so that the map doesn't open on
  // account of it.
  MapManager.getInstance().pastCityVO = null;
  GameDispatcher.send(EventName.SHOW_CITY_MAP, target);
}

registerJump(HandlerType.OPEN_CITY_MAP_VIEW, () => goTo());
registerJump(HandlerType.OPEN_CITY_MAP_ACHIEVEMRNT, () => {
  // Has to be set before `goTo`, which sends the event at once.
  MapManager.getInstance().isShowCityMapAchievement = true;
  goTo();
});
// For a city that isn't taken yet, the jump opens the next one. For a taken city with an item, it opens the sweep.
registerJump(HandlerType.OPEN_CITY_MAP_AND_SELECT, ([cityId], itemId) => {
  // For an id without a city the result is undefined, and the comparison below then treats it like
  // a city that isn't taken.
  const city = MapManager.getInstance().getCityData(Number(cityId));
  if (city?.state !== CityState.PASS) goTo({ isSelect: true });
  else
    goTo({ mapId: city.regionId, cityId: city.id, isSweep: !!itemId && city.canSweepAfterPass, sweepTargetId: itemId });
});
