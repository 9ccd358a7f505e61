/*
 * Checks how the city's manager judges building levels, upgrades and the number of build queues.
 * The first two tests hand reports and tables straight to the manager, while the last two enter
 * the world and let a simulated server send messages as time runs on.
 */
import { expect, test } from 'vitest';
import { M_QUEUE_UPDATE } from '#city/queue/messages';
import { QueueType } from '#city/queue/QueueType';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { MoneyType } from '#core/money/MoneyType';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { City } from '#sandbox/game/city/City';
import { make } from '#sandbox/game/records';
import { enterWorld } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { MainCityManager } from './MainCityManager';
import { C_BUILD_QUEUE_DATA, M_BUILD_QUEUE_DATA, M_BUILDING_UPDATE } from './messages';

/**
 * A building on a plot has its kind's id plus a number, so `kindOf` leads back to `PRODUCE_FOOD`.
 */
const FARM = Id.PRODUCE_FOOD + 1;

const city = () => MainCityManager.getInstance();
const report = (buildId: number, level: number) =>
  city().updateMsg(make(M_BUILDING_UPDATE, { buildInfoVo: { buildId, level } }));

test('a building has risen when its level has, or when it is new on a plot', () => {
  new TestGame();
  // The order matters, as each row is judged against the level that earlier rows left. The wall's
  // first report is no rise, since it isn't on a plot, but a new farm's is.
  const news = [
    [Id.WALL, 2, false],
    [Id.WALL, 2, false],
    [Id.WALL, 3, true],
    [Id.WALL, 1, false],
    [FARM, 1, true],
    [FARM, 1, false],
    [Id.PRODUCE_TRAINING, 1, false],
  ] as const;
  expect(news.map(([id, level]) => [id, level, report(id, level)])).toEqual(news);
});

test.each([
  ['all is there, just', {}, true],
  ['the main building is too low', { main: 1 }, false],
  ['the highest farm is too low', { farm: 2 }, false],
  ['wood is short', { wood: 99 }, false],
  ['the main-city level is too low', { cityLevel: 3 }, false],
  ['there is no next level', { wall: 2 }, false],
])('whether the next level can be had when %s', (_, lack, meets) => {
  new TestGame();
  // These meet each need exactly, so lowering one by 1 is enough to fail, as with 99 wood for a
  // cost of 100.
  const has = { wall: 1, main: 2, farm: 3, wood: 100, cityLevel: 4, ...lack };
  // The `null` entry has to be skipped. A kind's id stands for its highest building: farms at 1
  // and 3 satisfy level 3.
  const need_other = [[Id.MAINCITY, 2], null, [Id.PRODUCE_FOOD, 3]];
  const cost = [{ type: MoneyType.WOOD_CONFIG, val: 100 }];
  // Only level 2 has a row, so a wall already at 2 has nothing to rise to.
  city().tables.parseBuildLvlConfig({ [Id.WALL]: { 2: { need_other, cost, main_lvl: 4 } } });
  report(Id.WALL, has.wall);
  report(Id.MAINCITY, has.main);
  report(FARM, 1);
  report(FARM + 1, has.farm);
  RoleManager.selfPlayerVo.wood = has.wood;
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = has.cityLevel;
  expect(city().getBuildLvById(Id.WALL)?.isMeetUpLv).toBe(meets);
});

test('the end of an upgrade is free once less than the free time is left, and until it is over', async () => {
  const game = await enterWorld();
  game.server.send(M_BUILDING_UPDATE, { buildInfoVo: { buildId: Id.WALL, level: 4, queueId: 7 } });
  const freeTime = city().getUpdagreBuildFreeSpeedTime(Id.WALL);
  const seen = [];
  // Three seconds on either side outlast the run of 100 ms, so the time left can't cross a limit
  // meanwhile.
  for (const left of [freeTime + 3, freeTime - 3, -3]) {
    const endTime = GameManager.getInstance().serverSec + left;
    game.server.send(M_QUEUE_UPDATE, { queueVo: { queueId: 7, state: QueueType.BUILD, startTime: 1, endTime } });
    await game.run(100);
    const { isUpgrading, isFreeSpeedUp } = city().getBuildLvById(Id.WALL)!;
    seen.push([isUpgrading, isFreeSpeedUp]);
  }
  expect(seen).toEqual([
    [true, false],
    [true, true],
    [false, false],
  ]);
});

test('when the bought queue ends, the server is asked once how many are left', async () => {
  const game = await enterWorld();
  // Requests sent while entering the world must not count.
  game.server.sent.length = 0;
  const vipEndTime = game.server.now() + 3;
  game.server.state(City).boughtUntil = vipEndTime;
  game.server.send(M_BUILD_QUEUE_DATA, { count: 2, vipEndTime });
  const state = () => [city().buildQueueCount, game.server.sentOf(C_BUILD_QUEUE_DATA).length];
  await game.run(1000);
  expect(state()).toEqual([2, 0]);
  // Six seconds in all are well past the end at 3, yet there is still a single request.
  await game.run(5000);
  expect(state()).toEqual([1, 1]);
});
