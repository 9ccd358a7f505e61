import { GameUtil } from '#core/util/GameUtil';
import { BaseContainer } from './BaseContainer';

/** A view that fills the screen. The anchors in its skin place the children. */
export class StageView extends BaseContainer {
  override fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight;
  }
}
