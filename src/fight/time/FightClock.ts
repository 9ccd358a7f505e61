import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { type Tween, type TweenOptions, tween } from '#engine/time/tween';
import { FightManager } from '../data/FightManager';

/** Playback time: the engine's, at the speed of the fight. Its frames are given playback milliseconds. */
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

/** `stopTweens` stops these like any other. */
export const FightTween = {
  get<Target extends object>(target: Target, options?: TweenOptions): Tween<Target> {
    return tween(target, { ...options, clock: FightClock.getInstance() });
  },
};
