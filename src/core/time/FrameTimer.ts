import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Entries, type Entry } from './Entries';

/** A callback gets the extra arguments of its registration as one list. */
type FrameCallback<Extras extends unknown[]> = (extras: Extras) => void;

interface FrameTimerVo extends Entry {
  readonly delay: number;
  /** The number of frames until the next call. */
  counter: number;
}

/**
 * Calls back after a number of frames. There are 30 frames per second, or fewer on a slow phone, which isn't made up
 * for.
 */
export class FrameTimer {
  private readonly entries = new Entries<FrameTimerVo>();

  constructor() {
    Clock.getInstance().addFrame(this.frame, this);
  }

  static getInstance(): FrameTimer {
    return single(FrameTimer);
  }

  static readonly add: FrameTimer['add'] = (...args) => FrameTimer.getInstance().add(...args);
  static readonly remove: FrameTimer['remove'] = (...args) => FrameTimer.getInstance().remove(...args);

  /**
   * Calls back every `delay` frames (1 is the next frame), `repeat` times, or with 0 until it is removed. `overBack` is
   * called after the last call. Adding the same owner and callback again restarts the count.
   */
  add<Extras extends unknown[]>(
    delay: number,
    repeat: number,
    owner: unknown,
    callBack: FrameCallback<Extras>,
    overBack: FrameCallback<Extras> | null = null,
    ...extras: Extras
  ): void {
    const args = [extras];
    this.entries.add({ owner, callBack, overBack, args, repeat, delay, counter: delay, removed: false });
  }

  /** Removes a callback. Without one, removes all callbacks of the owner. */
  remove(owner: unknown, callBack?: FrameCallback<never> | null): void {
    this.entries.remove(owner, callBack);
  }

  private frame(): void {
    // Callbacks that are added during this loop wait for the next frame. Otherwise a callback that always adds itself
    // would make the loop endless.
    for (const entry of this.entries.all) {
      if (entry.removed || --entry.counter > 0) continue;
      entry.counter = entry.delay;
      this.entries.call(entry);
    }
  }
}
