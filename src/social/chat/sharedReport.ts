// The two sides of a shared battle report, as markup.
import { isNormalResPoint, MapType } from '#core/const/MapType';
import { NANBAN_ID } from '#core/const/NANBAN_ID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import { MapConst } from '#warmap/tile/MapConst';
import { ReportField as Field } from './messages';

const { getLanguage } = LanguageUtil;
const TEXT_LEVEL = 30125;
const TEXT_BARBARIANS = 32720;
const TEXT_LEVEL_AND_NAME = 1000375;
/**
 * Normal resource points and field bosses show a level too, but functions recognise them.
 */
const WITH_LEVEL: readonly number[] = [MapType.MONSTER, MapType.VILLAGE, MapType.NANBAN];

type Fields = readonly string[];

/**
 * Escapes the name before it gets into markup. A missing field counts as an empty name.
 */
const nameOf = (name = '', type: number) => MapConst.getBattleReportNameByMapType(escapeMarkup(name), type);

/**
 * Returns an empty text for types without a level, so callers can join it without a check.
 */
function getFightNameLv(type: number, level: number): string {
  const hasLevel = WITH_LEVEL.includes(type) || isNormalResPoint(type) || MapConst.isFieldBoss(type);
  return hasLevel ? getLanguage(TEXT_LEVEL, level) : '';
}

export function getShareAtkName(fields: Fields): string {
  const type = Number(fields[Field.MAP_TYPE]);
  // Here the attacker is presented as a nation, whatever name the report carries.
  if (type === MapType.ROYAL_RES) return MapConst.getCampColorName4(Number(fields[Field.ATTACKING_CAMP]));
  return fields[Field.ATTACKER_ID] === NANBAN_ID
    ? getLanguage(TEXT_BARBARIANS)
    : nameOf(fields[Field.ATTACKER_NAME], type);
}

export function getShareDefName(fields: Fields): string {
  const [type, level] = [Number(fields[Field.MAP_TYPE]), Number(fields[Field.LEVEL])];
  const name = fields[Field.TARGET_NAME] ?? '';
  // The ids are compared as strings, since the fields were split from a text. This case comes
  // first, so barbarians are never treated as holders.
  if (fields[Field.DEFENDER_ID] === NANBAN_ID)
    return getLanguage(TEXT_LEVEL_AND_NAME, level, getLanguage(TEXT_BARBARIANS));
  // A holder's name stands in front, followed by the level and the name of the place. A village
  // counts as held only if the report names somebody. For other types, such as a player's city,
  // the level is empty and the name alone remains.
  const isHolder = isNormalResPoint(type) || (type === MapType.VILLAGE && name !== '');
  const label = getFightNameLv(type, level);
  return isHolder ? `${escapeMarkup(name)} ${label}${nameOf('', type)}` : label + nameOf(name, type);
}

/** Leaves out the players' names. Commas in them would shift the link's other fields, and quotes would end the link. */
export const linkFieldsOf = (fields: Fields): string[] =>
  fields.map((field, at) => (at === Field.ATTACKER_NAME || at === Field.TARGET_NAME ? '' : field));
