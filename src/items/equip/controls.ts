import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { tutorial } from '#guide/tutorial/tutorial';

/** Has the tutorial point at the middle of a part, in these steps of its stages. */
export function pointAtPart(
  view: DisplayObject,
  steps: Readonly<Record<string, number>>,
  tap: () => void,
  layer = LayerManager.popGuideLayer,
): void {
  for (const [stage, step] of Object.entries(steps)) {
    tutorial.pointAt({ stage, step, view, x: view.width / 2, y: view.height / 2, layer, tap });
  }
}
