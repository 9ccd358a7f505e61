/*
 * Drives the advisor in a running client by sending its open event, tapping buttons and reading
 * the layout. The waits after opening and jumping give the client time to react before the next
 * look.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { StrongerGetResourceSecondItem, StrongerItemView } from './adviceRows';
import { StrongerGetResourceItem } from './foldingRows';
import { StrongerPanel } from './StrongerPanel';

test('an unfolded row moves those below it, and only a jump to another scene closes the advisor', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_STRONGER_PANEL, 1);
  await game.run(300);
  const first = game.find(StrongerGetResourceItem) as StrongerGetResourceItem;
  const [, second] = first.parent?.children ?? [];
  await game.tap(first.gBtnOpen);
  // The expected y uses the height measured after the tap, plus a gap of 7, so the test holds for
  // any unfolded height above 400.
  expect([first.height > 400, second.y]).toEqual([true, first.height + 7]);
  await game.tap((game.find(StrongerGetResourceSecondItem) as StrongerGetResourceSecondItem).gBtnGo);
  await game.run(300);
  expect(game.find(StrongerPanel)).not.toBeNull();

  // The first half leaves the advisor open, so everything is closed before the second half.
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.OPEN_STRONGER_PANEL);
  await game.run(300);
  await game.tap((game.find(StrongerItemView) as StrongerItemView).gBtnGo);
  expect(game.find(StrongerPanel)).toBeNull();
});
