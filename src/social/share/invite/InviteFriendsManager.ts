/*
 * Tracks how many friends were invited and which reward tiers were claimed, and derives each
 * tier's state from the two. A server update changes both, then refreshes the hall's red dot and
 * sends an event on which the page redraws. No state is stored per tier, so it cannot disagree
 * with the counts.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimState, claimOrder } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { M_WX_INVITE_AWARD_INFO } from '../messages';

export class InviteConfigVo {
  id = 0;
  invite_num = 0;
  award: readonly AmountCell[] = [];

  get awardList(): { tid: number; count: number }[] {
    return amountsOf(this.award);
  }
}

export class InviteFriendsManager extends Manager {
  readonly table = new ConfigTable(InviteConfigVo, 'id');
  invitedNum = 0;
  /** The ids of the tiers that have been claimed. */
  private readonly idList = new Set<number>();

  updateList({ invitedNum, idList }: M_WX_INVITE_AWARD_INFO): void {
    const hall = CampaignHallManager.getInstance();
    this.invitedNum = invitedNum;
    // Ids are added to those already known and not removed; the set makes repeated ids harmless.
    for (const { value } of idList) this.idList.add(value);
    // Has to follow the two updates above, as stateOf reads both the number and the ids.
    const waiting = this.table.all().filter((tier) => this.stateOf(tier) === ClaimState.READY);
    // `false` keeps the hall on this page when the last reward is claimed, as the player may want to invite more
    // friends.
    hall.setHallIconRedVisible(CampaignType.INVISITE_FRIENDS, waiting.length, false);
    // Once every tier is taken the page no longer belongs in the hall, so the hall renews its
    // list.
    if (this.isHadAllGet()) hall.listChanged();
    GameDispatcher.send(EventName.UPDATE_INVITE_FRIENDS_AWARD_STATE);
  }

  /**
   * For a tier that needs 3 friends, 2 invited gives LOCKED and 3 gives READY, until its id is
   * among the claimed ones and it becomes TAKEN.
   */
  stateOf({ id, invite_num }: InviteConfigVo): ClaimState {
    if (this.invitedNum < invite_num) return ClaimState.LOCKED;
    return this.idList.has(id) ? ClaimState.TAKEN : ClaimState.READY;
  }

  /**
   * Sorts by claim state first; tiers in the same state give 0 there and fall back to ascending
   * id.
   */
  getAllAwardConfigList(): InviteConfigVo[] {
    return this.table.all().sort((a, b) => claimOrder(this.stateOf(a)) - claimOrder(this.stateOf(b)) || a.id - b.id);
  }

  /**
   * Also true while the table has no rows, because every() holds for an empty list.
   */
  isHadAllGet(): boolean {
    return this.table.all().every((tier) => this.stateOf(tier) === ClaimState.TAKEN);
  }
}
