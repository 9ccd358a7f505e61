/*
 * Keeps the state of the monthly funds and works out which daily awards can be claimed. The
 * server's configs and the player's purchases arrive in separate messages and are stored apart.
 * They are joined in fundOf at each read, so either message may come first. Each handler sends
 * OVER_FUND_ITEM_UPDATE after its change, on which pages and red dots read the funds again.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import {
  type M_MONTH_INVEST_CFG_INFO,
  type M_MONTH_INVEST_DRAW,
  type M_MONTH_INVEST_INFO,
  MONTHLY_FUNDS,
  type OverFundConfMsgVo,
} from './messages';

/**
 * These states aren't sent by the server. They are derived in fundOf from the purchase day and the
 * claimed days.
 */
export const ItemStates = { UNABLEGET: 0, ABLEGET: 1, HAVEGET: 2 } as const;

export interface EveryDayAwardVo {
  readonly award: ComPropNumVo;
  readonly day: number;
  readonly states: number;
}

interface OverFundVo {
  readonly itemId: string;
  /** 0 if the fund hasn't been bought. */
  readonly buyTime: number;
  /**
   * In seconds of server time, as getDayLeft subtracts serverSec from it.
   */
  readonly endTime: number;
  /**
   * Names the config version whose awards the fund keeps, matched with awardIndex in fundOf.
   */
  readonly awardListIndex: number;
  /**
   * The days already claimed. The array itself changes, as updateAwardHandler adds each newly
   * claimed day.
   */
  readonly drawedDay: number[];
}

interface OverFundConfigVo extends OverFundVo {
  readonly totalValue: number;
  readonly buyGet: number;
  readonly awardList: readonly EveryDayAwardVo[];
}

/** The number of the current day, if the day of `time` is day 1. */
const daysSince = (time: number) =>
  (TimeUtil.getZeroTimeByTime(GameManager.getInstance().serverSec) - TimeUtil.getZeroTimeByTime(time)) /
    TimeUtil.DAY_SECOND +
  1;
const isClaimable = ({ states }: EveryDayAwardVo) => states === ItemStates.ABLEGET;

/**
 * The two monthly funds. A fund gives an award for each day since its purchase. Awards can be claimed until the fund
 * ends.
 */
export class OverFundManager extends Manager {
  /** The fund whose page was shown last. */
  vo: OverFundConfigVo | null = null;
  private configs: readonly OverFundConfMsgVo[] = [];
  private held: readonly OverFundVo[] = [];

  initOverFundConfigHandler({ list }: M_MONTH_INVEST_CFG_INFO): void {
    this.configs = list;
    GameDispatcher.send(EventName.OVER_FUND_ITEM_UPDATE);
  }

  initOverFundHandler({ list }: M_MONTH_INVEST_INFO): void {
    this.held = list.map(({ itemId, buyTime, endTime, awardListIndex, drawedDay }) => ({
      itemId,
      buyTime,
      endTime,
      awardListIndex: awardListIndex.value,
      drawedDay: drawedDay.map(({ value }) => value),
    }));
    GameDispatcher.send(EventName.OVER_FUND_ITEM_UPDATE);
  }

  /**
   * Records the claimed day in the stored purchase before the event goes out, so that listeners
   * already see the award as claimed. The reward is looked up by its day alone, so its new state
   * doesn't hide it.
   */
  updateAwardHandler({ itemId, day: { value: day } }: M_MONTH_INVEST_DRAW): void {
    this.held.find((fund) => fund.itemId === itemId)?.drawedDay.push(day);
    const won = this.fundOf(itemId)?.awardList.find((award) => award.day === day);
    if (won) rewardQuestions.show([won.award]);
    GameDispatcher.send(EventName.OVER_FUND_ITEM_UPDATE);
  }

  checkBubble(): void {
    for (const [entry, itemId] of MONTHLY_FUNDS) {
      // A fund without a config counts as 0, which still goes to the icon and replaces an earlier
      // count.
      const count = this.fundOf(itemId)?.awardList.filter(isClaimable).length ?? 0;
      CampaignHallManager.getInstance().setHallIconRedVisible(entry, count, false);
    }
  }

  /**
   * Builds a new object on each call, so a result that is kept, such as vo, doesn't follow later
   * claims.
   */
  getMonthinvest(entryId: number): OverFundConfigVo | null {
    return this.fundOf(MONTHLY_FUNDS.get(entryId) ?? '');
  }

  getRechargeInfo(itemId: string): RechargeInfoVo | null {
    return goodOf(rechargeType.OVER_FUND, itemId);
  }

  getDayLeft({ endTime }: OverFundVo): number {
    // A day that has begun counts in full: one and a half days give 2. After the end the result
    // stays 0.
    return Math.max(0, Math.ceil((endTime - GameManager.getInstance().serverSec) / TimeUtil.DAY_SECOND));
  }

  /** The index of the first award that hasn't been claimed. */
  getSetGroupY({ awardList }: OverFundConfigVo): number {
    // If all awards are claimed, findIndex gives -1, which becomes 0, the top of the list. With
    // days 1 and 2 claimed the result is 2, the row of day 3.
    return Math.max(
      0,
      awardList.findIndex(({ states }) => states !== ItemStates.HAVEGET),
    );
  }

  /**
   * A bought fund keeps the awards of the day on which it was bought. A fund on offer has those for the server's
   * current age.
   */
  private fundOf(itemId: string): OverFundConfigVo | null {
    // A record with a buyTime of 0 doesn't count as a purchase, so the fund is then treated as on
    // offer.
    const held = this.held.find((fund) => fund.itemId === itemId && fund.buyTime);
    const serverDay = daysSince(CampaignHallManager.getInstance().openServerTime);
    const versions = this.configs.filter((config) => config.itemId === itemId);
    // Both ends of the range of server days are included. If no version fits, the last one in the
    // list is used, so the result is null only if the fund has no config.
    const config =
      versions.find(({ awardIndex, openDayStart, openDayEnd }) =>
        held
          ? awardIndex.value === held.awardListIndex
          : openDayStart.value <= serverDay && serverDay <= openDayEnd.value,
      ) ?? versions[versions.length - 1];
    if (!config) return null;
    const own: OverFundVo = held ?? { itemId, buyTime: 0, endTime: 0, awardListIndex: 0, drawedDay: [] };
    // The day of purchase is day 1. For a fund bought yesterday this is 2, so days 1 and 2 can be
    // claimed and day 3 can't. Without a purchase it is 0, which keeps awards from day 1 on
    // locked.
    const today = held ? daysSince(held.buyTime) : 0;
    const awardList = config.awardList.map(({ award, day: { value: day } }) => {
      // This has to come first, as a claimed day isn't later than today either and would otherwise
      // count as claimable again.
      if (own.drawedDay.includes(day)) return { award, day, states: ItemStates.HAVEGET };
      return { award, day, states: day <= today ? ItemStates.ABLEGET : ItemStates.UNABLEGET };
    });
    return { ...own, totalValue: config.totalValue, buyGet: config.buyGet, awardList };
  }
}
