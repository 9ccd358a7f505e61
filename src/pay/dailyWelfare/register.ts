/*
 * Importing this module adds the daily packs to the program: the free row's tag, the controller,
 * the hall page, the window and the table of descriptions.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { DailyWelfarePackController } from './DailyWelfarePackController';
import { DailyWelfarePackManager } from './DailyWelfarePackManager';
import { DailyFreePackRow, DailyWelfarePackPanel } from './DailyWelfarePackPanel';
import { DailyWelfarePropView } from './DailyWelfarePropView';
import type { DailyWelfareDesVo } from './DailyWelfareVo';

/**
 * Ties the window's name to its class, which lets the controller call `showProps` on the created
 * panel.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'dailyWelfarePack.DailyWelfarePropView': DailyWelfarePropView;
  }
}

registerTag('DailyFreePackRow', DailyFreePackRow);
registerController(DailyWelfarePackController);
registerHallPage(CampaignType.DAILY_WELFARE_PACK, DailyWelfarePackPanel);
// The name must match the one declared above and the one the controller passes to `creatPanel`.
registerWindow('dailyWelfarePack.DailyWelfarePropView', DailyWelfarePropView);
registerTable('dailyWelfarePack', (rows: Record<string, Partial<DailyWelfareDesVo>>) =>
  DailyWelfarePackManager.getInstance().parseConfig(rows),
);
