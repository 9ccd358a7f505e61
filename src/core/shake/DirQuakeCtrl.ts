import type { DisplayObject } from '#engine/display/DisplayObject';
import { BaseQuake } from './BaseQuake';

/** A shake to and fro along one direction. */
export class DirQuakeCtrl extends BaseQuake {
  private gAngle = 0;
  private gIntensity = 10;
  /** The side of the next step: 1 in the direction of the angle, −1 in the opposite one. */
  private side = 1;

  /**
   * Sets the shake. The angle is in radians, the intensity in pixels from side to side. The update function is called
   * after each step.
   */
  setData(
    target: DisplayObject,
    angle: number,
    intensity = 10,
    seconds = 1,
    speed = 1,
    update: (() => void) | null = null,
    updateOwner: unknown = null,
  ): void {
    this.gAngle = angle;
    this.gIntensity = intensity;
    this.init(target, seconds, speed, update, updateOwner);
  }

  override startQuake(): void {
    this.side = 1;
    super.startQuake();
  }

  protected move(): void {
    const reach = this.side * this.gIntensity * (0.4 + 0.1 * Math.random());
    this.target.position.set(this.gOX + reach * Math.cos(this.gAngle), this.gOY + reach * Math.sin(this.gAngle));
    this.side = -this.side;
  }
}
