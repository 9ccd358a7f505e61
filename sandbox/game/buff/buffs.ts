// The city's buffs, for the features that they act on.
import { TRUCE_BUFF } from '#city/buff/buffIds';
import { M_MAIN_CITY_BUFF_UPDATE } from '#maincity/city/messages';
import type { Game } from '../Game';

export class Buffs {
  /** When each buff ends, by the buff's id. */
  readonly ends = new Map<number, number>();
}

/** 0 unless the buff runs. */
export function buffEndOf(game: Game, id: number): number {
  const end = game.state(Buffs).ends.get(id) ?? 0;
  return end > game.now() ? end : 0;
}

export function setBuffEnd(game: Game, id: number, endTime: number): void {
  game.state(Buffs).ends.set(id, endTime);
  game.send(M_MAIN_CITY_BUFF_UPDATE, { buff: { id, endTime } });
}

/** 0 unless the player is under a truce. */
export const truceEndOf = (game: Game): number => buffEndOf(game, TRUCE_BUFF);

/** Ends the truce of a player who attacks. */
export function endTruce(game: Game): void {
  if (truceEndOf(game)) setBuffEnd(game, TRUCE_BUFF, 0);
}
