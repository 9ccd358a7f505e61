/**
 * Only the last milliseconds of a drag count. If the finger has stopped before it is lifted, the map doesn't glide on.
 */
const RECENT = 100;
/**
 * The shortest time that is assumed. Delayed touch events may arrive all at once, which would make the drag look much
 * too fast.
 */
const SHORTEST = 30;

/**
 * Measures the speed of a drag. The last step isn't enough for that, since phones report several steps in one frame and
 * none in the next.
 */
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

  /** The speed in pixels per millisecond. */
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
    // A step is reported after it was made, so one that is exactly `RECENT` old doesn't count any more.
    while (steps.length && Math.round(now - steps[0].time) >= RECENT) steps.shift();
  }
}
