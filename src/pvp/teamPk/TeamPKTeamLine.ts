import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import { LateGroup } from '#engine/layout/LateGroup';
import { LiveRow } from '#ui/base/LiveRow';
import type { Label } from '#ui/text/Label';
import { PvpHead } from '../shared/PvpHead';
import { TEAM_SIZE } from './messages';
import { faceOf, type TeamPKMemberVo, type TeamPKTeamInfoVo } from './records';

const PITCH = 82;
const SCALE = 0.8;
/** The free room above a head, for its VIP band. */
const FREE_TOP = 8;

/** The heads of a team's members, and a mark for each place that is free. */
export class TeamFaces extends Group {
  private readonly places = Array.from({ length: TEAM_SIZE }, (_, at) => {
    const free = this.addChild(new Image('teamPK_json.teamPK_free_png'));
    const holder = this.addChild(new LateGroup((group) => group.addChild(new PvpHead())));
    for (const part of [free, holder]) {
      part.x = at * PITCH;
      part.scale.set(SCALE);
    }
    free.y = FREE_TOP;
    return { free, holder };
  });

  show(members: readonly TeamPKMemberVo[], leader?: TeamPKMemberVo): void {
    for (const [at, { free, holder }] of this.places.entries()) {
      const member = members[at];
      free.visible = !member;
      holder.visible = !!member;
      if (member) (holder.children[0] as PvpHead).show(faceOf(member), member.playerId === leader?.playerId);
    }
  }
}

/** A team as a row of a list. The row's skin has to include `skins.teamPKTeamLine`. */
export abstract class TeamPKTeamLine extends LiveRow<TeamPKTeamInfoVo> {
  gGroupHeads: TeamFaces;
  gTxtTeamName: Label;
  gTxtFight: Label;

  protected override drawRow(team: TeamPKTeamInfoVo): void {
    this.gGroupHeads.show(team.memberList);
    this.gTxtTeamName.text = team.teamName;
    this.gTxtFight.text = `${team.fight}`;
    this.showTeam(team);
  }

  protected showTeam(_team: TeamPKTeamInfoVo): void {}

  protected openCard(showTeamFight = false): void {
    this.appDispatcher(EventName.OPEN_TEAM_PK_TEAM_INFO_PANEL, { vo: this.touched, showTeamFight });
  }
}
