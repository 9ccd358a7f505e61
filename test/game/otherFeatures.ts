// Replaces the features around the one that is tested.
import { onTestFinished } from 'vitest';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';

/** Answers questions for features that the test lacks, until the test ends or the returned function is called. */
export function answer<T extends object>(questions: T, answers: Partial<T>): () => void {
  // A copy would lack the methods of a class.
  const before = Object.getOwnPropertyDescriptors(questions);
  const undo = () => void Object.defineProperties(questions, before);
  Object.assign(questions, answers);
  onTestFinished(undo);
  return undo;
}

/** Records these events of the bus with their data, and keeps them from all other listeners. */
export function intercept(...types: string[]): [type: string, data: unknown][] {
  const heard: [string, unknown][] = [];
  const note = (event: LumEvent) => {
    heard.push([event.type, event.data]);
    event.stopImmediatePropagation();
  };
  for (const type of types) GameDispatcher.getInstance().addEventListener(type, note, null, false, 100);
  return heard;
}
