/*
 * Plugs mail into the game: it registers the controller and the window, and gives MailManager its
 * check for unread reports, which asks WarfareManager whether its bubble state is 1.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { MailController } from './MailController';
import { MailManager } from './MailManager';
import { MailPanel } from './MailPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'mail.MailPanel': MailPanel;
  }
}

registerController(MailController);
registerWindow('mail.MailPanel', MailPanel);
MailManager.hasUnreadLogs = () => WarfareManager.getInstance().getFightLogBubbleState() === 1;
