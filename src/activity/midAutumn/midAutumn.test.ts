/*
 * Plays the festival's page against the test server: draws by each way of paying, a draw that is
 * left halfway, and a purchase at the fair. The tests share helpers that open the page, tap
 * through one whole draw and count items in the bag. Each test enters a world of its own, and
 * expected amounts are differences from counts taken earlier in the same test.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { MidAutumnMainView } from './MidAutumnMainView';
import { MidAutumnManager } from './MidAutumnManager';
import { type MidAutumnShopItem, MidAutumnShopPanel } from './MidAutumnShopPanel';
import { C_AA_MID_AUTUMN_LOTTERY, M_AA_MID_AUTUMN_LOTTERY } from './messages';

const CAKE = 110524;
const JADE = 110043;
const CHEST = 110053;

const owned = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

async function openPage(game: TestGame): Promise<MidAutumnMainView> {
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.MID_AUTUMN);
  await game.run(500);
  return game.find(MidAutumnMainView)!;
}

/**
 * Plays one draw to its end. It waits for the text that closes the award panel, so a draw that
 * never ends makes the test fail here.
 */
async function take(game: TestGame, button: MidAutumnMainView['gBtnItem']): Promise<void> {
  await game.tap(button);
  await game.until(() => game.texts().includes('点击任意处继续'), 'the award');
  await game.run(500);
  await game.tap('点击任意处继续');
  await game.run(600);
}

test('free, for a cake and for gold: the light finds what is won, which leads to another line, and stages are claimed', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  const page = await openPage(game);
  // Counts lines from 1, as the messages do; 0 means that no line is lit, because `findIndex` then
  // gives -1.
  const lit = () => page.gLines.findIndex(({ gImgLight }) => gImgLight.visible) + 1;
  const cakes = owned(CAKE);
  const jade = owned(JADE);
  game.server.gm('fix award 106');
  void game.tap(page.gBtnItem);
  await game.run(600);
  expect([owned(JADE) - jade, lit(), game.find(GetRewardTipsPanel)]).toEqual([1, 1, null]);
  await game.tap(page.gBtnGold);
  expect(game.texts()).toContain('正在抽取中，请稍候');
  await game.run(1500);
  expect([lit(), game.find(GetRewardTipsPanel) !== null]).toEqual([2, true]);
  await game.tap('点击任意处继续');
  await game.run(600);
  // The cakes are unchanged because the first draw was free.
  expect(owned(CAKE)).toBe(cakes);

  const { goldCoin } = game.server.player;
  for (let i = 0; i < 3; i++) await take(game, page.gBtnItem);
  await take(game, page.gBtnGold);
  // Three draws took a cake each and the fourth took 80 gold.
  expect([cakes - owned(CAKE), +goldCoin - +game.server.player.goldCoin]).toEqual([3, 80]);

  const chests = owned(CHEST);
  await game.tap(page.gStage);
  await game.run(300);
  // The 5 is one free draw, three for cakes and one for gold. The tap on the gold button during
  // the first draw doesn't count.
  expect([owned(CHEST) - chests, page.gTxtProgress.text]).toEqual([2, '5/15']);
});

test('who leaves during a draw is told what he has won, and an award of no line ends the draw too', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  const told = () => [MidAutumnManager.getInstance().selectId, game.find(GetRewardTipsPanel) !== null];
  await game.tap(page.gBtnItem);
  GameDispatcher.send(EventName.CLOSE_OPERATE_ACTIVITY_PANEL);
  await game.run(600);
  expect(told()).toEqual([0, true]);
  await game.tap('点击任意处继续');
  await game.run(600);

  const awardList = [{ tid: JADE, count: 1 }];
  // This result arrives while the page is closed, so no animation can delay the award.
  game.server.send(M_AA_MID_AUTUMN_LOTTERY, { id: 101, currentLine: 1, awardList });
  await game.run(600);
  expect(told()).toEqual([0, true]);
  await game.tap('点击任意处继续');
  await openPage(game);

  // Replaces the server's answer to the next draw with an award whose id, 999, belongs to no line.
  game.server.instead(C_AA_MID_AUTUMN_LOTTERY, () =>
    game.server.send(M_AA_MID_AUTUMN_LOTTERY, { id: 999, currentLine: 1, awardList }),
  );
  await take(game, game.find(MidAutumnMainView)!.gBtnItem);
  expect(MidAutumnManager.getInstance().selectId).toBe(0);
});

test('the fair sells a good until it is sold out', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.tap((await openPage(game)).gBtnShop);
  await game.run(600);
  // Looks up the second cell anew at each call, so the sold-out mark is read from what is shown
  // after the purchase.
  const row = () => game.find(MidAutumnShopPanel)!.gList.shownCells[1] as MidAutumnShopItem;
  await game.tap(row().gBtnBuy);
  await game.run(300);
  expect([game.texts().includes('成功购买名将自选箱×1'), row().gImgSoldOut.visible]).toEqual([true, true]);
});
