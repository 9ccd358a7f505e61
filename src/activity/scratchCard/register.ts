/*
 * Importing this module makes the scratch cards known to the game: the controller, the two windows
 * and the page among the activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GuaGuaLeAwardRecordTip } from './GuaGuaLeAwardRecordTip';
import { GuaGuaLeController } from './GuaGuaLeController';
import { GuaGuaLeMainPanel } from './GuaGuaLeMainPanel';
import { GuaGuaLeManager } from './GuaGuaLeManager';
import { GuaGuaLeShopPanel } from './GuaGuaLeShopPanel';

declare module '#ui/window/windows' {
  interface Windows {
    GuaGuaLeAwardRecordTip: GuaGuaLeAwardRecordTip;
    GuaGuaLeShopPanel: GuaGuaLeShopPanel;
  }
}

registerController(GuaGuaLeController);
registerWindow('GuaGuaLeAwardRecordTip', GuaGuaLeAwardRecordTip);
registerWindow('GuaGuaLeShopPanel', GuaGuaLeShopPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.GUAGUALE, GuaGuaLeMainPanel, {
  // The dot stands for free cards not yet seen or a big award to claim. Opening the page clears
  // the first reason; the second lasts until the claim. The manager sends the event below when
  // either may have changed.
  hasDot: () => GuaGuaLeManager.getInstance().isShowBubble || GuaGuaLeManager.getInstance().isCanGet(),
  on: EventName.UPDATE_GUA_GUA_LE_BUBBLE,
});
