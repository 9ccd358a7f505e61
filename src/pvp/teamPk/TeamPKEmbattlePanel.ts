import { EmbattleId } from '#core/const/EmbattleId';
import { MultiTeamPanel } from '../shared/teams/MultiTeamPanel';
import { teamPKServer } from './TeamPKController';

const TEXT_NOBODY = 58021;
const NO_TABS = 0;

/** The heroes with whom the player fights his round. */
export class TeamPKEmbattlePanel extends MultiTeamPanel {
  showFormation(): void {
    this.showTeams([EmbattleId.TEAM_PK], 0, NO_TABS);
  }

  protected onMainButton(): void {
    // His heroes are a part of the team's record.
    if (this.canAllFight(TEXT_NOBODY)) this.saveAndClose(() => teamPKServer().sendTeamInfoCmd());
  }
}
