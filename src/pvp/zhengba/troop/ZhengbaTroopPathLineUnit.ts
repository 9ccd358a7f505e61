import { ModelConst } from '#core/model/ModelConst';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { mapLayers } from '../map/mapLayers';

const STRIP = { picture: 'zhengba_json.world-img-22_png', width: 512, height: 20 };

/**
 * A row of arrowheads from one of the player's armies to its target. They are placed from the target on, so they don't
 * move while the army walks.
 */
export class ZhengbaTroopPathLineUnit extends Container {
  private readonly shownPart = { x: 0, y: -STRIP.height / 2, width: 0, height: STRIP.height };

  constructor(layer = mapLayers().sceneTroopMoveLineLayer) {
    super();
    this.mask = this.shownPart;
    this.visible = false;
    layer.addChild(this);
  }

  setToPos(x: number, y: number): void {
    this.position.set(x, y);
  }

  setFromPos(x: number, y: number): void {
    const length = Math.hypot(x - this.x, y - this.y);
    this.angle = ModelConst.getRotation(this.x, this.y, x, y);
    this.shownPart.width = length;
    for (let laid = this.numChildren * STRIP.width; laid < length; laid += STRIP.width) {
      this.addChild(new Image(STRIP.picture)).position.set(laid, this.shownPart.y);
    }
  }
}
