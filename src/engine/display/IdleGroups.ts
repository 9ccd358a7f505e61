import type { Batch, RenderGroup } from 'pixi.js';
import { Clock } from '../time/Clock';

/** Milliseconds; what has been away for longer hardly comes back. */
const SWEEP_EVERY = 30_000;

/**
 * The render groups that have left the stage. PixiJS keeps what it draws a group from, and with that the whole view,
 * until somebody destroys the group; views are just dropped. So here a group that stays away gives all of it back, and
 * is built anew if it does return.
 */
export class IdleGroups {
  private fresh = new Set<RenderGroup>();
  private stale = new Set<RenderGroup>();

  constructor() {
    Clock.getInstance().setInterval(this.sweep, this, SWEEP_EVERY);
  }

  add(group: RenderGroup): void {
    this.fresh.add(group);
  }

  delete(group: RenderGroup): void {
    this.fresh.delete(group);
    this.stale.delete(group);
  }

  /** Releases those that have been away since the last time. */
  private sweep(): void {
    for (const group of this.stale) {
      // Some views do destroy a part that they have taken off.
      if (group.instructionSet) release(group);
    }
    this.stale = this.fresh;
    this.fresh = new Set();
  }
}

function release(group: RenderGroup): void {
  const { instructionSet: set, childrenToUpdate } = group;
  // PixiJS uses a group's batches again for others, and would keep the pictures of this one until then.
  for (const batch of set.instructions.slice(0, set.instructionSize) as Partial<Batch>[]) batch.textures?.clear();
  set.destroy();
  set.reset();
  group.structureDidChange = true;
  // What had still to be drawn anew may hang in another window by now, which must not live as long as this one.
  Object.assign(group.childrenRenderablesToUpdate, { list: [], index: 0 });
  for (const changed of Object.values(childrenToUpdate)) {
    changed.list = changed.list.slice(0, changed.index).filter((child) => child.parentRenderGroup === group);
    changed.index = changed.list.length;
  }
}
