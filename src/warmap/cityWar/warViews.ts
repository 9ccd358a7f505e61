// Functions that the windows of a war and its row in a list share.

import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { MapBattleTeamItemType } from '../army/armyRules';
import { WarfareManager } from '../army/WarfareManager';
import type { MapVo } from '../tile/MapVo';
import type { CityWarDataVo } from './CityWarDataVo';
import { CityWarManager, CityWarParam } from './CityWarManager';
import { CityWarParameter } from './warRules';

const TEXT_TROOPS = 1000378;
const TEXT_BATTLE_BEGUN = 1000112;
const PLAIN_SKIN = 1;
/**
 * The first level with the grander picture: 24 still gets `1_1`, 25 gets `1_2`.
 */
const GRAND_FROM_LEVEL = 25;

/** The parts of the skin `cityWarSides`. */
export interface WarSides {
  gImgCity: Image;
  gImgAtkCamp: Image;
  gTxtAtkName: Label;
  gTxtAtkPos: Label;
  gTxtAtkHp: Label;
  gImgDefCamp: Image;
  gTxtDefName: Label;
  gTxtDefPos: Label;
  gTxtDefHp: Label;
  gTxtTime: Label;
}

export const mostHelpCalls = (): number => param(CityWarParameter.HELP_CALLS);

/**
 * Counts the calls of the player's own side, whether it attacks or defends. With a limit of 3 and
 * 1 call made, 2 are left; the result never drops below 0.
 */
export const helpCallsLeft = (war: CityWarDataVo): number =>
  Math.max(0, mostHelpCalls() - war.helpTimesOf(RoleManager.selfPlayerVo.campid));

/**
 * A special skin wins over the level. The plain skin, or one without a known picture, falls back
 * to the picture for the city's level.
 */
function cityPictureOf({ citySkinId, defCityLv }: CityWarDataVo): string {
  const own = citySkinId === PLAIN_SKIN ? null : RoleMsgManager.getInstance().getMainCitySkinVoById(citySkinId)?.imgId;
  return UrlManager.getMainCitySkinUrl(own ?? (defCityLv < GRAND_FROM_LEVEL ? '1_1' : '1_2'));
}

/**
 * The caller decides how the remaining seconds are worded; at 0 the label says that the battle has
 * begun.
 */
export function showSides(parts: WarSides, war: CityWarDataVo, writeTime: (seconds: number) => string): void {
  const heroes = HeroManager.getInstance();
  parts.gImgCity.source = cityPictureOf(war);
  parts.gImgAtkCamp.source = heroes.getRoleCampIcon(war.atkCamp);
  // Names are set as plain text, so one such as `<b>甲` appears as it was typed.
  parts.gTxtAtkName.text = war.atkName;
  parts.gTxtAtkPos.text = StringUtil.getPosStr(war.atkPosX, war.atkPosY);
  parts.gTxtAtkHp.text = LanguageUtil.getLanguage(TEXT_TROOPS, war.atkHp);
  parts.gImgDefCamp.source = heroes.getRoleCampIcon(war.defCamp);
  parts.gTxtDefName.text = war.defName;
  parts.gTxtDefPos.text = StringUtil.getPosStr(war.defPosX, war.defPosY);
  parts.gTxtDefHp.text = LanguageUtil.getLanguage(TEXT_TROOPS, war.defHp);
  countDown(parts.gTxtTime, war.battleTime, (left) =>
    left > 0 ? writeTime(left) : LanguageUtil.getLanguage(TEXT_BATTLE_BEGUN),
  );
}

/** Stores the order and its target for the formation window, which opens next. */
export function handOver(city: MapVo, order: Partial<CityWarParam>): void {
  const target = { targetPosX: city.posX, targetPosY: city.posY };
  // A new object each time, so nothing of an earlier order survives. The target comes last and
  // overrides any position in `order`.
  CityWarManager.getInstance().sendCityWarParam = Object.assign(new CityWarParam(), order, target);
  WarfareManager.getInstance().targetMapVo = city;
}

/** Opens the formation window for the player's side: to attack, to man his own wall, or to help an ally. */
export function joinWar({ atkId, defId, defCamp }: CityWarDataVo, city: MapVo): void {
  const { userId, campid } = RoleManager.selfPlayerVo;
  const [wall] = WarfareManager.getInstance().getCityWallTeamList();
  // The owner defends with the first team on his wall. Without one nothing is stored and no window
  // opens.
  if (defId === userId && !wall) return;
  // Has to come before the event, since the formation window works with the stored order.
  handOver(city, { isjoin: true, atkId });
  // The owner mans his wall with that team; an ally of his gets the type for helping to defend.
  const defence = defId === userId ? wall : { type: MapBattleTeamItemType.CO_DEFENSE };
  // The attacking side passes `undefined`, which is also how a new attack opens this window.
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL, defCamp === campid ? defence : undefined);
}
