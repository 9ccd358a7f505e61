// Parts for the forms of testers and developers. They use neither skins nor pictures, since those aren't loaded yet.
import { FontManager } from '#core/text/FontManager';
import { GameUtil } from '#core/util/GameUtil';
import { Graphics } from '#engine/display/Graphics';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import { LoadingBg } from '../loading/LoadingBg';

const GOLD = 0xc8a05a;
const WIDTH = 560;
const MARGIN = 36;
/** The x at which the fields begin. */
export const FIELD_X = 190;
const FIELD_HEIGHT = 56;
const BUTTON = { width: 240, height: 64 };

/** Makes the background of a form in the middle of the screen, with a button at its lower edge that sends it. */
export function makeForm(form: Group, height: number, submit: () => void): void {
  form.width = WIDTH;
  form.height = height;
  form.position.set((GameUtil.stageWidth - WIDTH) / 2, (GameUtil.stageHeight - height) / 2);
  form.addChild(new LoadingBg(LoadingBg.LOGIN));
  makeBox(form, 0, 0, WIDTH, height, 0x33231a);
  const x = (WIDTH - BUTTON.width) / 2;
  const y = height - MARGIN - BUTTON.height;
  makeBox(form, x, y, BUTTON.width, BUTTON.height, 0x7a1f16);
  const button = makeWord(form, '进入游戏', x, y);
  Object.assign(button, BUTTON, { size: 28, textAlign: 'center', verticalAlign: 'middle' });
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, submit, form);
}

/** Makes a field with its name in front. The Enter key sends the form. */
export function makeField(form: Group, name: string, y: number, submit: () => void): TextInput {
  makeWord(form, name, MARGIN, y + 16);
  const width = WIDTH - MARGIN - FIELD_X;
  makeBox(form, FIELD_X, y, width, FIELD_HEIGHT, 0x0d0907);
  const input = form.addChild(new TextInput());
  input.fontFamily = FontManager.getInstance().fontName;
  input.size = 24;
  input.width = width - 28;
  input.height = FIELD_HEIGHT;
  input.verticalAlign = 'middle';
  input.position.set(FIELD_X + 14, y);
  input.addEventListener(TextInput.SUBMIT, submit, form);
  return input;
}

export function makeWord(form: Group, text: string, x: number, y: number): Label {
  const label = form.addChild(UIManager.createLabel(text));
  label.size = 24;
  label.touchEnabled = true;
  label.position.set(x, y);
  return label;
}

function makeBox(form: Group, x: number, y: number, width: number, height: number, color: number): void {
  const box = form.addChild(new Graphics());
  box.roundRect(x, y, width, height, 8).fill(GOLD);
  box.roundRect(x + 2, y + 2, width - 4, height - 4, 6).fill(color);
}
