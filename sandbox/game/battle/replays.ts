import type { FightType } from '#fight/data/enums';
import { M_FIGHT_PLAY_BACK } from '#fight/data/messages';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { type Outcome, replayFight, resultOf } from './makeBattle';

const KEPT = 300;

/** All players share these, since a player may show his report to others. */
class Replays {
  readonly byId = new Map<string, { readonly type: FightType; readonly fights: readonly Outcome[] }>();
  lastId = 0;
}

/** Keeps the fights of one battle, with the one that decides it at the end. Returns the id for the battle's report. */
export function keepReplay(game: Game, type: FightType, fights: readonly Outcome[]): string {
  const replays = game.rules(Replays);
  const id = String(++replays.lastId);
  replays.byId.set(id, { type, fights });
  replays.byId.delete(String(replays.lastId - KEPT));
  return id;
}

/** The fights for modes with a replay message of their own. Refuses an id that isn't kept. */
export function replayOf(game: Game, id: string) {
  const { type, fights } = need(game.rules(Replays).byId.get(id), Refused.GONE);
  return { type, result: resultOf(fights[fights.length - 1] ?? { isWin: false }), fightList: fights.map(replayFight) };
}

export function sendReplay(game: Game, playBackId: string): void {
  const { type, result, fightList } = replayOf(game, playBackId);
  game.send(M_FIGHT_PLAY_BACK, { playBackId, type, resurlt: result, fightList });
}
