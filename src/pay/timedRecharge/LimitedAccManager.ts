/*
 * Keeps the payment tiers and the sum paid so far. Both server messages end in `sortAccList`,
 * which orders the tiers, then tells the page through the manager and the dot through the bus.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { LimitedAccVo } from './LimitedAccVo';
import { LIMITED_ACC_STATE, type M_LIMITED_ACC_INFO, type M_LIMITED_ACC_TAKE_REWARD_RETURN } from './messages';

export class LimitedAccManager extends Manager {
  /** Sorted as the page shows them. */
  limitedAccVoList: LimitedAccVo[] = [];
  /** The payments since the activity began, in gold. */
  payTotalMoney = 0;

  initLimitedAccInfo({ payTotal, itemList }: M_LIMITED_ACC_INFO): void {
    this.payTotalMoney = payTotal;
    this.limitedAccVoList = itemList.map((record) => new LimitedAccVo(record));
    this.sortAccList();
  }

  limitedAccTakeRewardReturn({ index, state }: M_LIMITED_ACC_TAKE_REWARD_RETURN): void {
    // An index that isn't in the list changes no tier.
    const tier = this.limitedAccVoList.find((tier) => tier.index === index.value);
    if (tier) tier.state = state.value;
    this.sortAccList();
  }

  isShowBubble(): boolean {
    return this.limitedAccVoList.some(({ state }) => state === LIMITED_ACC_STATE.CANGET);
  }

  private sortAccList(): void {
    // Tiers with the same claim order go by index: once 1 and 2 are claimed, 3 to 7 come first,
    // then 1, 2.
    this.limitedAccVoList.sort((a, b) => a.sortIndex - b.sortIndex || a.index - b.index);
    this.dispatchEventWith(EventName.LIMITED_ACC_VIEW_UPDATE);
    GameDispatcher.send(EventName.LIMITED_ACC_UPDATE_BUBBLE);
  }
}
