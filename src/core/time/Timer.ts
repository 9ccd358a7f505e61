import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { Entries, type Entry } from './Entries';

/** Every callback is given false, then the extra values of its registration in one list. */
type TimerCallback<Extras extends unknown[]> = (always: false, extras: Extras) => void;

interface TimerVo extends Entry {
  /** Milliseconds from one call to the next. */
  readonly period: number;
  due: number;
}

/** Less than any delay, more than a frame is early or late. */
const UNEVEN = 100;
/** The rest of a tick's calls come in the next frames: each writes texts, and all at once would hold up that picture. */
const CALLS_A_FRAME = 6;

/** The clock of countdowns, retries and heartbeats: all of them wait for one tick, and count their delays in ticks. */
export class Timer {
  /** Milliseconds from tick to tick. */
  static readonly DELAY = 500;

  private readonly entries = new Entries<TimerVo>();
  private readonly clock = Clock.getInstance();
  private ahead = 0;
  private resumed = false;
  private ticked = 0;
  private late = 0;
  /** What the last tick still has to call, and how often. */
  private readonly waiting: { readonly entry: TimerVo; readonly calls: number }[] = [];

  constructor() {
    this.clock.setInterval(this.tick, this, Timer.DELAY);
  }

  static getInstance(): Timer {
    return single(Timer);
  }

  /**
   * Milliseconds by which the call that is being made comes after its tick, else 0. Without them a countdown whose
   * frame changes would jump by two seconds or stand still, and two to the same moment would differ.
   */
  get lateness(): number {
    return this.late;
  }

  static readonly add: Timer['add'] = (...args) => Timer.getInstance().add(...args);
  static readonly remove: Timer['remove'] = (...args) => Timer.getInstance().remove(...args);

  /**
   * Calls back every `delay` ticks (2 are a second, fractions are allowed), `repeat` times or, with 0, until
   * removed; `overBack` follows the last call. The same owner and callback again begin anew.
   */
  add<Extras extends unknown[]>(
    delay: number,
    repeat: number,
    owner: unknown,
    callBack: TimerCallback<Extras>,
    overBack: TimerCallback<Extras> | null = null,
    ...extras: Extras
  ): void {
    // A delay that came out as nothing would never let the tick end.
    const period = (delay > 0 ? delay : 1) * Timer.DELAY;
    const due = this.now + period;
    this.entries.add({ owner, callBack, overBack, args: [false, extras], repeat, period, due, removed: false });
  }

  /** Ends it without a call of `overBack`. */
  remove(owner: unknown, callBack: TimerCallback<never>): void {
    this.entries.remove(owner, callBack);
  }

  /** Changes nothing: where the app goes on in the background, the heartbeat has to go on too. */
  onTimerPause(): void {}

  /** Says that the player is back: what was due many times meanwhile is called once. */
  onTimerResume(): void {
    this.resumed = true;
  }

  private tick(): void {
    // Where the app goes on in the background, there may be no frame between two ticks.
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
   * The engine's reading, made even. Ticks come with frames, some milliseconds early or late, and a countdown
   * that began in one would now and then have to wait for another tick.
   */
  private get now(): number {
    const { now, ran } = this.clock;
    if (Math.abs(now - ran - this.ahead) > UNEVEN) this.ahead = now - ran;
    return ran + this.ahead;
  }
}
