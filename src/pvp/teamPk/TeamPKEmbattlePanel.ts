import { EmbattleId } from '#core/const/EmbattleId';
import { TEXT_NO_ATTACKER } from '../arena/texts';
import { MultiTeamPanel } from '../shared/teams/MultiTeamPanel';
import { teamPKServer } from './TeamPKController';

const NO_TABS = 0;

/** The window of the heroes with whom the player fights his round. */
export class TeamPKEmbattlePanel extends MultiTeamPanel {
  showFormation(): void {
    this.showTeams([EmbattleId.TEAM_PK], 0, NO_TABS);
  }

  protected onMainButton(): void {
    // The team's record contains these heroes, so it is asked for again.
    if (this.canAllFight(TEXT_NO_ATTACKER)) this.saveAndClose(() => teamPKServer().sendTeamInfoCmd());
  }
}
