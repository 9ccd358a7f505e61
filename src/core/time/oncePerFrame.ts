import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';

class Due {
  byOwner = new Map<unknown, Set<() => void>>();

  constructor() {
    Clock.getInstance().addFrame(this.run, this);
  }

  private run(): void {
    const { byOwner } = this;
    if (!byOwner.size) return;
    this.byOwner = new Map();
    for (const [owner, methods] of byOwner) for (const method of methods) guarded(method, owner, [], 'once a frame');
  }
}

/**
 * Runs a method before the next frame is drawn, once however often it is asked for until then: for red dots, which
 * every change of bag or money asks for. Give the method itself; a new arrow function is a new request each time.
 */
export function oncePerFrame(method: () => void, owner?: unknown): void {
  const due = single(Due);
  due.byOwner.set(owner, (due.byOwner.get(owner) ?? new Set<() => void>()).add(method));
}
