import { FontManager } from '#core/text/FontManager';
import { Graphics } from '#engine/display/Graphics';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';

/** A field with its name before it. It needs neither skins nor pictures, which testers don't wait for. */
export function makeField(parent: Group, name: string, y: number): TextInput {
  makeWord(parent, name, 0, y + 8);
  parent.addChild(new Graphics()).rect(150, y, 330, 44).fill(0x2c231d);
  const input = parent.addChild(new TextInput());
  input.fontFamily = FontManager.getInstance().fontName;
  input.size = 24;
  input.width = 310;
  input.position.set(160, y + 10);
  return input;
}

export function makeWord(parent: Group, text: string, x: number, y: number): Label {
  const label = parent.addChild(UIManager.createLabel(text));
  label.size = 24;
  label.touchEnabled = true;
  label.position.set(x, y);
  return label;
}
