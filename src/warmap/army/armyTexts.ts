/*
 * Builds the texts that tell where an army is going and what is special about a fight there. An
 * army that is out is described by its own errand, otherwise the chosen target is. Both ways share
 * `nameOfTile` and end with the position. The talent bonus is found separately and handed to
 * `tipsAt`, so both functions have to test the kinds of target in the same order.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { famousBossName } from '../label/tileNames';
import { percentOf, Rates, talentOf } from '../point/rates';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import type { MapEmbattleVo } from './MapEmbattleVo';

const { getLanguage } = LanguageUtil;
const TEXT_NO_TARGET = 64208;
const TEXT_HOMEWARD = 994017;
const TEXT_HELPS = 994018;
const TEXT_BOSS_LOSSES = 994258;
const TEXT_ROYAL_BONUS = 56109;
const TEXT_NATION_BONUS = 56107;
const BOSS_LOSSES = 313;

function nameOfTile(type: number, tileLevel: number, owner: string, cityName: string): string {
  // Cities go by their own name, without a level, so this comes before any level is worked out.
  if (type === MapType.CITY_RES || type === MapType.ROYAL_RES) return cityName;
  const map = WarfareMapManager.getInstance();
  let level = tileLevel;
  // The level stored on the tile isn't the one shown for monsters and field bosses, so it is
  // converted first.
  if (type === MapType.MONSTER) level = map.realManorMaxLvl(tileLevel);
  else if (MapConst.isFieldBoss(type)) level = map.getMingZhenRealLvl(tileLevel);
  if (type === MapType.TREASURE_BOX) return MapConst.getTreasureBoxNameByLv(level);
  // A player's city of level 7 reads as the level, the unit and the owner's name.
  const name = type === MapType.PLAYER ? owner : MapConst.getMapTypeName(type);
  // Empty land has no level.
  return level ? level + getLanguage(TEXT_LEVEL_UNIT) + name : name;
}

/**
 * The order matters: the way home hides the original errand, and help for an ally names the ally
 * instead of the tile.
 */
function errandOf(army: MapEmbattleVo): string {
  if (army.isReturn || army.isCoDefensingBack) return getLanguage(TEXT_HOMEWARD);
  if (army.isCoDefenseGo || army.isCoDefenseDone) return getLanguage(TEXT_HELPS, army.userName);
  const isStationed = army.isCountryWar || army.isRoyalBattle || army.isCityWarDone || army.isDefending;
  // Without a target name, a stationed army is described like any other.
  return (isStationed && army.targetName) || nameOfTile(army.type, army.targetLv, army.userName, army.targetName);
}

/** Where an army is going, or would be sent. This is plain text, not markup, since it may contain a player's name. */
export function describeTarget(army: MapEmbattleVo | null, target: MapVo | null): string {
  // The target is ignored while the army is out.
  if (army && !army.isLeisure) return errandOf(army) + StringUtil.getPosStr(army.targetX, army.targetY);
  if (!target) return getLanguage(TEXT_NO_TARGET);
  const name = target.isFamousBossType
    ? famousBossName(target)
    : nameOfTile(target.type, target.level, target.userName, target.mapName);
  return name + StringUtil.getPosStr(target.posX, target.posY);
}

/** The talent that adds to the bonus at this target; 0 for none. */
export function talentAt({ isRoyalBattleType, isCountryWarType }: MapVo): number {
  // Royal battle comes before nation war here and in `tipsAt`, so the talent and the percentage
  // belong to the same rate.
  if (isRoyalBattleType) return talentOf(Rates.ROYAL_BATTLE_RETURN);
  return isCountryWarType ? talentOf(Rates.NATION_WAR_RETURN) : 0;
}

/** What is special about a fight there, as markup; empty for most targets. */
export function tipsAt(target: MapVo, talentBonus: number): string {
  if (target.isFamousBossType) {
    // A parameter of 3000 would be shown as 30%.
    return getLanguage(TEXT_BOSS_LOSSES, HtmlUtil.color(`${param(BOSS_LOSSES) / 100}%`, ColorUtil.GREEN_STR));
  }
  if (target.isRoyalBattleType) return getLanguage(TEXT_ROYAL_BONUS, percentOf(Rates.ROYAL_BATTLE_RETURN, talentBonus));
  return target.isCountryWarType ? getLanguage(TEXT_NATION_BONUS, percentOf(Rates.NATION_WAR_RETURN, talentBonus)) : '';
}
