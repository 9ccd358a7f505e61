/*
 * Checks the order, identity and timing rules of listeners through the public methods of a
 * dispatcher. Each test logs calls in `heard` and compares the whole log, so a missing, doubled or
 * misplaced call shows up. Errors thrown by listeners end up in `faults`, which is collected anew
 * for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { collectFaults } from '#test/faults';
import type { EngineEvent } from './EngineEvent';
import { EventDispatcher } from './EventDispatcher';

let faults: unknown[];
beforeEach(() => {
  faults = collectFaults();
});

test('listeners run by priority, then in order, once for each type, function and owner', () => {
  const heard: string[] = [];
  const bus = new EventDispatcher();
  const owner = { name: 'owner' };
  function late(this: { name: string } | undefined, event: EngineEvent) {
    heard.push(`${this?.name ?? 'nobody'} ${event.data}`);
  }
  bus.once('a', late, owner);
  // The same listener and owner as above, so no second entry is made. It only clears `once`, which
  // is why `owner 8` is still heard below.
  bus.addEventListener('a', late, owner);
  bus.addEventListener('a', late);
  bus.addEventListener('a', () => heard.push('first'), null, false, 5);
  bus.dispatchEventWith('a', false, 7);
  expect(heard.splice(0)).toEqual(['first', 'owner 7', 'nobody 7']);
  bus.dispatchEventWith('a', false, 8);
  expect(heard).toEqual(['first', 'owner 8', 'nobody 8']);
});

test('listeners may come, go and throw while an event is delivered', () => {
  const heard: string[] = [];
  const bus = new EventDispatcher();
  const removed = () => heard.push('removed');
  bus.once('a', () => {
    heard.push('once');
    bus.removeEventListener('a', removed);
    bus.addEventListener('a', () => heard.push('new'));
    // This inner delivery already uses the new list and logs `last` and `new`. The outer one goes
    // on with its old list, skips `removed` and logs `last` again.
    bus.dispatchEventWith('a');
    throw new Error('broken');
  });
  bus.addEventListener('a', removed);
  bus.addEventListener('a', () => heard.push('last'));
  bus.dispatchEventWith('a');
  expect(heard).toEqual(['once', 'last', 'new', 'last']);
  expect(faults).toHaveLength(1);
});
