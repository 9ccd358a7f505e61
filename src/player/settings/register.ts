/*
 * Makes the settings' controller and its two windows known to the client. The names in `Windows`
 * give each window its type, so they must be the same as the registered ones.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MainRoleSettingView } from './MainRoleSettingView';
import { ProblemFeedbackPanel } from './ProblemFeedbackPanel';
import { SettingsController } from './SettingsController';

declare module '#ui/window/windows' {
  interface Windows {
    'roleMessage.MainRoleSettingView': MainRoleSettingView;
    ProblemFeedbackPanel: ProblemFeedbackPanel;
  }
}

registerController(SettingsController);
registerWindow('roleMessage.MainRoleSettingView', MainRoleSettingView);
registerWindow('ProblemFeedbackPanel', ProblemFeedbackPanel);
