/*
 * Holds the number of days paid and the gifts built from the server's records. Both handlers end
 * in `changed`, which sorts the gifts, sets the hall icon's dot and tells the page, so the three
 * can't drift apart.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { AccumulateDaysGiftVo } from './AccumulateDaysGiftVo';
import { ACCDAYSSTATE, type M_ACC_DAY_CHARGE_INFO, type M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN } from './messages';

export class AccumulateDaysGiftManager extends Manager {
  private rechargeDay = 0;
  private accDayChargeDatas: AccumulateDaysGiftVo[] = [];

  /** On how many days the player has paid. */
  getRechargeDay(): number {
    return this.rechargeDay;
  }

  /** Sorted as the page shows them. */
  getAllDatas(): readonly AccumulateDaysGiftVo[] {
    return this.accDayChargeDatas;
  }

  initAccumulateDaysGiftHandler({ totalRechargeDay, AccDayChargeList }: M_ACC_DAY_CHARGE_INFO): void {
    this.rechargeDay = totalRechargeDay.value;
    this.accDayChargeDatas = AccDayChargeList.map((record) => new AccumulateDaysGiftVo(record));
    this.changed();
  }

  /**
   * Only the gift of the answered day gets the new state. The other gifts and the number of days
   * stay as they are.
   */
  updateAccumulateDaysGiftHandler({ day, state }: M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN): void {
    for (const gift of this.accDayChargeDatas) if (gift.day === day.value) gift.state = state.value;
    this.changed();
  }

  private changed(): void {
    // Sorts in place. Where the first difference is 0, the day decides: of two gifts with equal
    // order for days 7 and 3, the one for day 3 comes first.
    this.accDayChargeDatas.sort((a, b) => a.getSortIndex() - b.getSortIndex() || a.day - b.day);
    const isWaiting = this.accDayChargeDatas.some(({ state }) => state === ACCDAYSSTATE.GET);
    const { ACCUMULATE_DAYT_GIFT } = CampaignType;
    // The dot takes a number, so this is 1 if at least one gift can be claimed, else 0.
    CampaignHallManager.getInstance().setHallIconRedVisible(ACCUMULATE_DAYT_GIFT, Number(isWaiting), false);
    GameDispatcher.send(EventName.ACC_DAY_GIFT_UPDATE);
  }
}
