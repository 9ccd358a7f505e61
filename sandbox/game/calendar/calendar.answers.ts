/*
 * Offers a small gift once a day: a new day opens it, the first claim pays it out and closes it,
 * and a further claim is refused.
 */
import { C_CALENDAR_GET_AWARD, M_CALENDAR_GET_AWARD } from '#activity/calendar/messages';
import { MoneyId } from '#core/money/MoneyId';
import { addItems } from '../bag/items';
import type { Game } from '../Game';
import { Refused } from '../refusal';
import { Calendar, tellCalendar } from './calendar';

const GIFT = [
  { tid: MoneyId.GOLD_COIN, count: 20 },
  { tid: MoneyId.FOOD, count: 5000 },
];

export default function calendar(game: Game): void {
  game.onNewDay(() => {
    game.state(Calendar).isTaken = false;
    tellCalendar(game);
  });
  game.on(C_CALENDAR_GET_AWARD, () => {
    const today = game.state(Calendar);
    if (today.isTaken) game.send(M_CALENDAR_GET_AWARD, { result: Refused.CLAIMED });
    else {
      today.isTaken = true;
      addItems(game, GIFT);
      game.send(M_CALENDAR_GET_AWARD, { list: GIFT });
    }
    // Sent after a refusal too, so that a client that still shows the gift as waiting is put
    // right.
    tellCalendar(game);
  });
}
