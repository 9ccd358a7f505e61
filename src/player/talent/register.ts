/*
 * Connects the talents to the rest of the client when it is imported: the config table, the
 * controller and both windows.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { TalentController } from './TalentController';
import { TalentManager } from './TalentManager';
import { TalentPanel } from './TalentPanel';
import { TalentProgressPanel } from './TalentProgressPanel';
import type { TalentRow } from './talentRecords';

declare module '#ui/window/windows' {
  interface Windows {
    TalentPanel: TalentPanel;
    TalentProgressPanel: TalentProgressPanel;
  }
}

registerTable('talent', (table: Record<string, TalentRow>) => TalentManager.getInstance().parseConfig(table));
registerController(TalentController);
registerWindow('TalentPanel', TalentPanel);
registerWindow('TalentProgressPanel', TalentProgressPanel);
// Pushed as a function, so each call looks at the current points and levels instead of those at
// import time.
hudQuestions.dots.head.push(() => TalentManager.getInstance().isShowTips());
