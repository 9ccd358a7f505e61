/*
 * Turns a tier's message into an object with plain numbers, and derives its claim state and its
 * place in the list.
 */
import { type ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { LIMITED_ACC_STATE, type LimitedAccMsgVo } from './messages';

const { NOT, CANGET, GOT } = LIMITED_ACC_STATE;

/** A reward, and the payment that it takes. */
export class LimitedAccVo {
  readonly index: number;
  readonly needPay: number;
  readonly rewardList: readonly PropBaseMsgVo[];
  /**
   * Not read-only like the rest: the manager overwrites it after a claim, and both getters work
   * from the current value.
   */
  state: number;

  constructor({ index, state, needPay, rewardList }: LimitedAccMsgVo) {
    this.index = index.value;
    this.state = state.value;
    this.needPay = needPay;
    this.rewardList = rewardList;
  }

  get claimState(): ClaimState {
    return claimStateOf(this.state, [NOT, CANGET, GOT]);
  }

  get sortIndex(): number {
    return claimOrder(this.claimState);
  }
}
