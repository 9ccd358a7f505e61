/*
 * Opens the overview in a running test game and reads the rows as the player sees them. The first
 * test sends real orders and lets the server's clock run past their ends; the second sends one
 * army in several states and compares text and countdown. Both reach the rows through `rowsOf`, by
 * queue type.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { MapType } from '#core/const/MapType';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { M_MAP_DEPLOY } from '#warmap/army/messages';
import { M_QUEUE_UPDATE } from '../queue/messages';
import { QueueType } from '../queue/QueueType';
import { ScienceId } from '../science/ScienceId';
import { ScienceView } from '../science/ScienceView';
import { PandectPanel } from './PandectPanel';
import type { PandectTypeItem } from './PandectTypeItem';

const { send } = GameDispatcher;
const rowsOf = (game: TestGame, type: number) => game.find(PandectPanel)!.gQueueDic[type];
const states = (game: TestGame, type: number) => rowsOf(game, type).map((row) => row.gTxtStatus.text);

/**
 * The waits give the city time to settle before the overview is asked for, and the overview time
 * to open.
 */
async function openOverview(): Promise<TestGame> {
  const game = await enterWorld();
  await game.run(2000);
  send(EventName.SHOW_PANDECT_VIEW);
  await game.run(600);
  return game;
}

test('it follows an upgrade, a research and two orders to their ends, and leads to the academy', async () => {
  const game = await openOverview();
  const all = () => [QueueType.BUILD, QueueType.RESEARCH, QueueType.CAMP].map((type) => states(game, type).join(' '));
  send(EventName.SEND_MAINCITY_BUILD_UPLV, { id: Id.MAINCITY, type: 0 });
  send(EventName.SEND_SCIENCE_UPGRADE, { scienceID: ScienceId.CAMP_ITEM_MAX_SOILD, type: 0 });
  // The second queue has to be unlocked before it can take an order.
  send(EventName.SEND_CAMPQUEUE_UNLOCK, { buildId: Id.CAMP, queueId: 2 });
  // Queue 2 gets its order first and therefore recruits, while queue 1 has to wait. The expected
  // texts show them by position: waiting, then recruiting.
  for (const queueId of [2, 1]) send(EventName.SEND_CAMPQUEUE_ACTION, { buildId: Id.CAMP, queueId, count: 500 });
  await game.run(3000);
  expect(all()).toEqual(['建造中 未解锁', '研究中', '等待中 募兵中 未解锁 未解锁']);
  // Index 1 is queue 2. The pattern leaves a margin of three seconds for the time the game has
  // taken.
  expect(rowsOf(game, QueueType.CAMP)[1].gTxtTime.text).toMatch(/^00:01:3[678]$/);

  game.server.skip(3600);
  // The message about the finished research covers the screen for five seconds.
  await game.run(6000);
  expect(all()).toEqual(['空闲 未解锁', '空闲', '空闲 空闲 未解锁 未解锁']);
  // The children also include pictures and rows, which have no `gTxtName`; hence the `?.` in the
  // search below.
  const headings = game.find(PandectPanel)!.gGroupContent.children as PandectTypeItem[];
  await game.tap(headings.find(({ gTxtName }) => gTxtName?.text === '研究')!.gBtnGo);
  await game.until(() => game.find(ScienceView), 'the academy');
});

test('an army is shown by what it does, once it has been scrolled into sight', async () => {
  const game = await openOverview();
  const [row] = rowsOf(game, QueueType.MARCH);
  // The five groups above take 175 + 125 + 3 × 275 = 1125, so with its heading of 60 the first
  // army row lies at 1185, below the visible part.
  expect(row.visible).toBe(false);
  await game.drag({ x: 200, y: 900 }, { x: 200, y: 100 });
  await game.run(1000);
  expect(row.visible).toBe(true);

  const now = game.server.now();
  const army = {
    embattleId: 1,
    openState: 1,
    fightState: 0,
    queueId: 0,
    collectStartTime: now,
    collectEndTime: now + 99,
  };
  // Queue 9 has to be known before the armies arrive, or state 4 with `queueId` 9 would be shown
  // as stationed.
  game.server.send(M_QUEUE_UPDATE, { queueVo: { queueId: 9, state: 1, startTime: now, endTime: now + 99 } });
  // Each case gives the changed fields, the status text and whether the countdown shows. The same
  // state 3 reads differently at a farm and in a village, and `openState` 0 outweighs an idle
  // state.
  const cases: [object, string, boolean][] = [
    [{}, '空闲', false],
    [{ fightState: 3, type: MapType.FARM }, '采集中', true],
    [{ fightState: 3, type: MapType.VILLAGE }, '驻扎中', true],
    [{ fightState: 4 }, '驻扎中', false],
    [{ fightState: 4, queueId: 9 }, '行军中', true],
    [{ fightState: 9, queueId: 9 }, '协防', false],
    [{ openState: 0 }, '未解锁', false],
  ];
  for (const [values, ...shown] of cases) {
    game.server.send(M_MAP_DEPLOY, { embattle: { ...army, ...values } });
    await game.run(100);
    expect([row.gTxtStatus.text, row.gTxtTime.visible]).toEqual(shown);
  }
});
