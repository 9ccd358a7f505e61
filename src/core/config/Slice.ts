import { Clock } from '#engine/time/Clock';

/**
 * The longest time in milliseconds for which work blocks the thread, and the pause after that, in which frames can be
 * drawn.
 */
const LONGEST = 30;
const PAUSE = 34;

/** Divides long work into short parts. The work has to call `next` before each step. */
export class Slice {
  private readonly clock = Clock.getInstance();
  private start = this.clock.now;

  /** `again` is called each time that the work goes on after a pause. */
  constructor(private readonly again: () => void) {}

  /** Returns at once if there is time left, or else after a pause. */
  async next(): Promise<void> {
    if (this.clock.now - this.start < LONGEST) return;
    await this.pause(PAUSE);
    this.again();
  }

  /** Pauses the work so that frames can be drawn. */
  async pause(milliseconds: number): Promise<void> {
    // The clock's timers count from the last frame, which was before this work. So the time of the work is added.
    const wait = this.clock.now - this.start + milliseconds;
    await new Promise<void>((go) => this.clock.setTimeout(go, null, wait));
    this.start = this.clock.now;
  }
}
