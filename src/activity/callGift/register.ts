/*
 * Does its work on import: it registers the controller, and ties the page and its dot to the
 * activity type.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { CallGiftController } from './CallGiftController';
import { CallGiftManager } from './CallGiftManager';
import { CallGiftView } from './CallGiftView';

registerController(CallGiftController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.CALL_GIFT, CallGiftView, {
  // A function, so the manager is asked whenever the dot is needed, not once at import.
  hasDot: () => CallGiftManager.getInstance().isCallGiftShowBubble(),
  on: EventName.CALL_GIFT_UPDATE,
});
