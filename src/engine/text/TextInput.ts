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
 * A field in which the player can type. It sends `FOCUS_IN` and `FOCUS_OUT`, and `CHANGE` after each change by the
 * player. It needs a width. It has one line, unless `multiline` is set.
 */
export class TextInput extends TextField {
  /** Sent when the player ends a single line with the Enter key. */
  static readonly SUBMIT = 'submit';

  /** The largest number of characters. 0 for no limit. */
  maxChars = 0;
  /**
   * The allowed characters, such as "0-9" or "a-zA-Z_". "^<>" allows all characters except these. If empty, all are
   * allowed.
   */
  restrict = '';
  keypad: Keypad = 'text';
  private written = '';
  private hint = '';
  private hintColor = 0x909090;
  private hidden = false;
  private element: InputElement | null = null;
  /** The stage, while the player is typing in this field. Otherwise null. */
  private host: Stage | null = null;
  private wasReachable = false;

  constructor(text = '') {
    super();
    this.touchEnabled = true;
    this.multiline = false;
    this.text = text;
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.startEditing, this);
  }

  /** The text that the player has typed, without the prompt. */
  override get text(): string {
    return this.written;
  }

  override set text(value: string) {
    this.written = `${value ?? ''}`;
    this.element?.write(this.written);
    this.paint();
  }

  /** The text that is shown while the field is empty. */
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

  /**
   * Lets the player type in this field. On some phones, the keyboard opens only if this is called while a touch is
   * handled.
   */
  startEditing(): void {
    const { stage } = this;
    if (!stage || this.host) return;
    this.host = stage;
    this.wasReachable = this.isReachable();
    stage.addEventListener(EngineEvent.ENTER_FRAME, this.follow, this);
    stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.stopEditing, this);
    this.dispatchEventWith(EngineEvent.FOCUS_IN);
    // A listener may already have stopped the editing. In tests there is no page, and they call `type` instead.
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

  /** Sets the text as if the player had typed it. `caret` is the place of the caret. */
  type(text: string, caret = text.length): void {
    const before = this.admit(text.slice(0, caret));
    const after = this.admit(text.slice(caret));
    // If the text is too long, characters are removed before the caret, where they were typed, and not at the end.
    const excess = this.maxChars ? Math.max(0, before.length + after.length - this.maxChars) : 0;
    const kept = before.slice(0, Math.max(0, before.length - excess)).join('');
    const value = kept + after.slice(0, this.maxChars || after.length).join('');
    this.element?.write(value, kept.length);
    if (value === this.written) return;
    this.written = value;
    this.paint();
    this.dispatchEventWith(EngineEvent.CHANGE);
  }

  /** Returns the allowed characters of a text. */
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

  /**
   * Hides the field's own text while the element shows it. The prompt stays visible until the first character is typed.
   */
  private uncover(): void {
    asPixi(this).renderable = this.element?.text === '';
  }

  /** Runs before every frame while the player is typing. */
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

  /** The y of the element, at which its characters are exactly over those of the field. */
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

  /** Whether a touch in the middle of the field would reach it. It doesn't if a window covers the field. */
  private isReachable(): boolean {
    const { x, y } = this.toGlobal({ x: this.width / 2, y: this.height / 2 });
    return this.host !== null && hitTest(this.host, x, y) === this;
  }
}
