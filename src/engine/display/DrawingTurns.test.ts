/*
 * Runs one sequence of frames through a single `DrawingTurns`, which counts between calls.
 */
import { expect, test } from 'vitest';
import { DrawingTurns } from './DrawingTurns';

test('a frame that brought a window is drawn a frame later, and two of three are drawn whatever comes', () => {
  const turns = new DrawingTurns();
  // The fifth frame can wait, since two were drawn after the second.
  const drawn = [0, 200, 0, 30, 200, 200, 200, 200].map((newcomers) => turns.isDue(newcomers));
  expect(drawn).toEqual([true, false, true, true, false, true, true, false]);
});
