/*
 * Plays the sign-in gifts from the third day to the fourth in a simulated world, and checks the
 * order of the rows, the red dot, the gold and the requests sent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { EntryStrip } from '../shared/EntryStrip';
import { C_SIGN_IN_GIFT_TAKE } from './messages';
import { type SignInGiftItem, SignInGiftPanel } from './SignInGiftPanel';

test('on the third day a player claims three gifts, is told to wait for the fourth, and has it the next morning', async () => {
  const game = await enterWorld({ gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT);
  await game.run(300);
  // Looked up anew each time, because a claimed gift moves to the end and another row takes the
  // top.
  const topRow = () => game.find(SignInGiftPanel)?.gList.shownCells[0] as SignInGiftItem;
  const hasDot = () => game.find(EntryStrip)?.tabs.find(({ isSelected }) => isSelected)?.hasDot;
  expect(game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.OPERATE_ACTIVITY)?.gBubble).toBeTruthy();
  const gold = game.server.player.goldCoin.value;
  // Once day 1 is claimed, day 2 is on top, then day 3.
  for (const day of [1, 2, 3]) {
    expect([topRow().data.day, hasDot()]).toEqual([day, true]);
    await game.tap(topRow().gBtnGet);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
    await game.run(500);
    await game.tap('点击任意处继续');
    await game.run(1000);
  }
  expect(game.server.player.goldCoin.value).toBe(gold + 120);
  // Day 4 is on top now: three of its four days are reached, so there is no dot.
  expect([topRow().gTxtProgress.text, hasDot()]).toEqual(['3/4', false]);
  await game.tap(topRow().gBtnGet);
  await game.run(300);
  expect(game.texts()).toContain('活动第4天才能领取');
  // The tap on the locked fourth gift sent no request.
  expect(game.server.sentOf(C_SIGN_IN_GIFT_TAKE)).toHaveLength(3);

  game.server.gm('skip days 1');
  await game.run(300);
  expect([topRow().gTxtProgress.text, hasDot()]).toEqual(['4/4', true]);
});
