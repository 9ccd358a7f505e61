/*
 * Turns a record from the server into a gift that can be shown and sorted. Only `state` changes
 * later, and both the claim state and the sort index are computed from it at each read.
 */
import type { PropBaseMsgVo } from '#items/prop/messages';
import { type ClaimState, claimOrder, claimStateOf } from '../shared/ClaimState';
import { ACCDAYSSTATE, type AccDayChargeMsgVo } from './messages';

const { GOTO, GET, GOT } = ACCDAYSSTATE;

/** The gift for paying on a number of days. */
export class AccumulateDaysGiftVo {
  readonly day: number;
  readonly awardList: readonly PropBaseMsgVo[];
  state: number;

  constructor({ day, state, awardList }: AccDayChargeMsgVo) {
    this.day = day.value;
    this.state = state.value;
    this.awardList = awardList;
  }

  get claimState(): ClaimState {
    // The order matters: not reached, claimable, claimed.
    return claimStateOf(this.state, [GOTO, GET, GOT]);
  }

  getSortIndex(): number {
    return claimOrder(this.claimState);
  }
}
