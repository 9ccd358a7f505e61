/*
 * Connects divination to the game as a side effect of being imported: its controller, its page in
 * the campaign hall, its windows and its award table.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { DivineAwardPanel } from './DivineAwardPanel';
import { DivineController } from './DivineController';
import { DivineManager } from './DivineManager';
import { DivineView } from './DivineView';
import { DivineWinnersView } from './DivineWinnersView';
import type { DivineAwardVo } from './records';

/**
 * Adds the two window names to the shared type, tying each name to its class.
 */
declare module '#ui/window/windows' {
  interface Windows {
    DivineAwardPanel: DivineAwardPanel;
    DivineWinnersView: DivineWinnersView;
  }
}

registerController(DivineController);
registerHallPage(CampaignType.DIVINE, DivineView);
registerWindow('DivineAwardPanel', DivineAwardPanel);
registerWindow('DivineWinnersView', DivineWinnersView);
// The manager is looked up only when the table is delivered, not at registration.
registerTable('divineAward', (table: Record<string, Partial<DivineAwardVo>>) =>
  DivineManager.getInstance().parseAwardConfig(table),
);
