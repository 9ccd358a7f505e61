// These imports add parts to PixiJS. They have to be loaded before the renderer is created.
import 'pixi.js/filters';
import 'pixi.js/graphics';
// Needed for pages whose security policy forbids `eval`. Without it, nothing would be drawn there.
import 'pixi.js/unsafe-eval';
import './ClipMask';
import './SlicePipe';
import { Texture, type TextureSource, WebGLRenderer } from 'pixi.js';
import '../text/GlyphPage';

/** Creates the renderer for the canvas. It has only the parts of PixiJS that the display objects use. */
export async function makeRenderer(canvas: HTMLCanvasElement): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, antialias: false, backgroundColor: 0, skipExtensionImports: true });
  // PixiJS tests the limits of the graphics card in a loop. If the card is lost during this, the loop never ends.
  renderer.runners.contextChange.remove(renderer.limits);
  surviveLostTextures(renderer);
  passOverEmptyGroups(renderer);
  return renderer;
}

/**
 * Makes pictures with a destroyed texture draw nothing. By default, PixiJS throws an error in every frame then, so a
 * picture that was released too early would stop the game.
 */
function surviveLostTextures({ texture }: WebGLRenderer): void {
  const bind = texture.bind.bind(texture);
  texture.bind = (bound: Texture | TextureSource, location) =>
    bind(bound.source?.destroyed ? Texture.EMPTY : bound, location);

  const { destroy } = Texture.prototype;
  Texture.prototype.destroy = function (withSource) {
    destroy.call(this, withSource);
    // This doesn't use the setter, which adds a listener to the source. `Texture.EMPTY` is never destroyed, so it would
    // keep all these textures in memory.
    if (withSource) this._source = Texture.EMPTY.source;
  };
}

/**
 * Skips render groups without content. A scene has about a dozen empty layers, and PixiJS would send data to the
 * graphics card for each of them.
 */
function passOverEmptyGroups({ renderPipes: { renderGroup } }: WebGLRenderer): void {
  const execute = renderGroup.execute.bind(renderGroup);
  renderGroup.execute = (group) => {
    if (group.isCachedAsTexture || group.instructionSet.instructionSize) execute(group);
  };
}
