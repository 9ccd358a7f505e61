/*
 * Turns an army's state flags into an icon and a line that names its target and position. The
 * pieces of text are built first; then the flags are asked in turn, and the first that holds gives
 * the answer. An army that fits none of them gives null.
 */
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { escapeMarkup } from '#engine/text/markup';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MapEmbattleVo } from '../../army/MapEmbattleVo';
import { MapConst } from '../../tile/MapConst';

const { getLanguage } = LanguageUtil;
const TEXT_ATTACKS = 59005;
const TEXT_HOLDS = 59007;
const TEXT_GATHERS = 59057;
const TEXT_HELPS = 32222;
const TEXT_RETURNS = 1000502;
const MARCHING = 'warMap_json.warMap_stateIcon_2_png';
const STAYING = 'warMap_json.warMap_stateIcon_3_png';

/** What an army is doing and where, as an icon and a line of markup. */
export function activityOf(army: MapEmbattleVo): readonly [icon: string, line: string] | null {
  const { type } = army;
  const place = HtmlUtil.color(StringUtil.getPosStr(army.targetX, army.targetY), '#F8FFC1');
  const level = army.targetLv + getLanguage(TEXT_LEVEL_UNIT);
  const kind = level + MapConst.getMapTypeName(type);
  // The line is read as markup, so names are escaped, or a bracket in a name would be taken for
  // part of it.
  const [owner, city] = [army.userName, army.targetName].map(escapeMarkup);
  const lineOf = (textId: number, target: string) => `${getLanguage(textId)} ${target}${place}`;
  if (army.isAttack) {
    // A player's city is named by level and owner, a `CITY_RES` tile by its name without a level,
    // and other tiles by level and kind.
    const target = type === MapType.PLAYER ? level + owner : kind;
    return [MARCHING, getLanguage(TEXT_ATTACKS) + (type === MapType.CITY_RES ? city : target) + place];
  }
  // This text takes the position as a parameter, so it doesn't go through `lineOf`.
  if (army.isReturn || army.isCoDefensingBack) return [MARCHING, getLanguage(TEXT_RETURNS, place)];
  if (army.isCollecting) return [STAYING, lineOf(type === MapType.VILLAGE ? TEXT_HOLDS : TEXT_GATHERS, kind)];
  if (army.isDefending) return [STAYING, lineOf(TEXT_HOLDS, city)];
  if (army.isCoDefenseGo) return [MARCHING, lineOf(TEXT_HELPS, owner)];
  return army.isCoDefenseDone ? [STAYING, lineOf(TEXT_HELPS, owner)] : null;
}
