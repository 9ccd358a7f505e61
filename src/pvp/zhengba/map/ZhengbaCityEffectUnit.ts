/*
 * Holds the wanted effects beside the started ones, and the number of started ones is the index of
 * the next to start. The position is read when an effect starts, so it must be set before.
 */
import { FrameTimer } from '#core/time/FrameTimer';
import { Effect } from '#ui/effect/Effect';
import type { ZhengbaSceneEffectCfgVo } from '../data/configs';
import { mapLayers } from './mapLayers';

/** The smoke and fire of one city. One effect is started per frame. */
export class ZhengbaCityEffectUnit {
  private x = 0;
  private y = 0;
  private wanted: readonly ZhengbaSceneEffectCfgVo[] = [];
  private readonly effects: Effect[] = [];

  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  setEffect(list?: readonly ZhengbaSceneEffectCfgVo[] | null): void {
    // Compared by reference, so repeated updates with the same config list don't restart the
    // effects.
    if (list === this.wanted) return;
    this.clean();
    this.wanted = list ?? [];
    this.show();
  }

  show(): void {
    const missing = this.wanted.length - this.effects.length;
    if (missing > 0) FrameTimer.add(1, missing, this, this.create);
  }

  clean(): void {
    // The timer has to stop before the list is emptied, or `create` would read an entry that
    // doesn't exist.
    FrameTimer.remove(this);
    this.wanted = [];
    for (const effect of this.effects.splice(0)) effect.reset();
  }

  private create(): void {
    const { effectId, posX, posY } = this.wanted[this.effects.length];
    const effect = Effect.createEffect(effectId);
    effect.showEffect(this.x + posX, this.y + posY, mapLayers().sceneEffectLayer);
    this.effects.push(effect);
  }
}
