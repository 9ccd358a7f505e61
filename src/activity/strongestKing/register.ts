/*
 * Makes the contest known to the game when it is imported, by entering its controller, icon,
 * windows and config tables in the shared registries. The icon and the tables are registered
 * through functions, so the manager is looked up when they are called, not during the import.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { StrongestKingController } from './StrongestKingController';
import { StrongestKingManager } from './StrongestKingManager';
import { StrongestKingPanel } from './StrongestKingPanel';
import { StrongestKingRankAwardPanel, StrongestKingRankPanel } from './windows';

/**
 * Ties each window's name to its class for the type checker.
 */
declare module '#ui/window/windows' {
  interface Windows {
    StrongestKingPanel: StrongestKingPanel;
    StrongestKingRankPanel: StrongestKingRankPanel;
    StrongestKingRankAwardPanel: StrongestKingRankAwardPanel;
  }
}

const king = () => StrongestKingManager.getInstance();

registerController(StrongestKingController);
registerIcon(SystemIconID.STRONGEST_KING, () => king().isActvityOpen);
registerWindow('StrongestKingPanel', StrongestKingPanel);
registerWindow('StrongestKingRankPanel', StrongestKingRankPanel);
registerWindow('StrongestKingRankAwardPanel', StrongestKingRankAwardPanel);

registerRows('strongestKingStage', () => king().stageRows);
registerRows('strongestKingGoal', () => king().goalRows);
// The two award tables have the same kind of rows and differ in the config they are filled from:
// places in the whole cycle here, places in one stage below.
registerRows('strongestKingRankAward', () => king().rankAwards);
registerRows('strongestKingStageRankAward', () => king().stageRankAwards);
