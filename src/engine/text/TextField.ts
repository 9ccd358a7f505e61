import { asDisplay, sizeSet } from '../display/asDisplay';
import type { Size } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { EngineImage } from '../ui/EngineImage';
import { fontVersion } from './Font';
import { GlyphView } from './GlyphView';
import { layOut, type TextBox, type TextLayout } from './layout';
import type { TextAlign, TextRun, VerticalAlign } from './TextRun';

/** Where one run stands on one line; a run that goes on below has a place on each line. */
interface RunPlace {
  readonly run: TextRun;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Look = { -readonly [K in keyof TextBox]: TextBox[K] };

/**
 * Text on one or more lines. Its sizes are right as soon as anything has been set. Without a width the text is
 * as wide as it needs, with one it goes on below; lines that a set height has no room for are left out.
 */
export class TextField extends asDisplay<{ redraw(): void }, []>(GlyphView) {
  /** The font of all fields made from now on that aren't given another. */
  static defaultFontFamily = 'sans-serif';

  private readonly look: Look;
  private plain = '';
  private made: TextLayout | null = null;
  private madeWith = 0;
  private color = 0xffffff;
  private outline = 0;
  private outlineColor = 0;
  private readonly pictures = new Map<TextRun, EngineImage>();
  private rich = false;
  private linked = false;
  /** Whether the field took touches before it had links. */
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

  /** What the field says, without any markup. */
  get text(): string {
    return this.plain;
  }

  set text(value: string) {
    // Records and tables hold numbers, or nothing, where a text was promised.
    const text = `${value ?? ''}`;
    if (text === this.plain && !this.rich) return;
    this.show([{ text }], text, false);
  }

  /** Text of several looks, with links and pictures. */
  get runs(): readonly TextRun[] {
    return this.look.runs;
  }

  set runs(value: readonly TextRun[]) {
    this.show(value, value.map((run) => (run.picture ? '' : run.text)).join(''), true);
  }

  /** The height of a line, and of a Chinese character. */
  get size(): number {
    return this.look.size;
  }

  set size(value: number) {
    this.change('size', value);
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

  /** Room between two lines. */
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

  /** Where the text is in a height that was set. */
  get verticalAlign(): VerticalAlign {
    return this.look.verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    this.change('verticalAlign', value);
  }

  /** False keeps everything on one line, also what contains line breaks. */
  get multiline(): boolean {
    return this.look.multiline;
  }

  set multiline(value: boolean) {
    this.change('multiline', value);
  }

  /** False cuts long lines off at the width that was set, instead of going on below. */
  get wordWrap(): boolean {
    return this.look.wordWrap;
  }

  set wordWrap(value: boolean) {
    this.change('wordWrap', value);
  }

  /** The colour of all runs that have none of their own. */
  get textColor(): number {
    return this.color;
  }

  set textColor(value: number) {
    if (value === this.color) return;
    this.color = value;
    this.redraw();
  }

  /** How far an outline reaches beyond the characters; 0 for none. */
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

  /** The size of the whole text, also of what has no room. */
  get textWidth(): number {
    return this.layout.width;
  }

  get textHeight(): number {
    return this.layout.height;
  }

  /** Where every run stands, line by line. */
  get places(): RunPlace[] {
    return this.layout.lines.flatMap(({ y, height, spans }) =>
      spans.map(({ run, x, width }) => ({ run, x, y, width, height })),
    );
  }

  /** The link at a point of the field's own coordinates, else null. */
  linkAt(x: number, y: number): string | null {
    const place = this.places.find((p) => x >= p.x && x < p.x + p.width && y >= p.y && y < p.y + p.height);
    return place?.run.link ?? null;
  }

  /** Lines and characters as they are drawn. */
  get layout(): TextLayout {
    if (this.made && this.madeWith === fontVersion()) return this.made;
    const room = sizeSet(this);
    this.look.roomX = room.width;
    this.look.roomY = room.height;
    this.made = layOut(this.look);
    this.madeWith = fontVersion();
    return this.made;
  }

  override get contentSize(): Size {
    const { width, height } = this.layout;
    return { width, height };
  }

  /** Runs when the field was given a size. */
  sizeChanged(): void {
    this.refresh();
    this.parent?.childSizeChanged();
  }

  /** Runs when a font has come, which may change sizes. */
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
    // Countdowns change every second, but hardly ever in size, and all that holds them would be arranged again.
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

  /** A finger that comes down beside a small text is given to it, and means what is nearest there. */
  private tapped({ localX, localY }: EngineTouchEvent): void {
    const x = Math.max(0, Math.min(localX, this.width - 1));
    const y = Math.max(0, Math.min(localY, this.height - 1));
    const link = this.linkAt(x, y);
    if (link !== null) this.dispatchEventWith(EngineEvent.LINK, false, link);
  }
}
