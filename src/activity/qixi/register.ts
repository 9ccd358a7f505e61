/*
 * Hooks the event into the game when it is imported: the controller for its messages, four windows
 * that are opened by name, and the page in the panel of operate activities. Nothing is exported,
 * so the import itself is what counts.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { RomanticNeedleworkView } from './RomanticNeedleworkView';
import { RomanticNormalAwardTip } from './RomanticNormalAwardTip';
import { RomanticQiXiController } from './RomanticQiXiController';
import { RomanticQiXiManager } from './RomanticQiXiManager';
import { RomanticSelectAwardPanel } from './RomanticSelectAwardPanel';
import { RomanticShopPanel } from './RomanticShopPanel';
import { RomanticStageAwardPanel } from './RomanticStageAwardPanel';

/**
 * Adds the windows to the shared type, which ties each name to its class. A name here and the one
 * given to `registerWindow` have to change together.
 */
declare module '#ui/window/windows' {
  interface Windows {
    RomanticNormalAwardTip: RomanticNormalAwardTip;
    RomanticSelectAwardPanel: RomanticSelectAwardPanel;
    RomanticShopPanel: RomanticShopPanel;
    RomanticStageAwardPanel: RomanticStageAwardPanel;
  }
}

registerController(RomanticQiXiController);
registerWindow('RomanticNormalAwardTip', RomanticNormalAwardTip);
registerWindow('RomanticSelectAwardPanel', RomanticSelectAwardPanel);
registerWindow('RomanticShopPanel', RomanticShopPanel);
registerWindow('RomanticStageAwardPanel', RomanticStageAwardPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.ROMANTIC_QIXI, RomanticNeedleworkView, {
  // A function, so the manager is asked for the current state at each call rather than once at
  // registration.
  hasDot: () => RomanticQiXiManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_ROMANTIC_QIXI_BUBBLE,
});
