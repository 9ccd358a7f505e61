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
  /** The build that has its errand already; one is enough for all its texts. */
  private sent: { set: InstructionSet | null; tick: number } = { set: null, tick: 0 };
  /** The atlas that the groups with texts were built for. */
  private readonly built = new WeakMap<RenderGroup, number>();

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
    this.sendForGlyphs(view, instructions);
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

  updateRenderable(view: TextView): void {
    for (const layer of view._gpuData[this.renderer.uid]?.layers ?? []) layer._batcher.updateElement(layer);
  }

  drawAhead(object: Container): void {
    this.buildAll(object);
    this.atlas.flush();
  }

  /** Runs before a group's draw calls. */
  execute(): void {
    this.atlas.flush();
  }

  prerender({ container }: { container: Container }): void {
    // Fonts and the atlas's size concern all texts, of which a snapshot shows only some.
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

  /** Has the groups worked out anew whose texts may show glyphs that are gone; also those that were hidden meanwhile. */
  private renew(group: RenderGroup): void {
    const version = this.built.get(group);
    if (version !== undefined && version !== this.atlas.version) {
      group.structureDidChange = true;
      // It may have lost its texts.
      this.built.delete(group);
    }
    for (const inner of group.renderGroupChildren) this.renew(inner);
  }

  /** How many glyphs of each page the visible texts show. */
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

/** Tells all texts at or below an object that a font has come. */
function tellTexts(object: Container): void {
  if ((object as TextView).renderPipeId === GLYPHS) (object as TextView).fontsChanged();
  for (const child of object.children) tellTexts(child);
  if (object.isCachedAsTexture) object.updateCacheTexture();
}
