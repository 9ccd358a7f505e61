/*
 * Registers the login rewards' controller, table, window, icon and tutorial stage when the module
 * is loaded.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerGuideStage } from '#guide/tutorial/registerGuideStage';
import { registerWindow } from '#ui/window/windows';
import { LoginRewardController } from './LoginRewardController';
import { LoginRewardManager } from './LoginRewardManager';
import { NewLoginAwardView } from './NewLoginAwardView';

declare module '#ui/window/windows' {
  interface Windows {
    'loginReward.NewLoginAwardView': NewLoginAwardView;
  }
}

const track = () => LoginRewardManager.getInstance();

registerController(LoginRewardController);
// The rows go straight into the manager's own table, which is keyed by dayId.
registerRows('loginReward', () => track().loginRewardDesList);
registerWindow('loginReward.NewLoginAwardView', NewLoginAwardView);
// The same condition by which updateInfoData decides about the icon, there joined with the
// system's opening.
registerIcon(SystemIconID.LOGINREWARD_ICON, () => track().getLoginRewardIconState());
registerGuideStage('LOGIN_GIFT');
