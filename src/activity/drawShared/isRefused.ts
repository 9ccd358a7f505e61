import { LanguageUtil } from '#core/text/LanguageUtil';
import { Message } from '#ui/message/Message';

/** Whether an answer is a refusal, whose reason the player is told. */
export function isRefused({ succ }: { readonly succ: number }): boolean {
  if (succ) Message.show(LanguageUtil.getLanguage(succ));
  return succ !== 0;
}
