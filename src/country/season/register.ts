/*
 * Importing this module makes the season known to the app: it has no exports and works by its
 * calls to the registries for controllers, jumps, config rows, windows and icons. The managers are
 * passed on inside functions, so a registry gets at their data when it calls the function.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { MergeSeasonCalendarController } from './calendar/MergeSeasonCalendarController';
import { MergeSeasonCalendarManager } from './calendar/MergeSeasonCalendarManager';
import { MergeSeasonCalendarPanel, MergeSeasonCalendarRankAwardPanel } from './calendar/MergeSeasonCalendarPanel';
import { MergeSeasonRankAwardPanel, MergeSeasonRankPanel, MergeSeasonShopPanel } from './dialogs';
import { MergeSeasonController } from './MergeSeasonController';
import { MergeSeasonManager, SEASON_ICONS } from './MergeSeasonManager';
import { MergeSeasonPanel } from './MergeSeasonPanel';

/**
 * This merging of declarations exists for the type checker only and leaves nothing at run time. A
 * new window therefore needs both its name here and a `registerWindow` call below.
 */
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
// The jump just sends the event; opening the shop is up to the listener.
registerJump(HandlerType.OPEN_MERGE_SEASON_SHOP, () => GameDispatcher.send(EventName.OPEN_MERGE_SEASON_SHOP_PANEL));
// For these six tables the manager's field is looked up when the function is called, not while
// this module loads.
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
// The loop's `const` gives each function its own `icon`, so each one still asks about its own icon
// after the loop has ended.
for (const icon of SEASON_ICONS) registerIcon(icon, () => season().isShowActivityIcon(icon));
