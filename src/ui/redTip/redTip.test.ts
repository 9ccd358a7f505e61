/*
 * Checks that a holder changes an object's dot instead of adding another, and that it can be used
 * again after `dispose`.
 */
import { expect, test } from 'vitest';
import { Container } from '#engine/display/Container';
import { TestGame } from '#test/game/TestGame';
import { RedTipsHelp } from './RedTipsHelp';

test('each object has one dot, which goes with its holder', () => {
  const { stage } = new TestGame().engine;
  const [icon, tab] = [new Container(), new Container()].map((object) => stage.addChild(object));
  const dots = RedTipsHelp.getSelf();
  dots.showTipIcon(icon, 5, 5);
  dots.showTipIcon(icon, 20, 8, 3);
  dots.showTipIcon(tab);
  expect(icon.children.map(({ x, y }) => [x, y])).toEqual([[20, 8]]);
  dots.hideTipIcon(icon);
  // Hiding a dot that is already gone does nothing.
  dots.hideTipIcon(icon);
  expect([icon.numChildren, tab.numChildren]).toEqual([0, 1]);
  dots.dispose();
  expect(tab.numChildren).toBe(0);

  const next = RedTipsHelp.getSelf();
  // The pool hands out the same holder again, which must have forgotten its old targets.
  expect(next).toBe(dots);
  next.showTipIcon(icon);
  expect([icon.numChildren, tab.numChildren]).toEqual([1, 0]);
});
