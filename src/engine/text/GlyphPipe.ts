import type {
  Container,
  Instruction,
  InstructionSet,
  RenderGroup,
  RenderPipe,
  Texture,
  ViewContainer,
  WebGLRenderer,
} from 'pixi.js';
import { asPixi } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import { fontVersion, lookForFonts } from './Font';
import { GlyphAtlas } from './GlyphAtlas';
import type { Span, TextLayout } from './layout';
import { QuadLayer } from './QuadLayer';
import { toColor } from './TextRun';

/** The members of a text that the pipe uses. */
interface TextView extends ViewContainer<TextQuads> {
  readonly layout: TextLayout;
  readonly textColor: number;
  readonly stroke: number;
  readonly strokeColor: number;
  /** Runs when a font file has been loaded. The size of the text may have changed. */
  fontsChanged(): void;
}

/** The name of the pipe in the renderer. */
export const GLYPHS = 'glyphs';
/** In device pixels. Larger characters are drawn at this size and then stretched. */
const LARGEST = 256;
/** The place and the thickness of the line, relative to the font size. */
const UNDERLINE = { below: 0.08, thickness: 0.06 };

type LayerOf = (page: Texture, color?: number) => QuadLayer;

/** The rectangles of one text, in the order in which they are drawn. */
class TextQuads {
  readonly layers: QuadLayer[] = [];
  /** The number of layers that the text uses now. */
  used = 0;
  /** The number of the view's last change and the version of the atlas for which the rectangles were created. */
  change = -1;
  version = 0;

  /**
   * Returns the layer for a page and a colour. Unused layers are taken in their order and get the new colour. So the
   * batch doesn't change when a text only changes its colour.
   */
  take(view: TextView, page: Texture, tint: number, from: number): QuadLayer {
    for (let i = from; i < this.used; i++) {
      if (this.layers[i].texture === page && this.layers[i].tint === tint) return this.layers[i];
    }
    const layer = this.layers[this.used] ?? new QuadLayer(view, page);
    this.layers[this.used++] = layer;
    layer.texture = page;
    layer.tint = tint;
    return layer;
  }

  destroy(): void {
    this.layers.length = 0;
  }
}

/** The pipe that draws the stage. */
let current: GlyphPipe | null = null;

/** Draws the characters of an object's texts before the object is shown. */
export function drawTextsAhead(object: DisplayObject): void {
  current?.drawAhead(asPixi(object) as Container);
}

/**
 * Draws texts. Each character is a rectangle with a picture from the atlas, so texts can be in the same batch as the
 * sprites around them.
 */
export class GlyphPipe implements RenderPipe<TextView> {
  private readonly atlas: GlyphAtlas;
  private fonts = fontVersion();
  /** The instruction set that already contains the call of `execute`. All texts in a set share one call. */
  private sent: { set: InstructionSet | null; tick: number } = { set: null, tick: 0 };
  /** For each render group with texts, the version of the atlas for which it was built. */
  private readonly built = new WeakMap<RenderGroup, number>();

  private constructor(private readonly renderer: WebGLRenderer) {
    this.atlas = new GlyphAtlas(renderer);
    const { prerender, contextChange, resolutionChange, destroy } = renderer.runners;
    for (const runner of [prerender, contextChange, resolutionChange, destroy]) runner.add(this);
    current = this;
  }

  /** Adds the pipe to a renderer. This happens when the first text is drawn. */
  static install(renderer: WebGLRenderer): void {
    const pipes = renderer.renderPipes as unknown as Record<string, unknown>;
    pipes[GLYPHS] ??= new GlyphPipe(renderer);
  }

  addRenderable(view: TextView, instructions: InstructionSet): void {
    this.sendForGlyphs(view, instructions);
    const quads = this.build(view);
    quads.layers.length = quads.used;
    for (const layer of quads.layers) {
      layer.outgrown = false;
      this.renderer.renderPipes.batch.addToBatch(layer, instructions);
    }
  }

  /** Whether the render group has to be built again because of a change in this text. */
  validateRenderable(view: TextView): boolean {
    if (view.globalDisplayStatus < 7) return false;
    return this.build(view).layers.some(
      (layer) => layer.outgrown || !layer._batcher.checkAndUpdateTexture(layer, layer.texture),
    );
  }

  updateRenderable(view: TextView): void {
    for (const layer of view._gpuData[this.renderer.uid]?.layers ?? []) layer._batcher.updateElement(layer);
  }

  drawAhead(object: Container): void {
    this.buildAll(object);
    this.atlas.flush();
  }

  /** Runs before a render group is drawn. */
  execute(): void {
    this.atlas.flush();
  }

  prerender({ container }: { container: Container }): void {
    // This is done only when the whole stage is drawn, and not for a snapshot of a part, since it has to look at all
    // texts.
    if (container === this.renderer.lastObjectRendered) this.lookAfterAtlas(container);
    if (container.renderGroup) this.renew(container.renderGroup);
  }

  resolutionChange(): void {
    this.atlas.reset();
  }

  contextChange(): void {
    this.atlas.reset();
  }

  destroy(): void {
    this.atlas.reset();
  }

  private lookAfterAtlas(stage: Container): void {
    lookForFonts();
    if (this.fonts === fontVersion()) {
      this.atlas.tidy(() => this.countShown(stage));
      return;
    }
    this.fonts = fontVersion();
    this.atlas.reset();
    tellTexts(stage);
  }

  /**
   * Makes PixiJS build those render groups again whose texts may use glyphs that were removed. Groups that were hidden
   * are included.
   */
  private renew(group: RenderGroup): void {
    const version = this.built.get(group);
    if (version !== undefined && version !== this.atlas.version) {
      group.structureDidChange = true;
      // If the group still has texts, it is added again when it is built.
      this.built.delete(group);
    }
    for (const inner of group.renderGroupChildren) this.renew(inner);
  }

  /** Counts the visible glyphs of each page. */
  private countShown(object: Container, counts = new Map<Texture, number>()): Map<Texture, number> {
    if (!object.visible) return counts;
    const layers = (object as TextView)._gpuData?.[this.renderer.uid]?.layers ?? [];
    if ((object as TextView).renderPipeId === GLYPHS) {
      for (const { texture, shown } of layers) counts.set(texture, (counts.get(texture) ?? 0) + shown);
    }
    for (const child of object.children) this.countShown(child, counts);
    return counts;
  }

  private buildAll(object: Container): void {
    if ((object as TextView).renderPipeId === GLYPHS) this.build(object as TextView);
    for (const child of object.children) this.buildAll(child);
  }

  private sendForGlyphs(view: TextView, set: InstructionSet): void {
    const { tick } = this.renderer;
    if (this.sent.set === set && this.sent.tick === tick) return;
    this.sent = { set, tick };
    const group = view.renderGroup ?? view.parentRenderGroup;
    this.built.set(group, this.atlas.version);
    const errand: Instruction = { renderPipeId: GLYPHS, canBundle: false };
    set.add(errand);
  }

  private build(view: TextView): TextQuads {
    const { atlas, renderer } = this;
    const quads = view._gpuData[renderer.uid] ?? new TextQuads();
    view._gpuData[renderer.uid] = quads;
    const isValid = quads.version === atlas.version || quads.layers.every(({ texture }) => atlas.has(texture));
    quads.version = atlas.version;
    if (isValid && quads.change === view._didViewChangeTick) return quads;
    quads.change = view._didViewChangeTick;
    quads.used = 0;
    for (const layer of quads.layers) layer.clear();
    // All outlines are drawn first. Otherwise the outline of one character would cover the one next to it.
    this.write(view, quads, 'outline');
    this.write(view, quads, 'face');
    for (const layer of quads.layers) layer.finish();
    return quads;
  }

  /** Adds the rectangles of all characters or of their outlines. */
  private write(view: TextView, quads: TextQuads, coat: 'outline' | 'face'): void {
    const first = quads.used;
    for (const { spans } of view.layout.lines) {
      for (const span of spans) {
        let tint = toColor(span.run.color) ?? view.textColor;
        let stroke = 0;
        if (coat === 'outline') {
          tint = view.strokeColor;
          stroke = view.stroke;
          if (!stroke) continue;
        }
        const layerOf = (page: Texture, color = tint) => quads.take(view, page, color, first);
        if (!span.run.picture) this.writeSpan(span, stroke, layerOf);
        if (span.run.underline) this.underline(span, stroke, layerOf);
      }
    }
  }

  private writeSpan({ font, size, characters, widths, x, y }: Span, stroke: number, layerOf: LayerOf): void {
    const { atlas } = this;
    const { resolution } = this.renderer;
    const wanted = size * resolution;
    const drawn = Math.min(wanted, LARGEST);
    const stretch = wanted / drawn;
    const set = atlas.getSet(font, drawn, (stroke * resolution) / stretch);
    const down = Math.round(y * resolution);
    let at = x;
    for (let i = 0; i < characters.length; i++) {
      const glyph = atlas.getGlyph(set, characters[i]);
      const across = Math.round(at * resolution);
      at += widths[i];
      if (!glyph) continue;
      const left = (across + glyph.left * stretch) / resolution;
      const top = (down + glyph.top * stretch) / resolution;
      const right = left + (glyph.width * stretch) / resolution;
      const bottom = top + (glyph.height * stretch) / resolution;
      const layer = font.hasColors(characters[i]) ? layerOf(glyph.page, 0xffffff) : layerOf(glyph.page);
      layer.add(left, top, right, bottom, glyph.u0, glyph.v0, glyph.u1, glyph.v1);
    }
  }

  private underline({ size, x, y, width }: Span, stroke: number, layerOf: LayerOf): void {
    const { resolution } = this.renderer;
    const { page, u0, v0, u1, v1 } = this.atlas.solid;
    const top = Math.round((y + size * UNDERLINE.below) * resolution) / resolution;
    const thickness = Math.max(1, Math.round(size * UNDERLINE.thickness * resolution)) / resolution;
    const u = (u0 + u1) / 2;
    const v = (v0 + v1) / 2;
    layerOf(page).add(x - stroke, top - stroke, x + width + stroke, top + thickness + stroke, u, v, u, v);
  }
}

/** Tells all texts of an object and its children that a font was loaded. */
function tellTexts(object: Container): void {
  if ((object as TextView).renderPipeId === GLYPHS) (object as TextView).fontsChanged();
  for (const child of object.children) tellTexts(child);
  if (object.isCachedAsTexture) object.updateCacheTexture();
}
