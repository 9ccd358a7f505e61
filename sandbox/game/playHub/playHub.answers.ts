/*
 * Tells the client how many entries are left for the plays in the table, asking the counters that
 * `countPlay` has registered at the moment of the request.
 */
import { rowsOf } from '#content/tables';
import type { GamePlayRow } from '#pve/playHub/GamePlayDicVo';
import { C_ACTIVITY_NOTICE_INFO, M_ACTIVITY_NOTICE_INFO } from '#pve/playHub/messages';
import type { Game } from '../Game';
import { PlayCounts } from './plays';

const PLAYS = Object.values(rowsOf('gamePlay')) as GamePlayRow[];

export default function playHub(game: Game): void {
  game.on(C_ACTIVITY_NOTICE_INFO, () =>
    game.send(M_ACTIVITY_NOTICE_INFO, {
      gamePlayArr: PLAYS.flatMap(({ play_id, fun_id }) => {
        // The test is on the counter, not on its result: a play without one is omitted, while a
        // play with 0 entries left is still listed.
        const left = game.rules(PlayCounts).left.get(fun_id);
        return left ? { id: play_id, count: left() } : [];
      }),
    }),
  );
}
