/*
 * Pays once, then claims two rewards on the page and checks the manager's order and dot after
 * each.
 */
import { expect, test } from 'vitest';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { LimitedAccManager } from './LimitedAccManager';
import { C_LIMITED_ACC_TAKE_REWARD } from './messages';

test('payments reach tiers, each is claimed once and moves to the end, and the dot goes with the last', async () => {
  const game = await enterWorld();
  const manager = LimitedAccManager.getInstance();
  const standing = () => [manager.limitedAccVoList.map(({ index }) => index), manager.isShowBubble()];
  // 350 is enough for two tiers, one of them at 300, and short of the one at 680.
  reportDeed(game.server, 'pay', { count: 350 });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMITED_ACC);
  await game.run(600);
  expect(standing()).toEqual([[1, 2, 3, 4, 5, 6, 7], true]);
  expect(game.texts()).toEqual(expect.arrayContaining(['300/300', '350/680']));
  // The first claim takes tier 2, which goes to the end. After the second, tiers 1 and 2 stand
  // there by index, not in the order of claiming.
  for (const left of [
    [[1, 3, 4, 5, 6, 7, 2], true],
    [[3, 4, 5, 6, 7, 1, 2], false],
  ]) {
    await game.tap('领取');
    await game.until(() => game.texts().includes('点击任意处继续'), 'the rewards');
    expect(standing()).toEqual(left);
    await game.run(500);
    await game.tap('点击任意处继续');
    await game.run(800);
  }
  expect(game.server.sentOf(C_LIMITED_ACC_TAKE_REWARD)).toHaveLength(2);
});
