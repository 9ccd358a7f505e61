import { AlphaMask, type Container as PixiContainer } from 'pixi.js';

/**
 * A mask that is a picture, which can have soft edges. PixiJS would use the texture of the picture directly, and ignore
 * that the picture may be stretched or nine-sliced. This class draws the picture first and uses the result.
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
