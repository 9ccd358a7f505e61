import { ExtensionType, extensions, TextureSource } from 'pixi.js';

/**
 * A page of a `GlyphAtlas`. It is only on the graphics card. White characters need only two bytes for each pixel, and
 * coloured ones four.
 */
export class GlyphPage extends TextureSource {
  override uploadMethodId = 'glyphs';

  constructor(
    size: number,
    private readonly inColour: boolean,
  ) {
    super({ width: size, height: size, label: 'glyphs', format: inColour ? 'rgba8unorm' : 'rg8unorm' });
  }

  /** The format of the pixels. Of all formats with two bytes, only this one is shown as white by all shaders. */
  layoutFor({ RGBA, LUMINANCE_ALPHA }: WebGLRenderingContextBase): number {
    return this.inColour ? RGBA : LUMINANCE_ALPHA;
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'glyphs' },
  id: 'glyphs',
  upload(page: GlyphPage, _: unknown, gl: WebGLRenderingContext): void {
    const layout = page.layoutFor(gl);
    gl.texImage2D(gl.TEXTURE_2D, 0, layout, page.width, page.height, 0, layout, gl.UNSIGNED_BYTE, null);
  },
});
