import { SceneManager } from '#core/app/SceneManager';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { famousBossName } from '../label/tileNames';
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
/** The parameters of each war's bonus. */
const ROYAL = { talent: 1314, usual: 418, merged: 953 };
const NATION = { talent: 1313, usual: 417, merged: 952 };
const NEWCOMERS_NATION_BUFF = 2;

function nameOfTile(type: number, tileLevel: number, owner: string, cityName: string): string {
  if (type === MapType.CITY_RES || type === MapType.ROYAL_RES) return cityName;
  const map = WarfareMapManager.getInstance();
  let level = tileLevel;
  if (type === MapType.MONSTER) level = map.realManorMaxLvl(tileLevel);
  else if (MapConst.isFieldBoss(type)) level = map.getMingZhenRealLvl(tileLevel);
  if (type === MapType.TREASURE_BOX) return MapConst.getTreasureBoxNameByLv(level);
  const name = type === MapType.PLAYER ? owner : MapConst.getMapTypeName(type);
  // Empty land has none.
  return level ? level + getLanguage(TEXT_LEVEL_UNIT) + name : name;
}

function errandOf(army: MapEmbattleVo): string {
  if (army.isReturn || army.isCoDefensingBack) return getLanguage(TEXT_HOMEWARD);
  if (army.isCoDefenseGo || army.isCoDefenseDone) return getLanguage(TEXT_HELPS, army.userName);
  const isStationed = army.isCountryWar || army.isRoyalBattle || army.isCityWarDone || army.isDefending;
  return (isStationed && army.targetName) || nameOfTile(army.type, army.targetLv, army.userName, army.targetName);
}

/** Where an army is bound, or would be sent. Plain text: it may hold a player's name. */
export function describeTarget(army: MapEmbattleVo | null, target: MapVo | null): string {
  if (army && !army.isLeisure) return errandOf(army) + StringUtil.getPosStr(army.targetX, army.targetY);
  if (!target) return getLanguage(TEXT_NO_TARGET);
  const name = target.isFamousBossType
    ? famousBossName(target)
    : nameOfTile(target.type, target.level, target.userName, target.mapName);
  return name + StringUtil.getPosStr(target.posX, target.posY);
}

/** The talent that adds to the bonus at this target; 0 for none. */
export function talentAt({ isRoyalBattleType, isCountryWarType }: MapVo): number {
  return isRoyalBattleType || isCountryWarType ? param((isRoyalBattleType ? ROYAL : NATION).talent) : 0;
}

/** What is special about a fight there, as markup; empty for most targets. */
export function tipsAt(target: MapVo, talentBonus: number): string {
  if (target.isFamousBossType) {
    return getLanguage(TEXT_BOSS_LOSSES, HtmlUtil.color(`${param(BOSS_LOSSES) / 100}%`, ColorUtil.GREEN_STR));
  }
  const baseOf = (war: typeof ROYAL) => param(GameManager.getInstance().isMergeServer ? war.merged : war.usual);
  if (target.isRoyalBattleType) return getLanguage(TEXT_ROYAL_BONUS, (baseOf(ROYAL) + talentBonus) / 100);
  if (!target.isCountryWarType) return '';
  const scenes = SceneManager.getInstance();
  const buff = scenes.leftBuffTime > 0 ? scenes.getNewcomerBuffVo(NEWCOMERS_NATION_BUFF) : null;
  return getLanguage(TEXT_NATION_BONUS, ((buff?.value ?? baseOf(NATION)) + talentBonus) / 100);
}
