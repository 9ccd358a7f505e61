import { Texture } from 'pixi.js';
import { Sprite } from '../display/Sprite';

/** A rectangle of one colour: shades, lines, simple backgrounds. Drawn like a picture, so it costs no batch. */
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
