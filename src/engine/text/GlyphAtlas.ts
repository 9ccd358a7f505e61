import { DOMAdapter, type ICanvasRenderingContext2D, Texture, type WebGLRenderer } from 'pixi.js';
import type { Font } from './Font';
import { GlyphPage } from './GlyphPage';

/** The picture of a character in the atlas. Positions and sizes are in device pixels. */
interface Glyph {
  readonly page: Texture;
  /** The position in the page, from 0 to 1. */
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  /** The distance from the character's position on the line to the top left corner of the picture. */
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** The pictures for one font, size and outline, by their characters. Null for a space. */
interface GlyphSet {
  readonly font: Font;
  readonly size: number;
  /** The width of the outline. 0 for the character itself. */
  readonly stroke: number;
  /** The font and its size as a canvas needs them. */
  readonly css: string;
  readonly glyphs: Map<string, Glyph | null>;
}

/** A row of a page. Its pictures have about the same height. */
interface Shelf {
  readonly page: Texture;
  readonly inColour: boolean;
  readonly y: number;
  readonly height: number;
  /** The x at which the free part begins. */
  x: number;
  /** From this x on, the pictures have a place but aren't drawn yet. `waiting` has them. */
  drawn: number;
  waiting: { readonly x: number; readonly paint: Paint }[];
}

/** Draws a picture on the canvas, with its top left corner at this point. */
type Paint = (x: number, y: number) => void;

const PAGE = 2048;
/** A page takes 8 MB. All texts on a phone's screen need less than one page. */
const MOST_PAGES = 3;
/**
 * The smallest number of frames between two removals of a page. Otherwise pages could be removed and drawn again all
 * the time.
 */
const PATIENCE = 300;
/** The space around each character. It is needed for the soft edge of texts that are stretched. */
const GAP = 1;
/** The space between two pictures. A stretched text also shows a little of what is next to its own pictures. */
const APART = 1;
/**
 * Outlines between these widths (in device pixels) are drawn as copies of the character around it. This takes a quarter
 * of the time that a real outline needs.
 */
const FINE = 1;
const BROAD = 2;
const AROUND = [0, 1, 2, 3, 4, 5, 6, 7].map((eighth) => {
  const angle = (eighth * Math.PI) / 4;
  return [Math.cos(angle), Math.sin(angle)] as const;
});
/** When one digit is needed, all of them are drawn, since a countdown would otherwise need a new one in many frames. */
const DIGITS = '0123456789';

/**
 * Pictures of characters, which all texts share. So a label needs no picture of its own, and hundreds of labels can be
 * drawn together. A character is drawn when it is first needed, in white, and tinted by the text that shows it. The
 * pictures are only on the graphics card. If they are lost or no longer right, the atlas is emptied, and the texts
 * request their characters again. If there are too many pages, only one is removed, since it would take too long to
 * draw all visible texts again in one frame.
 */
export class GlyphAtlas {
  /** Increases when glyphs that were returned earlier may no longer be valid. */
  version = 1;
  private readonly sets = new Map<Font, GlyphSet[]>();
  private pages: Texture[] = [];
  private shelves: Shelf[] = [];
  /**
   * The pages that are being filled: one for coloured characters (`true`) and one for white ones, which need only half
   * the memory. `bottom` is the end of the used part.
   */
  private readonly open = new Map<boolean, { readonly page: Texture; bottom: number }>();
  private age = 0;
  private asked = false;
  private white: Glyph | null = null;
  private readonly canvas = DOMAdapter.get().createCanvas(1, 1);
  private readonly pen: ICanvasRenderingContext2D;
  /** The set for which the pen is prepared. */
  private inHand: GlyphSet | null = null;

  constructor(private readonly renderer: WebGLRenderer) {
    this.pen = this.canvas.getContext('2d', { willReadFrequently: true }) as ICanvasRenderingContext2D;
  }

  getSet(font: Font, size: number, stroke: number): GlyphSet {
    const sets = this.sets.get(font) ?? [];
    const known = sets.find((set) => set.size === size && set.stroke === stroke);
    if (known) return known;
    const set = { font, size, stroke, css: font.css(size), glyphs: new Map() };
    this.sets.set(font, [...sets, set]);
    return set;
  }

  getGlyph(set: GlyphSet, character: string): Glyph | null {
    const known = set.glyphs.get(character);
    if (known !== undefined) return known;
    for (const each of DIGITS.includes(character) ? DIGITS : [character]) set.glyphs.set(each, this.add(set, each));
    return set.glyphs.get(character) ?? null;
  }

  /** A completely white picture for lines. */
  get solid(): Glyph {
    this.white ??= this.place(0, 0, 4, 4, false, (x, y) => this.pen.fillRect(x, y, 4, 4));
    return this.white;
  }

  /** Whether a page's glyphs are still valid. */
  has(page: Texture): boolean {
    return this.pages.includes(page);
  }

  /** Call this before each frame. If there are too many pages, it removes the one with the fewest visible glyphs. */
  tidy(countShown: () => ReadonlyMap<Texture, number>): void {
    if (++this.age <= PATIENCE || this.pages.length <= MOST_PAGES) return;
    const shown = countShown();
    const filling = [...this.open.values()].map(({ page }) => page);
    const full = this.pages.filter((page) => !filling.includes(page));
    const [least] = full.sort((a, b) => (shown.get(a) ?? 0) - (shown.get(b) ?? 0));
    this.drop([least]);
  }

  /** Removes all glyphs. */
  reset(): void {
    this.sets.clear();
    this.drop(this.pages);
  }

  /** Draws the characters that were requested since the last call. Call this before texts are drawn. */
  flush(): void {
    if (!this.asked) return;
    this.asked = false;
    this.draw(this.shelves.filter(({ waiting }) => waiting.length));
  }

  private drop(pages: readonly Texture[]): void {
    this.version++;
    this.age = 0;
    this.pages = this.pages.filter((page) => !pages.includes(page));
    this.shelves = this.shelves.filter(({ page }) => this.has(page));
    for (const [inColour, { page }] of this.open) if (!this.has(page)) this.open.delete(inColour);
    for (const { glyphs } of [...this.sets.values()].flat()) {
      for (const [character, glyph] of glyphs) if (glyph && !this.has(glyph.page)) glyphs.delete(character);
    }
    if (this.white && !this.has(this.white.page)) this.white = null;
    for (const page of pages) page.destroy(true);
  }

  private add(set: GlyphSet, character: string): Glyph | null {
    const { pen } = this;
    const { font, size, stroke } = set;
    const ink = font.ink(character);
    if (ink.right + ink.left <= 0) return null;
    const reach = stroke + GAP;
    const left = Math.floor(-ink.left * size - reach);
    const top = Math.floor(-ink.up * size - reach);
    const width = Math.ceil(ink.right * size + reach) - left;
    const height = Math.ceil(ink.down * size + reach) - top;
    return this.place(left, top, width, height, font.hasColors(character), (x, y) => {
      this.takeUp(set);
      if (!stroke) pen.fillText(character, x - left, y - top);
      else if (stroke < FINE || stroke > BROAD) pen.strokeText(character, x - left, y - top);
      else for (const [dx, dy] of AROUND) pen.fillText(character, x - left + dx * stroke, y - top + dy * stroke);
    });
  }

  /**
   * Prepares the pen for a set. This is done only when the set changes, since the canvas needs time to read the name of
   * a font.
   */
  private takeUp(set: GlyphSet): void {
    if (set === this.inHand) return;
    this.inHand = set;
    this.pen.font = set.css;
    // Without this, the browser fits each character to the pixels. That takes as long as drawing it, and isn't visible
    // on phones.
    (this.pen as CanvasRenderingContext2D).textRendering = 'geometricPrecision';
    this.pen.lineWidth = 2 * set.stroke;
  }

  /** Finds a place for a picture, on a shelf of about the same height or on a new one. */
  private place(left: number, top: number, width: number, height: number, inColour: boolean, paint: Paint): Glyph {
    const fits = (s: Shelf) =>
      s.height >= height && s.height <= height * 1.25 + 2 && s.x + width <= PAGE && s.inColour === inColour;
    const shelf = this.shelves.find(fits) ?? this.addShelf(height, inColour);
    const { page, x, y } = shelf;
    shelf.x += width + APART;
    shelf.waiting.push({ x, paint });
    this.asked = true;
    const [u0, v0, u1, v1] = [x, y, x + width, y + height].map((at) => at / PAGE);
    return { page, u0, v0, u1, v1, left, top, width, height };
  }

  private addShelf(height: number, inColour: boolean): Shelf {
    let open = this.open.get(inColour);
    if (!open || open.bottom + height > PAGE) {
      open = { page: new Texture({ source: new GlyphPage(PAGE, inColour) }), bottom: 0 };
      this.open.set(inColour, open);
      this.pages.push(open.page);
    }
    const shelf: Shelf = { page: open.page, inColour, y: open.bottom, height, x: 0, drawn: 0, waiting: [] };
    open.bottom += height + APART;
    this.shelves.push(shelf);
    return shelf;
  }

  /**
   * Draws the waiting characters of all shelves on one canvas, one shelf below the other. The canvas does its work only
   * when its pixels are read, so that has to happen as seldom as possible.
   */
  private draw(shelves: readonly Shelf[]): void {
    const { canvas, pen } = this;
    // On a full shelf, the space after the last glyph can end outside of the page. It is cut off, since the upload
    // would fail otherwise.
    const strips = shelves.map((shelf) => ({ shelf, width: Math.min(shelf.x, PAGE) - shelf.drawn }));
    const width = Math.max(...strips.map((strip) => strip.width));
    const height = shelves.reduce((sum, shelf) => sum + shelf.height, 0);
    // The canvas is made as small as possible. It always returns all its pixels, which takes several milliseconds for a
    // large one, even if only one character is needed.
    canvas.width = width;
    canvas.height = height;
    // A new size clears the canvas and resets its pen.
    this.inHand = null;
    pen.fillStyle = pen.strokeStyle = '#fff';
    pen.lineJoin = 'round';
    let top = 0;
    for (const { waiting, drawn, height } of shelves) {
      for (const { x, paint } of waiting) paint(x - drawn, top);
      top += height;
    }
    top = 0;
    for (const { shelf, width } of strips) {
      this.upload(shelf, top, width);
      shelf.drawn = shelf.x;
      shelf.waiting = [];
      top += shelf.height;
    }
  }

  /** Copies a part of the canvas to its shelf. */
  private upload({ page, y, height, drawn }: Shelf, top: number, width: number): void {
    const { gl, texture, context } = this.renderer;
    const { TEXTURE_2D, UNSIGNED_BYTE } = gl;
    const layout = (page.source as GlyphPage).layoutFor(gl);
    // Another texture is bound first. Otherwise PixiJS could skip the second call, and the wrong texture unit would be
    // active.
    texture.bindSource(Texture.EMPTY.source, 0);
    texture.bindSource(page.source, 0);
    const was = gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    if (context.webGLVersion === 1) {
      // This version of WebGL can only copy a whole canvas, so the pixels are read first.
      const pixels = this.pen.getImageData(0, top, width, height) as ImageData;
      gl.texSubImage2D(TEXTURE_2D, 0, drawn, y, layout, UNSIGNED_BYTE, pixels);
    } else {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(TEXTURE_2D, 0, drawn, y, width, height, layout, UNSIGNED_BYTE, this.canvas as HTMLCanvasElement);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    }
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, was);
  }
}
