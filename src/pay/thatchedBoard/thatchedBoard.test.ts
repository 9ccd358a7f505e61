/*
 * Plays the board in a late game: a task is claimed, a payment follows, and its reward is claimed
 * too. The window stays open throughout, so the new numbers have to reach it by themselves.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { ThatchedBoardManager } from './ThatchedBoardManager';
import { ThatchedBoardItem, ThatchedBoardPanel, ThatchedBoardRewardItem } from './thatchedBoardWindows';

test('tasks and payments bring its coins, which the open window counts, and each track is claimed from', async () => {
  const game = await enterWorld({ start: 'late' });
  const board = ThatchedBoardManager.getInstance();
  const claim = async (Item: typeof ThatchedBoardItem | typeof ThatchedBoardRewardItem) => {
    // Takes the first row of the given kind, then dismisses the display of the goods, which would
    // cover the next tap.
    await game.tap(game.find<ThatchedBoardItem | ThatchedBoardRewardItem>(Item)!.gBtnGet);
    await game.run(800);
    await game.tap('点击任意处继续');
    await game.run(800);
  };
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.THATCHED_BOARD);
  await game.run(600);
  const window = game.find(ThatchedBoardPanel)!;
  await claim(ThatchedBoardItem);
  expect([window.gTxtRate.text, board.hasLevelRewardGet()]).toEqual(['20/60', true]);

  reportDeed(game.server, 'pay', { count: 60 });
  game.server.gm('skip hours 1');
  await game.run(600);
  // The task brought 20 coins and the payment of 60 brings 6 more, hence 26; `accPay` counts the
  // payment itself.
  expect([window.gTxtRate.text, board.accPay]).toEqual(['26/60', 60]);
  await claim(ThatchedBoardRewardItem);
  // Once the reward is claimed, the main window moves on to the next goal, at 300.
  expect(board.getDisplayPayItemCfg()?.needCount).toBe(300);
});
