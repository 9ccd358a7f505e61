/** The kind of keyboard that a phone shows. */
export type Keypad = 'text' | 'numeric' | 'tel';

interface InputOptions {
  readonly text: string;
  readonly multiline: boolean;
  readonly password: boolean;
  readonly keypad: Keypad;
  /** The look of the text. It is that of the field, so that nothing seems to change when the element is shown. */
  readonly style: Partial<CSSStyleDeclaration>;
  /**
   * Runs after each change. While the player composes characters with an input method, it doesn't run, since the text
   * isn't final.
   */
  onChange(): void;
  /** Runs after each change, also while the player composes characters. */
  onDraft(): void;
  /** Runs when the player leaves the field. */
  onLeave(): void;
  /** Runs after `onLeave`, if the player has ended a single line with the Enter key. */
  onSubmit(): void;
}

/** The code of all keys that were handled by an input method. */
const TAKEN_BY_INPUT_METHOD = 229;

const PLAIN: Partial<CSSStyleDeclaration> = {
  position: 'absolute',
  left: '0',
  top: '0',
  margin: '0',
  padding: '0',
  border: '0',
  outline: '0',
  background: 'none',
  resize: 'none',
  overflow: 'hidden',
  transformOrigin: '0 0',
  userSelect: 'text',
};

/**
 * An input element of the browser. It is shown over the canvas while the player types, since it provides the keyboard,
 * the input method, the caret and the clipboard.
 */
export class InputElement {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private composing = false;
  private placed = '';

  constructor(options: InputOptions) {
    const { text, multiline, password, keypad, style } = options;
    const element = document.createElement(multiline ? 'textarea' : 'input');
    this.element = element;
    if (password) element.setAttribute('type', 'password');
    element.inputMode = keypad;
    element.autocomplete = 'off';
    element.autocapitalize = 'off';
    element.spellcheck = false;
    Object.assign(element.style, PLAIN, style);
    element.value = text;
    document.body.append(element);
    element.addEventListener('compositionstart', () => {
      this.composing = true;
    });
    element.addEventListener('compositionend', () => {
      this.composing = false;
      options.onChange();
    });
    element.addEventListener('input', () => {
      options.onDraft();
      if (!this.composing) options.onChange();
    });
    element.addEventListener('blur', options.onLeave);
    element.addEventListener('keydown', (event) => {
      const { key, keyCode } = event as KeyboardEvent;
      // The Enter key can also confirm the characters of an input method. Then it must not end the line. In Safari,
      // this event comes after the end of the composition, so the key's code is checked too.
      if (key !== 'Enter' || multiline || this.composing || keyCode === TAKEN_BY_INPUT_METHOD) return;
      element.blur();
      options.onSubmit();
    });
    element.focus();
    element.setSelectionRange(text.length, text.length);
  }

  get text(): string {
    return this.element.value;
  }

  get caret(): number {
    return this.element.selectionEnd ?? this.text.length;
  }

  write(text: string, caret = text.length): void {
    if (text === this.element.value) return;
    this.element.value = text;
    this.element.setSelectionRange(caret, caret);
  }

  /** Places the element over its field. `transform` converts the field's coordinates to those of the page. */
  place(transform: string, width: number, height: number): void {
    const place = `${transform}|${width}|${height}`;
    if (place === this.placed) return;
    this.placed = place;
    Object.assign(this.element.style, { transform, width: `${width}px`, height: `${height}px` });
  }

  remove(): void {
    // `blur` comes first, so that an input method can finish its text.
    this.element.blur();
    this.element.remove();
    // The phone may have scrolled the page to make room for its keyboard.
    window.scrollTo(0, 0);
  }
}
