import { reportFault } from '../base/fault';
import { Clock } from './Clock';
import { type Easing, ease } from './ease';
import { type Callback, guarded } from './guarded';

export interface TweenOptions {
  /** The engine's clock when left out. */
  clock?: Clock;
  /** Begins again after the last step, each round with the values that the first one found. */
  loop?: boolean;
  /** Stops what runs on the target before. */
  replace?: boolean;
  /** Runs whenever the tween has changed values, before a call that follows. */
  onStep?: () => void;
  /** The receiver of `onStep`. */
  owner?: unknown;
}

/** Any numeric properties of a target. Not checked for being numeric, or else a class couldn't tween `this`. */
type TweenValues<T> = { [K in Exclude<keyof T, 'toString'>]?: number };

interface Step {
  readonly duration: number;
  readonly names: readonly string[];
  readonly to: readonly number[];
  readonly ease: Easing;
  /** The values that the step began with; null until it begins for the first time. */
  from: number[] | null;
  readonly callback: Callback | null;
  readonly owner: unknown;
  readonly args: readonly unknown[];
}

const NONE: readonly never[] = [];
const STEP: Step = {
  duration: 0,
  names: NONE,
  to: NONE,
  ease: ease.linear,
  from: null,
  callback: null,
  owner: null,
  args: NONE,
};
const running = new WeakMap<object, Tween[]>();

/** Starts a tween: `tween(icon).to({ y: 10 }, 300, ease.quad.out).call(this.close, this)`. */
export function tween<T extends object>(target: T, options: TweenOptions = {}): Tween<T> {
  if (options.replace) stopTweens(target);
  return new Tween(target, options);
}

/** Stops all tweens of the target, on whatever clock they run; its values stay as they are. */
export function stopTweens(target: object): void {
  for (const each of [...(running.get(target) ?? NONE)]) each.stop();
}

/**
 * Steps that change an object, one after the other. The libraries for it make a tween of every wait and call
 * and know neither targets nor broken callbacks, so the sequence, which is most of the work, would be ours
 * all the same.
 */
export class Tween<T extends object = object> {
  private readonly clock: Clock;
  private steps: Step[] = [];
  private at = 0;
  /** Milliseconds spent in the current step. */
  private time = 0;
  private active = false;
  private paused = false;
  private changed = false;

  constructor(
    private readonly target: T,
    private readonly options: TweenOptions,
  ) {
    this.clock = options.clock ?? Clock.getInstance();
  }

  /** Changes the properties from what they are when the step begins. */
  to(values: TweenValues<T>, duration: number, easing: Easing = ease.linear): this {
    const names = Object.keys(values);
    const to = Object.values(values) as number[];
    return this.add({ ...STEP, duration: Math.max(duration || 0, 0), names, to, ease: easing });
  }

  /** Changes the properties at once. */
  set(values: TweenValues<T>): this {
    return this.to(values, 0);
  }

  wait(duration: number): this {
    return this.to({}, duration);
  }

  call<A extends unknown[]>(callback: (...args: A) => void, owner?: unknown, ...args: A): this {
    return this.add({ ...STEP, callback, owner, args });
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  /** Forgets the steps and leaves the values where they are; a step added later begins anew. */
  stop(): void {
    this.clock.removeFrame(this.advance, this);
    this.end();
  }

  private add(step: Step): this {
    this.steps.push(step);
    if (this.active) return this;
    this.active = true;
    this.clock.addFrame(this.advance, this, this.end);
    const others = running.get(this.target);
    if (others) others.push(this);
    else running.set(this.target, [this]);
    return this;
  }

  private end(): void {
    if (!this.active) return;
    this.active = false;
    this.steps = [];
    this.at = 0;
    this.time = 0;
    const others = running.get(this.target) as Tween[];
    if (others.length > 1) others.splice(others.indexOf(this), 1);
    else running.delete(this.target);
  }

  private advance(elapsed: number): void {
    if (this.paused) return;
    this.time += elapsed;
    try {
      while (this.active && !this.paused && this.finishStep());
      this.announce();
    } catch (error) {
      // Only the target can have failed, and it would fail again in every frame.
      this.stop();
      reportFault(error, 'tweened property');
    }
  }

  /** Moves the current step; true when it is over and the next one has its turn, with the time left over. */
  private finishStep(): boolean {
    const step = this.steps[this.at];
    if (!step) return this.restart();
    if ((this.target as { destroyed?: boolean }).destroyed) {
      this.stop();
      return false;
    }
    const over = this.time >= step.duration;
    this.write(step, over ? 1 : this.time / step.duration);
    // Whoever hears of the new value may have stopped the tween.
    if (!over || this.steps[this.at] !== step) return false;
    this.time -= step.duration;
    this.at++;
    if (step.callback) {
      this.announce();
      guarded(step.callback, step.owner, step.args, 'call of a tween');
    }
    return true;
  }

  private write(step: Step, ratio: number): void {
    const { names, to } = step;
    if (!names.length) return;
    const target = this.target as Record<string, number>;
    step.from ??= names.map((name) => target[name]);
    const part = step.ease(ratio);
    for (let i = 0; i < names.length; i++) {
      const from = step.from[i];
      target[names[i]] = ratio < 1 ? from + (to[i] - from) * part : to[i];
    }
    this.changed = true;
  }

  private restart(): boolean {
    if (!this.options.loop) {
      this.stop();
      return false;
    }
    for (let i = this.steps.length - 1; i >= 0; i--) {
      const { names, from } = this.steps[i];
      for (let n = 0; from && n < names.length; n++) (this.target as Record<string, number>)[names[n]] = from[n];
    }
    this.at = 0;
    // A round that takes no time would never let the frame end.
    if (this.steps.some((step) => step.duration > 0)) return true;
    this.time = 0;
    return false;
  }

  private announce(): void {
    if (!this.changed) return;
    this.changed = false;
    if (this.options.onStep) guarded(this.options.onStep, this.options.owner, NONE, 'step of a tween');
  }
}
