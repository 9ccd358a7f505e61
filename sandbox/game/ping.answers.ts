/*
 * Answers a ping with the game's own time, read when the request is handled.
 */
import { C_PING, M_PING } from '#core/wire/messages';
import type { Game } from './Game';

export default function ping(game: Game): void {
  game.on(C_PING, () => game.send(M_PING, { time: game.now() }));
}
