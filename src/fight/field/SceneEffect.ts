import type { DisplayObject } from '#engine/display/DisplayObject';
import { Effect } from '#ui/effect/Effect';
import { FightManager } from '../data/FightManager';
import { HeldEffects } from './HeldEffects';

/** Stands over the lower edge of the screen, wherever its record puts it. */
const FOREGROUND_FIRE = 1507;

/** What burns and drifts on a battle's background. Weather doesn't hurry with the fight. */
export class SceneEffect {
  private readonly shown = new HeldEffects();

  /** The foreground begins in the middle of the screen's lower edge. */
  constructor(
    private readonly background: DisplayObject,
    private readonly foreground: DisplayObject,
  ) {}

  show(mapId: number): void {
    this.remove();
    for (const [index, { effectId, x, y }] of FightManager.getInstance().getSceneEffectData(mapId).entries()) {
      const effect = Effect.createEffect(effectId);
      effect.randomStartFrame = true;
      if (effectId !== FOREGROUND_FIRE) this.shown.show(index, effect, x, y, this.background);
      else this.shown.show(index, effect, -20, -150, this.foreground);
    }
  }

  remove(): void {
    this.shown.clear();
  }
}
