/*
 * Shows a message by the id of its text, plainly or in green for success.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Message } from '#ui/message/Message';

export function say(textId: number): void {
  Message.show(LanguageUtil.getLanguage(textId));
}

/** For what has gone well. */
export function cheer(textId: number): void {
  Message.show(LanguageUtil.getLanguage(textId), Message.COLOR_GREEN);
}
