/*
 * Uses a small controller that records what it hears to check that each class has one shared
 * instance, and that events pass through the bus in both directions.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Controller } from './Controller';
import { EventName } from './EventName';
import { GameDispatcher } from './GameDispatcher';
import type { LumEvent } from './LumEvent';

class BagController extends Controller {
  heard: unknown[] = [];

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_BAG_VIEW, this.open, this);
  }

  private open(event: LumEvent<number | undefined>): void {
    this.heard.push(event.data);
  }
}

beforeEach(forgetSingles);

test('a controller is one object, hears the bus once, and speaks on it', () => {
  const controller = BagController.getInstance();
  expect(BagController.getInstance()).toBe(controller);
  // The instance belongs to the class on which the method is called, so the base class gets
  // another one.
  expect(Controller.getInstance()).not.toBe(controller);
  controller.init();
  // Adds the same method with the same owner again, which must not make it hear events twice.
  controller.init();
  controller.dispatcherEvent(EventName.OPEN_BAG_VIEW, 3);
  // Sent without data, so the listener records `undefined`.
  GameDispatcher.getInstance().dispatchEventWith(EventName.OPEN_BAG_VIEW);
  expect(controller.heard).toEqual([3, undefined]);
});
