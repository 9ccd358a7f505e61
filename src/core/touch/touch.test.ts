/*
 * Sends touches through a stage on which a surface covers a scene with a building, and checks what
 * the scene hears. One `TouchHandler` plays the fingers on the stage, and the `TouchEeventHander`
 * passes what the surface gets on to the scene. Each entry in `heard` names the event and the
 * object it was aimed at.
 */
import { expect, test } from 'vitest';
import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TouchHandler } from '#engine/touch/TouchHandler';
import { TouchEeventHander } from './TouchEeventHander';

test('what lies below a surface gets the touches on it, and no tap out of a touch that was taken away', () => {
  const stage = new Stage(640, 1136);
  const scene = stage.addChild(new Container());
  scene.label = 'scene';
  scene.touchEnabled = true;
  const building = scene.addChild(new Graphics());
  building.rect(0, 0, 100, 100).fill(0);
  building.label = 'building';
  building.touchEnabled = true;
  const surface = stage.addChild(new Graphics());
  surface.rect(0, 0, 640, 1136).fill(0);
  surface.touchEnabled = true;
  const heard: string[] = [];
  const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP } = EngineTouchEvent;
  for (const type of [TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP]) {
    // Events on the building are heard here too, so the label of the target tells whether it or
    // the bare scene was hit.
    scene.addEventListener(type, ({ target }: EngineTouchEvent) => heard.push(`${type} ${target.label}`));
  }
  new TouchEeventHander(scene, surface);
  const fingers = new TouchHandler(stage, 10);

  fingers.touchBegin(50, 50, 1);
  // The building ends at 100, so this second finger hits the scene while the first is still down.
  fingers.touchBegin(300, 300, 2);
  fingers.touchEnd(50, 50, 1);
  fingers.touchMove(310, 300, 2);
  fingers.touchEnd(310, 300, 2);
  expect(heard.splice(0)).toEqual([
    'touchBegin building',
    'touchBegin scene',
    'touchEnd building',
    'touchTap building',
    'touchMove scene',
    'touchEnd scene',
    'touchTap scene',
  ]);
  fingers.touchBegin(50, 50, 1);
  fingers.touchCancel(1);
  // A cancelled touch gives neither an end nor a tap.
  expect(heard).toEqual(['touchBegin building', 'touchCancel building']);
});
