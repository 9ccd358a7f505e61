/*
 * Checks which text a TextInput accepts, what ends its editing, and how it works with a browser
 * input element. The tests put a field on the engine's stage and compare the events it logs, in
 * order, with an expected list. The first two drive it through `type` and engine frames, while the
 * last stubs just enough of a page for `startEditing` to open an element, then plays browser
 * events into it.
 */
import '#test/environment';
import { afterEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '../base/single';
import { Container } from '../display/Container';
import { Engine, FRAME_TIME } from '../Engine';
import { EngineEvent } from '../events/EngineEvent';
import { TextInput } from './TextInput';

afterEach(() => {
  // `startEditing` opens an element whenever `document` exists, so stubs left over would change
  // how later tests run.
  vi.unstubAllGlobals();
  forgetSingles();
});

/** An input on the stage, and the events that it sends. */
function onStage(look: Partial<TextInput> = {}): { input: TextInput; heard: string[]; engine: Engine } {
  const engine = Engine.getInstance();
  const input = engine.stage.addChild(Object.assign(new TextInput(), { width: 200, size: 20, ...look }));
  const heard: string[] = [];
  input.addEventListener(EngineEvent.FOCUS_IN, () => heard.push('in'));
  input.addEventListener(EngineEvent.CHANGE, () => heard.push(input.text));
  input.addEventListener(EngineEvent.FOCUS_OUT, () => heard.push('out'));
  return { input, heard, engine };
}

test('only allowed characters are taken, and what is too much is refused where it was written', () => {
  const { input, heard } = onStage({ restrict: '0-9', maxChars: 4, prompt: '数量' });
  input.type('1a2');
  input.type('一二');
  input.type('12');
  input.type('123456');
  // The caret splits this into "19" and "234". That is one character too many, so the 9 before the
  // caret is dropped, the text is 1234 again and no CHANGE is sent.
  input.type('19234', 2);
  expect(heard).toEqual(['12', '', '12', '1234']);
  Object.assign(input, { restrict: '^<>', maxChars: 2 });
  // The first character kept takes two UTF-16 units but counts as one, so a second one still fits
  // the limit of 2.
  input.type('<𠮷>好人');
  expect(input.text).toBe('𠮷好');
});

test('writing ends when the field is hidden, covered or gone, or the player touches elsewhere', () => {
  const { input, heard, engine } = onStage();
  const cover = new Container();
  cover.touchEnabled = cover.touchArea = true;
  cover.width = cover.height = 300;
  const ends = [
    () => {
      input.visible = false;
    },
    () => engine.stage.addChild(cover),
    () => engine.stage.removeChild(input),
    () => engine.touch.touchBegin(300, 900, 1),
  ];
  for (const end of ends) {
    engine.stage.removeChild(cover);
    engine.stage.addChild(input).visible = true;
    input.startEditing();
    // The field checks itself on each frame, so this shows that editing goes on while nothing is
    // in the way.
    engine.frame(FRAME_TIME);
    expect(input.editing).toBe(true);
    end();
    engine.frame(FRAME_TIME);
    expect(input.editing).toBe(false);
  }
  expect(heard.join(' ')).toBe('in out in out in out in out');
});

test('an input method composes in peace', () => {
  const element = new PageInput();
  vi.stubGlobal('document', { createElement: () => element, body: { append: () => {} } });
  vi.stubGlobal('window', { scrollTo: () => {} });
  const { input, heard } = onStage({ maxChars: 2, restrict: '^a-z' });
  input.startEditing();
  element.tell('compositionstart');
  // Four Latin letters break both the limit and `restrict`, yet they must stay untouched until the
  // composition ends.
  element.write('kong');
  expect([element.value, input.text]).toEqual(['kong', '']);
  element.write('孔明先生');
  element.tell('compositionend');
  expect([element.value, input.text]).toEqual(['孔明', '孔明']);
  element.write('孔明x');
  expect(element.value).toBe('孔明');
  input.addEventListener(TextInput.SUBMIT, () => heard.push('submit'));
  // In Safari, the composition ends before the event of the key that has ended it.
  element.tell('keydown', { key: 'Enter', keyCode: 229 });
  expect(heard).toEqual(['in', '孔明']);
  element.tell('keydown', { key: 'Enter', keyCode: 13 });
  expect(heard).toEqual(['in', '孔明', 'out', 'submit']);
});

/** Stands for the browser's input element, with the members that the client uses. */
class PageInput extends EventTarget {
  value = '';
  selectionEnd = 0;
  readonly style = {};

  tell(type: string, details = {}): void {
    // The Event constructor ignores options such as `key`, so they are assigned afterwards.
    this.dispatchEvent(Object.assign(new Event(type), details));
  }

  write(text: string): void {
    this.value = text;
    this.selectionEnd = text.length;
    this.tell('input');
  }

  setSelectionRange(_start: number, end: number): void {
    this.selectionEnd = end;
  }

  focus(): void {}

  blur(): void {
    this.tell('blur');
  }

  remove(): void {}
}
