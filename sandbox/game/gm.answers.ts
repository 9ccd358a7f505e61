/*
 * Lists and runs the commands of a game master, and adds those that skip time. A command line goes
 * through `game.gm`, and its outcome returns to the client as text.
 */
import { C_GM_COMMAND, C_GM_LIST, M_GM_COMMAND, M_GM_LIST } from '#gm/messages';
import type { Game } from './Game';
import { GmCommands, GmMistake } from './GmCommands';
import { need, Refused } from './refusal';
import { DAY, HOUR, MINUTE } from './time';

export default function gm(game: Game): void {
  game.on(C_GM_LIST, () => game.send(M_GM_LIST, { list: game.rules(GmCommands).list }));
  game.on(C_GM_COMMAND, ({ cmd }) => {
    // Checked on the server for each command, whatever the client shows.
    need(game.player.isGM.value, Refused.NO_RIGHT);
    try {
      // `setnew` moves the tutorial. The client has done that already, and records the new place by itself.
      if (!cmd.startsWith('setnew ')) game.gm(cmd);
      game.send(M_GM_COMMAND, { result: `已执行：${cmd}` });
    } catch (error) {
      // A mistake in the command line is shown to the player; other errors are passed on.
      if (!(error instanceof GmMistake)) throw error;
      game.send(M_GM_COMMAND, { result: error.message });
    }
  });

  // `skip minutes 10` moves the clock by 10 times `MINUTE`.
  game.onGm({ module: '时间', desc: '跳过几分钟', cmd: 'skip minutes 分钟数', example: 'skip minutes 10' }, (minutes) =>
    game.skip(minutes * MINUTE),
  );
  game.onGm({ module: '时间', desc: '跳过几小时', cmd: 'skip hours 小时数', example: 'skip hours 1' }, (hours) =>
    game.skip(hours * HOUR),
  );
  game.onGm({ module: '时间', desc: '跳过几天', cmd: 'skip days 天数', example: 'skip days 1' }, (days) =>
    game.skip(days * DAY),
  );
}
