import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { type M_SIGN_IN_GIFT_INFO, type M_SIGN_IN_TAKE_REWARD_RETURN, SIGN_IN_GIFT_STATE } from './messages';
import { SignInGiftVo } from './SignInGiftVo';

export class SignInGiftManager extends Manager {
  private gSignInItemList: SignInGiftVo[] = [];

  get signInItemList(): readonly SignInGiftVo[] {
    return this.gSignInItemList;
  }

  initSignInGiftInfo({ itemList }: M_SIGN_IN_GIFT_INFO): void {
    this.gSignInItemList = itemList.map((record) => new SignInGiftVo(record));
    this.changed();
  }

  signInGiftTakeRewardReturn({ day, state }: M_SIGN_IN_TAKE_REWARD_RETURN): void {
    const gift = this.gSignInItemList.find((gift) => gift.day === day.value);
    if (gift) gift.state = state.value;
    this.changed();
  }

  isShowBubble(): boolean {
    return this.gSignInItemList.some(({ state }) => state === SIGN_IN_GIFT_STATE.CANGET);
  }

  private changed(): void {
    this.gSignInItemList.sort((a, b) => a.sortIndex - b.sortIndex || a.day - b.day);
    this.dispatchEventWith(EventName.SIGN_IN_GIFT_VIEW_UPDATE);
    GameDispatcher.send(EventName.SIGN_IN_GIFT_UPDATE_BUBBLE);
  }
}
