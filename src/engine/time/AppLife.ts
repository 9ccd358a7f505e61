import { single } from '../base/single';
import { EventDispatcher } from '../events/EventDispatcher';
import { Clock } from './Clock';

/** In milliseconds. In a hidden page, browsers don't call timers more often than this. */
const PULSE = 1000;

/** Sends events when the player leaves the app and when he comes back. */
export class AppLife extends EventDispatcher {
  static readonly BACKGROUND = 'background';
  static readonly FOREGROUND = 'foreground';

  private away = false;
  private ahead = 0;
  private asleep = 0;

  static getInstance(): AppLife {
    return single(AppLife);
  }

  /** Whether the app is in the background. A new value sends an event. */
  get inBackground(): boolean {
    return this.away;
  }

  set inBackground(value: boolean) {
    if (value === this.away) return;
    this.away = value;
    // `performance.now()` stops while a phone sleeps, so that time is calculated from the date. The player can change
    // the date, so it is used only for the time in the background.
    const ahead = Date.now() - performance.now();
    if (value) this.ahead = ahead;
    else this.asleep += Math.max(0, ahead - this.ahead);
    this.dispatchEventWith(value ? AppLife.BACKGROUND : AppLife.FOREGROUND);
  }

  /** A time in milliseconds that also continues while the device sleeps. */
  readonly time = (): number => performance.now() + this.asleep;

  /**
   * Begins to observe whether the page is visible. A hidden page gets no frames, so a timer moves the clock instead. So
   * the client still sends pings, and the server doesn't disconnect the player, unless the clock is paused.
   */
  watchPage(): void {
    let pulse: ReturnType<typeof setInterval> | undefined;
    document.addEventListener('visibilitychange', () => {
      clearInterval(pulse);
      if (document.hidden) pulse = setInterval(() => Clock.getInstance().advance(PULSE), PULSE);
      this.inBackground = document.hidden;
    });
  }
}
