import {
  type Batcher,
  Bounds,
  type DefaultBatchableMeshElement,
  type Effect,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionSet,
  Matrix,
  type Container as PixiContainer,
  type Renderer,
  Texture,
} from 'pixi.js';
import { type Clip, sweepOf } from './Clip';

/** Sides of a whole disc: at the size of the stage its edge is off by less than a pixel. */
const SIDES = 64;
const NO_UVS = new Float32Array((SIDES + 2) * 2);
/** Triangles that share the first corner. */
const FAN = Uint16Array.from({ length: SIDES * 3 }, (_, i) => (i % 3 === 0 ? 0 : Math.floor(i / 3) + (i % 3)));

/** What decides how a clip is drawn; a change in any of them means new corners. */
const PLACE = ['a', 'b', 'c', 'd', 'tx', 'ty'] as const;
const MEASURES = ['x', 'y', 'width', 'height', 'radius', 'start', 'end'] as const;

/** The clip as the renderer's batches take it: a white shape, drawn where the clip lets its object through. */
class ClipShape implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly blendMode = 'normal';
  readonly texture = Texture.WHITE;
  readonly color = 0xffffffff;
  readonly roundPixels = 0;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly indices = FAN;
  readonly uvs = NO_UVS;
  readonly positions = new Float32Array((SIDES + 2) * 2);
  attributeSize = 0;
  indexSize = 0;
  transform = Matrix.IDENTITY;
  declare _textureId: number;
  declare _attributeStart: number;
  declare _indexStart: number;
  declare _batcher: Batcher;
  declare _batch: DefaultBatchableMeshElement['_batch'];
  private readonly seen: (number | undefined)[] = [];

  /** Takes over the numbers as they are now; false when they are the same as before. */
  follow(clip: Clip): boolean {
    const { seen, transform } = this;
    const measures = clip as { [name in (typeof MEASURES)[number]]?: number };
    let changed = false;
    for (let i = 0; i < PLACE.length + MEASURES.length; i++) {
      const value = i < PLACE.length ? transform[PLACE[i]] : measures[MEASURES[i - PLACE.length]];
      changed ||= !Object.is(value, seen[i]);
      seen[i] = value;
    }
    if (changed) this.outline(clip);
    return changed;
  }

  private outline(clip: Clip): void {
    const { positions } = this;
    const { x, y } = clip;
    if ('width' in clip) {
      const right = x + Math.max(0, clip.width);
      const bottom = y + Math.max(0, clip.height);
      positions.set([x, y, right, y, right, bottom, x, bottom]);
      this.attributeSize = 4;
      this.indexSize = 6;
      return;
    }
    const { start, sweep } = sweepOf(clip);
    positions[0] = x;
    positions[1] = y;
    for (let i = 0; i <= SIDES; i++) {
      const angle = ((start + (sweep * i) / SIDES) * Math.PI) / 180;
      positions[i * 2 + 2] = x + Math.cos(angle) * clip.radius;
      positions[i * 2 + 3] = y + Math.sin(angle) * clip.radius;
    }
    this.attributeSize = SIDES + 2;
    this.indexSize = SIDES * 3;
  }
}

/** The effect that PixiJS keeps for an object with a clip. */
export class ClipMask implements Effect, Instruction {
  readonly pipe = 'clip';
  readonly renderPipeId = 'clip';
  readonly priority = 0;
  readonly canBundle = false;
  readonly shape = new ClipShape();
  /** The instruction that draws the shape. */
  declare drawing: Instruction;
  declare mask: Clip;
  declare private owner: PixiContainer;

  init({ mask, owner }: { mask: Clip; owner: PixiContainer }): void {
    this.mask = mask;
    this.owner = owner;
  }

  addBounds(bounds: Bounds): void {
    this.narrow(bounds, null);
  }

  addLocalBounds(bounds: Bounds, root: PixiContainer): void {
    this.narrow(bounds, root);
  }

  destroy(): void {}

  private narrow(bounds: Bounds, root: PixiContainer | null): void {
    const place = new Matrix();
    for (let at: PixiContainer | null = this.owner; at && at !== root; at = at.parent) {
      at.updateLocalTransform();
      place.prepend(at.localTransform);
    }
    const { mask } = this;
    const own = new Bounds();
    if ('width' in mask) own.addFrame(mask.x, mask.y, mask.x + mask.width, mask.y + mask.height, place);
    else own.addFrame(mask.x - mask.radius, mask.y - mask.radius, mask.x + mask.radius, mask.y + mask.radius, place);
    bounds.addBoundsMask(own);
  }
}

/**
 * Draws clips into the stencil. PixiJS builds all instructions of a render group anew when the shape of a mask
 * changes; here the corners are replaced where they lie.
 */
class ClipPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'clip' };

  constructor(private readonly renderer: Renderer) {}

  push(mask: ClipMask, container: PixiContainer, instructions: InstructionSet): void {
    const { batch, blendMode } = this.renderer.renderPipes;
    const { shape } = mask;
    batch.break(instructions);
    blendMode.setBlendMode(container as never, 'none', instructions);
    instructions.add(stencil('pushMaskBegin'));
    instructions.add(mask);
    shape.transform = container.groupTransform;
    shape.follow(mask.mask);
    batch.addToBatch(shape, instructions);
    batch.break(instructions);
    mask.drawing = instructions.instructions[instructions.instructionSize - 1];
    instructions.add(stencil('pushMaskEnd'));
  }

  pop(mask: ClipMask, container: PixiContainer, instructions: InstructionSet): void {
    const { batch, blendMode } = this.renderer.renderPipes;
    batch.break(instructions);
    blendMode.setBlendMode(container as never, 'none', instructions);
    instructions.add(stencil('popMaskBegin'));
    instructions.add(mask.drawing);
    instructions.add(stencil('popMaskEnd'));
  }

  /** Runs just before the shape is drawn. */
  execute({ shape, mask }: ClipMask): void {
    if (!shape.follow(mask)) return;
    const batcher = shape._batcher;
    const { dirty } = batcher;
    batcher.updateElement(shape);
    // The corners go up by themselves, so the other objects' needn't follow in the next frame.
    batcher.dirty = dirty;
    const vertex = 4 * (batcher as unknown as { vertexSize: number }).vertexSize;
    batcher.geometry.buffers[0].update(shape.attributeSize * vertex, shape._attributeStart * 4);
  }

  destroy(): void {}
}

function stencil(action: string): Instruction {
  return { renderPipeId: 'stencilMask', action, inverse: false, canBundle: false } as Instruction;
}

extensions.add(ClipPipe);
