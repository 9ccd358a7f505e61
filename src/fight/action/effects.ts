import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import { EffectManager } from '#ui/effect/EffectManager';
import { FightLayerManager } from '../field/FightLayerManager';
import { clipFiles } from '../field/FightLoader';
import { FightEffect } from '../time/FightEffect';

/** Shown on each soldier of a squad that casts a skill without leaving its place. */
export const WIND_UP_EFFECT = 1104;

/** Effects that don't belong to a skill. */
export const FieldEffect = { RAGE: 21121, REBOUND: 21122, TRANSFER: 21123, ENTRANCE: 21124 } as const;

export interface EffectLook {
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly angle?: number;
}

/** Shows an effect that plays once and then removes itself. */
export function showFieldEffect(id: number, { x, y }: Point, { scaleX = 1, scaleY = 1, angle = 0 }: EffectLook = {}) {
  const effect = FightEffect.createFightEffect(id);
  effect.setScaleX(scaleX);
  effect.setScaleY(scaleY);
  effect.angle = angle;
  // In a long fight the cache may have dropped the effect's files. Then it is shown once they are loaded again.
  effect.needPlay = true;
  effect.showEffect(x, y, FightLayerManager.effectLayer, -1, noMore);
}

/** An effect with an end function plays once, even if its row says that it loops. */
function noMore(): void {}

export function effectFiles(id: number): string[] {
  const src = EffectManager.getEffectConfigVo(id)?.src;
  return src ? clipFiles(UrlManager.getEffectURL(src)) : [];
}
