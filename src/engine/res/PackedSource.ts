import { ExtensionType, extensions, type GlTexture, TextureSource, type WebGLRenderer } from 'pixi.js';
import { Uploads } from './Uploads';
import type { Unpacked } from './unpack';

/**
 * The number of pixels that are sent to the graphics card at once (1 MB). A whole large sheet would delay the frame.
 */
const PORTION = 1 << 18;

/**
 * The picture of a file. To save memory, only the packed file is kept, and the unpacked picture is only on the graphics
 * card. If the card has lost the picture, it is unpacked again. `makeRoom` removes pictures from the card that aren't
 * shown.
 */
export class PackedSource extends TextureSource {
  override uploadMethodId = 'packed';
  /** Whether the picture stays on the graphics card even if it isn't shown. */
  isKept = false;
  private unpacked: Unpacked | null = null;
  /** The texture on the graphics card, and the number of pixel rows that were sent to it. */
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

  /** The unpacked picture, until it was sent to the graphics card completely. Then null. */
  get pixels(): Unpacked | null {
    return this.unpacked;
  }

  set pixels(value: Unpacked | null) {
    this.unpacked = value;
    // In pictures that our worker has unpacked, the colours are already multiplied by alpha. Those that the browser has
    // unpacked are converted during the upload.
    this.alphaMode = value && 'bytes' in value ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload';
  }

  /** Whether the whole picture is on the graphics card, so that it can be drawn. */
  isThere({ uid }: WebGLRenderer): boolean {
    return this.rows === this.pixelHeight && !!this.card && this._gpuData[uid] === this.card;
  }

  /** Sends the next rows to the graphics card. The renderer has to bind the texture first. */
  send(card: GlTexture, gl: WebGL2RenderingContext): void {
    const { pixelWidth: width, pixelHeight: height, unpacked } = this;
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = gl;
    if (card !== this.card) {
      this.card = card;
      this.rows = 0;
      gl.texImage2D(TEXTURE_2D, 0, card.internalFormat, width, height, 0, RGBA, UNSIGNED_BYTE, null);
    }
    if (!unpacked) {
      // The picture is drawn although it isn't on the card yet, so its upload is started here.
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
