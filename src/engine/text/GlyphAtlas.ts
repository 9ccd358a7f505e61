import { DOMAdapter, type ICanvasRenderingContext2D, Texture, type WebGLRenderer } from 'pixi.js';
import type { Font } from './Font';
import { GlyphPage } from './GlyphPage';

/** A character's picture in the atlas; places and sizes in device pixels. */
interface Glyph {
  readonly page: Texture;
  /** Its place in the page, as shaders want it: from 0 to 1. */
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  /** The way from where the character stands to the picture's top left corner. */
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** The pictures of one font, size and stroke by their characters; null for a blank. */
interface GlyphSet {
  readonly font: Font;
  readonly size: number;
  /** How far the outline reaches beyond the character; 0 for the character itself. */
  readonly stroke: number;
  /** The font and size as a canvas wants to be told. */
  readonly css: string;
  readonly glyphs: Map<string, Glyph | null>;
}

/** A row of a page, for pictures of about its height. */
interface Shelf {
  readonly page: Texture;
  readonly inColour: boolean;
  readonly y: number;
  readonly height: number;
  /** Where its free part begins. */
  x: number;
  /** What has a place from here on but isn't drawn yet. */
  drawn: number;
  waiting: { readonly x: number; readonly paint: Paint }[];
}

/** Draws a picture on the canvas, with its top left corner there. */
type Paint = (x: number, y: number) => void;

const PAGE = 2048;
/** Of 8 MB each. All the text that fits on a phone's screen needs less than one. */
const MOST_PAGES = 3;
/** Frames before an atlas that has grown too large gives up another page, lest it do nothing else. */
const PATIENCE = 300;
/** Around each character, for the soft edge that it gets when a text is stretched. */
const GAP = 1;
/** Between two pictures: a stretched text takes in a little of what lies beside its own. */
const APART = 1;
/** Outlines of so many device pixels are drawn as copies around the character, in a quarter of the time of a line. */
const FINE = 1;
const BROAD = 2;
const AROUND = [0, 1, 2, 3, 4, 5, 6, 7].map((eighth) => {
  const angle = (eighth * Math.PI) / 4;
  return [Math.cos(angle), Math.sin(angle)] as const;
});
/** Whoever shows one of these will soon show the others, each in a frame of its own. */
const DIGITS = '0123456789';

/**
 * White pictures of characters, drawn when they are first asked for, so that a label needs no picture of its own
 * and hundreds are drawn together. Only the graphics card has them: when they are lost, or no longer right, the
 * atlas begins again and whoever shows a text asks anew. When they are too many, one page goes: all at once would
 * have the whole screen's texts drawn in one frame.
 */
export class GlyphAtlas {
  /** Changes when glyphs handed out so far may no longer be valid. */
  version = 1;
  private readonly sets = new Map<Font, GlyphSet[]>();
  private pages: Texture[] = [];
  private shelves: Shelf[] = [];
  /** The pages that are being filled, and how far: white characters take half the room that coloured ones do. */
  private readonly open = new Map<boolean, { readonly page: Texture; bottom: number }>();
  private age = 0;
  private asked = false;
  private white: Glyph | null = null;
  private readonly canvas = DOMAdapter.get().createCanvas(1, 1);
  private readonly pen: ICanvasRenderingContext2D;
  /** What the pen writes at present. */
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

  /** White all over, for lines and the like. */
  get solid(): Glyph {
    this.white ??= this.place(0, 0, 4, 4, false, (x, y) => this.pen.fillRect(x, y, 4, 4));
    return this.white;
  }

  /** Whether a page's glyphs are still valid. */
  has(page: Texture): boolean {
    return this.pages.includes(page);
  }

  /** To be called before each frame. Of too many pages the one goes of which the screen shows the fewest glyphs. */
  tidy(countShown: () => ReadonlyMap<Texture, number>): void {
    if (++this.age <= PATIENCE || this.pages.length <= MOST_PAGES) return;
    const shown = countShown();
    const filling = [...this.open.values()].map(({ page }) => page);
    const full = this.pages.filter((page) => !filling.includes(page));
    const [least] = full.sort((a, b) => (shown.get(a) ?? 0) - (shown.get(b) ?? 0));
    this.drop([least]);
  }

  /** Forgets all glyphs. */
  reset(): void {
    this.sets.clear();
    this.drop(this.pages);
  }

  /** Draws what has been asked for since the last time; to be called before anything is drawn with it. */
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

  /** The canvas reads a font's name anew whenever it is told. */
  private takeUp(set: GlyphSet): void {
    if (set === this.inHand) return;
    this.inHand = set;
    this.pen.font = set.css;
    // Fitting each character to the pixels takes as long as drawing it, and shows on no phone.
    (this.pen as CanvasRenderingContext2D).textRendering = 'geometricPrecision';
    this.pen.lineWidth = 2 * set.stroke;
  }

  /** Finds room on a shelf that wastes little, or on a new one. */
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

  /** The shelves below each other, since the canvas only takes to its task when its pixels are needed. */
  private draw(shelves: readonly Shelf[]): void {
    const { canvas, pen } = this;
    // The room behind the last glyph of a full shelf reaches beyond the page, which would take none of it then.
    const strips = shelves.map((shelf) => ({ shelf, width: Math.min(shelf.x, PAGE) - shelf.drawn }));
    const width = Math.max(...strips.map((strip) => strip.width));
    const height = shelves.reduce((sum, shelf) => sum + shelf.height, 0);
    // It hands over all that it holds, however little of that is wanted: one that has drawn a whole window's characters
    // would take several milliseconds for the next one.
    canvas.width = width;
    canvas.height = height;
    // A new size wipes the canvas, and it forgets its pen.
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

  /** Brings a strip of the canvas to the end of its shelf. */
  private upload({ page, y, height, drawn }: Shelf, top: number, width: number): void {
    const { gl, texture, context } = this.renderer;
    const { TEXTURE_2D, UNSIGNED_BYTE } = gl;
    const layout = (page.source as GlyphPage).layoutFor(gl);
    // Binding another one first makes sure that the page's unit is the active one.
    texture.bindSource(Texture.EMPTY.source, 0);
    texture.bindSource(page.source, 0);
    const was = gl.getParameter(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    if (context.webGLVersion === 1) {
      // It takes a canvas only as a whole.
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
