import type { DisplayObject } from '#engine/display/DisplayObject';
import { Effect } from '#ui/effect/Effect';
import { FightManager } from '../data/FightManager';
import { HeldEffects } from './HeldEffects';

/** This effect is always shown at the lower edge of the screen, whatever position its record has. */
const FOREGROUND_FIRE = 1507;

/** The animated effects on a battle's background. They don't get faster with the fight. */
export class SceneEffect {
  private readonly shown = new HeldEffects();

  /** The origin of `foreground` is the middle of the screen's lower edge. */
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
