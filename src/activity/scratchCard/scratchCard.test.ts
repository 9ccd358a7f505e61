/*
 * Plays the scratch cards through the real page against the test server. The first test goes
 * through a whole set: one card, the rest, the big award, then new cards. The second shows that a
 * lack of gold stops the request in the client.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { countDeeds } from '#sandbox/game/deeds';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { GuaGuaLeMainPanel } from './GuaGuaLeMainPanel';
import { GuaGuaLeManager } from './GuaGuaLeManager';
import { C_AA_SCRATCHCARD_DO, C_AA_SCRATCHCARD_NEXT } from './messages';

const cards = () => GuaGuaLeManager.getInstance();

async function openPage(game: TestGame): Promise<GuaGuaLeMainPanel> {
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GUAGUALE);
  await game.run(500);
  return game.find(GuaGuaLeMainPanel)!;
}

/**
 * Waits for the question, agrees, and then waits long enough for the award window, which opens 350
 * ms after the answer.
 */
async function agree(game: TestGame): Promise<void> {
  await game.run(300);
  await game.tap('确定');
  await game.run(900);
}

test('one card, then all; the big award comes before new cards, which are free once a day', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  const asked = () => game.server.sentOf(C_AA_SCRATCHCARD_DO).map(({ pos }) => pos.value);
  // The cell at index 4 shows the card at position 5, hence the 5 in the commands below.
  await game.tap(page.gCards.shownCells[4]);
  await game.run(300);
  expect(game.texts()).toContain('是否花费50元宝刮开1张卡片？');
  await agree(game);
  await game.tap('点击任意处继续');
  await game.run(500);
  expect(cards().getItemList()[4].isOpen).toBe(1);

  await game.tap(page.gBtnOneKey);
  await agree(game);
  // The second command carries 0, which is `ALL_CARDS`.
  expect([asked(), page.gTxtUseTime.text]).toEqual([[5, 0], '0']);
  // 50 for the single card and 8 × 50 = 400 for the others.
  expect(countDeeds(game.server, 'spend', { of: MoneyId.GOLD_COIN })).toBe(450);
  await game.tap('点击任意处继续');
  await game.run(500);

  // The big award is still unclaimed, so this tap brings a message and no new cards.
  await game.tap(page.gBtnRefresh);
  expect(game.texts()).toContain('请先领取本组大奖');
  await game.tap(page.gBigAward);
  await game.run(500);
  await game.tap('点击任意处继续');
  await game.run(500);
  // A claimed award no longer counts as ready, though the server still reports it as won.
  expect([cards().isCanGet(), cards().getMyInfoVo()?.awardState]).toEqual([false, 1]);
  await game.tap(page.gBtnRefresh);
  await game.run(300);
  // No card is left and the change is free, so the request goes out without a question.
  expect(game.server.sentOf(C_AA_SCRATCHCARD_NEXT)).toHaveLength(1);
  expect(cards().getMyInfoVo()).toMatchObject({ leftTime: 9, freeNum: 0, totalResetNum: 1, awardState: 0 });
});

test('without gold nothing is scratched', async () => {
  const game = await enterWorld({ start: 'late' });
  const page = await openPage(game);
  // One gold less than the 9 × 50 = 450 that the whole set costs.
  changePlayer(game.server, { goldCoin: 449 });
  await game.run(100);
  await game.tap(page.gBtnOneKey);
  await agree(game);
  expect(game.texts()).toContain('元宝不足');
  expect(game.server.sentOf(C_AA_SCRATCHCARD_DO)).toEqual([]);
});
