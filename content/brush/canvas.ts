// The canvas that everything is drawn on, and the two fonts.
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';

export type Pen = SKRSContext2D;
export type Draw = (g: Pen, w: number, h: number) => void;

/** A picture that isn't drawn yet. Most callers need only its size. */
export interface Picture {
  readonly w: number;
  readonly h: number;
  readonly draw: Draw;
}

/** The short form in which recipes write a `Picture`. */
export type Made = readonly [w: number, h: number, draw: Draw];

const standIns = new WeakSet<Draw>();

/** Marks a drawing as a placeholder, since nobody has drawn the real picture yet. */
export function plain(draw: Draw): Draw {
  standIns.add(draw);
  return draw;
}

export const isPlain = ({ draw }: Picture): boolean => standIns.has(draw);

const FONTS = {
  Song: 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2',
  Brush: 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
};

export const fontFile = (name: keyof typeof FONTS): string => `node_modules/@fontsource/${FONTS[name]}`;

let ready = false;

export function canvas(w: number, h: number): Canvas {
  if (!ready) {
    ready = true;
    for (const name of ['Song', 'Brush'] as const) GlobalFonts.registerFromPath(fontFile(name), name);
  }
  return createCanvas(Math.max(1, Math.ceil(w)), Math.max(1, Math.ceil(h)));
}

/** Draws the picture into the rectangle and nowhere else, and leaves the pen as it was. */
export function place(g: Pen, picture: Picture, x: number, y: number): void {
  g.save();
  g.beginPath();
  g.rect(x, y, picture.w, picture.h);
  g.clip();
  g.translate(x, y);
  picture.draw(g, picture.w, picture.h);
  g.restore();
}

export function rendered(picture: Picture): Canvas {
  const sheet = canvas(picture.w, picture.h);
  place(sheet.getContext('2d'), picture, 0, 0);
  return sheet;
}

/**
 * Qualities of WebP files. A lower one shows in soft edges and even colours, less so in a painting that fills its
 * frame.
 */
const QUALITY = { cutOut: 85, painting: 78 };

/** Encodes as WebP, whose files are less than half as large as PNG or JPEG. */
export const webp = (whole: Canvas, kind: keyof typeof QUALITY): Promise<Buffer> => whole.encode('webp', QUALITY[kind]);

/** Random numbers that depend only on the seed, so that a picture looks the same on every machine. */
export function dice(seed: string): () => number {
  let state = 2166136261;
  for (let i = 0; i < seed.length; i++) state = Math.imul(state ^ seed.charCodeAt(i), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}
