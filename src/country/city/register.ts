/*
 * Importing this module wires the city features into the client; it exports nothing and works by
 * side effects alone. It registers two controllers, the row sources of five config tables, the
 * windows under their names and two tags. After that it replaces entries of the question objects
 * that belong to the map modules, so that the map asks the nation's data without importing it. Two
 * of the old answers are kept as fallbacks, and they have to be taken before their entries are
 * overwritten.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { Message } from '#ui/message/Message';
import { registerWindow } from '#ui/window/windows';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { tileQuestions } from '#warmap/label/questions';
import { miniMapQuestions } from '#warmap/miniMap/questions';
import { sceneQuestions } from '#warmap/scene/sceneQuestions';
import { nationOfMap } from '#warmap/tile/questions';
import { CountryManager } from '../nation/CountryManager';
import { CountryCityType } from '../nation/constants';
import { AmountBar } from './AmountBar';
import { CapitalBuildPanel, FamousCityBuildPanel } from './CityBuildPanel';
import { CountryCityController } from './CountryCityController';
import { CountryCityView } from './CountryCityView';
import { whyNotJoinWar } from './cityRights';
import { FamousCityValuePanel } from './FamousCityValuePanel';
import { ManorGuidePanel } from './ManorGuidePanel';
import { MapCityDetailPanel } from './MapCityDetailPanel';
import { MapCityRebuildConfirmView } from './MapCityRebuildConfirmView';
import { MapRunForPanel } from './MapRunForPanel';
import { MapRunforApplyList } from './MapRunforApplyList';
import { NationCityController } from './NationCityController';
import { PriceLine } from './PriceLine';

/**
 * This only adds types and has no effect at run time. A window also needs its `registerWindow`
 * call below, under the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    ManorGuidePanel: ManorGuidePanel;
    'country.CountryCityView': CountryCityView;
    'warMap.CapitalBuildPanel': CapitalBuildPanel;
    'warMap.FamousCityBuildPanel': FamousCityBuildPanel;
    'warMap.FamousCityValuePanel': FamousCityValuePanel;
    'warMap.MapCityDetailPanel': MapCityDetailPanel;
    'warMap.MapCityRebuildConfirmView': MapCityRebuildConfirmView;
    'warMap.MapRunForPanel': MapRunForPanel;
    'warMap.MapRunforApplyList': MapRunforApplyList;
  }
}

registerController(NationCityController);
registerController(CountryCityController);

/**
 * A function rather than a constant: the manager is looked up when a callback runs, not while this
 * module loads.
 */
const warfare = () => WarfareManager.getInstance();
registerRows('capital', () => warfare().capitals);
registerRows('capitalLvlUp', () => warfare().capitalLevels);
registerRows('famousCity', () => warfare().famousCities);
registerRows('famousCityLvlUp', () => warfare().famousCityLevels);
registerRows('manorGuide', () => warfare().manorGuide);

registerWindow('ManorGuidePanel', ManorGuidePanel);
registerWindow('country.CountryCityView', CountryCityView);
registerWindow('warMap.CapitalBuildPanel', CapitalBuildPanel);
registerWindow('warMap.FamousCityBuildPanel', FamousCityBuildPanel);
registerWindow('warMap.FamousCityValuePanel', FamousCityValuePanel);
registerWindow('warMap.MapCityDetailPanel', MapCityDetailPanel);
registerWindow('warMap.MapCityRebuildConfirmView', MapCityRebuildConfirmView);
registerWindow('warMap.MapRunForPanel', MapRunForPanel);
registerWindow('warMap.MapRunforApplyList', MapRunforApplyList);

registerTag('AmountBar', AmountBar);
registerTag('PriceLine', PriceLine);

const country = () => CountryManager.getInstance();

// Until the server has sent the nations' cities, the map uses those of its own table.
const { cities: citiesOfTable } = miniMapQuestions;
/**
 * Read before the assignment below replaces it; taken afterwards, the fallback would call itself
 * without end.
 */
const { campOfCity: campInSight } = sceneQuestions;
// The length is tested because an empty array is truthy. The choice is made anew at each call, so
// the map changes over once cities have arrived.
miniMapQuestions.cities = () => (country().cities.all.length ? country().cities.all : citiesOfTable());
miniMapQuestions.askForCities = () => GameDispatcher.send(EventName.GET_DATA);
// `??` lets a `campId` of 0 stand; only a missing city or camp falls back to the earlier answer.
sceneQuestions.campOfCity = (town) => country().cities.at(town.x, town.y)?.campId ?? campInSight(town);
sceneQuestions.hasManorGuide = () => warfare().getManorGuideCfgList().length > 0;
sceneQuestions.warCount = () => country().totalWarCount;

// Asking has a side effect: any reason against joining, not just the level, is shown to the player
// as a message. No reason means yes.
tileQuestions.isLevelEngoughToJoinCountryWar = () => {
  const reason = whyNotJoinWar();
  if (reason) Message.show(reason);
  return !reason;
};

// Prefers the first listed city of another camp, else takes the first of all. For camp 2, cities
// of camps 2, 2 and 3 give the third, and 2 and 2 give the first. An empty list gives null.
nationOfMap.getHuoCampPosByCampId = (camp) => {
  const near = country().cities.listOf(CountryCityType.SELF_AREA_CITY);
  const target = near.find(({ campId }) => campId !== camp) ?? near[0];
  return target ? { x: target.cityX, y: target.cityY } : null;
};
