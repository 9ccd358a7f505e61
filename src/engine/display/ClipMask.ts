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

/**
 * A disc is drawn as a polygon with this number of sides. Even if it is as large as the stage, the difference to a
 * circle is less than a pixel.
 */
const SIDES = 64;
const NO_UVS = new Float32Array((SIDES + 2) * 2);
/** The corners of the triangles. All triangles share the first corner. */
const FAN = Uint16Array.from({ length: SIDES * 3 }, (_, i) => (i % 3 === 0 ? 0 : Math.floor(i / 3) + (i % 3)));

const PLACE = ['a', 'b', 'c', 'd', 'tx', 'ty'] as const;
const MEASURES = ['x', 'y', 'width', 'height', 'radius', 'start', 'end'] as const;

/** Copies the numbers with these names. Returns whether one of them has changed. */
function copy<Name extends string>(names: readonly Name[], from: object, to: { [name in Name]?: number }): boolean {
  const source = from as { [name in Name]?: number };
  let changed = false;
  for (const name of names) {
    if (Object.is(source[name], to[name])) continue;
    to[name] = source[name];
    changed = true;
  }
  return changed;
}

/** The shape of a clip in the form that PixiJS's batches need. It is drawn where the object is visible. */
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
  private readonly place = {};
  private readonly measures = {};

  /** Copies the current numbers of the clip. Returns false if nothing has changed. */
  follow(clip: Clip): boolean {
    const moved = copy(PLACE, this.transform, this.place);
    const changed = copy(MEASURES, clip, this.measures);
    if (changed) this.outline(clip);
    return moved || changed;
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

/** The PixiJS effect of an object that has a clip. */
export class ClipMask implements Effect {
  readonly pipe = 'clip';
  readonly priority = 0;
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

/** An instruction of PixiJS for its masks. The first instruction of a mask also has the clip. */
interface StencilStep extends Instruction {
  action: string;
  inverse: boolean;
  clip?: ClipMask;
}

function step(action: string, clip?: ClipMask): StencilStep {
  return { renderPipeId: 'stencilMask', action, inverse: false, canBundle: false, clip };
}

/**
 * Draws clips into the stencil buffer. When the shape of a mask changes, PixiJS creates all instructions of the render
 * group again, which is slow. This class only replaces the corners of the shape, before they are sent to the graphics
 * card.
 */
class ClipPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'clip' };

  constructor(private readonly renderer: Renderer) {
    const { batch } = renderer.renderPipes;
    const upload = batch.upload.bind(batch);
    batch.upload = (instructions: InstructionSet) => {
      follow(instructions);
      upload(instructions);
    };
  }

  push(mask: ClipMask, container: PixiContainer, instructions: InstructionSet): void {
    const { shape } = mask;
    this.add(container, instructions, step('pushMaskBegin', mask));
    shape.transform = container.groupTransform;
    shape.follow(mask.mask);
    const { batch } = this.renderer.renderPipes;
    batch.addToBatch(shape, instructions);
    batch.break(instructions);
    mask.drawing = instructions.instructions[instructions.instructionSize - 1];
    instructions.add(step('pushMaskEnd'));
  }

  pop(mask: ClipMask, container: PixiContainer, instructions: InstructionSet): void {
    this.add(container, instructions, step('popMaskBegin'));
    instructions.add(mask.drawing);
    instructions.add(step('popMaskEnd'));
  }

  destroy(): void {}

  private add(container: PixiContainer, instructions: InstructionSet, first: StencilStep): void {
    const { batch, blendMode } = this.renderer.renderPipes;
    batch.break(instructions);
    blendMode.setBlendMode(container as never, 'none', instructions);
    instructions.add(first);
  }
}

function follow({ instructions, instructionSize }: InstructionSet): void {
  for (let i = 0; i < instructionSize; i++) {
    const { clip } = instructions[i] as StencilStep;
    if (clip?.shape.follow(clip.mask)) clip.shape._batcher.updateElement(clip.shape);
  }
}

extensions.add(ClipPipe);
