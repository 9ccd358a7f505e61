/*
 * Puts a button without a picture on a test stage, then checks that its layout follows the picture
 * set later.
 */
import { expect, test } from 'vitest';
import { Image } from '#core/picture/Image';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { ThingTipIcon } from '../redTip/ThingTipIcon';
import { SimpleButton } from './SimpleButton';

test('a button takes the size of a picture that comes after it was shown, and its red dot the corner', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const button = game.engine.stage.addChild(new SimpleButton());
  await game.run();
  // The second argument shifts the dot 5 to the right.
  button.addBubble(3, 5);
  button.source = 'city_json.awardBtn_png';
  await game.until(() => button.width > 0, 'the picture');
  await game.run();
  const picture = game.find(Image);
  expect([picture?.width, picture?.height]).toEqual([button.width, button.height]);
  // The dot lies 28 left of the right edge, and the shift of 5 leaves 23.
  expect(game.find(ThingTipIcon)?.x).toBe(button.width - 23);
});
