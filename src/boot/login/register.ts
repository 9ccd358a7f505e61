/*
 * Connects the login with the rest of the program as a side effect of being imported. The
 * controllers, the panel and the host's hooks exist for others only after that.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { clientSide } from '../host/clientSide';
import { AgreementController } from './AgreementController';
import { AgreementPanel } from './AgreementPanel';
import { LoginContoller } from './LoginContoller';
import { NoticeController } from './NoticeController';

declare module '#ui/window/windows' {
  interface Windows {
    AgreementPanel: AgreementPanel;
  }
}

registerController(NoticeController);
registerController(AgreementController);
registerWindow('AgreementPanel', AgreementPanel);

// The controller is fetched when the host calls, not here, so importing this creates none.
clientSide.login = () => LoginContoller.getInstance().takeAccount();
clientSide.logout = () => LoginContoller.getInstance().refreshWebToLogin();
clientSide.loginAnew = () => LoginContoller.getInstance().refreshWebToLogin2();
