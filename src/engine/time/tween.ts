import { reportFault } from '../base/fault';
import { Clock } from './Clock';
import { type Easing, ease } from './ease';
import { type Callback, guarded } from './guarded';

export interface TweenOptions {
  /** The clock of the tween. The default is the engine's clock. */
  clock?: Clock;
  /** Whether the tween begins again after the last step. Each round has the same start values as the first one. */
  loop?: boolean;
  /** Whether other tweens of the target are stopped first. */
  replace?: boolean;
  /** Runs each time the tween has changed values, before a function that was added with `call`. */
  onStep?: () => void;
  /** The `this` of `onStep`. */
  owner?: unknown;
}

/**
 * Numeric properties of a target. TypeScript doesn't check that they are numbers, since a class couldn't tween `this`
 * otherwise.
 */
type TweenValues<T> = { [K in Exclude<keyof T, 'toString'>]?: number };

interface Step {
  readonly duration: number;
  readonly names: readonly string[];
  readonly to: readonly number[];
  readonly ease: Easing;
  /** The start values of the step. Null until it begins for the first time. */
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

/** Stops all tweens of the target, on all clocks. Its values stay as they are. */
export function stopTweens(target: object): void {
  for (const each of [...(running.get(target) ?? NONE)]) each.stop();
}

/**
 * Changes an object in several steps, one after the other. This isn't done by a library, since those can't stop all
 * tweens of an object and don't handle errors in callbacks. Most of this class would be needed anyway.
 */
export class Tween<T extends object = object> {
  private readonly clock: Clock;
  private steps: Step[] = [];
  private at = 0;
  /** The time in milliseconds since the current step began. */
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

  /** Adds a step that changes properties. They begin with the values that they have when the step begins. */
  to(values: TweenValues<T>, duration: number, easing: Easing = ease.linear): this {
    const names = Object.keys(values);
    const to = Object.values(values) as number[];
    return this.add({ ...STEP, duration: Math.max(duration || 0, 0), names, to, ease: easing });
  }

  /** Adds a step that sets properties at once. */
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

  /** Stops the tween and removes its steps. The values stay as they are. The tween can be used again with new steps. */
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
      // The error comes from a setter of the target, and would come again in every frame.
      this.stop();
      reportFault(error, 'tweened property');
    }
  }

  /** Continues the current step. Returns true if it has ended. Then the next step begins with the time that is left. */
  private finishStep(): boolean {
    const step = this.steps[this.at];
    if (!step) return this.restart();
    if ((this.target as { destroyed?: boolean }).destroyed) {
      this.stop();
      return false;
    }
    const over = this.time >= step.duration;
    this.write(step, over ? 1 : this.time / step.duration);
    // A listener to the new value may have stopped the tween.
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
    // If a round takes no time, it isn't repeated within this frame, since that would never end.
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
