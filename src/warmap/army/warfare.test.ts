/*
 * Runs a client against a test server and checks what `WarfareManager` makes of the messages it
 * receives. The first test follows battle logs from arrival through tabs, kill totals, reading and
 * deletion to the logout; the second covers the grouping of royal armies and the merging of
 * compensation items. State is compared only after `game.run()`, since messages and requests need
 * it to take effect.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { MapType } from '#core/const/MapType';
import { BattleLogs } from '#sandbox/game/report/battleLogs';
import { enterWorld } from '#test/game/startClient';
import { M_MAP_ATTACKED_COMPENSATE_PANEL } from '../defence/messages';
import { M_MAP_BATTLE_LOG } from '../report/messages';
import { M_MAP_DEPLOY_LIST } from './messages';
import { WarfareManager } from './WarfareManager';

const { send } = GameDispatcher;
const warfare = () => WarfareManager.getInstance();

test('logs are listed once in their tabs, read and deleted, and end with the logout like the armies', async () => {
  const game = await enterWorld({ start: 'new' });
  const news = vi.fn();
  warfare().addEventListener(EventName.MAP_FIGHT_LOG_ADD, news);
  // Player 7 is listed twice with 5 kills each, so the merged list expected below is 10 for player
  // 7 and 5 for player 8.
  const attackKDA = [7, 8, 7].map((playerId) => ({ playerId, kills: 5 }));
  const logs = [
    { fightId: 1, time: 1, type: MapType.VILLAGE, attackKDA },
    { fightId: 2, time: 2, type: MapType.MONSTER, attackKDA },
    { fightId: 3, type: MapType.FARM },
    { fightId: 4, type: MapType.VILLAGE, targetName: '孙策', attackKDA },
    { fightId: 5, type: MapType.FARM, result: 3 }, // the army found nobody
  ];
  // Sends each log in a message of its own and then the first one again: six messages, of which
  // five may count as news.
  for (const log of [...logs, logs[0]]) game.server.send(M_MAP_BATTLE_LOG, { logs: [log] });
  await game.run();
  const tabs = [Tab.MONSTER, Tab.COLLECT, Tab.FIGHT];
  // Turns the ids of each tab into text, such as `2,1` with the newest first; an empty tab becomes
  // an empty string.
  const listed = () =>
    tabs.map(
      (tab) =>
        `${warfare()
          .getFightLogs(tab)
          .map(({ fightId }) => fightId)}`,
    );
  expect([listed(), news.mock.calls.length]).toEqual([['2,1', '3', '5,4'], 5]);
  expect(
    warfare()
      .getFightLogs(Tab.FIGHT)[1]
      .attackKDA.map(({ kills }) => kills),
  ).toEqual([10, 5]);

  // Copies the marks afresh at each call, so that later changes on the server show up.
  const marks = () => [...game.server.state(BattleLogs).readMarks.get(1)!];
  send(EventName.SEND_BATTLE_LOG_BUBBLE, [[Tab.COLLECT, '3']]);
  await game.run();
  expect(tabs.map((tab) => warfare().getFightLogBubbleStateByIndex(tab))).toEqual([true, false, true]);
  expect(marks()).toEqual(['2|3']);
  send(EventName.SEND_BATTLE_LOG_DELETE_CMD, [Tab.COLLECT, ['3']]);
  await game.run(100);
  // Deleting a log must also remove its read mark on the server, hence the second empty list.
  expect([listed(), marks()]).toEqual([['2,1', '', '5,4'], []]);

  send(EventName.CLEAR_GAME);
  await game.run();
  expect([listed(), warfare().getTeamListByState()]).toEqual([['', '', ''], []]);
});

test('royal armies are grouped by their cities, and a compensation by its items', async () => {
  const game = await enterWorld();
  const shown = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_MAP_ATTACKED_COMPENSATE_VIEW, ({ data }) => shown(data));
  // The ids fall from 132 to 121, yet each group is expected in rising order, and none of these
  // armies may appear in the ordinary team list.
  game.server.send(M_MAP_DEPLOY_LIST, {
    embattleList: Array.from({ length: 12 }, (_, at) => ({ embattleId: 132 - at })),
  });
  // Two stacks of the same item, 3 and 4 pieces, must merge into 7 and keep the earlier
  // `overTime`, 3.
  const list = [3, 4].map((count) => ({ tid: 111005, count, overTime: count }));
  game.server.send(M_MAP_ATTACKED_COMPENSATE_PANEL, { list });
  await game.run();
  const groups = [4, 1].map(
    (city) =>
      `${warfare()
        .armies.getRoyalTeamList(city)
        .map(({ embattleId }) => embattleId)}`,
  );
  expect([groups, warfare().getTeamListByState()]).toEqual([['130,131,132', '121,122,123'], []]);
  expect(shown.mock.calls[0][0]).toMatchObject([{ tid: 111005, count: 7, overTime: 3 }]);
});
