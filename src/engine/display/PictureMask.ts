import { AlphaMask, type Container as PixiContainer } from 'pixi.js';

/**
 * Masks with a picture, soft edges included. PixiJS takes such a mask straight from its texture and so misses
 * that the picture may be stretched or sliced; here it is drawn first, as it is.
 */
export class PictureMask extends AlphaMask {
  override init(mask: PixiContainer): void {
    super.init(mask);
    this.renderMaskToTexture = true;
    mask.renderable = true;
    mask.includeInBuild = false;
  }

  override reset(): void {
    this.mask.includeInBuild = true;
    super.reset();
  }
}
