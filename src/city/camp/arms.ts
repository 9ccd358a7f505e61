/*
 * Maps the id of a barracks to what sets it apart, and derives the level and name of its soldiers.
 * The level takes two steps: the city gives the building's level, and the barracks' table turns
 * that into a soldier level.
 */
import { CAMP_BUILD_TYPE, MainCityMapId } from '#core/const/MainCityMapId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { QueueType } from '../queue/QueueType';
import { CampManager } from './CampManager';

const TEXT_LEVEL = 994181;

/** What differs between the barracks. The last four are ids of texts. */
interface Arm {
  /**
   * Compared with a hero's `armType` to find the heroes who draw on this barracks, and part of the
   * name of its bust picture.
   */
  readonly type: number;
  readonly queueType: number;
  readonly picture: string;
  readonly word: number;
  readonly remark: number;
  readonly description: number;
  readonly nameFrame: number;
}

/**
 * Callers read the entry without a check, so the id must be one of these three.
 */
export const ARMS: Readonly<Record<number, Arm>> = {
  [MainCityMapId.INFANTRY_CAMP]: {
    type: CAMP_BUILD_TYPE.INFANTRY,
    queueType: QueueType.INFANTRY_CAMP,
    picture: 'camp_json.campSolid_1_png',
    word: 44040,
    remark: 32062,
    description: 32069,
    nameFrame: 1000533,
  },
  [MainCityMapId.CAVALRY_CAMP]: {
    type: CAMP_BUILD_TYPE.CAVALRY,
    queueType: QueueType.CAVALRY_CAMP,
    picture: 'camp_json.campSolid_3_png',
    word: 44041,
    remark: 32063,
    description: 32070,
    nameFrame: 1000534,
  },
  [MainCityMapId.CAMP]: {
    type: CAMP_BUILD_TYPE.BOWMEN,
    queueType: QueueType.CAMP,
    picture: 'camp_json.campSolid_2_png',
    word: 44042,
    remark: 32064,
    description: 32071,
    nameFrame: 1000532,
  },
};

export const buildingLevelOf = (buildId: number): number => MainCityManager.getInstance().levelOf(buildId);

/**
 * Gives 0 if the table has no row for the building's present level.
 */
export const soldierLevelOf = (buildId: number): number =>
  CampManager.getInstance().getCampLvSoldierlvl(buildId, buildingLevelOf(buildId));

/**
 * The level is made into a text first and then inserted into the name.
 */
export const soldierNameOf = (buildId: number): string =>
  LanguageUtil.getLanguage(ARMS[buildId].nameFrame, LanguageUtil.getLanguage(TEXT_LEVEL, soldierLevelOf(buildId)));
