/*
 * Draws one box, with its picture offset within the cell and chosen by the cell's type.
 */
import { Image } from '#core/picture/Image';
import { stopTweens } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';

const FIRE = 2;

/** A box on the board. */
export class MiniGameBoxItem extends BaseContainer {
  private gPicture: Image;

  protected override configUI(): void {
    this.gPicture = this.addChild(new Image());
    this.gPicture.position.set(7, 20);
  }

  set type(value: number) {
    this.gPicture.source = value === FIRE ? 'miniGame_json.firebox_png' : 'miniGame_json.box_png';
  }

  reset(): void {
    this.removeFromParent();
    this.gPicture.reset();
  }

  /**
   * Also ends a push that is still running, so that its callback can't start the figure's walk
   * afterwards.
   */
  override deActive(): void {
    super.deActive();
    stopTweens(this);
  }
}
