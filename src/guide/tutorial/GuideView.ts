import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BaseContainer } from '#ui/base/BaseContainer';

/** A view of the tutorial that has the whole screen, and all touches, while it is shown. */
export class GuideView extends BaseContainer {
  constructor(skinName?: string) {
    super(skinName);
    this.touchEnabled = this.touchArea = true;
  }

  override active(): void {
    super.active();
    this.listen(LayerManager.stage, EngineEvent.RESIZE, this.fitStage);
    this.fitStage();
  }

  protected fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight;
  }
}
