/*
 * Turns the sign-in messages into gift records for the shared base class, and tells it which two
 * events announce a change.
 */
import { EventName } from '#core/bus/EventName';
import type { ClaimState } from '../shared/ClaimState';
import { DayGiftManager } from '../shared/dayGifts/DayGiftManager';
import { DayGiftVo } from '../shared/dayGifts/DayGiftVo';
import type { M_SIGN_IN_GIFT_INFO, M_SIGN_IN_TAKE_REWARD_RETURN } from './messages';

class SignInGiftVo extends DayGiftVo {}

export class SignInGiftManager extends DayGiftManager {
  constructor() {
    super(EventName.SIGN_IN_GIFT_VIEW_UPDATE, EventName.SIGN_IN_GIFT_UPDATE_BUBBLE);
  }

  initSignInGiftInfo({ itemList }: M_SIGN_IN_GIFT_INFO): void {
    // The cast relies on the server using the numbers of ClaimState.
    this.setGifts(
      itemList.map(({ day, state, rewardList }) => new SignInGiftVo(day.value, state.value as ClaimState, rewardList)),
    );
  }

  signInGiftTakeRewardReturn({ day, state }: M_SIGN_IN_TAKE_REWARD_RETURN): void {
    // The rewards in this message are not stored; the controller shows them.
    this.setState(day.value, state.value as ClaimState);
  }
}
