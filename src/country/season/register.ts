import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { MergeSeasonCalendarController } from './calendar/MergeSeasonCalendarController';
import { MergeSeasonCalendarManager } from './calendar/MergeSeasonCalendarManager';
import { MergeSeasonCalendarPanel, MergeSeasonCalendarRankAwardPanel } from './calendar/MergeSeasonCalendarPanel';
import { MergeSeasonRankAwardPanel, MergeSeasonRankPanel, MergeSeasonShopPanel } from './dialogs';
import { MergeSeasonController } from './MergeSeasonController';
import { MergeSeasonManager, SEASON_ICONS } from './MergeSeasonManager';
import { MergeSeasonPanel } from './MergeSeasonPanel';

declare module '#ui/window/windows' {
  interface Windows {
    MergeSeasonCalendarPanel: MergeSeasonCalendarPanel;
    MergeSeasonCalendarRankAwardPanel: MergeSeasonCalendarRankAwardPanel;
    MergeSeasonPanel: MergeSeasonPanel;
    MergeSeasonRankAwardPanel: MergeSeasonRankAwardPanel;
    MergeSeasonRankPanel: MergeSeasonRankPanel;
    MergeSeasonShopPanel: MergeSeasonShopPanel;
  }
}

const season = () => MergeSeasonManager.getInstance();
const calendar = () => MergeSeasonCalendarManager.getInstance();

registerController(MergeSeasonController);
registerController(MergeSeasonCalendarController);
registerRows('mergeSeasonStage', () => season().stageConfigs);
registerRows('mergeSeasonGoal', () => season().goalConfigs);
registerRows('mergeSeasonCountryRank', () => season().countryRankAwards);
registerRows('mergeSeasonPrivateRank', () => season().privateRankAwards);
registerRows('mergeSeasonCalendar', () => calendar().entries);
registerRows('mergeSeasonCalendarRank', () => calendar().rankAwards);
registerWindow('MergeSeasonCalendarPanel', MergeSeasonCalendarPanel);
registerWindow('MergeSeasonCalendarRankAwardPanel', MergeSeasonCalendarRankAwardPanel);
registerWindow('MergeSeasonPanel', MergeSeasonPanel);
registerWindow('MergeSeasonRankAwardPanel', MergeSeasonRankAwardPanel);
registerWindow('MergeSeasonRankPanel', MergeSeasonRankPanel);
registerWindow('MergeSeasonShopPanel', MergeSeasonShopPanel);
for (const icon of SEASON_ICONS) registerIcon(icon, () => season().isShowActivityIcon(icon));
