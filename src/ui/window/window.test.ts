import { expect, test } from 'vitest';
import { GameUtil } from '#core/util/GameUtil';
import { bringMuster, type MusterPanel } from '#test/gallery/MusterPanel';
import { countHeld } from '#test/game/countHeld';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { LumScroller } from '../list/LumScroller';
import { PopPanel } from './PopPanel';
import { PopPanelManager } from './PopPanelManager';

async function start(): Promise<TestGame> {
  const game = new TestGame();
  await furnishGame(game);
  GameUtil.init();
  bringMuster();
  return game;
}

test('a player opens a window, changes the tab, scrolls, taps a row and closes it', async () => {
  const game = await start();
  const panel = PopPanelManager.creatPanel<MusterPanel>('muster.MusterPanel', true)!;
  await game.run(300);
  expect(game.texts()).toContain('步兵第1营');
  await game.tap('骑兵');
  expect(game.texts()).toContain('骑兵第1营');
  expect(game.texts()).not.toContain('步兵第1营');
  await game.tap('水军');
  expect(game.texts()).toContain('骑兵第1营');

  await game.drag('骑兵第6营', '骑兵第2营');
  await game.run(3000);
  expect(game.texts()).not.toContain('骑兵第1营');
  const { viewport } = game.find(LumScroller)!;
  expect(viewport!.numChildren).toBeLessThan(10);
  await game.tap('骑兵第15营');
  expect(game.texts()).toContain('已选第15营');

  let closed = 0;
  panel.addEventListener(PopPanel.CLOSE, () => closed++);
  await game.tap({ x: 590, y: 76 });
  expect([panel.isPop, closed, game.texts()]).toEqual([false, 1, []]);
  panel.open();
  await game.run(300);
  expect(game.texts()).toContain('步兵第1营');
});

test('opening and closing leaves nothing behind', async () => {
  const game = await start();
  const held = countHeld(game);
  const panel = PopPanelManager.creatPanel<MusterPanel>('muster.MusterPanel')!;
  const visit = async () => {
    panel.showPanel(2);
    await game.run(300);
    panel.setIndex(0);
    await game.run();
    panel.close();
    await game.run();
  };
  await visit();
  const before = held();
  for (let i = 0; i < 100; i++) await visit();
  expect(held()).toEqual(before);
});
