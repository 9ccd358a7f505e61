import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';

/**
 * The kinds of chores, the most urgent first, and up to which millisecond of all their work in a frame each goes on.
 * What is shown costs the renderer as much again; nobody waits for the rest.
 */
const SHARES = { show: 1.2, know: 2, rest: 1 };

/** Does a little of its work, and says whether there is more. */
type Chore = () => boolean;

/**
 * What moving about the world map brings to do: tiles to take in and to show, marches to draw. However much comes at
 * once, no frame gives all of it together more than its share of time, and the next one goes on from there.
 */
export class MapChores {
  private readonly waiting = { show: new Set<Chore>(), know: new Set<Chore>(), rest: new Set<Chore>() };

  static getInstance(): MapChores {
    return single(MapChores);
  }

  add(kind: keyof typeof SHARES, chore: Chore): void {
    this.waiting[kind].add(chore);
    Clock.getInstance().addFrame(this.work, this);
  }

  private work(): void {
    const clock = Clock.getInstance();
    const { show, know, rest } = this.waiting;
    const start = clock.now;
    workOff(show, start + SHARES.show);
    workOff(know, start + SHARES.know);
    workOff(rest, start + SHARES.rest);
    if (!show.size && !know.size && !rest.size) clock.removeFrame(this.work, this);
  }
}

function workOff(waiting: Set<Chore>, end: number): void {
  const clock = Clock.getInstance();
  for (const chore of waiting) {
    if (clock.now >= end) return;
    waiting.delete(chore);
    let hasMore = true;
    while (hasMore && clock.now < end) hasMore = chore();
    // The others have their turn first.
    if (hasMore) waiting.add(chore);
  }
}
