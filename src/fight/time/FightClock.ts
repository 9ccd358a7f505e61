import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { type Tween, type TweenOptions, tween } from '#engine/time/tween';
import { FightManager } from '../data/FightManager';

/**
 * The clock for playback time, which runs faster or slower with the fight's speed. Its listeners get playback
 * milliseconds.
 */
export class FightClock extends Clock {
  private readonly manager = FightManager.getInstance();

  constructor() {
    super(Clock.getInstance());
  }

  static override getInstance(): FightClock {
    return single(FightClock);
  }

  override advance(elapsed: number): void {
    this.rate = this.manager.getRate();
    super.advance(elapsed);
  }
}

export const FightTimeOut = {
  setTimeout<A extends unknown[]>(callback: (...args: A) => void, owner: unknown, delay: number, ...args: A): number {
    return FightClock.getInstance().setTimeout(callback, owner, delay, ...args);
  },
  clearTimeout: (id: number): void => FightClock.getInstance().clearTimeout(id),
};

/** Tweens in playback time. `stopTweens` stops them like any other. */
export const FightTween = {
  get<Target extends object>(target: Target, options?: TweenOptions): Tween<Target> {
    return tween(target, { ...options, clock: FightClock.getInstance() });
  },
};
