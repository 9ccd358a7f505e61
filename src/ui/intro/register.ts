/*
 * Connects the introduction windows to the rest of the program. The registrations are top-level
 * calls, so importing this module is enough to run them. Table rows go to the manager, which
 * parses them for the windows to use.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '../window/windows';
import { ComModuleController } from './ComModuleController';
import { ComModuleManager } from './ComModuleManager';
import type { FunIntroduceRow } from './FunIntroducePanelVo';
import { FunIntroductionPanel } from './FunIntroductionPanel';
import { FunIntroductionTabPanel } from './FunIntroductionTabPanel';

/**
 * Ties each window's name to its class for the type checker. The names have to match those
 * registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    FunIntroductionPanel: FunIntroductionPanel;
    FunIntroductionTabPanel: FunIntroductionTabPanel;
  }
}

// The manager is fetched inside the callback, so it isn't needed until the table arrives.
registerTable('funIntroduce', (table: Record<string, FunIntroduceRow>) =>
  ComModuleManager.getInstance().parseFunIntroductCfg(table),
);
registerController(ComModuleController);
registerWindow('FunIntroductionPanel', FunIntroductionPanel);
registerWindow('FunIntroductionTabPanel', FunIntroductionTabPanel);
