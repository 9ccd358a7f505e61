import { onTestFinished } from 'vitest';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ListenerTable } from '#engine/events/ListenerTable';
import type { TestGame } from './TestGame';

type Change = (this: ListenerTable, type: string, ...rest: unknown[]) => void;

/**
 * Returns a function that counts the objects on the stage, the listeners, and the timers and frame callbacks. A view
 * that was opened and closed again must not change these numbers. Listeners are counted from now on.
 */
export function countHeld({ engine }: TestGame): () => { objects: number; listeners: number; waiting: number } {
  let listeners = 0;
  const table = ListenerTable.prototype as unknown as { add: Change; take: Change };
  const { add, take } = table;
  table.add = function (type, ...rest) {
    const before = this.listFor(type)?.length ?? 0;
    add.call(this, type, ...rest);
    listeners += (this.listFor(type)?.length ?? 0) - before;
  };
  table.take = function (type, ...rest) {
    take.call(this, type, ...rest);
    listeners--;
  };
  onTestFinished(() => {
    Object.assign(table, { add, take });
  });
  const clock = engine.clock as unknown as { timers: unknown[]; frames: { removed: boolean }[] };
  const size = (object: DisplayObject): number => object.children.reduce((sum, child) => sum + size(child), 1);
  return () => ({
    objects: size(engine.stage),
    listeners,
    waiting: clock.timers.length + clock.frames.filter(({ removed }) => !removed).length,
  });
}
