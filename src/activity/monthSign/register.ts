/*
 * Registers the controller, the box window and the hall page for sign-in when it is imported.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { SignInBoxView } from './SignInBoxView';
import { SignInController } from './SignInController';
import { SignInView } from './SignInView';

/**
 * Ties the window's name to its class; the name must match the one passed to `creatPanel`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'signIn.SignInBoxView': SignInBoxView;
  }
}

registerController(SignInController);
registerWindow('signIn.SignInBoxView', SignInBoxView);
registerHallPage(CampaignType.SIGNIN, SignInView);
