import type { DisplayObject } from '#engine/display/DisplayObject';
import { BaseQuake } from './BaseQuake';

/** A shake in random directions. */
export class QuakeCtrl extends BaseQuake {
  private gNumberensity_x = 0;
  private gNumberensity_y = 0;

  /**
   * Sets the shake. The intensity in pixels is used for both axes; with 0, each has its own. The update function is
   * called after each step.
   */
  setData(
    target: DisplayObject,
    intensity = 10,
    seconds = 1,
    speed = 1,
    intensityX = 0,
    intensityY = 0,
    update: (() => void) | null = null,
    updateOwner: unknown = null,
  ): void {
    this.gNumberensity_x = intensity || intensityX;
    this.gNumberensity_y = intensity || intensityY;
    this.init(target, seconds, speed, update, updateOwner);
  }

  stpoQuake(): void {
    this.stopQuake();
  }

  protected move(): void {
    this.target.position.set(
      this.gOX + (Math.random() - 0.5) * this.gNumberensity_x,
      this.gOY + (Math.random() - 0.5) * this.gNumberensity_y,
    );
  }
}
