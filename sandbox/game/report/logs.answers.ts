/*
 * Keeps the player's battle reports and their read marks in step with the client. On entry it
 * sends the marks and the whole list. After that it applies the client's commands to the same
 * `BattleLogs` state, and only a deletion is answered.
 */
import { Int64 } from '#core/wire/Int64';
import {
  C_MAP_BATTLE_LOG_BUBBLE,
  C_MAP_BATTLE_LOG_BUBBLE_DELETE,
  C_MAP_BATTLE_LOG_DELETE,
  M_MAP_BATTLE_LOG,
  M_MAP_BATTLE_LOG_BUBBLE,
  M_MAP_BATTLE_LOG_DELETE,
} from '#warmap/report/messages';
import type { Game } from '../Game';
import { need } from '../refusal';
import { BattleLogs } from './battleLogs';

export default function logs(game: Game): void {
  const logs = () => game.state(BattleLogs);
  // Marks go only into sets that `readMarks` holds already; no set is made here for a new type.
  const marksOf = (type: number) => need(logs().readMarks.get(type));

  game.onEnter(() => {
    const marks = [...logs().readMarks].map(([type, read]) => ({ type, cachelist: [...read] }));
    game.send(M_MAP_BATTLE_LOG_BUBBLE, { logs: marks });
    game.send(M_MAP_BATTLE_LOG, { logs: logs().all });
  });
  game.on(
    C_MAP_BATTLE_LOG_BUBBLE,
    ({ type, list }) => {
      for (const mark of list) marksOf(type.value).add(mark);
    },
    { list: [''] },
  );
  game.on(
    C_MAP_BATTLE_LOG_BUBBLE_DELETE,
    ({ type, list }) => {
      for (const mark of list) marksOf(type.value).delete(mark);
    },
    { list: [''] },
  );
  game.on(
    C_MAP_BATTLE_LOG_DELETE,
    ({ list }) => {
      // `fightId` is a string, so `includes` would not match an `Int64` left unconverted.
      const ids = list.map(String);
      logs().all = logs().all.filter(({ fightId }) => !ids.includes(fightId));
      game.send(M_MAP_BATTLE_LOG_DELETE, { list: ids });
    },
    { list: [new Int64()] },
  );
}
