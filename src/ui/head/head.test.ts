/*
 * Tests that a `HeadGrid` shows just what the latest `setData` gave it, and that it comes back
 * from the pool without traces of its former use. One cell goes through the whole test, since
 * leftovers can only appear on a reused object.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import type { Image } from '#core/picture/Image';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { HeadGrid } from './HeadGrid';

let game: TestGame;

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

test('a portrait shows what is known of the player, and nothing of the one before', async () => {
  const cell = LayerManager.popLayer.addChild(HeadGrid.getHeadGrid());
  const texts = (...data: Parameters<HeadGrid['setData']>) => {
    cell.setData(...data);
    return game.texts();
  };
  // 99 is the highest VIP level that is shown. The later calls pass no level, so the 30 has to
  // vanish.
  expect([texts(1, 99, 0, 0, 30), texts(1, 100), texts(1, 0, 2)]).toEqual([['贵族99', '30'], [], []]);
  const head = cell.children[0] as Image;
  await game.until(() => head.source, 'the head');

  let taps = 0;
  // `setCall` only counts from the next `active`, so the cell leaves the stage and returns before
  // the tap.
  cell.removeFromParent();
  cell.setCall(() => taps++, true);
  LayerManager.popLayer.addChild(cell);
  await game.run();
  await game.tap(cell);
  cell.removeFromParent();
  cell.scale.set(0.8);
  cell.dispose();
  // A second `dispose` must not pool the cell twice, so the pool is empty again after one take.
  cell.dispose();
  const next = LayerManager.popLayer.addChild(HeadGrid.getHeadGrid());
  next.setData(0);
  await game.run(500);
  await game.tap(next);
  expect([next === cell, HeadGrid.CACHE_POOL.length, head.source, taps, next.scaleX]).toEqual([true, 0, null, 1, 1]);
  // This loads the picture only because `dispose` set `headId` back to 0; otherwise head 1 would
  // count as already shown.
  next.setData(1);
  await game.until(() => head.source, 'the same head again');
});
