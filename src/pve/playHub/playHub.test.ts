/*
 * Drives a started client through opening and reopening the hub, and reads the texts on the
 * screen. The sandbox server takes its count from `left`, so a new number on the screen proves
 * that the counts were asked for again.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { countPlay } from '#sandbox/game/playHub/plays';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ThousandFloorsTowerPanel } from '../tower/ThousandFloorsTowerPanel';
import { GamePlayPanel } from './GamePlayPanel';

test('each opening brings fresh counts and the last tab, unless that is locked', async () => {
  const game = await enterWorld({ gm: true });
  let left = 3;
  countPlay(game.server, SystemIconID.NANBAN_INVASION, () => left);
  const reopen = async () => {
    game.find(GamePlayPanel)?.close();
    // This also happens to windows that have been closed for a minute.
    PopPanelManager.getInstance().releaseAll();
    GameDispatcher.send(EventName.OPEN_GAMEPLAY_VIEW);
    await game.run(500);
  };
  await reopen();
  await game.tap('限时玩法');
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['剩余次数：3', '主城达到20级后开启']));
  left = 2;
  await reopen();
  // Nothing taps a tab after this reopening, so finding the count relies on the hub returning to
  // the tab that was open last.
  expect(game.texts()).toContain('剩余次数：2');

  // Coming back from a play also asks for the counts again.
  GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
  await game.run(600);
  left = 1;
  game.find(ThousandFloorsTowerPanel)!.close();
  await game.run(300);
  expect(game.texts()).toContain('剩余次数：1');

  // At level 4 the tap below is answered with the condition of level 5, while '千层塔' has to be on
  // the screen as well.
  game.server.gm('set level 4');
  await game.run(300);
  await reopen();
  await game.tap('限时玩法');
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['千层塔', '主城达到5级后开启']));
});
