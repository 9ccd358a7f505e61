/*
 * Plays researches through the real windows against a test server, and checks what the player
 * reads as well as the state in `ScienceManager`. Most tests enter the world, start a research
 * with `begin` and then let game time pass. Some replace or send server messages by hand, to get
 * an order of events that ordinary play doesn't produce.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Manager } from '#core/state/Manager';
import { jumpOf } from '#guide/functionOpen/jumps';
import { AttVo } from '#hero/att/AttVo';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { LumScroller } from '#ui/list/LumScroller';
import { M_QUEUE_DELETE, M_QUEUE_LIST } from '../queue/messages';
import { C_SCIENCE_UPGRADE, M_SCIENCE_UPDATE } from './messages';
import { ScienceDetailsView } from './ScienceDetailsView';
import { ScienceInfoVo } from './ScienceInfoVo';
import { ScienceManager } from './ScienceManager';
import { ScienceUpLvSucView } from './ScienceUpLvSucView';

const sciences = () => ScienceManager.getInstance();
/**
 * Asks the city rather than the sciences, so it shows whether the event of `countWorkItem` has
 * arrived there.
 */
const hasBar = () => MainCityManager.getInstance().getBuildWorking(MainCityMapId.SCIENCE);

/**
 * The pauses let the window open before the tap, and the answer come in after it.
 */
async function begin(game: TestGame, id: number, button: string): Promise<void> {
  GameDispatcher.send(EventName.OPEN_SCIENCE_DETAILS_VIEW, id);
  await game.run(300);
  await game.tap(button);
  await game.run(200);
}

// Type 1 takes its bonus from the attribute list, the other types from `curAddAttr` and
// `nextAddAttr`. With percent 1 the number is shown as it is; with 0 it counts hundredths of a
// percent, so 250 reads 2.5% and 300 reads 3%. An empty list reads as 0.
test.each([
  [1, 1, [10, 20], '+10 20 ', '10 20 '],
  [1, 1, [], '+0', '+0'],
  [1, 0, [250], '+2.5% ', '2.5%'],
  [1, 0, [], '+0%', '+0%'],
  [0, 1, [], '+300', '300'],
  [2, 0, [], '+3% ', '3%'],
])('a science of type %i and percent %i with %j reads "%s"', (type, percent, values, now, next) => {
  const list = values.map((value) => new AttVo(1, value));
  const bonus = { curAddAttributeArr: list, nextAddAttributeArr: list, curAddAttr: 300, nextAddAttr: 300 };
  const science = Object.assign(new ScienceInfoVo(), { isKnown: true, type, percent }, bonus);
  expect([science.getCurrentAddAttrStr(), science.getNextAddAttrStr()]).toEqual([now, next]);
});

test('a research fills the queue, is listed first, and ends with a notice and stronger heroes', async () => {
  const game = await enterWorld();
  await game.run(2000);
  const listed = (all: boolean) =>
    sciences()
      .getScieceInfoArrByPar(1, all)
      .map(({ id }) => id);
  const power = RoleManager.selfPlayerVo.heroFightingPower;
  jumpOf(HandlerType.OPEN_SCIENCE)?.([1]);
  await begin(game, 202, '研究');
  expect([game.find(ScienceDetailsView), hasBar()]).toEqual([null, true]);
  // 202 comes before 201 although its id is higher, because it has a queue. 205 and 206 are locked
  // beyond the academy's next level, so they appear just in the full list.
  expect([listed(false), listed(true)]).toEqual([
    [202, 201, 203, 204],
    [202, 201, 203, 204, 205, 206],
  ]);
  expect(game.texts()).toEqual(expect.arrayContaining(['求助', '书院4级解锁']));

  // Finishing for gold needs no queue, so 201 can be completed while 202 occupies the only one.
  await begin(game, 201, '立即完成');
  expect(game.texts()).toEqual(expect.arrayContaining(['工作队列已满', '研究中']));
  game.server.skip(60);
  await game.until(() => game.texts().includes('Lv.1/10'));
  expect(game.texts()).toContain('空闲');
  expect([hasBar(), sciences().hasScienceStudying]).toEqual([false, false]);
  expect(RoleManager.selfPlayerVo.heroFightingPower).toBeGreaterThan(power);

  // The name also stands in other places on the screen, so the test counts it. When the notice
  // closes after its 5000 milliseconds, there must be exactly one fewer.
  const notice = () => game.texts().filter((text) => text === '兵甲精良').length;
  const withNotice = notice();
  await game.run(5100);
  expect(notice()).toBe(withNotice - 1);
});

test('a finish without an answer holds the next back for five seconds, even if the window is closed meanwhile', async () => {
  const game = await enterWorld();
  await game.run(2000);
  // The order is swallowed, so no update comes to release `isCanUpgrade`.
  game.server.instead(C_SCIENCE_UPGRADE, () => {});
  await begin(game, 101, '立即完成');
  await game.tap('立即完成');
  expect(game.texts()).toContain('正在处理，请稍候');
  game.find(ScienceDetailsView)?.close();
  await game.run(5000);
  await begin(game, 101, '立即完成');
  // Three taps, two orders: the second tap met the message to wait, and the third came after the
  // five seconds.
  expect(game.server.sentOf(C_SCIENCE_UPGRADE)).toHaveLength(2);
});

test('a new list of queues is linked again, and the next player finds nothing of it', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.run(2000);
  await begin(game, 101, '研究');
  await begin(game, 102, '研究');
  const { queueId, state, startTime, endTime } = sciences().getScienceInfoVoById(102)!.queueVo!;
  // Only the queue of 102 is in the new list, with a later end. So 101 must lose its queue, and
  // 102 must hold the new record instead of the old one.
  game.server.send(M_QUEUE_LIST, { queueList: [{ queueId, state, startTime, endTime: endTime + 500 }] });
  await game.run(100);
  const running = sciences().getScienceQueueVoList();
  expect(running.map(({ id, queueVo }) => [id, queueVo?.endTime])).toEqual([[102, endTime + 500]]);

  // Levels and queues have to vanish, but the name of 103 must still be there, as it comes from
  // the configuration.
  Manager.forgetPlayer();
  expect(sciences().sciences.filter(({ level, queueVo }) => level || queueVo)).toEqual([]);
  expect(sciences().getScienceInfoVoById(103)?.name).toBe('博闻强识');
});

test('a research whose end is told before that of its queue leaves no bar over the academy', async () => {
  const game = await enterWorld();
  await game.run(2000);
  await begin(game, 101, '研究');
  // Read before the update is sent, which sets the science's own `queueID` to 0.
  const { queueID: queueId } = sciences().getScienceInfoVoById(101)!;
  game.server.send(M_SCIENCE_UPDATE, { science: { id: 101, level: 1, queueID: 0, status: 1 } });
  // By now no science carries this id, so `setScienceQueue` finds nothing to detach. The update
  // before it must already have let the queue go.
  game.server.send(M_QUEUE_DELETE, { queueId });
  await game.run(100);
  expect([hasBar(), sciences().getScienceQueueVoList()]).toEqual([false, []]);
});

test('a tap beside the notice of a new level closes only the notice', async () => {
  const game = await enterWorld();
  await game.run(2000);
  await begin(game, 101, '立即完成');
  await game.until(() => game.find(ScienceUpLvSucView), 'the notice');
  // Together with the pause after the tap, about a second passes. That is far from the five
  // seconds after which the notice closes by itself, so it was the tap that closed it.
  await game.run(500);
  await game.tap({ x: 320, y: 1060 });
  await game.run(500);
  expect([game.find(ScienceUpLvSucView), game.find(ScienceDetailsView)]).toEqual([null, expect.anything()]);
});

test('a jump scrolls to the science that it names', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.run(2000);
  jumpOf(HandlerType.OPEN_SCIENCE)?.([1, 202]);
  await game.run(500);
  // One row down: rows are 157 apart, and 202 is the second in its tab.
  expect(game.find(LumScroller)?.scrollV).toBe(157);
});
