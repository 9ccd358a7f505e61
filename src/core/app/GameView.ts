import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { EngineEvent } from '#engine/events/EngineEvent';
import { EngineWheelEvent } from '#engine/touch/EngineWheelEvent';
import { EventName } from '../bus/EventName';
import { GameDispatcher } from '../bus/GameDispatcher';
import { GameManager } from '../state/GameManager';
import { followStage } from '../util/followStage';
import { GameUtil } from '../util/GameUtil';
import { LAYERS, LayerManager } from './LayerManager';

/** A notch of the wheel changes the size by a tenth. */
const WHEEL_ZOOM = 0.001;

/** All that the game draws, as a stack of layers. */
export class GameView extends Container {
  constructor() {
    super();
    for (const name of LAYERS) {
      const layer = this.addChild(new Container());
      layer.label = name;
      if (name === 'sceneLayer') LayerManager.sceneLayer = layer;
      else LayerManager.setLayer(name, layer);
      if (name === 'sceneLayer' || name === 'sceneDragLayer') {
        layer.addEventListener(EngineWheelEvent.WHEEL, this.zoom, this);
      }
      // What the device keeps for itself stays black below windows.
      if (name === 'popGuideLayer') this.addTopMask();
    }
    this.once(EngineEvent.ADDED_TO_STAGE, this.findStage, this);
  }

  /** Tells the scene how much closer the player wants to see it, or how much less than 1. */
  private zoom({ delta }: EngineWheelEvent): void {
    const factor = Math.exp(-delta * WHEEL_ZOOM);
    GameDispatcher.send(EventName.MOUSEWHEEL_SCALE, factor);
  }

  private addTopMask(): void {
    const mask = this.addChild(new Graphics());
    followStage(mask, () => {
      const { topOffsetY } = GameManager.getInstance();
      mask.clear();
      if (topOffsetY > 0) mask.rect(0, 0, GameUtil.stageWidth, topOffsetY + 2).fill(0);
    });
  }

  private findStage(): void {
    if (this.stage) LayerManager.stage = this.stage;
  }
}
