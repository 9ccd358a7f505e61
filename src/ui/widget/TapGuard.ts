import { Clock } from '#engine/time/Clock';

/**
 * Ignores taps that follow too soon after another one, so that a quick player doesn't buy twice: `if (guard.pass())
 * buy();`
 */
export class TapGuard {
  private free = 0;

  /** The pause in milliseconds. */
  constructor(private readonly pause = 400) {}

  /** Whether a tap would pass now. */
  get isOpen(): boolean {
    return Clock.getInstance().now >= this.free;
  }

  /** Whether this tap may be handled. If so, the next ones are ignored for the length of the pause. */
  pass(): boolean {
    if (!this.isOpen) return false;
    this.free = Clock.getInstance().now + this.pause;
    return true;
  }
}
