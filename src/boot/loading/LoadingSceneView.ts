import { LayerManager } from '#core/app/LayerManager';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { UIManager } from '#ui/widget/UIManager';

const CLOSE_TIME = 300;

/**
 * The curtain between two scenes. `show` closes it; the new scene is built once `EVENT_OPEN_COMPLETE` says that it
 * covers the screen, and `setResIsLoadComplete` opens it again.
 */
export class LoadingSceneView extends Container {
  /** On the global bus: nothing of the old scene can be seen any more. */
  static readonly EVENT_OPEN_COMPLETE = 'LOADING_SCENE_OPEN_COMPLETE';
  /** On the global bus: the new scene is about to be seen. */
  static readonly EVENT_READY_TO_CLOSE = 'LOADING_SCENE_READY_TO_CLOSE';

  private covering = false;
  private ready = false;

  static getInstance(): LoadingSceneView {
    return single(LoadingSceneView);
  }

  /** No change of scenes is under way. */
  get isFinish(): boolean {
    return this.parent === null;
  }

  show(): void {
    if (!this.isFinish) return;
    this.covering = false;
    this.ready = false;
    this.alpha = 0;
    this.touchEnabled = true;
    if (!this.numChildren) {
      this.addChild(UIManager.creatBlackBg(null, GameUtil.stageWidth, GameUtil.stageHeight, 1)).touchEnabled = true;
    }
    LayerManager.mapLoadingLayer.addChild(this);
    tween(this).to({ alpha: 1 }, CLOSE_TIME).call(this.covered, this);
  }

  /** The new scene can be seen. */
  setResIsLoadComplete(): void {
    this.ready = true;
    if (this.covering) this.open();
  }

  private covered(): void {
    this.covering = true;
    GameDispatcher.getInstance().dispatchEvent(new LumEvent(LoadingSceneView.EVENT_OPEN_COMPLETE));
    if (this.ready) this.open();
  }

  private open(): void {
    this.covering = false;
    GameDispatcher.getInstance().dispatchEvent(new LumEvent(LoadingSceneView.EVENT_READY_TO_CLOSE));
    stopTweens(this);
    tween(this).to({ alpha: 0 }, CLOSE_TIME).call(this.removeFromParent, this);
  }
}
