import { Clock } from '#engine/time/Clock';

/** Milliseconds for which work holds the thread, and for which it then leaves it to the frames. */
const LONGEST = 30;
const PAUSE = 34;

/** Cuts long work short: whoever does it asks here before each step. */
export class Slice {
  private readonly clock = Clock.getInstance();
  private start = this.clock.now;

  /** `again` is called when work goes on after a pause. */
  constructor(private readonly again: () => void) {}

  /** Comes back at once while there is time left, else after a pause. */
  async next(): Promise<void> {
    if (this.clock.now - this.start < LONGEST) return;
    await this.pause(PAUSE);
    this.again();
  }

  /** Lets frames be drawn, and begins another slice. */
  async pause(milliseconds: number): Promise<void> {
    // What waits on the clock waits from the last frame on, which was before the work.
    const wait = this.clock.now - this.start + milliseconds;
    await new Promise<void>((go) => this.clock.setTimeout(go, null, wait));
    this.start = this.clock.now;
  }
}
