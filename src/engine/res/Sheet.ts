import { Rectangle, Texture } from 'pixi.js';

/** A part of a sheet's picture. The last four say where it lies in the untrimmed picture and how large that was. */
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

/** Many small pictures in one file. The frames of a font are named after its characters. */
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

  /** For sheets whose frames come from elsewhere, such as those of an animation. */
  addFrame(name: string, frame: SheetFrame): void {
    this.frames.set(name, frame);
    this.textures.delete(name);
  }

  /** The picture of that name, always the same one; null when the sheet has none. */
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
