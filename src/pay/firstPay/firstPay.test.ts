/*
 * Plays the claiming of payment gifts against a test server. Both tests start with paid(), which
 * makes a payment and opens the window through its icon. The first follows the states over three
 * days until the icon goes, and the second replaces the server's reply to check when a reward is
 * shown.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { BagManager } from '#items/bag/BagManager';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { FirstPayItem } from './FirstPayItem';
import { FirstPayManager } from './FirstPayManager';
import { AwardType, C_FIRST_PAY_GET, M_FIRST_PAY_GET, PayState } from './messages';

const showsReward = (game: TestGame) => game.texts().includes('点击任意处继续');

async function paid(money: number): Promise<TestGame> {
  const game = await enterWorld({ gm: true });
  game.server.gm(`pay 1 ${money}`);
  await game.run(1500);
  // This closes the reward window of the payment itself. If it stayed open, showsReward would be
  // true before a gift is claimed.
  await game.tap('点击任意处继续');
  await game.run(1000);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.FIRST_PAY_ICON);
  await game.run(600);
  return game;
}

test('a payment brings a gift each day, and the icon goes with the last', async () => {
  const game = await paid(98);
  const states = () => [...FirstPayManager.getInstance().getFirstState().values()];
  const hasIcon = () => !!game.find(SceneTopIconBarView)!.getSceneIcon(SystemIconID.FIRST_PAY_ICON);
  const cards = BagManager.getInstance().getPropCountByTid(143005);
  await game.tap(game.find(FirstPayItem)!.gBtnGet);
  await game.until(() => showsReward(game), 'the gift');
  // Only the gift of day 1 is claimed, and the later days aren't reached yet. The bag is compared
  // with its count before the claim, so props it held earlier don't matter.
  expect([states(), BagManager.getInstance().getPropCountByTid(143005) - cards]).toEqual([[3, 1, 1], 1]);
  game.server.gm('skip days 1');
  await game.run(400);
  expect([states(), hasIcon()]).toEqual([[3, 2, 1], true]);

  game.server.gm('skip days 1');
  // Two tracks with three days each make six claims, among them day 1 of the first track, which
  // has been claimed already.
  for (const type of Object.values(AwardType)) {
    for (const day of [1, 2, 3]) GameDispatcher.send(EventName.ACT_FRIST_OR_TOTOAL_PAY_GET_AWARD, { type, day });
  }
  await game.until(() => !hasIcon(), 'the icon to go');
});

test('a row shows its gift for no reply but its own success', async () => {
  const game = await paid(6);
  // The first reply has the state for success but belongs to the other track. The second belongs
  // to the tapped row but has state 2, not 3. Neither may show a reward.
  game.server.instead(C_FIRST_PAY_GET, () => {
    game.server.send(M_FIRST_PAY_GET, { type: AwardType.TOTALPAY, cusDay: 1, state: PayState.activity_getted });
    game.server.send(M_FIRST_PAY_GET, { type: AwardType.FIRSTPAY, cusDay: 1, state: PayState.activity_success });
  });
  await game.tap(game.find(FirstPayItem)!.gBtnGet);
  await game.run(1500);
  expect([game.server.sentOf(C_FIRST_PAY_GET).length, showsReward(game)]).toEqual([1, false]);
});
