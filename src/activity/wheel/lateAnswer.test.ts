/*
 * Checks that a draw's result reaches the player even if no animation is there to present it. The
 * tests start the client, let its time run in steps and look for `GetRewardTipsPanel`.
 */
import { expect, test } from 'vitest';
import { M_ACT_TREASURE_DO } from '#activity/lotteryDraw/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { M_AA_DOUBLE_7_LOTTERY } from '#activity/qixi/messages';
import { RomanticQiXiManager } from '#activity/qixi/RomanticQiXiManager';
import { M_AA_HAPPY_TURNPLATE_LOTTERY } from '#activity/turnplate/messages';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';

test('who has left before the answer to a draw comes still hears what he has won', async () => {
  const game = await enterWorld({ start: 'late' });
  await game.run(1000);
  const won = { tid: 110053, count: 2 };
  const cfgId = RomanticQiXiManager.getInstance().getDanSelectList()[0].id;
  // The win comes in a different shape in each message: as `list`, as `awardList`, or as an update
  // that names only a `cfgId`. No lottery page is opened before they are sent.
  const answers = [
    () => game.server.send(M_ACT_TREASURE_DO, { type: 1, list: [won], storelist: [] }),
    () => game.server.send(M_AA_HAPPY_TURNPLATE_LOTTERY, { awardList: [won] }),
    () => game.server.send(M_AA_DOUBLE_7_LOTTERY, { updateList: [{ index: 1, status: 1, cfgId }] }),
  ];
  // The tap closes the panel before the next answer, so each pass has to find a new one.
  for (const answer of answers) {
    answer();
    await game.run(800);
    expect(game.find(GetRewardTipsPanel)).not.toBeNull();
    await game.tap('点击任意处继续');
    await game.run(800);
  }
});

test('who turns to another page during a draw hears at once what he has won', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.HAPPT_TURNPLATE);
  await game.run(1000);
  await game.tap('转十次');
  await game.run(300);
  // Proves that the result is still held back during the draw, so the panel found below is due to
  // the change of page.
  expect(game.find(GetRewardTipsPanel)).toBeNull();
  await game.tap('名将牌局');
  await game.run(300);
  expect(game.find(GetRewardTipsPanel)).not.toBeNull();
});
