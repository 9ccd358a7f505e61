import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { bagQuestions } from '#items/bag/bagQuestions';
import type { PopPanel } from '#ui/window/PopPanel';
import type { ActivityClassifyRow } from './ActivityClassifyConfigVo';
import { HudButton } from './HudButton';
import { MainUIController } from './MainUIController';
import { MainUIManager } from './MainUIManager';

declare module '#ui/window/windows' {
  interface Windows {
    /** @awaits defence */
    'warMap.MapWarningPanel': PopPanel;
  }
}

registerController(MainUIController);
registerTag('HudButton', HudButton, { source: 'text', textId: 'number', labelSize: 'number' });
registerTable('activityClassify', (table: Record<string, ActivityClassifyRow>) =>
  MainUIManager.getInstance().parseActivityClassifyConfig(table),
);

bagQuestions.buttonPoint = () => MainUIController.getInstance().getSceneIconPos(SystemIconID.MAIN_BAG);
