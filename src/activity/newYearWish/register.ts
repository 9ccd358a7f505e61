/*
 * Hooks the wish event into the client when imported: its controller, its window for choosing an
 * award, and its page among the operate activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { NewYearWishAwardSelectPanel } from './NewYearWishAwardSelectPanel';
import { NewYearWishController } from './NewYearWishController';
import { NewYearWishManager } from './NewYearWishManager';
import { NewYearWishPanel } from './NewYearWishPanel';

/**
 * Adds the window's name to the shared type, so that code opening it by name gets the right panel
 * type.
 */
declare module '#ui/window/windows' {
  interface Windows {
    NewYearWishAwardSelectPanel: NewYearWishAwardSelectPanel;
  }
}

registerController(NewYearWishController);
registerWindow('NewYearWishAwardSelectPanel', NewYearWishAwardSelectPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.NEW_YEAR_WISH, NewYearWishPanel, {
  // The dot shows while an award can be claimed, and the event below tells when to ask again.
  hasDot: () => NewYearWishManager.getInstance().isCanGet(),
  on: EventName.UPDATE_NEW_YEAR_WISH_BUBBLE,
});
