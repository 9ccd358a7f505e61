/*
 * Follows one month card in a test client from its purchase to its last day. `state` pairs whether
 * the card is held with the value of its red dot.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';

const { MONTH_CARD } = CampaignType;

test('a month card is paid once, gives its reward each day, and runs out', async () => {
  const game = await enterWorld({ gm: true });
  const asked = takePayments(game);
  const player = RoleManager.selfPlayerVo;
  const gold = player.goldCoin;
  const state = () => [
    hudQuestions.holdsCard(MONTH_CARD),
    CampaignHallManager.getInstance().getHadllIconRedVo(MONTH_CARD),
  ];
  const takeReward = async () => {
    await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, MONTH_CARD);
  await game.run(800);
  expect(state()).toEqual([false, 0]);
  await game.tap('30元');
  // A second tap right after the first must not start another payment, so `asked` holds one entry
  // below.
  await game.tap('30元');
  await takeReward();
  expect([asked.length, player.goldCoin - gold, ...state()]).toEqual([1, 300, true, 1]);

  await game.tap('领取');
  await takeReward();
  // The 300 gold from the purchase and 100 from the daily reward make 400, and the claim puts the
  // red dot out.
  expect([player.goldCoin - gold, ...state()]).toEqual([400, true, 0]);
  // After 29 days the card still has a reward waiting. One more day makes 30, and both the card
  // and its dot are gone.
  for (const [days, expected] of [
    [29, [true, 1]],
    [1, [false, 0]],
  ] as const) {
    game.server.gm(`skip days ${days}`);
    await game.run(400);
    expect(state()).toEqual(expected);
  }
});
