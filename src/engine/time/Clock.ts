import { single } from '../base/single';
import { type Callback, guarded } from './guarded';

type FrameCallback = (elapsed: number) => void;

interface Timer {
  readonly handle: number;
  readonly callback: Callback;
  readonly owner: unknown;
  readonly args: readonly unknown[];
  /** Milliseconds between two calls; null calls once. */
  readonly period: number | null;
  due: number;
  /** The turn of the clock in which it was set. */
  setIn: number;
}

interface Frame {
  readonly callback: FrameCallback;
  readonly owner: unknown;
  readonly onClear: (() => void) | undefined;
  removed: boolean;
}

/** Shared by all clocks, so that a handle given to the wrong one clears nothing. */
let lastHandle = 0;

/**
 * Time as one part of the client sees it. What waits on a clock waits in `ran`, the time that the clock has
 * really run; `now` is the reading to compare with dates and deadlines, and never stops.
 */
export class Clock {
  /** How fast this clock runs against the time that it is given; the reading doesn't follow it. */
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

  /** A clock with a parent runs whenever that one runs, for as long as it lives; others are moved by `advance`. */
  constructor(parent?: Clock) {
    if (!parent) return;
    parent.children.push(this);
    this.follow(() => parent.now);
  }

  /** Milliseconds since the start, or since what was set here; they go on while the clock is paused. */
  get now(): number {
    return this.source() + this.ahead;
  }

  /** Sets the reading alone: nothing that waits comes nearer. */
  set now(value: number) {
    this.ahead = value - this.source();
  }

  /** Milliseconds that the clock has run, at its own rate and without its pauses. */
  get ran(): number {
    return this.time;
  }

  get paused(): boolean {
    return !this.running;
  }

  /** Takes the reading from somewhere else from now on, without a jump. */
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

  /** Forgets all that waits on this clock, tweens too. */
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

  /** Calls back once; the handle is never 0. */
  setTimeout<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, delay: number, ...args: A): number {
    return this.addTimer(callback, owner, delay, null, args);
  }

  /** Calls back again and again, at most once a frame; `clearTimeout` ends it. */
  setInterval<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, period: number, ...args: A): number {
    return this.addTimer(callback, owner, period, Math.max(period || 0, 1), args);
  }

  /** An unknown or spent handle is ignored. */
  clearTimeout(handle: number): void {
    const at = this.timers.findIndex((t) => t.handle === handle);
    if (at >= 0) this.timers.splice(at, 1);
  }

  /**
   * Calls back in every frame with the milliseconds since the last one, from the next frame on until removed.
   * `onClear` hears of it when the clock was cleared instead.
   */
  addFrame(callback: FrameCallback, owner?: unknown, onClear?: () => void): void {
    if (!this.findFrame(callback, owner)) this.frames.push({ callback, owner, onClear, removed: false });
  }

  removeFrame(callback: FrameCallback, owner?: unknown): void {
    const frame = this.findFrame(callback, owner);
    if (frame) frame.removed = true;
  }

  /** Moves the clock on by one frame, however long that was. */
  advance(elapsed: number): void {
    this.passed += elapsed;
    if (!this.running) return;
    const step = elapsed * this.rate;
    const { frames } = this;
    // What is added from here on would otherwise be given time that passed before it was there.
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
    // A callback may have paused this clock just now.
    if (this.running) for (const child of this.children) child.advance(step);
  }

  private callTimers(start: number, end: number): void {
    for (let i = 0; this.running && i < this.timers.length && this.timers[i].due <= end; ) {
      const timer = this.timers[i];
      // One that sets itself again would never let the frame end.
      if (timer.setIn === this.turn) {
        i++;
        continue;
      }
      this.timers.splice(i, 1);
      // To the callback it is the moment that it waited for, so that a chain of time-outs doesn't lag behind.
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
    // Not a number counts as 0: in the order of the others it would hold up all that come after it.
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
