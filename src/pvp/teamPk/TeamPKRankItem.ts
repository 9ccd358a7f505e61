import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { RankPlace } from '#social/chart/RankPlace';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { shownName, type TeamPKTeamInfoVo } from './records';
import { teamPK } from './TeamPKManager';
import { TeamPKTeamLine } from './TeamPKTeamLine';

const NAME_COLOURS = [ColorUtil.RED_NUM, 0xe2c243, 0xe0e088];

export class TeamPKRankItem extends TeamPKTeamLine {
  gPlace: RankPlace;
  gTxtNotInRank: Label;
  gTxtScore: Label;
  gBtnSetting: SimpleButton;

  constructor(private readonly isOwnRow = false) {
    super('skins.teamPKRankItem');
    this.onTap(this, () => this.openCard());
    this.onTap(this.gBtnSetting, (event: EngineEvent) => {
      event.stopPropagation();
      this.appDispatcher(EventName.OPEN_TEAM_PK_ORDER_PANEL);
    });
  }

  protected override showTeam({ memberList, leader, teamName, rank, score }: TeamPKTeamInfoVo): void {
    const inOrder = [...memberList].sort((a, b) => a.battleSort - b.battleSort);
    this.gGroupHeads.show(inOrder, this.isOwnRow ? leader : undefined);
    this.gTxtTeamName.text = shownName(teamName, inOrder);
    this.gTxtTeamName.textColor = NAME_COLOURS[rank - 1] ?? 0xffffff;
    this.gTxtScore.text = `${score}`;
    this.gPlace.place = rank;
    this.gPlace.visible = rank > 0;
    this.gTxtNotInRank.visible = rank === 0;
    this.gBtnSetting.visible = this.isOwnRow && teamPK().isActivityOpen && teamPK().isFighting && teamPK().isLeader;
  }
}
