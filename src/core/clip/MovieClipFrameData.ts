import type { Sheet } from '#engine/res/Sheet';
import type { Texture } from '#engine/res/Texture';

/**
 * One frame of an animation. Its picture is cut from the sheet only when it is first drawn, since many frames never
 * are.
 */
export class MovieClipFrameData {
  texture: Texture | null = null;
  /** Whether the picture was needed already. */
  isDraw = false;

  constructor(
    private sheet: Sheet | null,
    /** The name of the rectangle on the sheet. Several frames may use the same one. */
    readonly name: string,
    readonly width: number,
    readonly height: number,
    readonly offX: number,
    readonly offY: number,
  ) {}

  create(): void {
    if (this.isDraw) return;
    this.isDraw = true;
    // A frame with an empty rectangle shows nothing.
    if (this.width && this.height) this.texture = this.sheet?.getTexture(this.name) ?? null;
  }

  dispose(): void {
    this.sheet = null;
    this.texture = null;
    this.isDraw = false;
  }
}
