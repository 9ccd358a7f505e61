/*
 * Lists the teams that have invited the player and lets him accept or refuse each one, or refuse
 * all at once. The buttons only send commands; the list is drawn again when the update event
 * arrives.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { KeptRows } from '#ui/list/KeptRows';
import { Message } from '#ui/message/Message';
import { NO_ID, Reply } from '../messages';
import type { TeamPKTeamInfoVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TeamPKTeamLine } from '../TeamPKTeamLine';
import { TEXT_HAS_TEAM } from '../texts';
import { ListPage } from './ListPage';

const TEXT_NONE = 33263;
const TEXT_ALL_REFUSED = 33264;

class TeamPKTeamInviteTabItem extends TeamPKTeamLine {
  gBtnAgree: SimpleButton;
  gBtnRefuse: SimpleButton;

  constructor() {
    super('skins.teamPKTeamInviteTabItem');
    this.onTap(this.gGroupHeads, () => this.openCard(true));
    this.onTap(this.gBtnRefuse, () => teamPKServer().sendTeamInviteOpCmd(Reply.REFUSE, this.touched.teamId));
    this.onTap(this.gBtnAgree, () => {
      // Checked at the tap, since the player may have joined a team after the row was drawn.
      if (teamPK().myTeamInfo) Message.say(TEXT_HAS_TEAM);
      else teamPKServer().sendTeamInviteOpCmd(Reply.ACCEPT, this.touched.teamId);
    });
  }
}

export class TeamPKTeamInviteTabView extends ListPage {
  gBtnOneKeyDelete: SimpleButton;
  /**
   * The key is the id as a string, so two records of the same team match even if they are
   * different objects.
   */
  private readonly invitations = new KeptRows<TeamPKTeamInfoVo>(({ teamId }) => teamId);

  constructor() {
    super('skins.teamPKTeamInviteTabView', TeamPKTeamInviteTabItem);
    this.onTap(this.gBtnOneKeyDelete, this.refuseAll);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_INVITE_TEAM_UPDATE, this.updateView);
    // Must come before updateView, so that the first list of this visit doesn't depend on rows
    // kept from the last one.
    this.invitations.clear();
    this.updateView();
  }

  private updateView(): void {
    this.showRows(this.invitations.inOrder(teamPK().inviteTeamList ?? []), TEXT_NONE);
  }

  private refuseAll(): void {
    // A function rather than a value, because it is asked again after the command, when the list
    // has changed.
    const hasAny = () => !!teamPK().inviteTeamList?.length;
    if (!hasAny()) Message.say(TEXT_NONE);
    else {
      // NO_ID refuses all invitations with one command. The message waits for an update that
      // leaves the list empty.
      attempt(() => teamPKServer().sendTeamInviteOpCmd(Reply.REFUSE, NO_ID))
        .until(EventName.TEAM_PK_INVITE_TEAM_UPDATE, () => !hasAny())
        .done(() => Message.say(TEXT_ALL_REFUSED));
    }
  }
}
