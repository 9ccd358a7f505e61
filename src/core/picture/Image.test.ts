/*
 * Checks how an image gets its picture, drops it, and asks for it again after a failure. The
 * images go onto the stage first, since a load by address starts only there. Their width then
 * tells what they show: 0 for nothing, 1 for the one-pixel PNG, more for an icon.
 */
import { expect, test } from 'vitest';
import { Container } from '#engine/display/Container';
import { ResourceManager } from '#engine/res/ResourceManager';
import { collectFaults } from '#test/faults';
import { fetchContent } from '#test/game/network';
import { TestGame } from '#test/game/TestGame';
import { UrlManager } from '../url/UrlManager';
import { Image } from './Image';

/** A PNG file with a single pixel. */
const PNG = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
const ICON = UrlManager.getPropIconUrl(100002);

test('whoever waits for a picture hears of it each time it is asked for', async () => {
  const game = new TestGame();
  const image = game.engine.stage.addChild(new Image());
  for (const ask of [() => image.loadByURL(ICON), () => image.loadByURL(ICON)]) {
    let width = 0;
    // The listener must be there before the request: in the second round the image has its picture
    // already, so `loadByURL` sends the event before it returns.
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
  // The text may be decoded only after the icon is there. This wait gives it time to arrive; since
  // `loadByURL` emptied `gBase64`, it must not replace the icon.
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
  // The late picture was registered with a use count of 0. Twice 300,000 ms is well past the age
  // at which `checkGC` releases it.
  game.engine.clock.advance(2 * Image.FAILURE_TIME);
  await game.until(() => !resources.get(ICON), 'the end of the picture');
});

test('a picture that failed is asked for ever more rarely while somebody shows it, and at once when he shows it again', async () => {
  const game = new TestGame();
  collectFaults();
  const asked: string[] = [];
  let isDown = true;
  ResourceManager.getInstance().setFetch(async (url) => {
    asked.push(url);
    return isDown ? new Response(null, { status: 404 }) : fetchContent(url);
  });
  const window = game.engine.stage.addChild(new Container());
  const [icon, part] = [window.addChild(new Image()), window.addChild(new Image())];
  icon.loadByURL(ICON);
  part.source = UrlManager.getPropIconUrl(100003);
  const asksWithin = async (seconds: number) => {
    await game.run(1000 * seconds);
    return asked.splice(0).length;
  };
  // Requests of both images are counted, so 6 and then 2 in equal spans of 20 seconds show the
  // pauses growing.
  expect([await asksWithin(20), await asksWithin(20)]).toEqual([6, 2]);
  window.removeFromParent();
  expect(await asksWithin(300)).toBe(0);
  isDown = false;
  game.engine.stage.addChild(window);
  await game.run(100);
  expect([icon, part].every(({ width }) => width > 1)).toBe(true);
});
