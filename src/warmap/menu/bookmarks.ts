/*
 * Asks the player before a bookmark is added or removed, and sends the change to the server on a
 * yes. Nothing is changed locally: the store gets the new list from the server, and `isBookmarked`
 * reads it there by the place's key.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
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

/**
 * Both questions share one `NoAlertType`, and so whatever setting belongs to it.
 */
function ask(text: number, { posStr }: MapBaseVo, onYes: () => void): void {
  const question = `${LanguageUtil.getLanguage(text)}${HtmlUtil.color(posStr, ColorUtil.GREEN_STR)}？`;
  AlertII.ask(question, onYes, null, NoAlertType.MAP_COLLECT);
}

/** The star changes only with the server's next list of bookmarks, since the server may refuse. */
export function askToAddBookmark(place: MapBaseVo): void {
  const { posX: targetX, posY: targetY } = place;
  ask(TEXT_ASK_ADD, place, () =>
    GameDispatcher.send(EventName.MAP_COLLECT_CHANGE, { type: Change.ADD, targetX, targetY }),
  );
}

export function askToRemoveBookmark(place: MapBaseVo): void {
  const { posX: targetX, posY: targetY } = place;
  // The order matters: a list asked for before the removal would still contain the place, and the
  // wait below would not end with it.
  const remove = () => {
    GameDispatcher.send(EventName.MAP_COLLECT_CHANGE, { type: Change.REMOVE, targetX, targetY });
    // The server sends the list by itself only when a bookmark was added.
    GameDispatcher.send(EventName.MAP_COLLECTS_SEND);
  };
  // The message is shown only once an updated list lacks the place. An update that still has it,
  // for example after another change, doesn't count.
  ask(TEXT_ASK_REMOVE, place, () =>
    attempt(remove)
      .until(WarfareMapManager.getInstance(), EventName.MAP_COLLECTS_UPDATE, () => !isBookmarked(place))
      .done(() => Message.say(TEXT_REMOVED)),
  );
}
