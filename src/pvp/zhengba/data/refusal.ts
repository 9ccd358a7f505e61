import { Message } from '#ui/message/Message';

/** Returns false, and tells the player the reason if `showTips` is set. */
export function refusal(showTips: boolean, textId: number, ...values: (string | number)[]): false {
  if (showTips) Message.say(textId, ...values);
  return false;
}
