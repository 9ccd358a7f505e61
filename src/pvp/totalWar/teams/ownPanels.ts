import { EventName } from '#core/bus/EventName';
import { MultiTeamPanel } from '../../shared/teams/MultiTeamPanel';
import { TeamRow } from '../../shared/teams/TeamRow';
import { TeamsOverview } from '../../shared/teams/TeamsOverview';
import { TotalWarStage } from '../data/rules';
import { totalWar } from '../data/TotalWarManager';
import { TotalWarHeroHead } from './TotalWarHeroHead';

const TEXT_TEAM_EMPTY = 32453;
/** The texts that say what unlocks the second team and the following ones. */
const UNLOCK_TEXTS = [14462, 14462, 14463, 14463];

class TotalWarDeployTeamItem extends TeamRow {
  constructor() {
    super(TotalWarHeroHead);
  }
}

export class TotalWarDeployTeamPanel extends TeamsOverview {
  constructor() {
    super(TotalWarDeployTeamItem, 4.5);
  }

  protected teamIds(): readonly number[] {
    return totalWar().teamIds;
  }

  protected override lockedTexts(): readonly number[] {
    return UNLOCK_TEXTS.slice(totalWar().teamIds.length - 1, totalWar().teamCount - 1);
  }

  protected edit(index: number): void {
    this.appDispatcher(EventName.OPEN_TOTAL_WAR_BATTLE_LIST_PANEL, { index });
  }
}

export class TotalWarBattleListPanel extends MultiTeamPanel {
  showPanelByEmbattleIdList(ids: readonly number[], index = 0): void {
    this.showTeams(ids, index, totalWar().teamCount);
  }

  /** Saves the teams. In the knockout some may be empty, since few players have heroes for all of them. */
  protected onMainButton(): void {
    if (totalWar().stage < TotalWarStage.KNOCKOUT && !this.canAllFight(TEXT_TEAM_EMPTY)) return;
    this.saveAndClose(() => this.appDispatcher(EventName.SEND_TOTAL_WAR_DATA));
  }
}
