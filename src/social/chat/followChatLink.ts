/*
 * Splits the event of a tapped link at its commas and lets the first part choose which window or
 * handler receives the rest.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { WarfareController } from '#warmap/army/WarfareController';
import { ChatController } from './ChatController';
import { ReportField } from './messages';
import { ChatLink } from './pieces';

/** Heroes and reports open above the chat. All other links close it. */
export function followChatLink(event: string): void {
  if (!event) return;
  const [kind, ...fields] = event.split(',');
  if (kind === ChatLink.HERO) {
    GameDispatcher.send(EventName.VIEW_OTHER_HERO, { playerId: fields[0], heroId: fields[1] });
  } else if (kind === ChatLink.REPORT) {
    // `linkFieldsOf` empties the names instead of removing them, so the positions in `ReportField`
    // still hold here.
    WarfareController.getInstance().sendMapBattleLog(fields[ReportField.KEY], fields[ReportField.LOG_ID]);
  } else {
    ChatController.getInstance().onCloseChatPanel();
    // `MAPPO` is no `HandlerType` and has to be translated: "MAPPO,12,34" calls OPEN_WORLDWAR with
    // "12" and "34".
    HandlerUtil.doHandler(kind === ChatLink.PLACE ? HandlerType.OPEN_WORLDWAR : kind, fields);
  }
}
