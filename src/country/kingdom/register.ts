/*
 * Makes the contest known to the rest of the program: its controller, its windows and the tables
 * that fill the manager's rows. All of it happens as a side effect of importing the module.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { StrongestKingdomRankAwardPanel, StrongestKingdomRankPanel } from './rankPanels';
import { StrongestKingdomController } from './StrongestKingdomController';
import { StrongestKingdomManager } from './StrongestKingdomManager';

/**
 * Ties each window's name to its class for the type checker; the calls of `registerWindow` below
 * do the same at run time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'country.StrongestKingdomRankAwardPanel': StrongestKingdomRankAwardPanel;
    'country.StrongestKingdomRankPanel': StrongestKingdomRankPanel;
  }
}

const kingdom = () => StrongestKingdomManager.getInstance();

registerController(StrongestKingdomController);
registerWindow('country.StrongestKingdomRankAwardPanel', StrongestKingdomRankAwardPanel);
registerWindow('country.StrongestKingdomRankPanel', StrongestKingdomRankPanel);

// The manager is looked up inside the function, not while the table is being registered.
registerRows('kingdomStage', () => kingdom().stageRows);
registerRows('kingdomGoal', () => kingdom().goalRows);
registerRows('kingdomCampAward', () => kingdom().countryAwards);
registerRows('kingdomPrivateAward', () => kingdom().privateAwards);
