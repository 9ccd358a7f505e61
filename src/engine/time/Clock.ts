import { single } from '../base/single';
import { type Callback, guarded } from './guarded';

type FrameCallback = (elapsed: number) => void;

interface Timer {
  readonly handle: number;
  readonly callback: Callback;
  readonly owner: unknown;
  readonly args: readonly unknown[];
  /** The time in milliseconds between two calls. Null for only one call. */
  readonly period: number | null;
  due: number;
  /** The number of the frame in which the timer was set. */
  setIn: number;
}

interface Frame {
  readonly callback: FrameCallback;
  readonly owner: unknown;
  readonly onClear: (() => void) | undefined;
  removed: boolean;
}

/** All clocks share this number. So if a handle is passed to the wrong clock, no timer is removed by mistake. */
let lastHandle = 0;

/**
 * A clock with timers and frame callbacks. It can be paused, and can run faster or slower. It has two times. `ran` is
 * the time that the clock has really run, and timers depend on it. `now` never stops, and is for comparisons with
 * dates.
 */
export class Clock {
  /** The speed of this clock. 2 means twice as fast. `now` doesn't depend on it. */
  rate = 1;
  private running = true;
  private time = 0;
  private passed = 0;
  private ahead = 0;
  private source: () => number = () => this.passed;
  private turn = 0;
  private timers: Timer[] = [];
  private frames: Frame[] = [];
  private readonly children: Clock[] = [];

  /** The engine's clock. */
  static getInstance(): Clock {
    return single(Clock);
  }

  /** A clock with a parent runs whenever its parent runs. Any other clock has to be moved with `advance`. */
  constructor(parent?: Clock) {
    if (!parent) return;
    parent.children.push(this);
    this.follow(() => parent.now);
  }

  /**
   * The time in milliseconds since the start. It also continues while the clock is paused. It can be set to another
   * value.
   */
  get now(): number {
    return this.source() + this.ahead;
  }

  /** Sets the time without any effect on timers. */
  set now(value: number) {
    this.ahead = value - this.source();
  }

  /** The time in milliseconds that the clock has run, at its own speed and without pauses. */
  get ran(): number {
    return this.time;
  }

  get paused(): boolean {
    return !this.running;
  }

  /** From now on, `now` follows another source. Its current value doesn't change. */
  follow(source: () => number): void {
    const { now } = this;
    this.source = source;
    this.now = now;
  }

  pause(): void {
    this.running = false;
  }

  resume(): void {
    this.running = true;
  }

  /** Removes all timers, frame callbacks and tweens of this clock. */
  clear(): void {
    const { frames } = this;
    this.timers = [];
    this.frames = [];
    for (const frame of frames) {
      if (frame.removed) continue;
      frame.removed = true;
      frame.onClear?.call(frame.owner);
    }
  }

  /** Calls the function once after the delay. Returns a handle for `clearTimeout`, which is never 0. */
  setTimeout<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, delay: number, ...args: A): number {
    return this.addTimer(callback, owner, delay, null, args);
  }

  /** Calls the function repeatedly, at most once a frame. `clearTimeout` stops it. */
  setInterval<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, period: number, ...args: A): number {
    return this.addTimer(callback, owner, period, Math.max(period || 0, 1), args);
  }

  /** Removes a timer. If there is no timer with this handle, nothing happens. */
  clearTimeout(handle: number): void {
    const at = this.timers.findIndex((t) => t.handle === handle);
    if (at >= 0) this.timers.splice(at, 1);
  }

  /**
   * Calls the function in every frame, with the milliseconds since the last frame, until `removeFrame` is called.
   * `onClear` is called if the clock is cleared before that.
   */
  addFrame(callback: FrameCallback, owner?: unknown, onClear?: () => void): void {
    if (!this.findFrame(callback, owner)) this.frames.push({ callback, owner, onClear, removed: false });
  }

  removeFrame(callback: FrameCallback, owner?: unknown): void {
    const frame = this.findFrame(callback, owner);
    if (frame) frame.removed = true;
  }

  /** Moves the clock by one frame of this length in milliseconds. */
  advance(elapsed: number): void {
    this.passed += elapsed;
    if (!this.running) return;
    const step = elapsed * this.rate;
    const { frames } = this;
    // Callbacks that are added during this frame run only from the next one on, since `elapsed` is the time before they
    // were added.
    const count = frames.length;
    const args = [step];
    this.turn++;
    this.callTimers(this.time, this.time + step);
    let removed = 0;
    for (let i = 0; i < count; i++) {
      const frame = frames[i];
      if (!frame.removed && this.running) guarded(frame.callback, frame.owner, args, 'frame callback');
      if (frame.removed) removed++;
    }
    if (removed) this.frames = this.frames.filter((f) => !f.removed);
    // A callback may have paused this clock.
    if (this.running) for (const child of this.children) child.advance(step);
  }

  private callTimers(start: number, end: number): void {
    for (let i = 0; this.running && i < this.timers.length && this.timers[i].due <= end; ) {
      const timer = this.timers[i];
      // A timer that was set in this frame waits for the next one. Otherwise a timer that sets itself again without a
      // delay would never let the frame end.
      if (timer.setIn === this.turn) {
        i++;
        continue;
      }
      this.timers.splice(i, 1);
      // During the callback, the clock shows the exact time for which the timer was set. So several timers in a row
      // don't get later and later.
      this.time = Math.max(timer.due, start);
      if (timer.period) {
        timer.due += timer.period * (Math.floor((end - timer.due) / timer.period) + 1);
        this.insert(timer);
      }
      guarded(timer.callback, timer.owner, timer.args, 'time-out');
      i = 0;
    }
    this.time = end;
  }

  private addTimer(callback: Callback, owner: unknown, delay: number, period: number | null, args: unknown[]): number {
    const handle = ++lastHandle;
    // NaN counts as 0. In the sorted list, a timer with NaN would block all later ones.
    const due = this.time + Math.max(delay || 0, 0);
    this.insert({ handle, callback, owner, args, period, due, setIn: 0 });
    return handle;
  }

  private insert(timer: Timer): void {
    timer.setIn = this.turn;
    let at = this.timers.length;
    while (at > 0 && this.timers[at - 1].due > timer.due) at--;
    this.timers.splice(at, 0, timer);
  }

  private findFrame(callback: FrameCallback, owner: unknown): Frame | undefined {
    return this.frames.find((f) => f.callback === callback && f.owner === owner && !f.removed);
  }
}
