import { Message } from './Message';

/** Whether the server has refused a request. If so, this also shows the reason to the player. */
export function isRefused({ succ }: { readonly succ: number }): boolean {
  if (succ) Message.say(succ);
  return succ !== 0;
}
