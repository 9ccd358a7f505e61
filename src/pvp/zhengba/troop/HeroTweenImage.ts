/*
 * Shows one picture and runs an endless tween on its vertical scale from `active` until
 * `deActive`. The tween belongs to the `Image` and not to what it has loaded, so `loadByURL`
 * leaves it alone, while `reset` ends it.
 */
import { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';

const FEET = { x: 208, y: 447 };
const BREATH = { out: 2200, in: 2500 };

/** A hero's picture that gently grows and shrinks while it is shown. */
export class HeroTweenImage extends BaseContainer {
  private picture: Image;

  protected override configUI(): void {
    this.picture = this.addChild(new Image());
    // Pivot and position are the same point, so the picture isn't shifted, but the feet stay in
    // place while it is scaled.
    this.picture.pivot.set(FEET.x, FEET.y);
    this.picture.position.set(FEET.x, FEET.y);
  }

  override active(): void {
    this.addTween();
  }

  override deActive(): void {
    this.removeTween();
  }

  loadByURL(url: string): void {
    this.picture.loadByURL(url);
  }

  addTween(): void {
    // One round takes 2200 + 2500 + 2200 + 2500 = 9400 milliseconds. It ends at a scale of 1,
    // where the next one begins without a jump.
    tween(this.picture, { loop: true, replace: true })
      .to({ scaleY: 0.99 }, BREATH.out)
      .to({ scaleY: 1.01 }, BREATH.in)
      .to({ scaleY: 0.99 }, BREATH.out)
      .to({ scaleY: 1 }, BREATH.in);
  }

  removeTween(): void {
    stopTweens(this.picture);
    // A stopped tween leaves the scale somewhere between 0.99 and 1.01.
    this.picture.scaleY = 1;
  }

  reset(): void {
    this.picture.reset();
    this.removeTween();
  }
}
