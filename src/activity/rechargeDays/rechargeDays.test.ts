/*
 * Follows a player over two days of payment in the welfare hall, first with a server that answers
 * claims and then with one that keeps silent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { ClaimState } from '../shared/ClaimState';
import { type AccumulateDaysGiftItem, AccumulateDaysGiftPanel } from './AccumulateDaysGiftPanel';
import { C_ACC_DAY_CHARGE_TAKE_AWARD } from './messages';

test('a day counts once however often he pays, and a gift is taken when the server has given it', async () => {
  const game = await enterWorld({ gm: true });
  const { server } = game;
  const topRow = () => game.find(AccumulateDaysGiftPanel)?.gList.shownCells[0] as AccumulateDaysGiftItem;
  // Called twice on the same day below, which still has to count as one day.
  const pay = () => reportDeed(server, 'pay', { count: 60 });
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.ACCUMULATE_DAYT_GIFT);
  await game.run(600);
  pay();
  pay();
  await game.run(100);
  const { godStone } = server.player;
  await game.tap(topRow().gBtnGet);
  await game.run(300);
  // The claim paid out 200. The claimed gift has sunk in the list, so the top row is now day 2, at
  // 1 of 2 days.
  expect([server.player.godStone - godStone, topRow().data.day, topRow().gTxtProgress.text]).toEqual([200, 2, '1/2']);

  await game.run(600);
  await game.tap('点击任意处继续');
  server.gm('skip days 1');
  pay();
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.ACCUMULATE_DAYT_GIFT);
  await game.run(600);
  // From here on claims get no answer.
  server.instead(C_ACC_DAY_CHARGE_TAKE_AWARD, () => {});
  await game.tap(topRow().gBtnGet);
  await game.tap(topRow().gBtnGet);
  await game.run(300);
  // One command from the first claim and one from the two taps here, as the second tap is held
  // back while the first is open.
  expect(server.sentOf(C_ACC_DAY_CHARGE_TAKE_AWARD)).toHaveLength(2);
  // Without an answer the gift stays claimable.
  expect(topRow().data).toMatchObject({ day: 2, claimState: ClaimState.READY });
});
