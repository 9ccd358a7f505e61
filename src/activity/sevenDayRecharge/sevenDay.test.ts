/*
 * Tests the seven-day payment event in a running client against a sandbox server. The first test
 * follows red dot and box states over two days of paying; the second looks at the page's texts and
 * at the answers to a claim. After each command or message the game runs on for a while, so that
 * messages and windows can arrive before anything is checked.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { CLAIMED, M_CNT_PAY_AWARD_GET, SevenAddpayBtnState } from './messages';
import { SevenDayAddPayManager } from './SevenDayAddPayManager';
import { SevenDayAddPayView } from './SevenDayAddPayView';

const PLACE = 7;

test('two days of paying open two boxes, and a gift that is left lying is gone the next day', async () => {
  const game = await enterWorld({ gm: true });
  const { server } = game;
  const waiting = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.SEVENPAY);
  const boxes = () => SevenDayAddPayManager.getInstance().addStateArr.map(({ state }) => state);
  server.gm('pay 1 6');
  await game.run(100);
  // One for the day's gift and one for the first box.
  expect(waiting()).toBe(2);
  server.gm('skip days 1');
  await game.run(100);
  // The gift of the day before is gone, but its box can still be claimed.
  expect(waiting()).toBe(1);
  server.gm('pay 1 6');
  // A second payment on the same day opens no further box: the third stays locked below.
  server.gm('pay 1 30');
  await game.run(100);
  expect([waiting(), boxes().slice(0, 3)]).toEqual([3, [2, 2, 1]]);
  // Claims the second box, whose state goes from 2 to 3 while the count of waiting awards drops by
  // one.
  GameDispatcher.send(EventName.ACT_SEVEN_DAY_EXTRA_ADD_AWARD, 2);
  await game.run(100);
  expect([waiting(), boxes().slice(0, 3)]).toEqual([2, [2, 3, 1]]);
});

test('the page shows money, leads to paying, and says nothing of a claim that was refused', async () => {
  const game = await enterWorld({ gm: true });
  const { server } = game;
  GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, PLACE);
  await game.run(600);
  const page = () => game.find(SevenDayAddPayView) as SevenDayAddPayView;
  changePlayer(server, { dailyPay: 59 });
  await game.run(100);
  expect([page().gTxtPaid.text, page().gBtnGet.label]).toEqual(['今日已充值：5.9/6元', '去充值']);

  // The refused answer has to come first, because a reward panel left from the successful one
  // would spoil its check.
  for (const state of [SevenAddpayBtnState.UNABLE, CLAIMED]) {
    server.send(M_CNT_PAY_AWARD_GET, { id: 3, state });
    await game.run(300);
    expect(!!game.find(GetRewardTipsPanel)).toBe(state === CLAIMED);
  }
});
