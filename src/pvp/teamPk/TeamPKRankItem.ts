/*
 * Draws a team as a row of the ranking, or, with `isOwnRow`, as the player's own row below it. A
 * tap on the row opens the team's card.
 */
import { EventName } from '#core/bus/EventName';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { EngineImage } from '#engine/ui/EngineImage';
import { type RankPlace, showBanner } from '#social/chart/RankPlace';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { shownName, type TeamPKTeamInfoVo } from './records';
import { teamPK } from './TeamPKManager';
import { TeamPKTeamLine } from './TeamPKTeamLine';

export class TeamPKRankItem extends TeamPKTeamLine {
  gImgBanner: EngineImage;
  gPlace: RankPlace;
  gTxtNotInRank: Label;
  gTxtScore: Label;
  gBtnSetting: SimpleButton;

  constructor(private readonly isOwnRow = false) {
    super('skins.teamPKRankItem');
    this.onTap(this, () => this.openCard());
    this.onTap(this.gBtnSetting, (event: EngineEvent) => {
      // Without this, the tap would also reach the row and open the team's card.
      event.stopPropagation();
      this.appDispatcher(EventName.OPEN_TEAM_PK_ORDER_PANEL);
    });
  }

  protected override showTeam({ memberList, leader, teamName, rank, score }: TeamPKTeamInfoVo): void {
    // Members appear in their order of battle. The copy keeps the stored team's list from being
    // rearranged.
    const inOrder = [...memberList].sort((a, b) => a.battleSort - b.battleSort);
    // Replaces the heads drawn before by the base class. The leader is marked in the own row only.
    this.gGroupHeads.show(inOrder, this.isOwnRow ? leader : undefined);
    this.gTxtTeamName.text = shownName(teamName, inOrder);
    this.gTxtScore.text = `${score}`;
    this.gPlace.place = rank;
    showBanner(this.gImgBanner, rank);
    // Rank 0 stands for a team without a place, which gets a text instead.
    this.gPlace.visible = rank > 0;
    this.gTxtNotInRank.visible = rank === 0;
    this.gBtnSetting.visible = this.isOwnRow && teamPK().isActivityOpen && teamPK().isFighting && teamPK().isLeader;
  }
}
