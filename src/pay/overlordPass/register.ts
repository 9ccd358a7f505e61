/*
 * Makes the pass known to the application as a side effect of loading: its controller, its windows
 * and the condition for its icon. It exports nothing, so it has to be imported for that effect.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { OverlordController } from './OverlordController';
import { OverlordManager } from './OverlordManager';
import { OverlordLevelPanel, OverlordPanel, OverlordPayPanel } from './overlordWindows';

/**
 * Adds the names to the shared `Windows` type. They have to match the strings given to
 * `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'overlord.OverlordLevelPanel': OverlordLevelPanel;
    'overlord.OverlordPanel': OverlordPanel;
    'overlord.OverlordPayPanel': OverlordPayPanel;
  }
}

registerController(OverlordController);
registerWindow('overlord.OverlordLevelPanel', OverlordLevelPanel);
registerWindow('overlord.OverlordPanel', OverlordPanel);
registerWindow('overlord.OverlordPayPanel', OverlordPayPanel);
registerIcon(SystemIconID.OVERLORD, () => OverlordManager.getInstance().checkCanShow());
