import type { Sheet } from '#engine/res/Sheet';
import type { Texture } from '#engine/res/Texture';

/** One frame of an animation. Its picture is cut from the sheet when it is first drawn: many never are. */
export class MovieClipFrameData {
  texture: Texture | null = null;
  /** The picture has been asked for. */
  isDraw = false;

  constructor(
    private sheet: Sheet | null,
    /** The rectangle's name on the sheet; several frames may show one. */
    readonly name: string,
    readonly width: number,
    readonly height: number,
    readonly offX: number,
    readonly offY: number,
  ) {}

  create(): void {
    if (this.isDraw) return;
    this.isDraw = true;
    // An empty rectangle is a moment in which nothing is seen.
    if (this.width && this.height) this.texture = this.sheet?.getTexture(this.name) ?? null;
  }

  dispose(): void {
    this.sheet = null;
    this.texture = null;
    this.isDraw = false;
  }
}
