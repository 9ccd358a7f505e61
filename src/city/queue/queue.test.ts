/*
 * Plays the queue windows in a simulated game with its own server. The tests send server messages
 * or open windows by events, tap and drag as a player would, and then check the texts, the
 * requests and the resulting state. `openOnUpgrade` prepares a running upgrade for three of them,
 * while the others send queues of their own. Since the clock moves on between the steps, some
 * times are matched by their first digits.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { M_COUNTRY_HELP_UPDATE } from '#country/nation/messages';
import { tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RechargeTipView } from '#pay/recharge/RechargeTipView';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import { changePlayer } from '#sandbox/game/player';
import { Jobs, queueOf as toQueue } from '#sandbox/game/queue/jobs';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { ScienceManager } from '../science/ScienceManager';
import { C_QUEUE_SPEED, M_QUEUE_DELETE, M_QUEUE_LIST, M_QUEUE_UPDATE } from './messages';
import { QueueManager } from './QueueManager';
import { QueueSpeedItemBatchUseView } from './QueueSpeedItemBatchUseView';
import type { QueueSpeedUpItemViewNew } from './QueueSpeedUpItemViewNew';
import { QueueSpeedUpPanelNew } from './QueueSpeedUpPanelNew';
import { QueueType } from './QueueType';
import { QueueVo } from './QueueVo';

const FIVE_MINUTES = 111101;
const queues = () => QueueManager.getInstance();
/**
 * Rounded in the same way as in `QueueVo.leftTime`, so that a queue ending at `now() + 100` has
 * exactly 100 seconds left.
 */
const now = () => Math.round(GameManager.getInstance().clientTime);
const shows = (game: TestGame, part: string) => game.texts().some((text) => text.includes(part));
/**
 * Each request becomes a triple of way, item id and count, so `[1, id, 1]` means that one item was
 * used.
 */
const requests = (game: TestGame) =>
  game.server.sentOf(C_QUEUE_SPEED).map((sent) => [sent.addSpeedType.value, sent.propId, sent.propCount.value]);

function rowOf(game: TestGame, name: string): QueueSpeedUpItemViewNew {
  const rows = game.find(QueueSpeedUpPanelNew)!.gRows.children as QueueSpeedUpItemViewNew[];
  return rows.find((row) => row.gPropName.text === name)!;
}

/** Opens the window for an upgrade of the main building. The upgrade takes 13:10, and its last minute is free. */
async function openOnUpgrade(): Promise<TestGame> {
  const game = await enterWorld();
  onTestFinished(() => void vi.restoreAllMocks());
  await game.run(2000);
  GameDispatcher.send(EventName.SEND_MAINCITY_BUILD_UPLV, { id: MainCityMapId.MAINCITY, type: 0 });
  await game.run(100);
  // The upgrade started above runs in queue 1.
  GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL_NEW, 1);
  await game.run(300);
  return game;
}

test('queues follow the server, and keep the end that their bars are drawn against', async () => {
  const { server } = await enterWorld();
  const start = now();
  const queueOf = (queueId: number, state: number, seconds: number) => ({
    queueId,
    state,
    startTime: start,
    endTime: start + seconds,
  });
  const heard: string[] = [];
  const note = ({ type }: LumEvent) => void heard.push(type);
  // States 0 and 1 both have to turn up as marches. Queue 3 ended five seconds ago, and its time
  // left is held at 0 instead of going negative.
  server.send(M_QUEUE_LIST, { queueList: [queueOf(12, 0, 100), queueOf(3, 1, -5), queueOf(7, QueueType.RESEARCH, 9)] });
  const marches = queues().getQueueArrByType(QueueType.MARCH);
  expect(marches.map(({ queueId, leftTime }) => [queueId, leftTime])).toEqual([
    [3, 0],
    [12, 100],
  ]);

  const [, march] = marches;
  march.addEventListener(QueueVo.QUEUE_UPDATE, note);
  queues().addEventListener(EventName.QUEUE_COMPLETE, note);
  // The first update repeats the known times and so raises no event. The second shortens the march
  // in the same state, which keeps the bar's end at 100. The third changes the state, so the bar's
  // end moves to 20.
  const ends = [queueOf(12, 0, 100), queueOf(12, 0, 50), queueOf(12, QueueType.RECALL, 20)].map((queueVo) => {
    server.send(M_QUEUE_UPDATE, { queueVo });
    return march.constEndTime - start;
  });
  // The unknown id 99 must pass without an event; queue 12 then completes once.
  for (const queueId of [99, 12]) server.send(M_QUEUE_DELETE, { queueId });
  server.send(M_QUEUE_LIST, { queueList: [] });
  expect(ends).toEqual([100, 100, 20]);
  expect(heard).toEqual([QueueVo.QUEUE_UPDATE, QueueVo.QUEUE_UPDATE, EventName.QUEUE_COMPLETE]);

  // The player has the items for one minute, five minutes and an hour.
  expect(queues().getSpeedUpIds2(QueueType.BUILD, 7200)).toEqual([111103, 111101, 111105, 111104, 111102]);
  // With 300 seconds left the five-minute item fits exactly and comes first, and three of the five
  // ids from the longer time are gone.
  expect(queues().getSpeedUpIds2(QueueType.BUILD, 300)).toEqual([111101, 111105]);
});

test('items take an upgrade to its free end, also when the records are replaced meanwhile', async () => {
  const game = await openOnUpgrade();
  expect(shows(game, 'Lv.5 → Lv.6')).toBe(true);
  await game.tap(rowOf(game, '营造令·五分').gBtnUse);
  // 13:10 less five minutes is 8:10, so the display reaches 08:0x as soon as a second has passed.
  await game.until(() => shows(game, '00:08:0'), 'five minutes less');

  // Sends the same queues again as a new list, as after a reconnection. The open window must go on
  // with the new records.
  game.server.send(M_QUEUE_LIST, { queueList: [...game.server.state(Jobs).byId.values()].map(toQueue) });
  await game.run(1000);
  await game.tap(rowOf(game, '营造令·五分').gBtnBatch);
  const { gSlider } = game.find(QueueSpeedItemBatchUseView)!;
  // About 425 seconds are left before the free minute. One item of 300 seconds wastes nothing, and
  // two are the most that make sense.
  expect(game.texts()).toContain('1/2');
  // Far to the right the count reaches its limit of 2, and twice five minutes gives 00:10:00.
  await game.drag(gSlider.thumb!, { x: 630, y: 0 });
  expect(game.texts()).toContain('共加速：00:10:00');
  await game.drag(gSlider.thumb!, { x: 10, y: 0 });
  await game.tap('确定');
  await game.run(300);
  expect(BagManager.getInstance().getPropCountByTid(FIVE_MINUTES)).toBe(43);

  await game.tap(rowOf(game, '营造令·一分').gBtnBatch);
  await game.tap('确定');
  // The suggested one-minute items stop a few seconds short of the free minute. When it begins,
  // the free finish is the single way left and the gold row goes.
  await game.until(() => !shows(game, '元宝加速'), 'the free end');
  await game.tap('使用');
  await game.run(100);
  expect([game.find(QueueSpeedUpPanelNew), MainCityManager.getInstance().getMainCityLv()]).toEqual([null, 6]);
});

test('gold finishes an upgrade once the player has agreed and can pay', async () => {
  const game = await openOnUpgrade();
  const { gBtnUse, gPriceTxt } = rowOf(game, '元宝加速');
  const price = Number(gPriceTxt.text);
  // With one coin too few, the tap has to lead to the recharge tip, and no request may go out.
  changePlayer(game.server, { goldCoin: price - 1 });
  await game.tap(gBtnUse);
  await game.tap(game.find(RechargeTipView)!.gBtnClose);
  expect(requests(game)).toEqual([]);
  // Exactly the price is enough, and paying it leaves 0 coins.
  changePlayer(game.server, { goldCoin: price });
  await game.tap(gBtnUse);
  await game.tap('确定');
  await game.run(100);
  expect([RoleManager.selfPlayerVo.goldCoin, MainCityManager.getInstance().getMainCityLv()]).toEqual([0, 6]);
  expect(game.find(QueueSpeedUpPanelNew)).toBe(null);
});

test('a lacking item leads somewhere, and the tutorial finds the first one that he has', async () => {
  const game = await openOnUpgrade();
  const pointAt = vi.spyOn(tutorial, 'pointAt');
  // Pretends that the player is at this one step of the tutorial and at no other.
  vi.spyOn(tutorial, 'checkIsInGuide').mockImplementation(
    (stage, step) => stage === 'MAIN_CITY_SPEED_UP' && step === 3,
  );
  GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  // Other steps may point at something as well, so the call for this step is picked out, and its
  // tap is run in place of the player's.
  pointAt.mock.calls.find(([{ stage, step }]) => stage === 'MAIN_CITY_SPEED_UP' && step === 3)?.[0].tap();
  await game.run(100);
  expect(requests(game)).toEqual([[1, FIVE_MINUTES, 1]]);

  const lacking = rowOf(game, '营造令·一刻');
  // Fetched before the method is mocked, so that it holds the real offer for the comparison at the
  // end.
  const offer = PropShopManager.getInstance().fastBuyOffer(111102);
  const opened: unknown[] = [];
  // The next lookup alone finds no offer, so the first `act` can just say that the item is
  // lacking. Later lookups get the real offer again, and the second `act` opens the purchase with
  // it.
  vi.spyOn(PropShopManager.getInstance(), 'fastBuyOffer').mockReturnValueOnce(null);
  lacking.act();
  await game.until(() => shows(game, '不足'), 'a word about the item');
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_PROPSHOPBUY_VIEW, ({ data }: LumEvent) =>
    opened.push(data),
  );
  await game.run(1000);
  lacking.act();
  expect([lacking.gPriceTxt.text, opened]).toEqual([`${offer?.propPrice}`, [offer]]);
});

test('research has no free end, and waste is asked about; a yes after the end spends nothing', async () => {
  const game = await enterWorld();
  onTestFinished(() => void vi.restoreAllMocks());
  await game.run(2000);
  // Ties a science to queue 5, as the window finds its subject by the queue id. Level 2 gives the
  // head "Lv.2 → Lv.3".
  Object.assign(ScienceManager.getInstance().sciences[0], { queueID: 5, name: '冶铁', level: 2 });
  const queueVo = { queueId: 5, state: QueueType.RESEARCH, startTime: now(), endTime: now() + 1000 };
  game.server.send(M_QUEUE_UPDATE, { queueVo });
  GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL_NEW, 5);
  const request = { helpType: 2, helpId: ScienceManager.getInstance().sciences[0].id, helpTimes: 1, maxHelpTimes: 6 };
  game.server.send(M_COUNTRY_HELP_UPDATE, { userId: game.server.player.id, ...request });
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['冶铁 Lv.2 → Lv.3', '已获帮助次数：1/6']));
  expect(game.texts()).not.toContain('免费加速');
  await game.tap(rowOf(game, '格物令·一时').gBtnUse);
  // An hour on a job with 1000 seconds left wastes 2600 seconds, which is 43:20. The waste grows
  // while the clock runs, so the last digit is left open.
  expect(shows(game, '超出时间：00:43:2')).toBe(true);
  // The queue ends while the question is still open. The yes that follows finds no time left, so
  // nothing is sent and no success is reported.
  game.server.send(M_QUEUE_DELETE, { queueId: 5 });
  await game.tap('确定');
  await game.run(1000);
  expect([requests(game), shows(game, '队列已完成'), shows(game, '加速成功')]).toEqual([[], true, false]);
});

test('a march takes the items that the player has, as often as it allows, until it is nearly there', async () => {
  const game = await enterWorld();
  await game.run(2000);
  const march = (seconds: number, times: number) => ({
    queueId: 8,
    state: 0,
    battleType: 1,
    startTime: now(),
    endTime: now() + seconds,
    useSpeedPropList: [{ type: 1, value: 50, times }],
  });
  const open = () => GameDispatcher.send(EventName.OPEN_SPEED_UP_PANEL, { queueId: 8, speedUpType: QueueType.MARCH });
  // Three seconds is the longest remaining time at which the window still refuses to open.
  game.server.send(M_QUEUE_UPDATE, { queueVo: march(3, 0) });
  open();
  await game.until(() => shows(game, '无需加速'), 'the refusal');
  game.server.send(M_QUEUE_UPDATE, { queueVo: march(600, 0) });
  open();
  await game.run(300);
  await game.tap('使用');
  expect(requests(game)).toEqual([[1, 111005, 1]]);
  // The new record counts one use of the three that are allowed, so the open row has to show 2/3.
  // Two seconds are too few for opening the window but don't close one that is already open.
  game.server.send(M_QUEUE_LIST, { queueList: [march(2, 1)] });
  expect(game.texts()).toContain('剩余可用次数：2/3');
  await game.until(() => shows(game, '队列已完成'), 'the arrival');
});
