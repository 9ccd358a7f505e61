/*
 * Hooks the special first payment into the game as soon as it is imported: the controller, both
 * windows under type-checked names, and the icon.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { SpecialFirstPayAwardPanel } from './SpecialFirstPayAwardPanel';
import { SpecialFirstPayController } from './SpecialFirstPayController';
import { SpecialFirstPayMainView } from './SpecialFirstPayMainView';
import { SpecialFirstPayManager } from './SpecialFirstPayManager';

declare module '#ui/window/windows' {
  interface Windows {
    SpecialFirstPayAwardPanel: SpecialFirstPayAwardPanel;
    SpecialFirstPayMainView: SpecialFirstPayMainView;
  }
}

registerController(SpecialFirstPayController);
registerWindow('SpecialFirstPayMainView', SpecialFirstPayMainView);
registerWindow('SpecialFirstPayAwardPanel', SpecialFirstPayAwardPanel);
// The condition is passed as a function, so the manager is asked when the icon is checked, not
// while this module loads.
registerIcon(SystemIconID.SPECIAL_FIRST_PAY, () => !SpecialFirstPayManager.getInstance().isFinish());
