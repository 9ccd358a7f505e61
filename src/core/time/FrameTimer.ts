import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Entries, type Entry } from './Entries';

/** Every callback is given the extra values of its registration in one list. */
type FrameCallback<Extras extends unknown[]> = (extras: Extras) => void;

interface FrameTimerVo extends Entry {
  readonly delay: number;
  /** Frames until the next call. */
  counter: number;
}

/** Calls back with the frames, of which there are 30 a second; a slow phone has fewer, and nothing catches up. */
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
   * Calls back every `delay` frames (1 is the next one), `repeat` times or, with 0, until removed; `overBack`
   * follows the last call. The same owner and callback again begin anew.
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

  /** Without a callback it ends all that the owner has registered. */
  remove(owner: unknown, callBack?: FrameCallback<never> | null): void {
    this.entries.remove(owner, callBack);
  }

  private frame(): void {
    // What callbacks register now waits for the next frame: one that always does would never let this one end.
    for (const entry of this.entries.all) {
      if (entry.removed || --entry.counter > 0) continue;
      entry.counter = entry.delay;
      this.entries.call(entry);
    }
  }
}
