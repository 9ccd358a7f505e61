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

/** The arrays grow by at least this number of rectangles. */
const STEP = 8;

/** The corners of the triangles, two for each rectangle. All layers share this array, since it is always the same. */
let corners = new Uint16Array(0);

/**
 * Rectangles with the same texture and colour. PixiJS draws them in one batch with the sprites around them. The arrays
 * have more space than needed, so a text can change without a change of the batch, as long as it fits.
 */
export class QuadLayer implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  // PixiJS's batcher sets these members.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher = null as unknown as Batcher;
  _batch = null as unknown as Batch;

  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  /** Whether the layer needs more space than it has in the batch. */
  outgrown = true;
  /** The number of rectangles at the last call of `finish`. */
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

  /**
   * Characters are sharp only at whole pixels. But while a text is scaled or turned, rounding would make its characters
   * jump.
   */
  get roundPixels(): 0 | 1 {
    const { a, b, c, d } = this.view.groupTransform;
    return a === 1 && d === 1 && b === 0 && c === 0 ? 1 : 0;
  }

  /** Removes all rectangles before new ones are added. */
  clear(): void {
    this.count = 0;
  }

  add(x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number): void {
    const at = this.count++ * 8;
    if (at === this.positions.length) this.grow();
    write(this.positions, at, x0, y0, x1, y1);
    write(this.uvs, at, u0, v0, u1, v1);
  }

  /** Call this after the last rectangle was added. Old rectangles that aren't needed any more get the size 0. */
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
