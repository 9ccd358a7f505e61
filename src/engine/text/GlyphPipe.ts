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

/** What the pipe has to know of a text. */
interface TextView extends ViewContainer<TextQuads> {
  readonly layout: TextLayout;
  readonly textColor: number;
  readonly stroke: number;
  readonly strokeColor: number;
  /** A font file has been loaded; the text may have another size now. */
  fontsChanged(): void;
}

/** Runs before a group's draw calls: has new glyphs drawn, and notices when the calls show an atlas that is no more. */
interface Check extends Instruction {
  readonly group: RenderGroup;
  readonly version: number;
}

/** The name by which the renderer knows the pipe. */
export const GLYPHS = 'glyphs';
/** Larger characters are drawn at this size, in device pixels, and stretched. */
const LARGEST = 256;
/** Parts of the character's size. */
const UNDERLINE = { below: 0.08, thickness: 0.06 };

type LayerOf = (page: Texture, color?: number) => QuadLayer;

/** The quads of one view, in the order in which they are drawn. */
class TextQuads {
  readonly layers: QuadLayer[] = [];
  /** How many of the layers the text needs now. */
  used = 0;
  /** The view's change that the quads show, and the atlas that they show it from. */
  change = -1;
  version = 0;

  /** Layers are taken in turn, whatever they showed before, so that a change of colour leaves the batch alone. */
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

/** The one that draws the stage. */
let current: GlyphPipe | null = null;

/** Has the characters drawn that the object's texts need, before the object is shown. */
export function drawTextsAhead(object: DisplayObject): void {
  current?.drawAhead(asPixi(object) as Container);
}

/** Draws texts as quads from one atlas; between them and the sprites around them no batch has to end. */
export class GlyphPipe implements RenderPipe<TextView> {
  private readonly atlas: GlyphAtlas;
  private fonts = fontVersion();
  /** The card has lost its characters, and there are none to draw one more frame with. */
  private isLost = false;
  /** The build that a check stands in already; one is enough for all its texts. */
  private checked: { set: InstructionSet | null; tick: number } = { set: null, tick: 0 };

  private constructor(private readonly renderer: WebGLRenderer) {
    this.atlas = new GlyphAtlas(renderer);
    const { prerender, contextChange, resolutionChange, destroy } = renderer.runners;
    for (const runner of [prerender, contextChange, resolutionChange, destroy]) runner.add(this);
    current = this;
  }

  /** Gives the pipe to a renderer that is about to draw its first text, perhaps long after it has started. */
  static install(renderer: WebGLRenderer): void {
    const pipes = renderer.renderPipes as unknown as Record<string, unknown>;
    pipes[GLYPHS] ??= new GlyphPipe(renderer);
  }

  addRenderable(view: TextView, instructions: InstructionSet): void {
    this.placeCheck(view, instructions);
    const quads = this.build(view);
    quads.layers.length = quads.used;
    for (const layer of quads.layers) {
      layer.outgrown = false;
      this.renderer.renderPipes.batch.addToBatch(layer, instructions);
    }
  }

  /** Whether the group has to be built again to show what has changed. */
  validateRenderable(view: TextView): boolean {
    if (view.globalDisplayStatus < 7) return false;
    return this.build(view).layers.some(
      (layer) => layer.outgrown || !layer._batcher.checkAndUpdateTexture(layer, layer.texture),
    );
  }

  /** Builds nothing: quads of a new atlas have no place in the batch yet, and the old ones still serve. */
  updateRenderable(view: TextView): void {
    for (const layer of view._gpuData[this.renderer.uid]?.layers ?? []) layer._batcher.updateElement(layer);
  }

  drawAhead(object: Container): void {
    this.buildAll(object);
    this.atlas.flush();
  }

  execute({ group, version }: Check): void {
    this.atlas.flush();
    if (version !== this.atlas.version) group.structureDidChange = true;
  }

  prerender({ container }: { container: Container }): void {
    if (this.isLost && container.renderGroup) rebuild(container.renderGroup);
    this.isLost = false;
    this.atlas.tidy();
    lookForFonts();
    if (this.fonts === fontVersion()) return;
    this.fonts = fontVersion();
    this.atlas.reset();
    tellTexts(container);
  }

  resolutionChange(): void {
    // The next frame begins without the old pages, as after a loss.
    this.isLost = true;
    this.atlas.reset();
  }

  contextChange(): void {
    this.isLost = true;
    this.atlas.reset();
  }

  destroy(): void {
    this.atlas.destroy();
  }

  private buildAll(object: Container): void {
    if ((object as TextView).renderPipeId === GLYPHS) this.build(object as TextView);
    for (const child of object.children) this.buildAll(child);
  }

  private placeCheck(view: TextView, set: InstructionSet): void {
    const { tick } = this.renderer;
    if (this.checked.set === set && this.checked.tick === tick) return;
    this.checked = { set, tick };
    const group = view.renderGroup ?? view.parentRenderGroup;
    const check: Check = { renderPipeId: GLYPHS, canBundle: false, group, version: this.atlas.version };
    set.add(check);
  }

  private build(view: TextView): TextQuads {
    const { atlas, renderer } = this;
    const quads = view._gpuData[renderer.uid] ?? new TextQuads();
    view._gpuData[renderer.uid] = quads;
    if (quads.change === view._didViewChangeTick && quads.version === atlas.version) return quads;
    quads.change = view._didViewChangeTick;
    quads.version = atlas.version;
    quads.used = 0;
    for (const layer of quads.layers) layer.clear();
    // Outlines first: they would cover the characters beside their own.
    this.write(view, quads, 'outline');
    this.write(view, quads, 'face');
    for (const layer of quads.layers) layer.finish();
    return quads;
  }

  /** Adds the quads of all characters, or of what lies around them. */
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

/** Has everything in the group worked out anew. */
function rebuild(group: RenderGroup): void {
  group.structureDidChange = true;
  for (const inner of group.renderGroupChildren) rebuild(inner);
}

/** Tells all texts at or below an object that a font has come. */
function tellTexts(object: Container): void {
  if ((object as TextView).renderPipeId === GLYPHS) (object as TextView).fontsChanged();
  for (const child of object.children) tellTexts(child);
  if (object.isCachedAsTexture) object.updateCacheTexture();
}
