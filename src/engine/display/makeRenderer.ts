// The renderer takes on only what is there when it is made.
import 'pixi.js/filters';
import 'pixi.js/graphics';
// Without it nothing is drawn on a page whose policy forbids to make code of texts.
import 'pixi.js/unsafe-eval';
import './ClipMask';
import './SlicePipe';
import { Texture, type TextureSource, WebGLRenderer } from 'pixi.js';
import '../text/GlyphPage';

/** The renderer for the client's canvas, with no more of PixiJS than the display objects use. */
export async function makeRenderer(canvas: HTMLCanvasElement): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, antialias: false, backgroundColor: 0, skipExtensionImports: true });
  // PixiJS asks for the card's limits by trying, and never ends if the graphics are lost again meanwhile.
  renderer.runners.contextChange.remove(renderer.limits);
  surviveLostTextures(renderer);
  passOverEmptyGroups(renderer);
  return renderer;
}

/**
 * PixiJS throws in every frame as long as something on the stage shows a texture that has been destroyed. Such
 * a picture draws nothing instead: one that was released too early must not stop the game.
 */
function surviveLostTextures({ texture }: WebGLRenderer): void {
  const bind = texture.bind.bind(texture);
  texture.bind = (bound: Texture | TextureSource, location) =>
    bind(bound.source?.destroyed ? Texture.EMPTY : bound, location);

  const { destroy } = Texture.prototype;
  Texture.prototype.destroy = function (withSource) {
    destroy.call(this, withSource);
    // Not through the setter, by which the lasting source would remember every texture that came by.
    if (withSource) this._source = Texture.EMPTY.source;
  };
}

/** Scenes have a dozen layers that wait for something to show, and each would have the card told of its place. */
function passOverEmptyGroups({ renderPipes: { renderGroup } }: WebGLRenderer): void {
  const execute = renderGroup.execute.bind(renderGroup);
  renderGroup.execute = (group) => {
    if (group.isCachedAsTexture || group.instructionSet.instructionSize) execute(group);
  };
}
