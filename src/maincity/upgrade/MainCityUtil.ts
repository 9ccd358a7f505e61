import { CAMP_BUILD_TYPE, MainCityMapId as Id } from '#core/const/MainCityMapId';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { isResBuild, kindOf } from '../city/buildingIds';
import { MainCityManager } from '../city/MainCityManager';
import * as levelTexts from './levelTexts';

type ById<Value> = Readonly<Record<number, Value | undefined>>;

const PRODUCE_TYPES: ById<number> = {
  [Id.PRODUCE_FOOD]: PRODUCE_TYPE.FOOD,
  [Id.PRODUCE_WOOD]: PRODUCE_TYPE.WOOD,
  [Id.PRODUCE_STONE]: PRODUCE_TYPE.STONE,
  [Id.PRODUCE_TRAINING]: PRODUCE_TYPE.TRAIN,
  [Id.PRODUCE_COPPER]: PRODUCE_TYPE.COPPER,
};
const HARVEST_ICONS: ById<string> = {
  [PRODUCE_TYPE.FOOD]: 'mapItem_foodstuff_png',
  [PRODUCE_TYPE.WOOD]: 'mapItem_wood_png',
  [PRODUCE_TYPE.STONE]: 'mapItem_ore_png',
  [PRODUCE_TYPE.TRAIN]: 'mapItem_experience_png',
  [PRODUCE_TYPE.COPPER]: 'mapItem_copper_png',
};
const FUNCTION_ICONS: ById<string> = {
  [Id.WALL]: 'mapItem_json.mapItem_defeng_png',
  [Id.SCIENCE]: 'mapItem_json.mapItem_science_png',
  [Id.CAMP]: 'mapItem_json.mapItem_soldiers_png',
  [Id.CAVALRY_CAMP]: 'mapItem_json.mapItem_soldiers_png',
  [Id.INFANTRY_CAMP]: 'mapItem_json.mapItem_soldiers_png',
  [Id.ALTAR]: 'mapItem_json.mapItem_sacrifice_png',
  [Id.MAINCITY]: 'mapItem_json.mapItem_gain_png',
  [Id.FORGE]: 'mapItem_json.mapItem_forge_png',
};
const TITLES: ById<number> = {
  [Id.MAINCITY]: 22,
  [Id.ALTAR]: 104,
  [Id.STORE]: 58,
  [Id.SCIENCE]: 24,
  [Id.WALL]: 57,
  [Id.CAMP]: 157,
  [Id.CAVALRY_CAMP]: 156,
  [Id.INFANTRY_CAMP]: 155,
  [Id.PRODUCE_TRAINING]: 12,
  [Id.FORGE]: 27,
  [Id.PRODUCE_FOOD]: 161,
  [Id.PRODUCE_WOOD]: 162,
  [Id.PRODUCE_STONE]: 163,
  [Id.PRODUCE_COPPER]: 165,
};
const DESCRIPTIONS: ById<number> = {
  [Id.MAINCITY]: 32033,
  [Id.ALTAR]: 32034,
  [Id.STORE]: 32035,
  [Id.SCIENCE]: 32036,
  [Id.WALL]: 32037,
  [Id.CAMP]: 32038,
  [Id.INFANTRY_CAMP]: 32038,
  [Id.CAVALRY_CAMP]: 32038,
  [Id.FORGE]: 32074,
};
const TEXT_ANY_BUILDING = 32039;

/** Values that depend only on a building's id. */
export class MainCityUtil {
  static readonly isResBuild = isResBuild;

  /**
   * What a building gives at its level and what the next level adds, as markup. Empty if there is nothing to describe.
   */
  static readonly getUpgradDesc = levelTexts.anyBuilding;
  static readonly getUpgradDesc1 = levelTexts.description;
  static readonly getUpgradDesc4 = levelTexts.description;
  static readonly getUpgradDesc7 = levelTexts.barracks;
  static readonly getUpgradDesc9 = levelTexts.wall;
  static readonly getUpgradDesc10 = levelTexts.forge;
  static readonly getUpgradDesc11 = levelTexts.storehouse;
  static readonly getUpgradDesc13 = levelTexts.altar;
  static readonly getUpgradDesc1000 = levelTexts.production;
  static readonly getUpgradDesc4000 = levelTexts.production;

  /** The level that counts as a requirement. For a resource building, this is the highest level of its kind. */
  static getBuildingMaxLevel(buildId: number): number {
    return MainCityManager.getInstance().getBuildingMaxLevel(buildId);
  }

  static getCampTypeByBuildId(buildId: number): number {
    if (buildId === Id.CAMP) return CAMP_BUILD_TYPE.BOWMEN;
    return buildId === Id.CAVALRY_CAMP ? CAMP_BUILD_TYPE.CAVALRY : CAMP_BUILD_TYPE.INFANTRY;
  }

  /** What the building produces, one of `PRODUCE_TYPE`; 0 for nothing. */
  static getProduceTypeByBuildId(buildId: number): number {
    return PRODUCE_TYPES[kindOf(buildId)] ?? 0;
  }

  /** The name of the picture for harvesting; empty if there is nothing to harvest. */
  static getHarvestIconByType(produceType: number): string {
    return HARVEST_ICONS[produceType] ?? '';
  }

  /** The picture of the menu's button that leads into the building. */
  static getBuildFunctionIconById(buildId: number): string {
    return FUNCTION_ICONS[kindOf(buildId)] ?? 'mapItem_json.mapItem_enter_png';
  }

  /** The number of the title picture in the building's windows; 0 for none. */
  static getTitleIdByBuildId(buildId: number): number {
    return TITLES[isResBuild(buildId) ? kindOf(buildId) : buildId] ?? 0;
  }

  static getDescByBuildId(buildId: number): string {
    return LanguageUtil.getLanguage(DESCRIPTIONS[buildId] ?? TEXT_ANY_BUILDING);
  }
}
