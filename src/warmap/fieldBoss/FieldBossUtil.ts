/*
 * Gives bosses their names and colours, so that the windows for awards and for masses show them
 * alike.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';

const TEXT_NAME = 30156;
const QUALITIES = { lowest: 2, highest: 6 };

export const FieldBossUtil = {
  // Level 1 takes quality 2 and level 3 takes 4; from level 5 on, the quality stays at 6.
  getFieldBossColor: (mapLevel: number): number =>
    ColorUtil.getPropColor(Math.min(QUALITIES.highest, QUALITIES.lowest + mapLevel - 1)),

  /** The boss's name, with the same level that his window shows. */
  nameOf: (mapType: number, mapLevel: number): string =>
    LanguageUtil.getLanguage(
      TEXT_NAME,
      WarfareMapManager.getInstance().getMingZhenRealLvl(mapLevel),
      MapConst.getMapTypeName(mapType),
    ),
};
