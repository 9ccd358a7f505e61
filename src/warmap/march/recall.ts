// The questions that the player is asked before he calls an army back.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { MapType } from '#core/const/MapType';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { AlertII } from '#ui/alert/AlertII';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';

const TEXT_END_HELP = 32224;
const TEXT_LEAVE = 59031;
const { getLanguage } = LanguageUtil;

const placeOf = ({ targetX, targetY }: MapEmbattleVo) =>
  HtmlUtil.color(StringUtil.getPosStr(targetX, targetY), ColorUtil.GREEN_STR);

/** Asks before recalling an army that stays on a tile, or is on its way to help an ally. */
export function askToRecall(army: MapEmbattleVo, cityText: number): void {
  const { embattleId } = army;
  if (army.isCoDefenseGo || army.isCoDefenseDone) {
    const endHelp = () => GameDispatcher.send(EventName.CO_DEFENSE_RETURN, embattleId);
    AlertII.ask(getLanguage(TEXT_END_HELP, placeOf(army)), endHelp, null, NoAlertType.MAP_CO_DEFENSE_RETURN);
    return;
  }
  const leave = () => GameDispatcher.send(EventName.REPATRIATE_TEAM, embattleId);
  const isInCity = army.type === MapType.CITY_RES;
  const question = isInCity ? getLanguage(cityText, placeOf(army)) : `${getLanguage(TEXT_LEAVE)}${placeOf(army)}？`;
  AlertII.ask(question, leave, null, NoAlertType.MAP_POINT_DEL);
}
