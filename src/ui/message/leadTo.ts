import type { BusEvent, Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Message } from './Message';

const TEXT_COMING_SOON = 5117;

/** Answers a tap on what leads to a feature that this client hasn't. */
export function tellAbsent(): void {
  Message.say(TEXT_COMING_SOON);
}

/** Sends the event that opens another feature's screen, so that no button stays dumb when nobody is there to hear it. */
export function leadTo<Name extends BusEvent>(event: Name, ...data: Sent<Name>): void {
  if (GameDispatcher.getInstance().hasEventListener(event)) GameDispatcher.send(event, ...data);
  else tellAbsent();
}
