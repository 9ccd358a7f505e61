/*
 * Hooks the help centre into the program on import: the article rows, the controller, the window
 * and the icon.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerWindow } from '#ui/window/windows';
import { registerIcon } from '../functionOpen/icons';
import { HelpCenterController } from './HelpCenterController';
import { HelpCenterManager } from './HelpCenterManager';
import { HelpCenterPanel } from './HelpCenterPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'helpCenter.HelpCenterPanel': HelpCenterPanel;
  }
}

// The rows are given as a function, so the manager is fetched when that function is called and not
// on import.
registerRows('helpCenter', () => HelpCenterManager.getInstance().articles);
registerController(HelpCenterController);
registerWindow('helpCenter.HelpCenterPanel', HelpCenterPanel);
registerIcon(SystemIconID.HELP_CENTER);
