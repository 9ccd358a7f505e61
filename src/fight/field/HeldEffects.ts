import type { DisplayObject } from '#engine/display/DisplayObject';
import { Effect } from '#ui/effect/Effect';

/**
 * Effects that stay until they are removed. An effect that ends by itself is forgotten, since its pool gives it to
 * others.
 */
export class HeldEffects {
  private readonly effects = new Map<number, Effect>();

  has(key: number): boolean {
    return this.effects.has(key);
  }

  show(key: number, effect: Effect, x: number, y: number, parent: DisplayObject): void {
    this.remove(key);
    this.effects.set(key, effect);
    effect.once(Effect.EFFECT_PLAY_END, () => this.effects.delete(key));
    effect.showEffect(x, y, parent);
  }

  remove(key: number): void {
    this.effects.get(key)?.reset();
  }

  clear(): void {
    for (const effect of this.effects.values()) effect.reset();
  }
}
