import { type Container as PixiContainer, Graphics as PixiGraphics } from 'pixi.js';
import { asDisplay, asPixi } from './asDisplay';
import type { Size } from './DisplayObject';

/** Shapes that are drawn with the methods of PixiJS: `graphics.rect(0, 0, 10, 10).fill(0xff0000)`. */
export class Graphics extends asDisplay<Omit<PixiGraphics, keyof PixiContainer>, []>(PixiGraphics) {
  override get contentSize(): Size {
    const { maxX, maxY } = (asPixi(this) as PixiGraphics).bounds;
    return { width: Math.max(0, maxX), height: Math.max(0, maxY) };
  }

  /** PixiJS calls this after each change of the shapes. */
  onViewUpdate(): void {
    Reflect.get(PixiGraphics.prototype, 'onViewUpdate').call(this);
    this.childSizeChanged();
  }
}
