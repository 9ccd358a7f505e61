import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapBaseVo } from '../tile/MapBaseVo';

const TEXT_ASK_ADD = 59034;
const TEXT_ASK_REMOVE = 59035;
const TEXT_REMOVED = 59036;
const Change = { ADD: 1, REMOVE: 2 } as const;

export const isBookmarked = ({ posKey }: MapBaseVo): boolean =>
  WarfareMapManager.getInstance().getCollectKeys().includes(posKey);

function ask(text: number, { posStr }: MapBaseVo, onYes: () => void): void {
  const question = `${LanguageUtil.getLanguage(text)}${HtmlUtil.color(posStr, ColorUtil.GREEN_STR)}？`;
  AlertII.ask(question, onYes, null, NoAlertType.MAP_COLLECT);
}

function send(type: number, { posX, posY }: MapBaseVo): void {
  GameDispatcher.send(EventName.MAP_COLLECT_CHANGE, { type, targetX: posX, targetY: posY });
}

/** The server may refuse, so the bookmark is there only when its list says so. */
export function askToAddBookmark(place: MapBaseVo): void {
  ask(TEXT_ASK_ADD, place, () => send(Change.ADD, place));
}

export function askToRemoveBookmark(place: MapBaseVo, onRemoved: () => void): void {
  ask(TEXT_ASK_REMOVE, place, () => {
    WarfareMapManager.getInstance().deletePointFromCollects(place.posX, place.posY);
    Message.say(TEXT_REMOVED);
    onRemoved();
    send(Change.REMOVE, place);
  });
}
