/*
 * Ties the event into the client by registering its controller, its table, its window and its
 * icon. Importing the module is enough, as the calls run on load.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { KingsComeController } from './KingsComeController';
import { KingsComeManager } from './KingsComeManager';
import { KingsComePanel } from './KingsComePanel';
import type { KingsComeRow } from './KingsComeTaskCfgListVo';

declare module '#ui/window/windows' {
  interface Windows {
    'kingsCome.KingsComePanel': KingsComePanel;
  }
}

registerController(KingsComeController);
registerTable('kingsCome', (table: Record<string, KingsComeRow>) =>
  KingsComeManager.getInstance().parseConfigData(table),
);
registerWindow('kingsCome.KingsComePanel', KingsComePanel);
// Passed as a function, so that isShown is read whenever the icon is asked for, not once on load.
registerIcon(SystemIconID.KINGS_COME, () => KingsComeManager.getInstance().isShown);
