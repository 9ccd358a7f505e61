import { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';

const ABOVE = -88;
const DIP = 12;
const TIME = 450;

/** An arrow that moves up and down at the next lamp to light. Place it at the lamp's middle. */
export class ArrowArray extends BaseContainer {
  private gImage: Image;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.touchChildren = false;
    this.gImage = this.addChild(new Image('sevenStar_json.arrow_png'));
    this.gImage.x = -20;
  }

  override active(): void {
    super.active();
    this.gImage.y = ABOVE;
    tween(this.gImage, { loop: true })
      .to({ y: ABOVE + DIP }, TIME)
      .to({ y: ABOVE }, TIME);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gImage);
  }
}
