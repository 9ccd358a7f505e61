// What else is on the screen: the tutorial never speaks over a curtain, a battle or somebody else's window.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { hitTest } from '#engine/touch/hitTest';
import { FightManager } from '#fight/data/FightManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** From the top down. */
const windowLayers = () => [LayerManager.topPopLayer, LayerManager.subPopLayer, LayerManager.popLayer];

export const isCurtained = (): boolean => LoadingView.isShow || !LoadingSceneView.getInstance().isFinish;
export const isFighting = (): boolean => FightManager.getInstance().isFight;

/** The window, or the show without a frame, that a touch there would go to. */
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

/** Nothing but a scene and the HUD. */
export function isCalm(): boolean {
  if (isCurtained() || isFighting() || PopPanelManager.hasOpenView()) return false;
  const { x, y } = middle();
  return !frontWindow() && !hitTest(LayerManager.alertLayer, x, y);
}

/** Whether the player sees a control, whose place on the stage is given, with nothing in front of it. */
export function isInReach(view: DisplayObject, at: Point): boolean {
  if (at.x < 0 || at.y < 0 || at.x > GameUtil.stageWidth || at.y > GameUtil.stageHeight) return false;
  for (let part: DisplayObject | null = view; part; part = part.parent) if (!part.visible) return false;
  if (!windowLayers().some((layer) => layer.contains(view))) return isCalm();
  return !isCurtained() && (windowAt(at)?.contains(view) ?? true);
}
