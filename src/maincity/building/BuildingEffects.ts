/*
 * Draws effects at the fixed spots in its tables. `showAmbient` and `burning` remember what they
 * started, so repeated calls don't stack a second copy. `clear` resets both and has to run before
 * another building's row is shown, since `showAmbient` does nothing while the old effects are
 * kept.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Container } from '#engine/display/Container';
import { Effect } from '#ui/effect/Effect';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import { MainCityEffect } from '../decor/MainCityEffect';

type Spot = readonly [effectId: number, x: number, y: number, scale?: number];
type Spots = Readonly<Record<number, readonly Spot[] | undefined>>;

const BY_PICTURE: Spots = {
  [MainCityMapId.PRODUCE_STONE]: [
    [1535, 76, 47],
    [1536, 114, 2],
  ],
};
const BY_BUILDING: Spots = {
  [MainCityMapId.FORGE]: [[1522, 366, 128]],
  [MainCityMapId.EXPEDITION]: [[1539, 170, 160, 1.4]],
};
const FIRE: Spot = [1508, 200, 100];
const FLOURISH = 1560;

/**
 * The animated effects on a building: those that always play, the fire of a damaged wall, and the light of a new level.
 */
export class BuildingEffects extends Container {
  private ambient: MainCityEffect[] = [];
  private fire: MainCityEffect | null = null;

  get burning(): boolean {
    return this.fire !== null;
  }

  set burning(on: boolean) {
    if (on === this.burning) return;
    this.fire?.reset();
    this.fire = on ? this.play(FIRE) : null;
  }

  showAmbient({ id, pic }: MainCityMapConfigVo): void {
    // The picture's entry wins over the building's. A building in neither table gets an empty
    // list.
    if (!this.ambient.length) this.ambient = (BY_PICTURE[pic] ?? BY_BUILDING[id] ?? []).map(this.play, this);
  }

  /** Shows the light of a new level. It plays once and removes itself. */
  flourish({ picW, picH }: MainCityMapConfigVo): void {
    const effect = Effect.createEffect(FLOURISH);
    effect.needPlay = true;
    // The size follows the picture's width within 1 to 2: 240 gives 1, 450 gives 1.5, 900 gives 2.
    effect.customScaleX = effect.customScaleY = Math.min(2, Math.max(1, picW / 300));
    effect.showEffect(picW / 2, picH / 2, this);
  }

  clear(): void {
    // `splice(0)` empties the list while handing over its effects, so the next `showAmbient` can
    // start again.
    for (const effect of this.ambient.splice(0)) effect.reset();
    this.burning = false;
  }

  private play([effectId, x, y, scale = 1]: Spot): MainCityEffect {
    const effect = MainCityEffect.createEffect(effectId);
    effect.scaleX = effect.scaleY = scale;
    effect.showEffect(x, y, this);
    return effect;
  }
}
