/*
 * Checks that `ImageFront` ignores outdated font requests, aligns its text and returns to its
 * pool.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { ImageFront } from './ImageFront';
import { ImageFrontHorizontalAlign } from './ImageFrontAlign';

let game: TestGame;

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

test('the last text wins whichever font comes first, and stands about its position', async () => {
  const line = LayerManager.popLayer.addChild(ImageFront.getImageFront());
  const widths: number[] = [];
  line.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
  line.setCallback(() => widths.push(line.width));
  line.setText('1234567', 'front_signIn');
  line.setText(12, 'heroStage');
  await game.until(() => widths.length, 'the font');
  // This leaves time for the other font to arrive. If its request were still drawn, `widths` would
  // get a second entry.
  await game.run(500);
  expect(widths).toEqual([line.width]);
  expect(line.children[0].x).toBe(-line.width / 2);
  line.setText(12, 'heroStage', -8);
  // The font is loaded now, so the text is drawn within the call. Two characters have one gap, so
  // a spacing of -8 takes 8 off the width once.
  expect(widths).toEqual([widths[0], widths[0] - 8]);
  line.reset();
  expect([line.parent, ImageFront.getImageFront() === line, line.width]).toEqual([null, true, 0]);
});
