/*
 * Connects the rank windows to the client when it is imported: the table, the controller, three
 * windows, an icon and a jump. The keys declared for the windows have to match the names used at
 * registration, since they tie each name to its panel's type. The table's rows go to the manager,
 * from which the panels read the names of ranks.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { MilitaryRankController } from './MilitaryRankController';
import { MilitaryRankManager } from './MilitaryRankManager';
import { MilitaryRankSalaryEveryDayPanel } from './MilitaryRankSalaryEveryDayPanel';
import { MilitaryRankSalaryPanel } from './MilitaryRankSalaryPanel';
import { MilitaryRankSystemPanel } from './MilitaryRankSystemPanel';
import type { MilitaryRankRow } from './rankRecords';

declare module '#ui/window/windows' {
  interface Windows {
    'militaryRank.MilitaryRankSystemPanel': MilitaryRankSystemPanel;
    'militaryRank.MilitaryRankSalaryEveryDayPanel': MilitaryRankSalaryEveryDayPanel;
    'militaryRank.MilitaryRankSalaryPanel': MilitaryRankSalaryPanel;
  }
}

// The manager is fetched when the callback runs, not at registration.
registerTable('militaryRank', (table: Record<string, MilitaryRankRow>) =>
  MilitaryRankManager.getInstance().parseData(table),
);
registerController(MilitaryRankController);
registerWindow('militaryRank.MilitaryRankSystemPanel', MilitaryRankSystemPanel);
registerWindow('militaryRank.MilitaryRankSalaryEveryDayPanel', MilitaryRankSalaryEveryDayPanel);
registerWindow('militaryRank.MilitaryRankSalaryPanel', MilitaryRankSalaryPanel);
registerIcon(SystemIconID.MILITARY_RANK);
// Sends the event instead of creating the window, so a jump opens it in the same way as any other
// sender.
registerJump(HandlerType.OPEN_MILITARY_UPGRADE, () => GameDispatcher.send(EventName.OPEN_MILITARYRANKSYSTEM_VIEW));
