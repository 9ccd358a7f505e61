// Converts the parameters of lines and notices into parts of their texts.
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import { LinkTextManager } from '#core/link/LinkTextManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroUtil } from '#hero/own/HeroUtil';
import { PropManager } from '#items/prop/PropManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { FIELD_SEPARATOR, ParamType, type SystemParamMsgVo } from './messages';
import { getShareAtkName, getShareDefName, linkFieldsOf } from './sharedReport';

const { getLanguage } = LanguageUtil;
const TEXT_SEARCH = 59074;
const TEXT_HELP_DEFEND = 32204;
const TEXT_NATION_WAR = 32729;
const TEXT_JOIN_WAR = 30167;
const TEXT_VIEW = 66063;
const TEXT_GO = 994274;
const TEXT_REPORT = 44231;

/** Links that aren't a `HandlerType`. */
export const ChatLink = { PLACE: 'MAPPO', HERO: 'SHARE_HERO', REPORT: 'SHARE_BATTLE_LOG' } as const;

/** Returns null if the parameter has no text. The text of the next parameter then fills its placeholder. */
type Piece = (fields: string[]) => string | null;
/**
 * A table may lack a kind, as `LINE_PIECES` lacks HERO. The lookup then gives undefined, which
 * `fillWith` drops just like null.
 */
type Pieces = Readonly<Record<number, Piece | undefined>>;

/**
 * The event is joined with commas, and `followChatLink` splits it there again, so no field may
 * contain one. A place at 12 and 34 gives "MAPPO,12,34".
 */
const anchor = (words: string, colour: string, ...event: (string | number)[]) =>
  HtmlUtil.hrefAndU(words, event.join(','), colour);
const placeAnchor = (words: string, [x, y]: string[]) => anchor(words, ColorUtil.GREEN_STR, ChatLink.PLACE, x, y);
/**
 * Writes the jump, the words and the fields between braces, separated by "$": the words "w" with
 * the fields "3" and "4" become "{jump$w$3$4}", with the jump's number in front.
 */
const token = (jump: number, words: string, ...fields: string[]) => `{${[jump, words, ...fields].join('$')}}`;

/**
 * An id without configuration gives null before `write` is called, so no half-finished link can
 * appear.
 */
function withItem(id: string, write: (name: string) => string): string | null {
  const item = PropManager.getInstance().getPropConfigData(Number(id));
  return item ? write(HtmlUtil.color(item.name, ColorUtil.getPropColorStr(item.color))) : null;
}

/**
 * An unknown hero gets a blank as his name instead of null. The piece therefore still fills its
 * own placeholder, and the following ones don't move up.
 */
function heroName([id, quality]: string[]): string {
  const name = HeroManager.getInstance().getHeroConfigData(Number(id))?.name ?? ' ';
  const colour = ColorUtil.getPropColorStr(Number(quality));
  return HtmlUtil.color(HeroUtil.getQualityHeroName2(Number(quality)) + name, colour);
}

const COMMON: Pieces = {
  // A text may itself contain the separator. "a#&b" arrives here as two fields and is put together
  // again.
  [ParamType.TEXT]: (fields) => fields.join(FIELD_SEPARATOR),
  [ParamType.NOTHING]: () => '',
  [ParamType.ITEM_NAME]: ([id, before = '']) => withItem(id, (name) => before + name),
  [ParamType.VIEW_PLACE]: (fields) => placeAnchor(getLanguage(TEXT_VIEW), fields),
};

/** The texts for a player's line, in which links are anchors. */
export const LINE_PIECES: Pieces = {
  ...COMMON,
  [ParamType.ITEM_LINK]: ([id]) =>
    withItem(id, (name) => anchor(name, LinkTextManager.COLOUR, HandlerType.SHOW_GOODS_TIPS, id, id)),
  [ParamType.SEARCH]: ([kind, level]) =>
    anchor(getLanguage(TEXT_SEARCH), LinkTextManager.COLOUR, HandlerType.WARFARE_MAP_SEARCH_RES, kind, level),
  [ParamType.PLACE]: ([x, y]) => placeAnchor(`(${x},${y})`, [x, y]),
  [ParamType.HELP_DEFEND]: ([x, y]) =>
    anchor(getLanguage(TEXT_HELP_DEFEND), LinkTextManager.COLOUR, HandlerType.OPEN_WORLDWAR, x, y, 'true'),
  // The names go into the visible sentence through `getShareAtkName` and `getShareDefName`, which
  // escape what players have chosen. The link gets the fields without them.
  [ParamType.REPORT]: (fields) => {
    const link = anchor(getLanguage(TEXT_VIEW), ColorUtil.GREEN_STR, ChatLink.REPORT, ...linkFieldsOf(fields));
    return getLanguage(TEXT_REPORT, getShareAtkName(fields), getShareDefName(fields), link);
  },
};

/** The texts for a notice, in which links are tokens. The banner can leave those out. */
export const NOTICE_PIECES: Pieces = {
  ...COMMON,
  [ParamType.ITEM_LINK]: ([id]) => withItem(id, (name) => token(HandlerType.SHOW_GOODS_TIPS, name, id)),
  [ParamType.SEARCH]: ([kind, level]) =>
    token(HandlerType.WARFARE_MAP_SEARCH_RES, getLanguage(TEXT_SEARCH), kind, level),
  [ParamType.PLACE]: ([x, y]) => LinkTextManager.getMapMoveToPointLinkStr(`(${x},${y})`, Number(x), Number(y)),
  [ParamType.HELP_DEFEND]: ([x, y]) => token(HandlerType.OPEN_WORLDWAR, getLanguage(TEXT_HELP_DEFEND), x, y, 'true'),
  [ParamType.NATION_WAR]: () => token(HandlerType.OPEN_WORLDWAR, getLanguage(TEXT_NATION_WAR)),
  [ParamType.JOIN_WAR]: () => token(HandlerType.OPEN_WORLDWAR, getLanguage(TEXT_JOIN_WAR)),
  // This is an anchor and not a token, like VIEW_PLACE in `COMMON`. Its event has the form that
  // `followChatLink` reads.
  [ParamType.GO_PLACE]: (fields) => placeAnchor(getLanguage(TEXT_GO), fields),
  [ParamType.HERO]: heroName,
};

/**
 * Each parameter is split into fields and handed to the piece of its type. Dropping null and
 * undefined before the substitution closes the gaps: with an unknown item followed by the place 1
 * and 2, "{0}" becomes "(1,2)". The empty text of NOTHING is kept, so it uses up a placeholder.
 */
export function fillWith(template: string, list: readonly SystemParamMsgVo[], pieces: Pieces): string {
  const made = list.map(({ type, param }) => pieces[type.value]?.(param.split(FIELD_SEPARATOR)));
  return StringUtil.substituteArr(
    template,
    made.filter((piece) => piece != null),
  );
}
