import { Message } from './Message';

/** Whether an answer is a refusal, whose reason the player is told. */
export function isRefused({ succ }: { readonly succ: number }): boolean {
  if (succ) Message.say(succ);
  return succ !== 0;
}
