import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens, type Tween, tween } from '#engine/time/tween';
import { Effect } from '#ui/effect/Effect';

/** The running tweens, timers and effects of an animation, so that all of them can be stopped together. */
export class Cues {
  private readonly moved = new Set<object>();
  private readonly effects = new Set<Effect>();

  move<T extends object>(target: T): Tween<T> {
    this.moved.add(target);
    return tween(target);
  }

  after(delay: number, callback: () => void): void {
    this.move({}).wait(delay).call(callback);
  }

  play(effectId: number, parent: DisplayObject, x: number, y: number, scaleX = 1): void {
    const effect = Effect.createEffect(effectId);
    this.effects.add(effect);
    // An effect that has ended goes back to its pool, and may be in use elsewhere when `stop` is called.
    effect.once(Effect.EFFECT_PLAY_END, () => this.effects.delete(effect));
    effect.customScaleX = scaleX;
    effect.customScaleY = Math.abs(scaleX);
    effect.showEffect(x, y, parent);
  }

  stop(): void {
    for (const target of this.moved) stopTweens(target);
    this.moved.clear();
    for (const effect of [...this.effects]) effect.reset();
  }
}

/** The target values of a tween that scales width and height alike. */
export const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
