import { registerController } from '#core/app/controllers';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { FORMWORK_ICONS } from './formworks';
import { OperateActivityController } from './OperateActivityController';
import { OperateActivityManager } from './OperateActivityManager';
import { OperateActivityPanel } from './OperateActivityPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'operateactivity.OperateActivityPanel': OperateActivityPanel;
  }
}

registerController(OperateActivityController);
registerWindow('operateactivity.OperateActivityPanel', OperateActivityPanel);
for (const [formwork, icon] of FORMWORK_ICONS)
  registerIcon(icon, () => OperateActivityManager.getInstance().showsIconOf(formwork));
