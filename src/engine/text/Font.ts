import { DOMAdapter, type ICanvasRenderingContext2D } from 'pixi.js';
import { isHan } from './characters';

/**
 * Characters are measured at this font size, and all other sizes are calculated from it. So a text has the same line
 * breaks on all screens.
 */
const MEASURED = 100;
/** The font size at which a character is drawn to find out whether it has colours. */
const SAMPLE = 16;
/** All Chinese characters have the size of this one, so they aren't measured. */
const HAN = '国';
/** How far a Chinese character can reach out of its square, at font size 1. */
const SLIP = 0.02;

let fonts = new Map<string, Font>();
let version = 0;
let faces = 0;
let pen: ICanvasRenderingContext2D | null = null;

/** How far the visible part of a character reaches from its position on the line, at font size 1. */
interface Ink {
  readonly left: number;
  readonly right: number;
  readonly up: number;
  readonly down: number;
}

/** One style of a font family, with the sizes of its characters. */
export class Font {
  private readonly widths = new Map<string, number>();
  private readonly inks = new Map<string, Ink>();
  private readonly colored = new Map<string, boolean>();
  private readonly hanWidth: number;
  private readonly hanInk: Ink;
  /** The height of the middle of a Chinese character above the base line, at font size 1. */
  readonly middle: number;
  /** How much lower the browser places characters in its own input fields, at font size 1. */
  readonly drift: number;

  private constructor(private readonly face: string) {
    const box = measure(this, HAN);
    this.hanWidth = emsOf(box.width);
    this.middle = (box.actualBoundingBoxAscent - box.actualBoundingBoxDescent) / 2 / MEASURED;
    const reach = this.hanWidth / 2 + SLIP;
    this.hanInk = { left: SLIP, right: this.hanWidth + SLIP, up: reach + this.middle, down: reach - this.middle };
    this.drift = (box.fontBoundingBoxAscent - box.fontBoundingBoxDescent) / 2 / MEASURED - this.middle || 0;
  }

  /** Returns the font for these values. It is always the same object, until a new font file has been loaded. */
  static get(family: string, bold: boolean, italic: boolean): Font {
    const key = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}|${family}`;
    let font = fonts.get(key);
    if (!font) {
      font = new Font(key);
      fonts.set(key, font);
    }
    return font;
  }

  /** The font as a canvas needs it. */
  css(size: number): string {
    const [style, family] = this.face.split('|');
    const name = /[,"']/.test(family) ? family : `"${family}"`;
    return `${style}${size}px ${name}, sans-serif`;
  }

  /** Whether a character has its own colours, like most emojis. It must not be tinted with the text's colour. */
  hasColors(character: string): boolean {
    if (character.length === 1 && !(character >= '\u2190' && character < '\u2c00')) return false;
    let colored = this.colored.get(character);
    if (colored === undefined) {
      colored = showsColors(this.css(SAMPLE), character);
      this.colored.set(character, colored);
    }
    return colored;
  }

  /** The width of a character at font size 1. */
  width(character: string): number {
    if (isHan(character)) return this.hanWidth;
    let width = this.widths.get(character);
    if (width === undefined) {
      width = emsOf(measure(this, character).width);
      this.widths.set(character, width);
    }
    return width;
  }

  /**
   * The visible area of a character. It is measured only once for all sizes, since that takes as long as drawing the
   * character. Chinese characters aren't measured.
   */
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

/** Increases when a new font was loaded. Then everything that was measured or drawn before may be wrong. */
export function fontVersion(): number {
  return version;
}

/**
 * Checks whether the page has new fonts. This is called regularly, since there is no event for fonts that a script
 * adds.
 */
export function lookForFonts(): void {
  const size = DOMAdapter.get().getFontFaceSet()?.size ?? 0;
  if (size !== faces) forgetFonts();
  faces = size;
}

function forgetFonts(): void {
  version++;
  fonts = new Map();
}

/** Rounds a width to thousandths, as in the font file, since some browsers measure slightly less. */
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
  // The text was drawn in black, so any bright pixel means that the character has its own colours.
  return data.some((value, i) => i % 4 < 3 && value > 64);
}

function getPen(): ICanvasRenderingContext2D {
  if (pen) return pen;
  const adapter = DOMAdapter.get();
  const known = adapter.getFontFaceSet();
  known?.addEventListener('loadingdone', forgetFonts);
  // The fonts that the page has now are already used from here on. Without this, they would count as new, and every
  // text would be drawn twice.
  faces = known?.size ?? 0;
  const canvas = adapter.createCanvas(SAMPLE, SAMPLE);
  pen = canvas.getContext('2d', { willReadFrequently: true }) as ICanvasRenderingContext2D;
  return pen;
}
