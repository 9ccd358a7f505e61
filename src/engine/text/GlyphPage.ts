import { ExtensionType, extensions, TextureSource } from 'pixi.js';

/** A picture full of characters, which only the graphics card has. White ones need no more than their opacity, twice. */
export class GlyphPage extends TextureSource {
  override uploadMethodId = 'glyphs';

  constructor(
    size: number,
    private readonly inColour: boolean,
  ) {
    super({ width: size, height: size, label: 'glyphs', format: inColour ? 'rgba8unorm' : 'rg8unorm' });
  }

  /** What each pixel has. Of all layouts of two bytes this alone reads as white wherever it is drawn. */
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
