/*
 * Plugs the operate activities into the app when it is imported: their controller, their window,
 * an icon for each formwork and a jump that opens the panel at a given type. Visibility is a
 * callback, so the manager is asked anew whenever an icon is checked.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { earlyIcons, registerIcon } from '#guide/functionOpen/icons';
import { registerJump } from '#guide/functionOpen/jumps';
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
for (const [formwork, icon] of FORMWORK_ICONS) {
  registerIcon(icon, () => OperateActivityManager.getInstance().showsIconOf(formwork));
  earlyIcons.add(icon);
}
// The jump's parameter goes through `Number`, because the panel's event carries a numeric type.
registerJump(HandlerType.OPEN_OPERATE_ACTIVITY, ([type]) =>
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, Number(type)),
);
