import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  type DefaultBatchableMeshElement,
  type Matrix,
  multiplyHexColors,
  type Texture,
  type ViewContainer,
} from 'pixi.js';

/** The room for quads grows by this many at least. */
const STEP = 8;

/** Two triangles a quad; shared by all, since they are always the same. */
let corners = new Uint16Array(0);

/**
 * Quads of one texture and one colour, drawn by PixiJS's batcher along with the sprites around them. There is
 * room for more of them than are shown: as long as a changed text fits, the batch keeps its order.
 */
export class QuadLayer implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  // The batcher's own notes.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher = null as unknown as Batcher;
  _batch = null as unknown as Batch;

  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  /** Whether it has outgrown its place in the batch. */
  outgrown = true;
  /** How many quads were there at the last `finish`. */
  shown = 0;
  private count = 0;

  tint = 0xffffff;

  constructor(
    private readonly view: ViewContainer,
    public texture: Texture,
  ) {}

  get indices(): Uint16Array {
    return corners;
  }

  get attributeSize(): number {
    return this.positions.length / 2;
  }

  get indexSize(): number {
    return (this.positions.length / 8) * 6;
  }

  get transform(): Matrix {
    return this.view.groupTransform;
  }

  get blendMode(): BLEND_MODES {
    return this.view.groupBlendMode;
  }

  get color(): number {
    const { tint, view } = this;
    const bgr = (tint >> 16) | (tint & 0xff00) | ((tint & 0xff) << 16);
    return multiplyHexColors(bgr, view.groupColor) + ((view.groupAlpha * 255) << 24);
  }

  /** Whole pixels keep characters sharp, but would make them dance while they are scaled or turned. */
  get roundPixels(): 0 | 1 {
    const { a, b, c, d } = this.view.groupTransform;
    return a === 1 && d === 1 && b === 0 && c === 0 ? 1 : 0;
  }

  /** Takes the quads away, to be given new ones. */
  clear(): void {
    this.count = 0;
  }

  add(x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number): void {
    const at = this.count++ * 8;
    if (at === this.positions.length) this.grow();
    write(this.positions, at, x0, y0, x1, y1);
    write(this.uvs, at, u0, v0, u1, v1);
  }

  /** To be called after the last quad: what was shown before and isn't any more shrinks to nothing. */
  finish(): void {
    if (this.count < this.shown) this.positions.fill(0, this.count * 8, this.shown * 8);
    this.shown = this.count;
  }

  private grow(): void {
    const quads = this.positions.length / 8;
    const length = (quads + Math.max(STEP, quads >> 1)) * 8;
    this.positions = copy(this.positions, length);
    this.uvs = copy(this.uvs, length);
    this.outgrown = true;
    if (corners.length < this.indexSize) corners = makeCorners(length / 4);
  }
}

function write(into: Float32Array, at: number, x0: number, y0: number, x1: number, y1: number): void {
  into[at] = into[at + 6] = x0;
  into[at + 1] = into[at + 3] = y0;
  into[at + 2] = into[at + 4] = x1;
  into[at + 5] = into[at + 7] = y1;
}

function copy(from: Float32Array, length: number): Float32Array<ArrayBuffer> {
  const larger = new Float32Array(length);
  larger.set(from);
  return larger;
}

function makeCorners(quads: number): Uint16Array<ArrayBuffer> {
  const made = new Uint16Array(quads * 6);
  for (let i = 0; i < quads; i++)
    made.set(
      [0, 1, 2, 0, 2, 3].map((corner) => i * 4 + corner),
      i * 6,
    );
  return made;
}
