import { Clock } from '#engine/time/Clock';

/** Lets only one tap in a while through, so that a hasty player claims or buys once: `if (guard.pass()) claim();` */
export class TapGuard {
  private free = 0;

  /** The pause in milliseconds. */
  constructor(private readonly pause = 400) {}

  /** Whether a tap would pass now. */
  get isOpen(): boolean {
    return Clock.getInstance().now >= this.free;
  }

  /** Whether the last tap that passed is long enough ago; this one counts from now on. */
  pass(): boolean {
    if (!this.isOpen) return false;
    this.free = Clock.getInstance().now + this.pause;
    return true;
  }
}
