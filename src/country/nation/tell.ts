import type { TextValue } from '#core/text/StringUtil';
import { Message } from '#ui/message/Message';

/** A word to the player; nothing without a text. */
export function tell(textId?: number, ...values: TextValue[]): void {
  if (textId) Message.say(textId, ...values);
}
