import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';

/** Has the tutorial's finger point at the middle of a control, at any of these steps. */
export function pointAt(
  view: DisplayObject,
  steps: readonly GuidePlace[],
  tap: () => void,
  layer = LayerManager.guideLayer,
): void {
  for (const [stage, step] of steps)
    tutorial.pointAt({ stage, step, view, x: view.width / 2, y: view.height / 2, layer, tap });
}
