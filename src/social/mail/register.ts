import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MailController } from './MailController';
import { MailPanel } from './MailPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'mail.MailPanel': MailPanel;
  }
}

registerController(MailController);
registerWindow('mail.MailPanel', MailPanel);
