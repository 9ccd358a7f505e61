import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Message } from '#ui/message/Message';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';

const TEXT_CLOSED = 1000196;
const { LIMIT_TIME_STORE } = OPERATE_ACTIVITY_TYPE;

/** Opens the store that sells lottery tickets, which is a page in the same window. */
export function goToTimedStore(): void {
  const isOpen = OperateActivityManager.getInstance().isCanShowActivityByType(LIMIT_TIME_STORE);
  if (isOpen) GameDispatcher.send(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, LIMIT_TIME_STORE);
  else Message.say(TEXT_CLOSED);
}
