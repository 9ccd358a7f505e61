/*
 * Hooks the contest into the client: its controller, its icon, its windows and its two tables. It
 * exports nothing and works by being loaded, so it has to be imported for its effect. Windows are
 * registered by name, and the `Windows` interface ties each name to its class.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { StrongestArmyController } from './StrongestArmyController';
import { StrongestArmyManager } from './StrongestArmyManager';
import { StrongestArmyMyScoreView } from './StrongestArmyMyScoreView';
import { StrongestArmyPanel } from './StrongestArmyPanel';
import { StrongestArmyRankAwardPanel, StrongestArmyRankPanel } from './windows';

declare module '#ui/window/windows' {
  interface Windows {
    StrongestArmyPanel: StrongestArmyPanel;
    StrongestArmyRankPanel: StrongestArmyRankPanel;
    StrongestArmyRankAwardPanel: StrongestArmyRankAwardPanel;
    StrongestArmyMyScoreView: StrongestArmyMyScoreView;
  }
}

const army = () => StrongestArmyManager.getInstance();

registerController(StrongestArmyController);
// Given as a function, so each call answers with the manager's state at that moment.
registerIcon(SystemIconID.STRONGEST_ARMY, () => army().isActvityOpen);
registerWindow('StrongestArmyPanel', StrongestArmyPanel);
registerWindow('StrongestArmyRankPanel', StrongestArmyRankPanel);
registerWindow('StrongestArmyRankAwardPanel', StrongestArmyRankAwardPanel);
registerWindow('StrongestArmyMyScoreView', StrongestArmyMyScoreView);

// The tables too are given as functions, which leaves the moment of reading the manager to the
// registry.
registerRows('strongestArmyGoal', () => army().goalRows);
registerRows('strongestArmyRankAward', () => army().rankAwards);
