/*
 * Importing this module connects the main screen to the rest of the program: its controller, tag
 * and table, and its answers for the tutorial and the bag.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { openMenus } from '#guide/tutorial/popUps';
import { bagQuestions } from '#items/bag/bagQuestions';
import type { ActivityClassifyRow } from './ActivityClassifyConfigVo';
import { HudButton } from './HudButton';
import { MainUIController } from './MainUIController';
import { MainUIManager } from './MainUIManager';

registerController(MainUIController);
registerTag('HudButton', HudButton, { source: 'text', textId: 'number', labelSize: 'number' });
registerTable('activityClassify', (table: Record<string, ActivityClassifyRow>) =>
  MainUIManager.getInstance().parseActivityClassifyConfig(table),
);

// The controller is looked up at each call, so this line itself needs no instance.
openMenus.push(() => MainUIController.getInstance().hasOpenMenu);
// This is a single slot, so a later assignment would replace it, whereas `openMenus` is a list.
bagQuestions.buttonPoint = () => MainUIController.getInstance().getSceneIconPos(SystemIconID.MAIN_BAG);
