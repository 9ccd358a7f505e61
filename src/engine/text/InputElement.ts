/** The keys that a phone offers. */
export type Keypad = 'text' | 'numeric' | 'tel';

interface InputOptions {
  readonly text: string;
  readonly multiline: boolean;
  readonly password: boolean;
  readonly keypad: Keypad;
  /** How the text looks, so that it doesn't seem to change when the element takes over. */
  readonly style: Partial<CSSStyleDeclaration>;
  /** Comes after each change, but not while an input method still composes: the text isn't what it will be. */
  onChange(): void;
  /** Comes after each change at once. */
  onDraft(): void;
  /** The player has gone elsewhere. */
  onLeave(): void;
  /** He has ended a single line with the Enter key; comes after `onLeave`. */
  onSubmit(): void;
}

/** The code of every key that an input method has made use of. */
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
 * The browser's own input, laid over the canvas as long as somebody writes: it brings the keyboard, the input
 * method, the caret and the clipboard.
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
      // A key that confirms characters ends no line. Safari tells of it when it has already ended the composition.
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

  /** Lays the element over its field; `transform` leads from the field's coordinates to the page's. */
  place(transform: string, width: number, height: number): void {
    const place = `${transform}|${width}|${height}`;
    if (place === this.placed) return;
    this.placed = place;
    Object.assign(this.element.style, { transform, width: `${width}px`, height: `${height}px` });
  }

  remove(): void {
    // First, since it lets an input method finish.
    this.element.blur();
    this.element.remove();
    // The phone may have pushed the page up to make room for its keyboard.
    window.scrollTo(0, 0);
  }
}
