import { asDisplay, sizeSet } from '../display/asDisplay';
import type { Size } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { EngineImage } from '../ui/EngineImage';
import { fontVersion } from './Font';
import { GlyphView } from './GlyphView';
import { layOut, ROUNDING, type TextBox, type TextLayout } from './layout';
import type { TextAlign, TextRun, VerticalAlign } from './TextRun';

/** The place of a run on a line. If a run continues on the next line, it has a place on each. */
interface RunPlace {
  readonly run: TextRun;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Look = { -readonly [K in keyof TextBox]: TextBox[K] };

/**
 * A text with one or more lines. If a width is set, long lines are wrapped. If a height is set, lines that don't fit
 * are left out. The sizes are up to date at once after each change.
 */
export class TextField extends asDisplay<{ redraw(): void }, []>(GlyphView) {
  /** The font of new text fields. */
  static defaultFontFamily = 'sans-serif';

  private readonly look: Look;
  private smallest = Number.POSITIVE_INFINITY;
  private plain = '';
  private made: TextLayout | null = null;
  private madeWith = 0;
  private color = 0xffffff;
  private outline = 0;
  private outlineColor = 0;
  private readonly pictures = new Map<TextRun, EngineImage>();
  private rich = false;
  private linked = false;
  /** The value of `touchEnabled` before the text had links. */
  private wasTouchable = false;

  constructor(text = '') {
    super();
    this.look = {
      runs: [],
      size: 30,
      fontFamily: TextField.defaultFontFamily,
      bold: false,
      italic: false,
      lineSpacing: 0,
      textAlign: 'left',
      verticalAlign: 'top',
      multiline: true,
      wordWrap: true,
      roomX: Number.NaN,
      roomY: Number.NaN,
    };
    if (text) this.show([{ text }], text, false);
  }

  /** The text without markup. */
  get text(): string {
    return this.plain;
  }

  set text(value: string) {
    // Records and tables sometimes have a number or nothing in place of a text.
    const text = `${value ?? ''}`;
    if (text === this.plain && !this.rich) return;
    this.show([{ text }], text, false);
  }

  /** The parts of the text. Each can have its own look, a link or a picture. */
  get runs(): readonly TextRun[] {
    return this.look.runs;
  }

  set runs(value: readonly TextRun[]) {
    this.show(value, value.map((run) => (run.picture ? '' : run.text)).join(''), true);
  }

  /** The font size, which is the height of a line and of a Chinese character. */
  get size(): number {
    return this.look.size;
  }

  set size(value: number) {
    this.change('size', value);
  }

  /**
   * The smallest size of a text that may be too long. It gets smaller until its lines fit into the width, and all of
   * them into the height. A text that is wrapped always fits into the width. So if it has to stay on one line, set
   * `wordWrap` to false.
   */
  get leastSize(): number {
    return this.smallest;
  }

  set leastSize(value: number) {
    if (value === this.smallest) return;
    this.smallest = value;
    this.refresh();
  }

  get fontFamily(): string {
    return this.look.fontFamily;
  }

  set fontFamily(value: string) {
    this.change('fontFamily', value);
  }

  get bold(): boolean {
    return this.look.bold;
  }

  set bold(value: boolean) {
    this.change('bold', value);
  }

  get italic(): boolean {
    return this.look.italic;
  }

  set italic(value: boolean) {
    this.change('italic', value);
  }

  /** The space between two lines. */
  get lineSpacing(): number {
    return this.look.lineSpacing;
  }

  set lineSpacing(value: number) {
    this.change('lineSpacing', value);
  }

  get textAlign(): TextAlign {
    return this.look.textAlign;
  }

  set textAlign(value: TextAlign) {
    this.change('textAlign', value);
  }

  /** The vertical place of the text, if a height was set. */
  get verticalAlign(): VerticalAlign {
    return this.look.verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    this.change('verticalAlign', value);
  }

  /** If false, the text has only one line, and line breaks are ignored. */
  get multiline(): boolean {
    return this.look.multiline;
  }

  set multiline(value: boolean) {
    this.change('multiline', value);
  }

  /** If false, long lines are cut off at the width instead of being wrapped. */
  get wordWrap(): boolean {
    return this.look.wordWrap;
  }

  set wordWrap(value: boolean) {
    this.change('wordWrap', value);
  }

  /** The colour of all runs that don't have their own. */
  get textColor(): number {
    return this.color;
  }

  set textColor(value: number) {
    if (value === this.color) return;
    this.color = value;
    this.redraw();
  }

  /** The width of the outline. 0 for none. */
  get stroke(): number {
    return this.outline;
  }

  set stroke(value: number) {
    if (value === this.outline) return;
    this.outline = value;
    this.redraw();
  }

  get strokeColor(): number {
    return this.outlineColor;
  }

  set strokeColor(value: number) {
    if (value === this.outlineColor) return;
    this.outlineColor = value;
    this.redraw();
  }

  /** The width of the whole text, including lines that don't fit. */
  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  /** The places of all runs, line by line. */
  get places(): RunPlace[] {
    return this.layout.lines.flatMap(({ y, height, spans }) =>
      spans.map(({ run, x, width }) => ({ run, x, y, width, height })),
    );
  }

  /** The link at a point in the field's coordinates, or null. */
  linkAt(x: number, y: number): string | null {
    const place = this.places.find((p) => x >= p.x && x < p.x + p.width && y >= p.y && y < p.y + p.height);
    return place?.run.link ?? null;
  }

  /** The lines and characters with their positions. */
  get layout(): TextLayout {
    if (this.made && this.madeWith === fontVersion()) return this.made;
    const room = sizeSet(this);
    this.look.roomX = room.width;
    this.look.roomY = room.height;
    this.made = layOut(this.look);
    for (let size = this.size - 1; size >= this.smallest && !fits(this.made, this.look); size--)
      this.made = layOut({ ...this.look, size });
    this.madeWith = fontVersion();
    return this.made;
  }

  override get contentSize(): Size {
    const { width, height } = this.layout;
    return { width, height };
  }

  /** Runs when the size was set. */
  sizeChanged(): void {
    this.refresh();
    this.parent?.childSizeChanged();
  }

  /** Runs when a font was loaded, since this may change the size of the text. */
  fontsChanged(): void {
    this.refresh();
  }

  private change<K extends keyof Look>(key: K, value: Look[K]): void {
    if (value === this.look[key]) return;
    this.look[key] = value;
    this.refresh();
  }

  private show(runs: readonly TextRun[], plain: string, rich: boolean): void {
    this.plain = plain;
    this.rich = rich;
    this.look.runs = runs;
    if (rich || this.pictures.size) this.makePictures();
    if (rich || this.linked) this.listenForLinks();
    this.refresh();
  }

  private refresh(): void {
    const before = this.made;
    this.made = null;
    this.redraw();
    if (this.pictures.size) this.placePictures();
    // The parent is told only if the size has changed, since it would run its layout again. A countdown changes every
    // second, but its size seldom does.
    if (!before || before.width !== this.layout.width || before.height !== this.layout.height) this.childSizeChanged();
  }

  private makePictures(): void {
    for (const image of this.pictures.values()) image.destroy();
    this.pictures.clear();
    for (const run of this.runs) {
      if (!run.picture) continue;
      const image = this.addChild(new EngineImage(run.picture.source));
      image.width = run.picture.width;
      image.height = run.picture.height;
      this.pictures.set(run, image);
    }
  }

  private placePictures(): void {
    const { places } = this;
    for (const [run, image] of this.pictures) {
      const place = places.find((p) => p.run === run);
      image.visible = place !== undefined;
      if (!place) continue;
      image.x = place.x + (place.width - image.width) / 2;
      image.y = place.y + (place.height - image.height) / 2;
    }
  }

  private listenForLinks(): void {
    const linked = this.runs.some((run) => run.link !== undefined);
    if (linked === this.linked) return;
    this.linked = linked;
    if (linked) {
      this.wasTouchable = this.touchEnabled;
      this.touchEnabled = true;
      this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.tapped, this);
    } else {
      this.touchEnabled = this.wasTouchable;
      this.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.tapped, this);
    }
  }

  /**
   * Finds the tapped link. A touch beside a small text also counts as one on the text, so the nearest point of the text
   * is used.
   */
  private tapped({ localX, localY }: EngineTouchEvent): void {
    const x = Math.max(0, Math.min(localX, this.width - 1));
    const y = Math.max(0, Math.min(localY, this.height - 1));
    const link = this.linkAt(x, y);
    if (link !== null) this.dispatchEventWith(EngineEvent.LINK, false, link);
  }
}

function fits({ width, height, lines }: TextLayout, { roomX, roomY }: TextBox): boolean {
  // The heights in skins are seldom exact, so the last line may be a little lower.
  const tolerance = lines.length ? lines[0].height / 4 : 0;
  return !(width > roomX + ROUNDING) && !(height > roomY + tolerance);
}
