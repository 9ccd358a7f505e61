import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens, type Tween, type TweenOptions, tween } from '#engine/time/tween';
import { Effect } from '#ui/effect/Effect';

/** All that a show has set going, so that it can be broken off at any moment. */
export class Cues {
  private readonly moved = new Set<object>();
  private readonly effects = new Set<Effect>();

  move<T extends object>(target: T, options?: TweenOptions): Tween<T> {
    this.moved.add(target);
    return tween(target, options);
  }

  after(delay: number, callback: () => void): void {
    this.move({}).wait(delay).call(callback);
  }

  play(effectId: number, parent: DisplayObject, x: number, y: number, scaleX = 1, scaleY = Math.abs(scaleX)): void {
    const effect = Effect.createEffect(effectId);
    this.effects.add(effect);
    // One that has played is back in its pool, and may be somebody else's by the time that the show ends.
    effect.once(Effect.EFFECT_PLAY_END, () => this.effects.delete(effect));
    effect.customScaleX = scaleX;
    effect.customScaleY = scaleY;
    effect.showEffect(x, y, parent);
  }

  stop(): void {
    for (const target of this.moved) stopTweens(target);
    this.moved.clear();
    for (const effect of [...this.effects]) effect.reset();
  }
}

/** The values of a tween that scales both ways alike. */
export const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
