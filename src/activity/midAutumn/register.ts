/*
 * Ties the festival into the game when the module is loaded: its controller, its shop window, and
 * its page among the operate activities, with a dot that the manager decides.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { MidAutumnController } from './MidAutumnController';
import { MidAutumnMainView } from './MidAutumnMainView';
import { MidAutumnManager } from './MidAutumnManager';
import { MidAutumnShopPanel } from './MidAutumnShopPanel';

/**
 * The key is the same string under which the window is registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    MidAutumnShopPanel: MidAutumnShopPanel;
  }
}

registerController(MidAutumnController);
registerWindow('MidAutumnShopPanel', MidAutumnShopPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.MID_AUTUMN, MidAutumnMainView, {
  hasDot: () => MidAutumnManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_MID_AUTUMN_BUBBLE,
});
