/*
 * Lets the player share a stored battle report in chat and answers whoever opens the link to one.
 * The shares of the day are counted in `LogShares`, and that count decides whether the next share
 * costs gold coins. The client hears the count on entry, after each share and when a new day
 * resets it.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ParamType } from '#social/chat/messages';
import {
  C_BATTLE_LOG_SHARE,
  C_GET_MAP_BATTLE_LOG,
  M_BATTLE_LOG_SHARE,
  M_BATTLE_LOG_SHARE_COUNT,
  M_GET_MAP_BATTLE_LOG,
} from '#warmap/report/messages';
import { ShareParam } from '#warmap/report/ShareParam';
import { charge } from '../bag/items';
import { playerAsRival } from '../chart/ranking';
import { say, typed } from '../chat/channels';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { playerAsOwner } from '../warmap/tiles';
import { BattleLogs } from './battleLogs';

const Shared = { DONE: 0, LOG_GONE: 1 };

class LogShares {
  today = 0;
}

export default function shares(game: Game): void {
  const shares = () => game.state(LogShares);
  // Gives a list because the answer to a link sends one; it is empty once the report has been
  // deleted.
  const logsWith = (id: string) => game.state(BattleLogs).all.filter(({ fightId }) => fightId === id);
  const tellCount = () => game.send(M_BATTLE_LOG_SHARE_COUNT, { count: shares().today });

  game.onEnter(tellCount);
  game.onNewDay(() => {
    shares().today = 0;
    tellCount();
  });

  game.on(C_BATTLE_LOG_SHARE, ({ logId, channel }) => {
    const [log] = logsWith(logId.toString());
    if (log) {
      // Compares the count before this share is added. With a limit of 3, the shares made at
      // counts 0, 1 and 2 are free and the fourth is charged.
      const isFree = shares().today < parameter(ShareParam.FREE);
      if (!isFree) charge(game, [{ tid: MoneyId.GOLD_COIN, count: parameter(ShareParam.PRICE) }]);
      shares().today++;
      tellCount();
      const me = playerAsRival(game);
      // The chat parameter carries these as strings, and a number the report lacks becomes '0'.
      const [type, level, attackerId, camp] = [log.type, log.level, log.attackerId, log.campId].map((n) => `${n ?? 0}`);
      const sides = [attackerId, log.attackName ?? '', camp, 0, log.targetName ?? '', 0];
      const report = typed(ParamType.REPORT, type, level, ...sides, me.id, log.fightId, camp);
      say(game, me, channel.value, '【战报】{0}', { values: [report], isShare: true });
    }
    // Answers a missing report too; in that case nothing was charged or counted.
    game.send(M_BATTLE_LOG_SHARE, { ret: log ? Shared.DONE : Shared.LOG_GONE });
  });

  // Rivals keep no logs, so a link can only be the player's own.
  game.on(C_GET_MAP_BATTLE_LOG, ({ logId }) => {
    const { id, camp } = playerAsOwner(game);
    game.send(M_GET_MAP_BATTLE_LOG, { playerId: id, campId: camp, logs: logsWith(logId) });
  });
}
