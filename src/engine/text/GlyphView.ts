import { type InstructionSet, type Renderer, type RenderLayer, ViewContainer, type WebGLRenderer } from 'pixi.js';
import { GLYPHS, GlyphPipe } from './GlyphPipe';

/** The PixiJS view on which `TextField` is based. */
export class GlyphView extends ViewContainer {
  override readonly renderPipeId = GLYPHS;
  readonly batched = true;

  constructor() {
    super({});
    this.allowChildren = true;
    // While this is true, PixiJS doesn't report changes to the pipe. The renderer has no pipe for texts until it draws
    // the first one.
    this.didViewUpdate = true;
  }

  /** Call this when the text or its look has changed. */
  redraw(): void {
    this.onViewUpdate();
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    GlyphPipe.install(renderer as WebGLRenderer);
    super.collectRenderablesSimple(set, renderer, layer);
  }

  protected override updateBounds(): void {
    const { _bounds: bounds, width, height } = this;
    // Parts of some characters, and outlines, reach out of the lines.
    const reach = height / 4;
    bounds.minX = bounds.minY = -reach;
    bounds.maxX = width + reach;
    bounds.maxY = height + reach;
  }
}
