/*
 * Makes the wheel activity known to the app as soon as it is imported: its controller, its two
 * windows and its page. The type declaration ties each window's name to its class, so that the
 * controller can open a window by name and still call methods such as showStage with their types
 * checked.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { HappyTurnplateController } from './HappyTurnplateController';
import { HappyTurnplateMainView } from './HappyTurnplateMainView';
import { HappyTurnplateManager } from './HappyTurnplateManager';
import { HappyTurnplateBoxPanel, HappyTurnplateLogView } from './windows';

declare module '#ui/window/windows' {
  interface Windows {
    HappyTurnplateBoxPanel: HappyTurnplateBoxPanel;
    HappyTurnplateLogView: HappyTurnplateLogView;
  }
}

registerController(HappyTurnplateController);
registerWindow('HappyTurnplateBoxPanel', HappyTurnplateBoxPanel);
registerWindow('HappyTurnplateLogView', HappyTurnplateLogView);
// The bubble event tells when to work out the dot again. The manager sends it after each message
// that can change the result of isCanGet(): configuration, counts, a turn or an opened box.
registerOperatePage(OPERATE_ACTIVITY_TYPE.HAPPT_TURNPLATE, HappyTurnplateMainView, {
  hasDot: () => HappyTurnplateManager.getInstance().isCanGet(),
  on: EventName.UPDATE_HAPPY_TURNPLATE_BUBBLE,
});
