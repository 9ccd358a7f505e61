import {
  type BatchTextureArray,
  CLEAR,
  type Instruction,
  type InstructionSet,
  type RenderGroup,
  type Texture,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import { PackedSource } from './PackedSource';
import { Uploads } from './Uploads';

/** Milliseconds for which the screen may stand still; then a picture that has gaps is better than none. */
const PATIENCE = 2000;
/** So many pictures come into sight one by one; more at a time are a scene that is seen again. */
const FEW = 5;

/** What draws pictures: a batch, something alone, or a group with instructions of its own. */
type Drawing = Instruction & { readonly textures?: BatchTextureArray; readonly texture?: Texture };

/**
 * Draws the stage only when the card has all the pictures for it. Those that nobody has looked at for a while have left
 * the card, and a window that shows them again would open with holes; so the screen keeps its last picture meanwhile.
 */
export class WholeFrames {
  /** When the first frame was left out since the last whole one. */
  private since = 0;
  /** The next frame lacks a picture that can't come late, and those that can. */
  private isWaiting = false;
  private readonly late = new Set<PackedSource>();
  /** What has been painted with gaps, and wouldn't be painted again by itself. */
  private readonly patchy = new Set<RenderGroup>();
  private held: { readonly set: InstructionSet; readonly size: number } | null = null;

  constructor(private readonly renderer: WebGLRenderer) {
    const { background, globalUniforms, runners } = renderer;
    // It would wipe the last picture before anybody knows whether there is a next one.
    background.clearBeforeRender = false;
    // The renderer calls it between working out what there is to draw, and drawing it.
    const { start } = globalUniforms;
    globalUniforms.start = (options) => {
      start.call(globalUniforms, options);
      if (renderer.renderTarget.renderingToScreen) this.begin();
    };
    runners.postrender.add(this);
  }

  postrender(): void {
    const { held, patchy } = this;
    if (held) held.set.instructionSize = held.size;
    this.held = null;
    for (const group of patchy) group.updateCacheTexture();
    patchy.clear();
  }

  private begin(): void {
    const { renderer } = this;
    const set = (renderer.lastObjectRendered.renderGroup as RenderGroup).instructionSet;
    this.isWaiting = false;
    this.late.clear();
    // A walker who comes into sight doesn't stop the city; in a window that opens he is there with all the rest.
    const isWhole = this.check(set) || this.isCovered || !(this.isWaiting || this.late.size > FEW || this.since);
    const now = performance.now();
    if (isWhole) this.since = 0;
    else this.since ||= now;
    if (isWhole || now - this.since > PATIENCE) {
      Uploads.getInstance().covers.delete(this);
      renderer.renderTarget.clear(null as never, CLEAR.ALL, renderer.background.colorRgba);
      return;
    }
    // Nobody sees such a frame take longer.
    Uploads.getInstance().covers.add(this);
    this.held = { set, size: set.instructionSize };
    set.instructionSize = 0;
  }

  /** Something hides the game, which mustn't itself stand still while the next scene comes behind it. */
  private get isCovered(): boolean {
    const { covers } = Uploads.getInstance();
    return covers.size > Number(covers.has(this));
  }

  /** Asks for whatever is missing. */
  private check({ instructions, instructionSize }: InstructionSet): boolean {
    let isWhole = true;
    for (let i = 0; i < instructionSize; i++) {
      const drawing = instructions[i] as Drawing;
      if (drawing.textures) {
        const { textures, count } = drawing.textures;
        for (let j = 0; j < count; j++) isWhole = this.has(textures[j]) && isWhole;
      } else if ('instructionSet' in drawing) isWhole = this.checkGroup(drawing as unknown as RenderGroup) && isWhole;
      else if (drawing.texture) isWhole = this.has(drawing.texture.source) && isWhole;
    }
    return isWhole;
  }

  private checkGroup(group: RenderGroup): boolean {
    if (!group.isRenderable || (group.isCachedAsTexture && !group.textureNeedsUpdate)) return true;
    const isWhole = this.check(group.instructionSet);
    if (!isWhole && group.isCachedAsTexture) this.patchy.add(group);
    return isWhole;
  }

  private has(source: TextureSource): boolean {
    if (!(source instanceof PackedSource) || source.isThere(this.renderer)) return true;
    if (source.mayComeLate) this.late.add(source);
    else this.isWaiting = true;
    void Uploads.getInstance().bring(source);
    return false;
  }
}
