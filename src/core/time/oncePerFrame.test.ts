/*
 * Drives the clock by hand to check when requested methods run and when a logout drops them.
 */
import { expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Manager } from '../state/Manager';
import { lastInFrame, oncePerFrame } from './oncePerFrame';

test('a method runs once a frame for each owner, also when it asks for itself', () => {
  forgetSingles();
  const runs: string[] = [];
  function mark(this: string): void {
    runs.push(this);
    if (this === 'bag') oncePerFrame(mark, this);
  }
  // Four requests make two runs, one per owner. The request that 'bag' makes while running goes
  // into a fresh round, so it waits for the second frame.
  for (const owner of ['bag', 'hero', 'bag', 'hero']) oncePerFrame(mark, owner);
  Clock.getInstance().advance(33);
  Clock.getInstance().advance(33);
  expect(runs).toEqual(['bag', 'hero', 'bag']);
});

test('what was asked for before a logout is dropped, and the next player is served', () => {
  forgetSingles();
  const run = vi.fn();
  // Both rounds are tried, since the logout has to empty each of them.
  for (const ask of [oncePerFrame, lastInFrame]) {
    ask(run);
    Manager.forgetPlayer();
    Clock.getInstance().advance(33);
    expect(run).not.toHaveBeenCalled();
  }
  oncePerFrame(run);
  Clock.getInstance().advance(33);
  expect(run).toHaveBeenCalledOnce();
});
