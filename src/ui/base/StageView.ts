import { GameUtil } from '#core/util/GameUtil';
import { BaseContainer } from './BaseContainer';

/** A view that fills the screen; its skin's anchors do the rest. */
export class StageView extends BaseContainer {
  override fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight;
  }
}
