import { CalendarState, M_CALENDAR_INFO } from '#activity/calendar/messages';
import type { Game } from '../Game';

export class Calendar {
  /** The gift covers the screen, so every start begins without it. */
  isTaken = true;
}

/** The client needs this before the game starts. */
export function tellCalendar(game: Game): void {
  game.send(M_CALENDAR_INFO, { state: game.state(Calendar).isTaken ? CalendarState.TAKEN : CalendarState.WAITING });
}
