import { DOMAdapter, type ICanvasRenderingContext2D } from 'pixi.js';
import { isHan } from './characters';

/** Characters are measured at this size; widths at other sizes follow from it, so layouts are alike on all screens. */
const MEASURED = 100;
/** Large enough to tell whether a character has colours. */
const SAMPLE = 16;
/** Chinese characters are all as wide as this one, and stay in the square around it. */
const HAN = '国';
/** How far a brush may leave that square, at size 1. */
const SLIP = 0.02;

let fonts = new Map<string, Font>();
let version = 0;
let faces = 0;
let pen: ICanvasRenderingContext2D | null = null;

/** How far a character's ink reaches from where it stands on the line, at size 1. */
interface Ink {
  readonly left: number;
  readonly right: number;
  readonly up: number;
  readonly down: number;
}

/** One face of a family, and how wide its characters are. */
export class Font {
  private readonly widths = new Map<string, number>();
  private readonly inks = new Map<string, Ink>();
  private readonly colored = new Map<string, boolean>();
  private readonly hanWidth: number;
  private readonly hanInk: Ink;
  /** How far the middle of a Chinese character lies above the line it stands on, at size 1. */
  readonly middle: number;
  /** How much lower the browser sets the characters of its own texts, at size 1. */
  readonly drift: number;

  private constructor(private readonly face: string) {
    const box = measure(this, HAN);
    this.hanWidth = emsOf(box.width);
    this.middle = (box.actualBoundingBoxAscent - box.actualBoundingBoxDescent) / 2 / MEASURED;
    const reach = this.hanWidth / 2 + SLIP;
    this.hanInk = { left: SLIP, right: this.hanWidth + SLIP, up: reach + this.middle, down: reach - this.middle };
    this.drift = (box.fontBoundingBoxAscent - box.fontBoundingBoxDescent) / 2 / MEASURED - this.middle || 0;
  }

  /** The same font for the same words, until a font file has finished loading. */
  static get(family: string, bold: boolean, italic: boolean): Font {
    const key = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}|${family}`;
    let font = fonts.get(key);
    if (!font) {
      font = new Font(key);
      fonts.set(key, font);
    }
    return font;
  }

  /** How a canvas wants to be told of the font. */
  css(size: number): string {
    const [style, family] = this.face.split('|');
    const name = /[,"']/.test(family) ? family : `"${family}"`;
    return `${style}${size}px ${name}, sans-serif`;
  }

  /** Whether a character brings its own colours, as emojis mostly do; those no text colour may tint. */
  hasColors(character: string): boolean {
    if (character.length === 1 && !(character >= '\u2190' && character < '\u2c00')) return false;
    let colored = this.colored.get(character);
    if (colored === undefined) {
      colored = showsColors(this.css(SAMPLE), character);
      this.colored.set(character, colored);
    }
    return colored;
  }

  /** The width of a character at size 1. */
  width(character: string): number {
    if (isHan(character)) return this.hanWidth;
    let width = this.widths.get(character);
    if (width === undefined) {
      width = emsOf(measure(this, character).width);
      this.widths.set(character, width);
    }
    return width;
  }

  /** Measured once for all sizes and outlines, since that takes as long as drawing the character; Chinese ones never. */
  ink(character: string): Ink {
    if (isHan(character)) return this.hanInk;
    let ink = this.inks.get(character);
    if (!ink) {
      const box = measure(this, character);
      ink = {
        left: box.actualBoundingBoxLeft / MEASURED,
        right: box.actualBoundingBoxRight / MEASURED,
        up: box.actualBoundingBoxAscent / MEASURED,
        down: box.actualBoundingBoxDescent / MEASURED,
      };
      this.inks.set(character, ink);
    }
    return ink;
  }
}

/** Grows whenever a font has come: what was measured and drawn before may be wrong. */
export function fontVersion(): number {
  return version;
}

/** To be called now and then: a font that a script adds to the page comes without an event. */
export function lookForFonts(): void {
  const size = DOMAdapter.get().getFontFaceSet()?.size ?? 0;
  if (size !== faces) forgetFonts();
  faces = size;
}

function forgetFonts(): void {
  version++;
  fonts = new Map();
}

/** In thousandths, as fonts have them: some browsers measure a hair less. */
function emsOf(width: number): number {
  return Math.round((width / MEASURED) * 1000) / 1000;
}

function measure(font: Font, text: string): TextMetrics {
  const pen = getPen();
  pen.font = font.css(MEASURED);
  return pen.measureText(text) as TextMetrics;
}

function showsColors(font: string, character: string): boolean {
  const pen = getPen();
  pen.clearRect(0, 0, SAMPLE, SAMPLE);
  pen.font = font;
  pen.fillText(character, 0, SAMPLE * 0.8);
  const { data } = pen.getImageData(0, 0, SAMPLE, SAMPLE);
  // The pen is black.
  return data.some((value, i) => i % 4 < 3 && value > 64);
}

function getPen(): ICanvasRenderingContext2D {
  if (pen) return pen;
  const adapter = DOMAdapter.get();
  const known = adapter.getFontFaceSet();
  known?.addEventListener('loadingdone', forgetFonts);
  // What is measured from now on has them already: taken for new ones, they would have every text drawn twice.
  faces = known?.size ?? 0;
  const canvas = adapter.createCanvas(SAMPLE, SAMPLE);
  pen = canvas.getContext('2d', { willReadFrequently: true }) as ICanvasRenderingContext2D;
  return pen;
}
