// Stands in for the features around the one that is tested.
import { onTestFinished } from 'vitest';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';

/** Answers for features that aren't there, until the test ends or the function is called that comes back. */
export function answer<T extends object>(questions: T, answers: Partial<T>): () => void {
  const before = { ...questions };
  const undo = () => void Object.assign(questions, before);
  Object.assign(questions, answers);
  onTestFinished(undo);
  return undo;
}

/** Notes these events of the bus with their data, and keeps them from whoever would act on them. */
export function intercept(...types: string[]): [type: string, data: unknown][] {
  const heard: [string, unknown][] = [];
  const note = (event: LumEvent) => {
    heard.push([event.type, event.data]);
    event.stopImmediatePropagation();
  };
  for (const type of types) GameDispatcher.getInstance().addEventListener(type, note, null, false, 100);
  return heard;
}
