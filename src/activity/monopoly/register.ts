/*
 * Loading this module registers the controller, one window and one page of the operate activities
 * as side effects. It exports nothing, so it takes effect by being imported.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { MonoployController } from './MonoployController';
import { MonoployManager } from './MonoployManager';
import { MonoployPanel } from './MonoployPanel';
import { MonoployStageAwardPanel } from './MonoployStageAwardPanel';

declare module '#ui/window/windows' {
  interface Windows {
    MonoployStageAwardPanel: MonoployStageAwardPanel;
  }
}

registerController(MonoployController);
registerWindow('MonoployStageAwardPanel', MonoployStageAwardPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.MONOPLOY, MonoployPanel, {
  // The manager is looked up when the dot is asked for, not while this module loads.
  hasDot: () => MonoployManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_MONOPLOY_BUBBLE,
});
