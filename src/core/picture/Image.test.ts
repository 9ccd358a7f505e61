import { expect, test } from 'vitest';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TestGame } from '#test/game/TestGame';
import { UrlManager } from '../url/UrlManager';
import { Image } from './Image';

/** One pixel. */
const PNG = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
const ICON = UrlManager.getPropIconUrl(100002);

test('whoever waits for a picture hears of it each time it is asked for', async () => {
  const game = new TestGame();
  const image = game.engine.stage.addChild(new Image());
  for (const ask of [() => image.loadByURL(ICON), () => image.loadByURL(ICON)]) {
    let width = 0;
    image.once(Image.RES_READY, () => {
      width = image.width;
    });
    ask();
    await game.until(() => width > 0, 'the picture');
  }
});

test('a picture that comes as text is shown, unless another was asked for meanwhile', async () => {
  const game = new TestGame();
  const image = game.engine.stage.addChild(new Image());
  image.base64Str = PNG;
  await game.until(() => image.width === 1, 'the picture');
  image.base64Str = '';
  expect(image.width).toBe(0);
  image.base64Str = PNG;
  image.loadByURL(ICON);
  await game.until(() => image.width > 1, 'the icon');
  await game.run(500);
  expect(image.width).toBeGreaterThan(1);
});

test('a picture that comes too late for its image is let go of all the same', async () => {
  const game = new TestGame();
  const image = game.engine.stage.addChild(new Image());
  image.loadByURL(ICON);
  image.removeFromParent();
  const resources = ResourceManager.getInstance();
  await game.until(() => resources.get(ICON), 'the picture');
  game.engine.clock.advance(2 * Image.FAILURE_TIME);
  await game.until(() => !resources.get(ICON), 'the end of the picture');
});
