/*
 * Hall page with one row for each invitation tier and a button that invites friends by sharing a
 * random text. Rows take their state from InviteFriendsManager when they are described. A claim
 * only sends an event: the row changes after the server's answer has updated the manager and the
 * manager's event has made the page refill its list.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { OnlineShareManager } from '../timed/OnlineShareManager';
import { type InviteConfigVo, InviteFriendsManager } from './InviteFriendsManager';

const TEXT_TAKE = 994411;
const TEXT_TOO_FEW = 1000755;
const TEXT_GOAL = 1000756;

const invitations = () => InviteFriendsManager.getInstance();

class InviteFriendsItemView extends ClaimRow<InviteConfigVo> {
  protected override configUI(): void {
    super.configUI();
    this.gBtnGet.textId = TEXT_TAKE;
  }

  /**
   * The invited number is not capped at the goal: with 5 friends and a tier for 3, the title ends
   * in (5/3).
   */
  protected describe(tier: InviteConfigVo): Claim {
    const { id, invite_num: need, awardList } = tier;
    return {
      title: `${LanguageUtil.getLanguage(TEXT_GOAL, need)} <font color='#D4AF37'>(${invitations().invitedNum}/${need})</font>`,
      awards: awardList,
      state: invitations().stateOf(tier),
      lockedHint: LanguageUtil.getLanguage(TEXT_TOO_FEW),
      // Sends the request and leaves the tier's state as it is, since the server decides whether
      // the claim succeeds.
      claim: () => this.appDispatcher(EventName.REQUEST_INVITE_FRIENDS_AWARD, { id }),
    };
  }
}

export class InviteFriendsPanel extends BaseHallTabView {
  gBtnGet: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('InviteFriendsPanelSkin', true);
  }

  protected override configUI(): void {
    this.gList = this.addList(InviteFriendsItemView, undefined, 806);
    this.onTap(this.gBtnGet, () => OnlineShareManager.getInstance().shareRandomText());
  }

  /**
   * The list is filled here as well as on the event, because updates may have come while the page
   * was not active.
   */
  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_INVITE_FRIENDS_AWARD_STATE, this.updateView);
    this.updateView();
  }

  /**
   * Hands over a newly sorted list each time, so a tier that was just claimed also moves to its
   * new place.
   */
  private updateView(): void {
    this.gList.updateData(invitations().getAllAwardConfigList());
  }
}
