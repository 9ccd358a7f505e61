import { FontManager } from '#core/text/FontManager';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';

const MARGIN = 14;

type Options = Partial<Pick<TextInput, 'maxChars' | 'prompt' | 'textAlign' | 'multiline'>>;

/** Adds an input field to a group of a skin. The field is as large as the group, which also has the background. */
export function addInput(holder: Group, options: Options): TextInput {
  const input = holder.addChild(new TextInput());
  const top = options.multiline ? MARGIN : 0;
  input.fontFamily = FontManager.getInstance().fontName;
  input.size = 24;
  input.textColor = 0xfff0cc;
  input.promptColor = 0xa3957c;
  input.lineSpacing = 8;
  input.verticalAlign = options.multiline ? 'top' : 'middle';
  input.position.set(MARGIN, top);
  input.width = holder.width - 2 * MARGIN;
  input.height = holder.height - 2 * top;
  return Object.assign(input, options);
}
