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

  /**
   * Whether this tap may be handled. If so, the next ones are ignored for the length of the pause. `at` is when the
   * finger touched the screen. Without it, a tap counts from now, although the game may have been busy since.
   */
  pass(at = Clock.getInstance().now): boolean {
    if (at < this.free) return false;
    this.free = at + this.pause;
    return true;
  }
}
