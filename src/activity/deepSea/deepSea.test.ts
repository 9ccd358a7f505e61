/*
 * Plays the event through the real page against the sandbox server: a whole cycle of draws, the
 * ways in which a draw is held back or called off, and a purchase in the shop. Each test enters
 * its own world, opens the page by event and lets game time run between taps, so the waits must
 * outlast the spin and the windows' transitions.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { operatePageOf } from '../operate/operatePages';
import { type DeepSeaShopItem, DeepSeaShopPanel } from './DeepSeaShopPanel';
import { DeepSeaTreasureManager } from './DeepSeaTreasureManager';
import { DeepSeaTreasureView } from './DeepSeaTreasureView';
import { C_AA_DEEP_SEA_LOTTERY, C_AA_DEEP_SEA_SHOP_BUY, DrawPool } from './messages';

const sea = () => DeepSeaTreasureManager.getInstance();

/**
 * The page exists only after some game time has passed, hence the run before the search.
 */
async function openPage(game: TestGame): Promise<DeepSeaTreasureView> {
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.DEEP_SEA_TREASURE);
  await game.run(500);
  return game.find(DeepSeaTreasureView)!;
}

test('a free draw, then tens until the advanced pool has its turn and a new cycle begins', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  // Asks the registered page rather than the manager, so the registration is tested as well.
  const dot = () => operatePageOf(OPERATE_ACTIVITY_TYPE.DEEP_SEA_TREASURE)!.dot!.hasDot();
  const take = async (button: DeepSeaTreasureView['gBtnOneKey']) => {
    await game.tap(button);
    // Longer than the spin of 1000, after which the request is sent.
    await game.run(1500);
    await game.tap('点击任意处继续');
    await game.run(600);
  };
  expect(dot()).toBe(true);
  await take(page.gBtnOneKey);
  expect([dot(), page.gTxtHeld.text, page.gTxtProgress.text]).toEqual([false, '100', '1/30']);

  // With the free draw this makes 21 of 30. The 9 left are too few for a further ten.
  for (let i = 0; i < 2; i++) await take(page.gBtnTenKey);
  await game.tap(page.gBtnTenKey);
  expect(game.texts()).toContain('本轮剩余次数不足十次');
  page.gCheckBox.selected = true;
  // These nine fill the cycle to 30 and bring on the advanced pool, whose own count starts at 0 of
  // 10.
  for (let i = 0; i < 9; i++) await take(page.gBtnOneKey);
  expect(page.gTxtCurrentLeft).toMatchObject({ visible: true, text: '高级寻宝：0/10' });
  await take(page.gBtnTenKey);
  // 1 + 20 + 9 + 10 draws make 40 in all.
  expect(sea().infoVo).toMatchObject({ lotteryType: DrawPool.NORMAL, cycle: 2, cycleLotteryNum: 0, allLottery: 40 });
  // The manager keeps the count of an award that isn't listed, so the server has to list the drawn
  // ones with 0 when a cycle begins.
  expect(sea().awardList.every(({ hasLotteryNum }) => hasLotteryNum === 0)).toBe(true);
});

test('a hasty tap draws once; a refusal frees the next draw, and leaving the page in time calls one off', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  const sent = () => game.server.sentOf(C_AA_DEEP_SEA_LOTTERY).length;
  game.server.instead(C_AA_DEEP_SEA_LOTTERY, () => refuse(Refused.BUSY));
  await game.tap(page.gBtnTenKey);
  await game.tap(page.gBtnOneKey);
  expect(game.texts()).toContain('正在抽取中，请稍候');
  await game.run(1500);
  // One request for two taps, and the refused ten has cost nothing.
  expect([sent(), sea().isRunning, page.gTxtHeld.text]).toEqual([1, false, '100']);

  await game.tap(page.gBtnTenKey);
  // Switches to another page while the pool still spins, so the number of requests stays at 1.
  GameDispatcher.send(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE);
  await game.run(1500);
  expect([sent(), sea().isRunning]).toEqual([1, false]);
});

test('the shop sells for its own coins, once for a double tap, until a good is sold out', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.tap((await openPage(game)).gBtnShop);
  await game.run(600);
  const row = () => game.find(DeepSeaShopPanel)!.gList.shownCells[0] as DeepSeaShopItem;
  const coins = game.server.player.auDeepSeaCoin;
  // Not awaited, so that the second tap comes while the first is still being handled.
  void game.tap(row().gBtnBuy);
  await game.tap(row().gBtnBuy);
  await game.run(300);
  expect(game.texts()).toContain('成功购买名将自选箱×1');
  expect(game.server.sentOf(C_AA_DEEP_SEA_SHOP_BUY)).toHaveLength(1);
  expect([coins - game.server.player.auDeepSeaCoin, row().gImgSoldOut.visible]).toEqual([60, true]);
});
