// What else is on the screen. The tutorial has to wait while there is a loading screen, a battle or a window of another
// feature.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { hitTest } from '#engine/touch/hitTest';
import { FightManager } from '#fight/data/FightManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** Sorted from the top layer down. */
const windowLayers = () => [LayerManager.topPopLayer, LayerManager.subPopLayer, LayerManager.popLayer];

export const isCurtained = (): boolean => LoadingView.isShow || !LoadingSceneView.getInstance().isFinish;
export const isFighting = (): boolean => FightManager.getInstance().isFight;

/** The window, or full-screen view, that would get a touch at this point. */
function windowAt({ x, y }: Point): DisplayObject | null {
  for (const layer of windowLayers()) {
    let hit = hitTest(layer, x, y);
    while (hit && hit.parent !== layer) hit = hit.parent;
    if (hit) return hit;
  }
  return null;
}

const middle = (): Point => ({ x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight / 2 });

export const frontWindow = (): DisplayObject | null => windowAt(middle());

/** True if only a scene and the HUD are visible. */
export function isCalm(): boolean {
  if (isCurtained() || isFighting() || PopPanelManager.hasOpenView()) return false;
  const { x, y } = middle();
  return !frontWindow() && !hitTest(LayerManager.alertLayer, x, y);
}

/** Whether the player can see and tap a control. `at` is its place on the stage. */
export function isInReach(view: DisplayObject, at: Point): boolean {
  if (at.x < 0 || at.y < 0 || at.x > GameUtil.stageWidth || at.y > GameUtil.stageHeight) return false;
  for (let part: DisplayObject | null = view; part; part = part.parent) if (!part.visible) return false;
  if (!windowLayers().some((layer) => layer.contains(view))) return isCalm();
  return !isCurtained() && (windowAt(at)?.contains(view) ?? true);
}
