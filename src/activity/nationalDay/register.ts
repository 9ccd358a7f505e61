/*
 * Makes the activity known to the client as a side effect of being imported: its controller, its
 * award window and its page among the operate activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { NationalDayController } from './NationalDayController';
import { NationalDayMainView } from './NationalDayMainView';
import { NationalDayManager } from './NationalDayManager';
import { NationalDaySelectAwardPanel } from './NationalDaySelectAwardPanel';

/**
 * Adds the window's name to the shared `Windows` type. The key has to match the string given to
 * `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    NationalDaySelectAwardPanel: NationalDaySelectAwardPanel;
  }
}

registerController(NationalDayController);
registerWindow('NationalDaySelectAwardPanel', NationalDaySelectAwardPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.NATIONAL_DAY, NationalDayMainView, {
  // A function, so that the manager is asked for the dot's current state and not while modules
  // load.
  hasDot: () => NationalDayManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_NATIONAL_DAY_BUBBLE,
});
