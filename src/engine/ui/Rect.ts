import { Texture } from 'pixi.js';
import { Sprite } from '../display/Sprite';

/**
 * A rectangle with one colour, for lines and simple backgrounds. It is drawn in the same batch as the pictures around
 * it.
 */
export class Rect extends Sprite {
  constructor(color = 0) {
    super(Texture.WHITE);
    this.color = color;
  }

  get color(): number {
    return Number(this.tint);
  }

  set color(value: number) {
    this.tint = value;
  }
}
