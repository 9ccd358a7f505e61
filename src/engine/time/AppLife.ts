import { single } from '../base/single';
import { EventDispatcher } from '../events/EventDispatcher';
import { Clock } from './Clock';

/** Browsers call no timer of a hidden page more often. */
const PULSE = 1000;

/** Tells when the player leaves the app and when he is back. */
export class AppLife extends EventDispatcher {
  static readonly BACKGROUND = 'background';
  static readonly FOREGROUND = 'foreground';

  private away = false;
  private ahead = 0;
  private asleep = 0;

  static getInstance(): AppLife {
    return single(AppLife);
  }

  /** Whether the player sees something else; setting it tells the listeners. */
  get inBackground(): boolean {
    return this.away;
  }

  set inBackground(value: boolean) {
    if (value === this.away) return;
    this.away = value;
    // The browser's counter stands still while a phone sleeps. The date doesn't, but it can be set, so it is
    // believed only for the time that nobody was there.
    const ahead = Date.now() - performance.now();
    if (value) this.ahead = ahead;
    else this.asleep += Math.max(0, ahead - this.ahead);
    this.dispatchEventWith(value ? AppLife.BACKGROUND : AppLife.FOREGROUND);
  }

  /** Milliseconds that go on whatever the device does. */
  readonly time = (): number => performance.now() + this.asleep;

  /**
   * Follows what the browser says about the page. A hidden one gets no frames, so this moves the clock instead:
   * unless somebody pauses it, the heartbeat goes on and the server keeps the player.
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
