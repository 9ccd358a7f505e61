/*
 * Plays one run of the payment event in a real client against the sandbox: pay, claim a tier, then
 * skip to the next run. The hall's count of waiting awards and the order of the list are checked
 * after each step. `game.run` has to follow each action, to give messages and drawing time to
 * happen.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { Target } from '../shared/targets/Target';
import type { TargetItem } from '../shared/targets/TargetPage';
import { AddPayManager } from './AddPayManager';
import { AddPayView } from './AddPayView';

test('payments open tiers, a claimed one goes to the end, and the next run counts anew', async () => {
  const game = await enterWorld({ gm: true });
  const waiting = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.ADDPAY);
  const list = () => (game.find(AddPayView) as AddPayView).gList;
  const needs = () => list().dataProvider.map((tier) => (tier as Target).need);
  reportDeed(game.server, 'pay', { count: 300 });
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.ADDPAY);
  await game.run(600);
  // 300 gold reaches the tiers of 60 and 300, so two awards wait, while 980 stays open.
  expect([waiting(), needs().slice(0, 3)]).toEqual([2, [60, 300, 980]]);
  // Read before the tap, because the claim raises it.
  const { godStone } = game.server.player;
  await game.tap((list().shownCells[0] as TargetItem).gBtnGet);
  await game.run(300);
  // The claimed tier of 60 has moved from the first place to the last, and only the one of 300
  // still waits.
  expect([waiting(), needs()[0], needs().at(-1)]).toEqual([1, 300, 60]);
  expect(game.server.player.godStone - godStone).toBe(10);

  game.server.gm('skip days 8');
  await game.run(300);
  // A new run starts from nothing: no gold counted and no award waiting.
  expect([waiting(), AddPayManager.getInstance().curMoney]).toEqual([0, 0]);
});
