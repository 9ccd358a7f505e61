/*
 * Importing this module registers the controller and adds the reward page to the operate
 * activities.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { LimitedAccController } from './LimitedAccController';
import { LimitedAccManager } from './LimitedAccManager';
import { LimitedAccPanel } from './LimitedAccPanel';

registerController(LimitedAccController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.LIMITED_ACC, LimitedAccPanel, {
  // True while at least one tier can be claimed. The event is sent after each sort, thus after
  // each change.
  hasDot: () => LimitedAccManager.getInstance().isShowBubble(),
  on: EventName.LIMITED_ACC_UPDATE_BUBBLE,
});
