/*
 * Plays two stories in the test game: gifts that come with a level, and gifts that come with
 * heroes. Both drive the server with `gm` commands and then check the window, its texts and the
 * icon.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { BagManager } from '#items/bag/BagManager';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimePanel } from './LimitedTimePanel';

const iconOf = (game: TestGame) => game.find(SceneTopIconBarView)!.getSceneIcon(SystemIconID.LIMITED_TIME_GIFT);

test('a level brings gifts, which are shown once and counted down until the last has gone', async () => {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  await game.run(3000);
  expect([game.find(LimitedTimePanel), iconOf(game)]).toEqual([null, null]);

  game.server.gm('set level 20');
  await game.until(() => game.texts().includes('领取奖励'), 'the new level');
  await game.run(4000);
  // The window waits for the level's own reward: four seconds pass without it, and only the tap
  // that follows lets it open.
  expect(game.find(LimitedTimePanel)).toBeNull();
  await game.tap('领取奖励');
  await game.until(() => game.find(LimitedTimePanel), 'the gifts');
  // Counted before the purchase, so that the check is on the 2 that it adds and not on what the
  // bag held already.
  const boxes = BagManager.getInstance().getPropCountByTid(110053);
  await game.tap('12元');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the bought gift');
  // The gift is sold out, so the window shows the other one.
  expect(BagManager.getInstance().getPropCountByTid(110053) - boxes).toBe(2);
  expect(game.texts()).not.toContain('20级礼包');
  expect(game.texts()).toContain('筑城礼包');

  PopPanelManager.closeAll();
  // Asks for the tips again. The window must stay shut, as these gifts were shown before, while
  // the icon goes on counting down.
  GameDispatcher.send(EventName.LIMITED_TIME_TIPS);
  await game.run(4000);
  expect([game.find(LimitedTimePanel), iconOf(game)?.gStateTxt.text]).toEqual([
    null,
    expect.stringMatching(/^\d+:\d+/),
  ]);
  game.server.gm('skip hours 24');
  await game.until(() => !iconOf(game), 'the icon to go');
});

test("a hero's gift comes again with the next hero once it has ended, and a chosen gift stays chosen", async () => {
  const game = await enterWorld({ gm: true });
  const isShown = () => game.find(LimitedTimePanel);
  // The window must open in both rounds: three hours after the first hero the gift has ended, so
  // the second hero brings it again.
  for (const hero of [2005, 3004]) {
    game.server.gm(`add hero ${hero}`);
    await game.until(isShown, 'the gift');
    PopPanelManager.closeAll();
    game.server.gm('skip hours 3');
    await game.run(1000);
  }
  for (const hero of [2002, 4006]) game.server.gm(`add hero ${hero}`);
  await game.until(isShown, 'both gifts');
  await game.tap('神将礼包');
  // A payment while 神将礼包 is chosen must not move the window to the other gift, which costs 30元.
  game.server.gm('pay 31 5');
  await game.run(600);
  expect(game.texts()).toContain('98元');
  expect(game.texts()).not.toContain('30元');
});
