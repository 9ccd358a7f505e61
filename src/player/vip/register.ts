/*
 * Enters the VIP config, controllers, windows, badge tag and icon in the app's registries as a
 * side effect of being imported.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { SuperVipController } from './SuperVipController';
import { SuperVipPanel } from './SuperVipPanel';
import { VipBadge } from './VipBadge';
import { VipController } from './VipController';
import { VipManager } from './VipManager';
import { VipPanel } from './VipPanel';

/**
 * These keys must match the names passed to `registerWindow` below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'vip.VipPanel': VipPanel;
    SuperVipPanel: SuperVipPanel;
  }
}

// Passed as a function, so the import itself doesn't ask for the manager.
registerRows('vip', () => VipManager.getInstance().levels);
registerController(VipController);
registerController(SuperVipController);
registerWindow('vip.VipPanel', VipPanel);
registerWindow('SuperVipPanel', SuperVipPanel);
registerTag('VipBadge', VipBadge);
registerIcon(SystemIconID.VIP_ICON);
