/*
 * Plays the page in a started game with a test server, checking the commands sent, the gold, the
 * red dot and the texts on screen. The first test goes from lighting a lamp to claiming the
 * rebate; the others send a prepared state and tap the button once.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { C_ACTIVITY_QXJC, M_ACTIVITY_QXJC_INFO, RebateState } from './messages';
import { SevenStarManager } from './SevenStarManager';
import { SevenStarTabView } from './SevenStarTabView';

const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.SEVENSTAR);

async function openPage() {
  const game = await enterWorld({ gm: true });
  const open = async () => {
    GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, 8);
    await game.run(2000);
    return game.find(SevenStarTabView) as SevenStarTabView;
  };
  // Checked before the page opens, because opening it puts the dot out.
  expect(dot()).toBe(1);
  return { game, open, page: await open() };
}

test('a hasty finger lights one lamp, and half of the gold comes back on the fourth day', async () => {
  const { game, open, page } = await openPage();
  const gold = () => game.server.player.goldCoin.value;
  const before = gold();
  expect(dot()).toBe(0);
  // Between the second and the third tap the server answers the first one.
  for (const pause of [0, 150, 300]) {
    page.gBtn.dispatchEventWith(EngineTouchEvent.TOUCH_TAP);
    await game.run(pause);
  }
  // Three taps, yet one command and the price of one lamp, 100.
  expect([game.server.sentOf(C_ACTIVITY_QXJC).length, before - gold()]).toEqual([1, 100]);
  expect(game.texts()).toContain('点亮成功');

  game.server.gm('skip days 1');
  await game.run(600);
  expect(dot()).toBe(1);
  await game.tap((await open()).gBtn);
  await game.run(300);
  // 100 spent and 50 returned leave a difference of 50, and the claim puts the dot out again.
  expect([before - gold(), dot()]).toEqual([50, 0]);
  expect(game.texts()).toContain('领取成功');
});

test.each([
  ['all lit', { remainLightCount: 0, lightedCount: 7, curDayId: 5 }, 10, '七星已全部点亮', '七星已全部点亮'],
  ['none left for now', { remainLightCount: 0, lightedCount: 3, curDayId: 5 }, 10, '点亮', '已点亮3盏星灯，请稍后再来'],
  ['an empty rebate', { remainLightCount: 7, lightedCount: 0, curDayId: 7 }, 0, '领取返还', '没有可领取的返还'],
])('%s: the button says so', async (_, state, RecMoneyCount, caption, answer) => {
  const { game, page } = await openPage();
  // The claimed record must be passed over although its day is earlier. The other stays LOCKED
  // even on day 7, so the page has to judge by the day.
  const rebateRecordArr = [
    { days: 7, RecState: RebateState.LOCKED, RecMoneyCount },
    { days: 3, RecState: RebateState.TAKEN, RecMoneyCount: 5 },
  ];
  game.server.send(M_ACTIVITY_QXJC_INFO, { price: 100, ...state, rebateRecordArr });
  await game.run(300);
  expect(SevenStarManager.getInstance().curRebateRecordVo?.days).toBe(7);
  expect(page.gLabText.text).toBe(caption);
  await game.tap(page.gBtn);
  await game.run(300);
  // When caption and answer are the same text, the button already accounts for one match, so a
  // second is needed to prove the message. Otherwise one is enough.
  expect(game.texts().filter((text) => text === answer).length).toBeGreaterThan(Number(caption === answer));
});
