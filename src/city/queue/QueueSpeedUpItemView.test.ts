/*
 * Taps the button of an item row for queue 7 and compares what the bus hears with the texts on the
 * screen. The table varies the item, the stock in the bag and the uses already made on the march.
 * Purchases and speed-ups both land in heard, so its first entry tells which of them the tap
 * caused.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyType } from '#core/money/MoneyType';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { make } from '#sandbox/game/records';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { QueueMsgVo } from './messages';
import { QueueManager } from './QueueManager';
import { QueueSpeedUpItemView } from './QueueSpeedUpItemView';

const MARCH = 111005;
const BUILD = 111101;
const { OPEN_PROPSHOPBUY_VIEW, QUEUE_SPEED_UP } = EventName;
const offerOf = (propId: number) => ({ propId, payType: MoneyType.GOLD_COIN_CONFIG, propPrice: 50 });
const request = (propId: number) => ({ queueId: 7, propId, propCount: 1, addSpeedType: 1 });
/**
 * The row finds this entry only for an item whose first effectParam is 50, because it builds the
 * key from that value.
 */
const march = (times: number) => ({ battleType: 1, useSpeedPropList: { '1_50': { times } } });

let game: TestGame;
let heard: unknown[];

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
  heard = [];
  // The record has to exist before a tap, since the QueueJob made there looks up queue 7.
  QueueManager.getInstance().updateQueueVo(make(QueueMsgVo, { queueId: 7, endTime: 3600 }));
  for (const type of [OPEN_PROPSHOPBUY_VIEW, QUEUE_SPEED_UP]) {
    GameDispatcher.getInstance().addEventListener(type, ({ data }: LumEvent) => heard.push(data));
  }
});

// Three uses are allowed for the march item, so two made leave 1/3 and three leave 0/3. The
// building item has no limit of its own, which shows as 0/0 and refuses the tap.
test.each([
  ['is bought when there is none', MARCH, 0, march(0), ['50', '购买', '剩余可用次数：3/3'], offerOf(MARCH)],
  ['is used while the march allows it', MARCH, 3, march(2), ['x3', '使用', '剩余可用次数：1/3'], request(MARCH)],
  ['is refused after that', MARCH, 3, march(3), ['剩余可用次数：0/3'], undefined],
  ['is refused on a march that it isn’t for', BUILD, 3, march(0), ['剩余可用次数：0/0'], undefined],
  ['is used freely on other queues', BUILD, 3, null, ['x3', '使用'], request(BUILD)],
])('an item that speeds up %s', async (_, tid, owned, queue, texts, told) => {
  const row = LayerManager.popLayer.addChild(new QueueSpeedUpItemView(7));
  if (owned) BagManager.getInstance().parseBagMsgData([make(PropMsgVo, { id: 1, tid, count: owned })]);
  row.updateView(offerOf(tid), null, queue);
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(texts));
  await game.tap(row.gBtnUse);
  // A refused tap dispatches neither event, so heard[0] is undefined, and the message about the
  // limit is expected in just those rows.
  expect([heard[0], game.texts().includes('使用次数已达上限')]).toEqual([told, !told]);
});

test('an action of the window takes the place of the speed-up once', async () => {
  const row = LayerManager.popLayer.addChild(new QueueSpeedUpItemView(7));
  BagManager.getInstance().parseBagMsgData([make(PropMsgVo, { id: 1, tid: BUILD, count: 3 })]);
  row.updateView(offerOf(BUILD), () => heard.push('recall'));
  await game.run(100);
  // The first tap uses up the action, so the second one reaches the queue. No march is passed to
  // updateView, hence no limit applies.
  for (let times = 0; times < 2; times++) await game.tap(row.gBtnUse);
  expect(heard).toEqual(['recall', request(BUILD)]);
});
