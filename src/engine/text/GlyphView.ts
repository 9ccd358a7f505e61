import { type InstructionSet, type Renderer, type RenderLayer, ViewContainer, type WebGLRenderer } from 'pixi.js';
import { GLYPHS, GlyphPipe } from './GlyphPipe';

/** PixiJS's side of a text. */
export class GlyphView extends ViewContainer {
  override readonly renderPipeId = GLYPHS;
  readonly batched = true;

  constructor() {
    super({});
    this.allowChildren = true;
    // Before the first text is drawn the renderer lacks the pipe and must not be sent there with a change.
    this.didViewUpdate = true;
  }

  /** To be called when the text or its looks have changed. */
  redraw(): void {
    this.onViewUpdate();
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    GlyphPipe.install(renderer as WebGLRenderer);
    super.collectRenderablesSimple(set, renderer, layer);
  }

  protected override updateBounds(): void {
    const { _bounds: bounds, width, height } = this;
    // Tails and outlines reach out of the lines.
    const reach = height / 4;
    bounds.minX = bounds.minY = -reach;
    bounds.maxX = width + reach;
    bounds.maxY = height + reach;
  }
}
