import { asPixi } from '../display/asDisplay';
import type { DisplayObject, Size } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { Engine } from '../Engine';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { hitTest } from '../touch/hitTest';
import { Font } from './Font';
import { InputElement, type Keypad } from './InputElement';
import { TextField } from './TextField';
import { fromColor, SHARE_AHEAD } from './TextRun';

/**
 * A text that the player writes. Tells `FOCUS_IN` and `FOCUS_OUT`, and `CHANGE` after each change that the player
 * has made. Give it a width; one line unless `multiline` is set.
 */
export class TextInput extends TextField {
  /** The player has ended a single line with the Enter key. */
  static readonly SUBMIT = 'submit';

  /** How many characters it takes; 0 for any number. */
  maxChars = 0;
  /** The characters that it takes, such as "0-9" or "a-zA-Z_", or all but some: "^<>". Empty takes all. */
  restrict = '';
  keypad: Keypad = 'text';
  private written = '';
  private hint = '';
  private hintColor = 0x909090;
  private hidden = false;
  private element: InputElement | null = null;
  /** The stage on which the player is writing. */
  private host: Stage | null = null;
  private wasReachable = false;

  constructor(text = '') {
    super();
    this.touchEnabled = true;
    this.multiline = false;
    this.text = text;
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.startEditing, this);
  }

  /** What the player has written; not the prompt. */
  override get text(): string {
    return this.written;
  }

  override set text(value: string) {
    this.written = `${value ?? ''}`;
    this.element?.write(this.written);
    this.paint();
  }

  /** Shown while there is no text. */
  get prompt(): string {
    return this.hint;
  }

  set prompt(value: string) {
    this.hint = value;
    this.paint();
  }

  get promptColor(): number {
    return this.hintColor;
  }

  set promptColor(value: number) {
    this.hintColor = value;
    this.paint();
  }

  /** Whether the characters are hidden. */
  get password(): boolean {
    return this.hidden;
  }

  set password(value: boolean) {
    this.hidden = value;
    this.paint();
  }

  get editing(): boolean {
    return this.host !== null;
  }

  override get contentSize(): Size {
    const { width, height } = super.contentSize;
    return { width, height: Math.max(height, this.size) };
  }

  /** Gives the player the keyboard. On some phones this works only while a touch is being handled. */
  startEditing(): void {
    const { stage } = this;
    if (!stage || this.host) return;
    this.host = stage;
    this.wasReachable = this.isReachable();
    stage.addEventListener(EngineEvent.ENTER_FRAME, this.follow, this);
    stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.stopEditing, this);
    this.dispatchEventWith(EngineEvent.FOCUS_IN);
    // A listener may have thought better of it; and where there is no page, `type` does the writing.
    if (this.host && typeof document !== 'undefined') this.openElement();
  }

  stopEditing(): void {
    const { host, element } = this;
    if (!host) return;
    this.host = null;
    host.removeEventListener(EngineEvent.ENTER_FRAME, this.follow, this);
    host.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.stopEditing, this);
    element?.remove();
    this.element = null;
    asPixi(this).renderable = true;
    this.dispatchEventWith(EngineEvent.FOCUS_OUT);
  }

  /** Takes a text as if the player had just written it, with the caret at this place. */
  type(text: string, caret = text.length): void {
    const before = this.admit(text.slice(0, caret));
    const after = this.admit(text.slice(caret));
    // What is too much goes where it was written, not from the end.
    const excess = this.maxChars ? Math.max(0, before.length + after.length - this.maxChars) : 0;
    const kept = before.slice(0, Math.max(0, before.length - excess)).join('');
    const value = kept + after.slice(0, this.maxChars || after.length).join('');
    this.element?.write(value, kept.length);
    if (value === this.written) return;
    this.written = value;
    this.paint();
    this.dispatchEventWith(EngineEvent.CHANGE);
  }

  /** The characters that are allowed. */
  private admit(text: string): string[] {
    const characters = [...text];
    if (!this.restrict) return characters;
    const allowed = new RegExp(`[${this.restrict.replace(/[[\]]/g, '\\$&')}]`, 'u');
    return characters.filter((character) => allowed.test(character));
  }

  private paint(): void {
    const { written, hint, hintColor } = this;
    const shown = this.hidden ? '•'.repeat(written.length) : written;
    this.runs = [written ? { text: shown } : { text: hint, color: hintColor }];
  }

  private openElement(): void {
    this.element = new InputElement({
      text: this.written,
      multiline: this.multiline,
      password: this.hidden,
      keypad: this.keypad,
      style: {
        font: Font.get(this.fontFamily, this.bold, this.italic).css(this.size),
        lineHeight: `${this.lineHeight}px`,
        color: fromColor(this.textColor),
        textAlign: this.textAlign,
      },
      onChange: () => this.element && this.type(this.element.text, this.element.caret),
      onDraft: () => this.uncover(),
      onLeave: () => this.stopEditing(),
      onSubmit: () => this.dispatchEventWith(TextInput.SUBMIT),
    });
    this.uncover();
    this.follow();
  }

  /** While the element shows the text, the field doesn't; the prompt stays until the first character. */
  private uncover(): void {
    asPixi(this).renderable = this.element?.text === '';
  }

  /** Runs before every frame while the player writes. */
  private follow(): void {
    if (!this.isShown() || (this.wasReachable && !this.isReachable())) this.stopEditing();
    const { host, element } = this;
    const canvas = Engine.getInstance().canvas?.getBoundingClientRect();
    if (!host || !element || !canvas) return;
    const scale = canvas.width / host.stageWidth;
    const point = (x: number, y: number) => {
      const { x: stageX, y: stageY } = this.toGlobal({ x, y });
      return { x: stageX * scale, y: stageY * scale };
    };
    const top = this.elementTop;
    const origin = point(0, top);
    const right = point(1, top);
    const down = point(0, top + 1);
    const matrix = [
      right.x - origin.x,
      right.y - origin.y,
      down.x - origin.x,
      down.y - origin.y,
      origin.x + canvas.left + window.scrollX,
      origin.y + canvas.top + window.scrollY,
    ];
    const height = this.multiline ? this.height + this.lineSpacing : this.lineHeight;
    element.place(`matrix(${matrix.join()})`, this.width, height);
  }

  private get lineHeight(): number {
    return this.size + (this.multiline ? this.lineSpacing : this.size / 2);
  }

  /** Where the element begins, so that its characters lie exactly on those of the field. */
  private get elementTop(): number {
    const free = this.multiline ? 0 : (this.height - this.size) * SHARE_AHEAD[this.verticalAlign];
    const { drift } = Font.get(this.fontFamily, this.bold, this.italic);
    return free - (this.lineHeight - this.size) / 2 - drift * this.size;
  }

  private isShown(): boolean {
    let at: DisplayObject | null = this;
    while (at?.visible && at !== this.host) at = at.parent;
    return at !== null && at === this.host;
  }

  /** Whether a touch in the middle of the field would be for it; not when it lies under a window. */
  private isReachable(): boolean {
    const { x, y } = this.toGlobal({ x: this.width / 2, y: this.height / 2 });
    return this.host !== null && hitTest(this.host, x, y) === this;
  }
}
