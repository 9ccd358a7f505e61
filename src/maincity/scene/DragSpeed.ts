/** Only the last milliseconds of a drag count, so that a finger which has come to rest flings nothing. */
const RECENT = 100;
/** Touches that were held up arrive all at once; no flick is really shorter. */
const SHORTEST = 30;

/** How fast a drag is. Its last step doesn't tell: phones report several in one frame, and none in the next. */
export class DragSpeed {
  private readonly steps: { time: number; dx: number; dy: number }[] = [];
  private since = 0;

  restart(now: number): void {
    this.steps.length = 0;
    this.since = now;
  }

  add(now: number, dx: number, dy: number): void {
    this.forgetOld(now);
    this.steps.push({ time: now, dx, dy });
  }

  /** Pixels a millisecond. */
  at(now: number): { x: number; y: number } {
    this.forgetOld(now);
    const span = Math.max(SHORTEST, Math.min(RECENT, now - this.since));
    const speed = { x: 0, y: 0 };
    for (const { dx, dy } of this.steps) {
      speed.x += dx / span;
      speed.y += dy / span;
    }
    return speed;
  }

  private forgetOld(now: number): void {
    const { steps } = this;
    // A step was made in the time before it is reported.
    while (steps.length && Math.round(now - steps[0].time) >= RECENT) steps.shift();
  }
}
