import { Message } from '#ui/message/Message';

/** A rule's "no", with its reason for the player where that is wanted. */
export function refusal(showTips: boolean, textId: number, ...values: (string | number)[]): false {
  if (showTips) Message.say(textId, ...values);
  return false;
}
