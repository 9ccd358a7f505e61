/*
 * Importing this module connects the activity halls with the rest of the client: the controller,
 * the config table, the windows by name and the icons. The table callback fills the manager's
 * table from the rows, and the icon callbacks ask the manager whether an icon is to be shown. All
 * of them fetch the manager only when they are called, so the answer depends on its state at that
 * moment.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import type { CampaignHallConfigVo } from './CampaignHallConfigVo';
import { CampaignHallController } from './CampaignHallController';
import { CampaignHallManager, HALL_ICONS } from './CampaignHallManager';
import {
  CampaignHallView,
  FundActvityView,
  KingdomCelebrationView,
  OpenServerActivityView,
  SeasonActivityView,
  WelfareHallView,
} from './halls';

declare module '#ui/window/windows' {
  interface Windows {
    'hall.CampaignHallView': CampaignHallView;
    'hall.WelfareHallView': WelfareHallView;
    'hall.OpenServerActivityView': OpenServerActivityView;
    'hall.KingdomCelebrationView': KingdomCelebrationView;
    'hall.SeasonActivityView': SeasonActivityView;
    'hall.FundActvityView': FundActvityView;
  }
}

const manager = () => CampaignHallManager.getInstance();

registerController(CampaignHallController);
registerTable('campaignHall', (rows: Record<string, Partial<CampaignHallConfigVo>>) => manager().table.parse(rows));
registerWindow('hall.CampaignHallView', CampaignHallView);
registerWindow('hall.WelfareHallView', WelfareHallView);
registerWindow('hall.OpenServerActivityView', OpenServerActivityView);
registerWindow('hall.KingdomCelebrationView', KingdomCelebrationView);
registerWindow('hall.SeasonActivityView', SeasonActivityView);
registerWindow('hall.FundActvityView', FundActvityView);
// The closure keeps the `hall` of its own turn of the loop, so an icon asks about the hall it is
// paired with.
for (const [hall, icon] of HALL_ICONS) registerIcon(icon, () => manager().showsIconOf(hall));
registerIcon(SystemIconID.MONARCH, () => manager().showsMonarchIcon());
