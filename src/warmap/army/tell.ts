import { LanguageUtil } from '#core/text/LanguageUtil';
import { Message } from '#ui/message/Message';

/** Shows the text of a result; a result that has none shows nothing. */
export function tell(textId: number | undefined, ...values: (string | number)[]): void {
  const text = textId ? LanguageUtil.getLanguage(textId, ...values) : '';
  if (text) Message.show(text);
}
