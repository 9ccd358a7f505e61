/*
 * Plays through a day of gifts: a payment, an unsuccessful answer, two claims, and the change to
 * the next day. The icon has to survive the first claim attempt, vanish after the second gift and
 * return with the new day.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { DailyFirstPayViewTab, M_ACTIVITY_DAILY_FIRST_PAY_GET } from './messages';
import { NewDailyFirstPayView } from './NewDailyFirstPayView';

const REWARD = '点击任意处继续';

test("the icon goes with the day's second gift, and returns the next day", async () => {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  const hasIcon = () => !!game.find(SceneTopIconBarView)!.getSceneIcon(SystemIconID.ACT_DAILY_FIRST_PAY);
  const dismiss = async () => {
    await game.until(() => game.texts().includes(REWARD), 'the reward');
    await game.run(1000);
    await game.tap(REWARD);
    await game.run(1000);
  };
  // This one payment has to reach both tiers, as the loop below claims both without paying again.
  game.server.gm('pay 1 30');
  await dismiss();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.ACT_DAILY_FIRST_PAY);
  await game.until(() => game.find(NewDailyFirstPayView)?.gBtnGet.visible, 'the window');

  // `CHARGE` is 1, but the controller shows a reward only for `FIRST_PAY_CLAIMED`, which is 2.
  game.server.send(M_ACTIVITY_DAILY_FIRST_PAY_GET, { id: 1, state: DailyFirstPayViewTab.CHARGE });
  // Something that must not appear can't be waited for, so a fixed time passes before the check.
  await game.run(600);
  expect([game.texts().includes(REWARD), hasIcon()]).toEqual([false, true]);
  // Each tab is tapped explicitly, so the test doesn't depend on which one the window chooses.
  for (const tier of ['6元礼', '30元礼']) {
    await game.tap(tier);
    await game.tap('领取奖励');
    await dismiss();
  }
  expect(hasIcon()).toBe(false);
  game.server.gm('skip days 1');
  await game.until(hasIcon, 'the icon');
});
