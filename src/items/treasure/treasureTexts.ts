/*
 * Builds the texts that describe a treasure, for its tips and for the rows that show it. The
 * functions keep no state: they read the player's city level and the treasure's configuration on
 * each call and return finished strings, partly as markup. A text made earlier therefore doesn't
 * follow a later change of level.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AttConst } from '#hero/att/AttConst';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';

const TEXT_LEVEL = 33117;
const TEXT_TYPE = 33118;
const TEXT_HERO = 44039;

/** The text is red if the main-city level is too low for the treasure. */
export function byLevel(text: string, { minLv }: PropVo): string {
  const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
  // Reaching the level is enough: with `minLv` 5 the text is red at level 4 and light at level 5.
  return HtmlUtil.color(text, mainCityLevel >= minLv ? '#f0f0f1' : ColorUtil.RED_STR);
}

export const treasureLevel = (item: PropVo): string => byLevel(LanguageUtil.getLanguage(TEXT_LEVEL, item.minLv), item);

export const typeLine = ({ type, subtype }: PropVo): string =>
  LanguageUtil.getLanguage(TEXT_TYPE, PropConst.getPropTypeName(type, subtype));

/** The attributes that a treasure gives the heroes and the city, as markup. */
export function treasureAttributes(tid: number, size = 22): { hero: string[]; other: string[] } {
  // A template without configuration, or with only one kind of attribute, yields empty lists, so
  // callers can join them without a check.
  const { heroAtts = [], otherAtts = [] } = PropManager.getInstance().getTreasurePropConfigData(tid) ?? {};
  const whose = LanguageUtil.getLanguage(TEXT_HERO);
  return {
    hero: heroAtts.map(
      ({ type, value }) =>
        `${whose}${AttConst.getAttName(type)}：${AttConst.getAttValue(type, value, ColorUtil.GREEN_STR, size)}`,
    ),
    other: otherAtts.map(
      ({ type, value }) =>
        `${AttConst.getOtherAttName(type)}：${HtmlUtil.color(AttConst.getOtherAttValue(type, value), ColorUtil.GREEN_STR)}`,
    ),
  };
}
