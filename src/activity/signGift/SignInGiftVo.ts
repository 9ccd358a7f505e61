/*
 * Keeps one reward with its state as the server's number, and works out the shared claim state and
 * the sort index at each read, so that both follow when `state` is changed.
 */
import type { PropBaseMsgVo } from '#items/prop/messages';
import { type ClaimState, claimOrder, claimStateOf } from '../shared/ClaimState';
import { SIGN_IN_GIFT_STATE, type SignInGiftMsgVo } from './messages';

const { NOT, CANGET, GOT } = SIGN_IN_GIFT_STATE;

/** The reward for so many days of the activity. */
export class SignInGiftVo {
  readonly day: number;
  readonly rewardList: readonly PropBaseMsgVo[];
  state: number;

  constructor({ day, state, rewardList }: SignInGiftMsgVo) {
    this.day = day.value;
    this.state = state.value;
    this.rewardList = rewardList;
  }

  get claimState(): ClaimState {
    // The order is not reached, can be claimed, claimed.
    return claimStateOf(this.state, [NOT, CANGET, GOT]);
  }

  get sortIndex(): number {
    return claimOrder(this.claimState);
  }
}
