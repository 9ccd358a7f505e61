import { Rectangle, Texture } from 'pixi.js';

/**
 * A part of a sheet's picture. Its transparent edges may have been cut off. The last four numbers tell its position in
 * the original picture and the size of that.
 */
interface SheetFrame {
  x: number;
  y: number;
  w: number;
  h: number;
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
}

/** The file that describes a sheet. */
export interface SheetFile {
  /** The picture, relative to this file. */
  file: string;
  frames: Record<string, SheetFrame>;
}

/** Many small pictures in one file. In a font, the name of a frame is its character. */
export class Sheet {
  private readonly frames: Map<string, SheetFrame>;
  private readonly textures = new Map<string, Texture>();

  constructor(
    /** The whole picture. */
    readonly texture: Texture,
    frames: Record<string, SheetFrame> = {},
  ) {
    this.frames = new Map(Object.entries(frames));
  }

  get names(): string[] {
    return [...this.frames.keys()];
  }

  /** Adds a frame that isn't in the sheet's file, such as one of an animation. */
  addFrame(name: string, frame: SheetFrame): void {
    this.frames.set(name, frame);
    this.textures.delete(name);
  }

  /** The texture with this name. Each call returns the same one. Null if the sheet doesn't have it. */
  getTexture(name: string): Texture | null {
    const made = this.textures.get(name);
    if (made) return made;
    const frame = this.frames.get(name);
    if (!frame) return null;
    const texture = cut(this.texture, frame, name);
    this.textures.set(name, texture);
    return texture;
  }
}

function cut({ source }: Texture, frame: SheetFrame, label: string): Texture {
  const { x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h } = frame;
  const trimmed = sourceW !== w || sourceH !== h;
  return new Texture({
    source,
    label,
    frame: new Rectangle(x, y, w, h),
    orig: new Rectangle(0, 0, sourceW, sourceH),
    trim: trimmed ? new Rectangle(offX, offY, w, h) : undefined,
  });
}
