import { ExtensionType, extensions, type GlTexture, TextureSource, type WebGLRenderer } from 'pixi.js';
import { Uploads } from './Uploads';
import type { Unpacked } from './unpack';

/** Pixels that go to the card at a time, a megabyte: all of a large sheet would hold a frame up. */
const PORTION = 1 << 18;

/**
 * The picture of a file. Unpacked it lies on the graphics card alone; the file stays, and brings it back when the card
 * has lost it. `makeRoom` takes off what nobody shows.
 */
export class PackedSource extends TextureSource {
  override uploadMethodId = 'packed';
  /** It stays on the card also while nobody shows it. */
  isKept = false;
  private unpacked: Unpacked | null = null;
  /** The card's side of the picture, and how many of its rows have come there. */
  private card: GlTexture | null = null;
  private rows = 0;

  constructor(
    readonly file: Blob,
    unpacked: Unpacked,
    label: string,
  ) {
    const { width, height } = unpacked;
    super({ width, height, label, format: 'rgba8unorm' });
    this.pixels = unpacked;
  }

  /** What is still on its way to the card; null once that has all of it. */
  get pixels(): Unpacked | null {
    return this.unpacked;
  }

  set pixels(value: Unpacked | null) {
    this.unpacked = value;
    // Bytes come as the card takes them; what the browser has unpacked is made so on its way there.
    this.alphaMode = value && 'bytes' in value ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload';
  }

  /** Whether it can be drawn. */
  isThere({ uid }: WebGLRenderer): boolean {
    return this.rows === this.pixelHeight && !!this.card && this._gpuData[uid] === this.card;
  }

  /** Brings the next rows to the card; the renderer has bound the picture. */
  send(card: GlTexture, gl: WebGL2RenderingContext): void {
    const { pixelWidth: width, pixelHeight: height, unpacked } = this;
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = gl;
    if (card !== this.card) {
      this.card = card;
      this.rows = 0;
      gl.texImage2D(TEXTURE_2D, 0, card.internalFormat, width, height, 0, RGBA, UNSIGNED_BYTE, null);
    }
    if (!unpacked) {
      // Drawn without having been waited for.
      if (!this.rows) Uploads.getInstance().bring(this);
      return;
    }
    const from = this.rows;
    if ('bytes' in unpacked) {
      this.rows = Math.min(height, from + Math.max(1, Math.floor(PORTION / width)));
      const bytes = unpacked.bytes.subarray(from * width * 4, this.rows * width * 4);
      gl.texSubImage2D(TEXTURE_2D, 0, 0, from, width, this.rows - from, RGBA, UNSIGNED_BYTE, bytes);
    } else {
      this.rows = height;
      gl.texSubImage2D(TEXTURE_2D, 0, 0, 0, RGBA, UNSIGNED_BYTE, unpacked);
    }
    if (this.rows < height) return;
    this.unpacked = null;
    if ('close' in unpacked) unpacked.close();
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'packed' },
  id: 'packed',
  upload: (source: PackedSource, card: GlTexture, gl: WebGL2RenderingContext) => source.send(card, gl),
});
