import type { Batch, RenderGroup } from 'pixi.js';
import { Clock } from '../time/Clock';

/** In milliseconds. Views that have been away for longer than this seldom come back. */
const SWEEP_EVERY = 30_000;

/**
 * Frees the memory of render groups that have left the stage. PixiJS keeps the drawing data of a group, and so the
 * whole view, until the group is destroyed. But our views are only dropped and never destroyed. So this class removes
 * the drawing data after a while. If the view comes back, PixiJS creates the data again.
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

  /** Releases the groups that were already away at the last call. */
  private sweep(): void {
    for (const group of this.stale) {
      // A group without instructions was destroyed by its view.
      if (group.instructionSet) release(group);
    }
    this.stale = this.fresh;
    this.fresh = new Set();
  }
}

function release(group: RenderGroup): void {
  const { instructionSet: set, childrenToUpdate } = group;
  // PixiJS keeps the batches to use them for other groups. Until then, they would also keep the pictures of this group.
  for (const batch of set.instructions.slice(0, set.instructionSize) as Partial<Batch>[]) batch.textures?.clear();
  set.destroy();
  set.reset();
  group.structureDidChange = true;
  // These lists may have objects that belong to another window by now. They are removed, since this group would
  // otherwise keep that window in memory.
  Object.assign(group.childrenRenderablesToUpdate, { list: [], index: 0 });
  for (const changed of Object.values(childrenToUpdate)) {
    changed.list = changed.list.slice(0, changed.index).filter((child) => child.parentRenderGroup === group);
    changed.index = changed.list.length;
  }
}
