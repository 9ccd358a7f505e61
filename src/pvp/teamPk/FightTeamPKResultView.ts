import { FightManager } from '#fight/data/FightManager';
import type { PvpHead } from '../shared/PvpHead';
import { SeriesResultView } from '../shared/SeriesResultView';
import { faceOf, type TeamPKMemberVo } from './records';
import { teamPK } from './TeamPKManager';

/** The distance between two rows, which is that of the heads in the skin. */
const ROW_PITCH = 126;

function showMembers(heads: readonly PvpHead[], members: readonly TeamPKMemberVo[] = []): void {
  for (const [at, head] of heads.entries()) {
    head.visible = at < members.length;
    head.show(faceOf(members[at]));
  }
}

/** The result view of a team challenge. Each row shows a fight between the two members who fought it. */
export class FightTeamPKResultView extends SeriesResultView {
  gAttackerHead2: PvpHead;
  gAttackerHead3: PvpHead;
  gDefenderHead2: PvpHead;
  gDefenderHead3: PvpHead;

  constructor() {
    super('skins.fightTeamPKResultView', false);
  }

  showPanel(): this {
    const { attacker, defender } = teamPK().fightTeamPKResultVo ?? {};
    const isAttacker = !defender || defender.teamId !== teamPK().myTeamInfo?.teamId;
    this.showChallenge({ attacker, defender, isAttacker, fights: FightManager.getInstance().fightVoArray });
    showMembers([this.gAttackerHeadGrid, this.gAttackerHead2, this.gAttackerHead3], attacker?.memberList);
    showMembers([this.gDefenderHeadGrid, this.gDefenderHead2, this.gDefenderHead3], defender?.memberList);
    for (const [at, row] of this.gGroupResult.children.entries()) row.y = at * ROW_PITCH;
    return this;
  }
}
