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

/** One step of the mouse wheel changes the size by about a tenth. */
const WHEEL_ZOOM = 0.001;

/** The root of everything that the game draws, with all its layers. */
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
      // The area of the device's status bar stays black behind windows.
      if (name === 'popGuideLayer') this.addTopMask();
    }
    this.once(EngineEvent.ADDED_TO_STAGE, this.findStage, this);
  }

  /** Sends the zoom factor to the scene. Above 1 it zooms in, below 1 it zooms out. */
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
