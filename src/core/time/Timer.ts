import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Entries, type Entry } from './Entries';

/** A callback gets false, and then the extra arguments of its registration as one list. */
type TimerCallback<Extras extends unknown[]> = (always: false, extras: Extras) => void;

interface TimerVo extends Entry {
  /** Milliseconds between two calls. */
  readonly period: number;
  due: number;
}

/**
 * In milliseconds. Frames come early or late by less than this. So if the clock's two times move apart by more, the
 * clock was paused.
 */
const UNEVEN = 100;
/**
 * The highest number of calls in a frame. The others of a tick follow in the next frames, since most of them write
 * texts, and all at once would delay the frame.
 */
const CALLS_A_FRAME = 6;

/** The timer for countdowns, retries and pings. It ticks twice a second, and all delays are counted in ticks. */
export class Timer {
  /** Milliseconds between two ticks. */
  static readonly DELAY = 500;

  private readonly entries = new Entries<TimerVo>();
  private readonly clock = Clock.getInstance();
  private ahead = 0;
  private resumed = false;
  private ticked = 0;
  private late = 0;
  /** The calls of the last tick that are still to be made, with their number. */
  private readonly waiting: { readonly entry: TimerVo; readonly calls: number }[] = [];

  constructor() {
    this.clock.setInterval(this.tick, this, Timer.DELAY);
  }

  static getInstance(): Timer {
    return single(Timer);
  }

  /**
   * How many milliseconds after its tick the present callback is called; 0 outside of callbacks. The server's time is
   * corrected by this. Without it, countdowns would sometimes skip a second or show one twice, and two countdowns to
   * the same time would differ.
   */
  get lateness(): number {
    return this.late;
  }

  static readonly add: Timer['add'] = (...args) => Timer.getInstance().add(...args);
  static readonly remove: Timer['remove'] = (...args) => Timer.getInstance().remove(...args);

  /**
   * Calls back every `delay` ticks, `repeat` times, or with 0 until it is removed. There are 2 ticks per second, and
   * fractions are allowed. `overBack` is called after the last call. Adding the same owner and callback again restarts
   * the count.
   */
  add<Extras extends unknown[]>(
    delay: number,
    repeat: number,
    owner: unknown,
    callBack: TimerCallback<Extras>,
    overBack: TimerCallback<Extras> | null = null,
    ...extras: Extras
  ): void {
    // The delay must be above 0, since the tick would never end otherwise.
    const period = (delay > 0 ? delay : 1) * Timer.DELAY;
    const due = this.now + period;
    this.entries.add({ owner, callBack, overBack, args: [false, extras], repeat, period, due, removed: false });
  }

  /** Removes a callback without calling `overBack`. */
  remove(owner: unknown, callBack: TimerCallback<never>): void {
    this.entries.remove(owner, callBack);
  }

  /** Does nothing. If the app keeps running in the background, the pings have to go on too. */
  onTimerPause(): void {}

  /** Call this when the player is back. Callbacks that were due several times in between are called once. */
  onTimerResume(): void {
    this.resumed = true;
  }

  private tick(): void {
    // The waiting calls of the last tick are made first, since an app in the background may have had no frame since
    // then.
    this.callWaiting(this.waiting.length);
    this.ticked = this.clock.now;
    const { now } = this;
    for (const entry of this.entries.all) {
      if (now < entry.due) continue;
      const missed = Math.max(1, Math.floor((now - entry.due) / entry.period));
      entry.due += missed * entry.period;
      this.waiting.push({ entry, calls: this.resumed ? 1 : missed });
    }
    this.resumed = false;
    this.callSome();
  }

  private callSome(): void {
    this.callWaiting(CALLS_A_FRAME);
    if (this.waiting.length) this.clock.setTimeout(this.callSome, this, 0);
  }

  private callWaiting(count: number): void {
    this.late = this.clock.now - this.ticked;
    for (let { entry, calls } of this.waiting.splice(0, count)) {
      while (calls-- > 0 && !entry.removed && this.entries.call(entry));
    }
    this.late = 0;
  }

  /**
   * The engine's time without small variations. Ticks come together with frames, and so a few milliseconds early or
   * late. Without this correction, a callback would sometimes be called one tick too late.
   */
  private get now(): number {
    const { now, ran } = this.clock;
    if (Math.abs(now - ran - this.ahead) > UNEVEN) this.ahead = now - ran;
    return ran + this.ahead;
  }
}
