/*
 * Works out which box can be opened, from the server's list of boxes, its list of days already
 * drawn and the clock. Weekdays are mapped to places that rise through the event, so that plain
 * comparisons hold across a Sunday. The boxes have to arrive before the drawn days, as they start
 * as COMING and `showToday` then sets their states, the hall's dot and the page.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import {
  type M_WEEKEND_WELFARE_CDG,
  type M_WEEKEND_WELFARE_GET,
  type M_WEEKEND_WELFARE_INFO,
  WeekendParam,
} from './messages';

/**
 * The order counts: the view shows a stamp for values above READY and puts the number into the
 * picture's name.
 */
export const BoxState = { COMING: 0, READY: 1, DRAWN: 2, PASSED: 3 } as const;
const WEEK = 7;

export interface WeekendWelfareVo {
  readonly week: number;
  readonly awardList: readonly ComPropNumVo[];
  readonly sort: number;
  state: number;
}

/** The period may run past Sunday. Days before its first weekday then belong to the next week. */
const placeOf = (week: number): number => (week < param(WeekendParam.FIRST) ? week + WEEK : week);

/**
 * With FIRST 5 and LAST 1, Monday gets place 8 and so does the last day; with LAST 7 the last
 * place stays 7.
 */
function lastPlace(): number {
  const last = param(WeekendParam.LAST);
  return last > param(WeekendParam.FIRST) ? last : last + WEEK;
}

export class WeekendWelfareManager extends Manager {
  private gWeekendWelfareVoList: WeekendWelfareVo[] = [];
  private gDrawList: number[] = [];

  get itemList(): readonly WeekendWelfareVo[] {
    return this.gWeekendWelfareVoList;
  }

  get weekDay(): number {
    // Sunday comes as 0 and has to be 7 here, as the parameters count from 1 for Monday.
    return TimeUtil.getTimezoneDayByTime(GameManager.getInstance().clientTime * 1000) || WEEK;
  }

  get isInWindow(): boolean {
    return placeOf(this.weekDay) <= lastPlace();
  }

  /**
   * Counts today as a whole day, then takes off the time gone: with LAST 7, Saturday noon gives 2
   * × 86400 − 43200 = 129600 seconds. With FIRST 5, Monday has place 8 and 0 days, so the result
   * isn't above 0.
   */
  get leftTime(): number {
    const days = lastPlace() - placeOf(this.weekDay) + 1;
    return days * TimeUtil.DAY_SECOND + TimeUtil.getZeroTimeToday() - GameManager.getInstance().serverSec;
  }

  onItemCfgHandler({ cfgList }: M_WEEKEND_WELFARE_CDG): void {
    this.gWeekendWelfareVoList = cfgList
      .map(({ week: { value: week }, awardList }) => ({ week, awardList, sort: placeOf(week), state: BoxState.COMING }))
      .sort((a, b) => a.sort - b.sort);
  }

  onBaseInfoHandler({ drawList }: M_WEEKEND_WELFARE_INFO): void {
    this.gDrawList = drawList.map(({ value }) => value);
    this.showToday();
  }

  /**
   * Also called at midnight by the client's clock, since the server's message for the new day may arrive a moment
   * earlier.
   */
  showToday(): void {
    // The dot counts the READY boxes and the page draws the states, so these are set first.
    this.makeState();
    this.isCanDraw();
    GameDispatcher.send(EventName.UPDATE_WEEKEND_WELFARE_MAIN_VIEW);
  }

  /**
   * Leaves the states alone; a box turns DRAWN when an info message lists its day.
   */
  onStageDrawHandler({ awardList }: M_WEEKEND_WELFARE_GET): void {
    rewardQuestions.show(awardList);
    GameDispatcher.send(EventName.UPDATE_WEEKEND_WELFARE_MAIN_VIEW);
  }

  /**
   * Drawn days are tested first, or today's box would stay READY after its draw. On day 6 with
   * boxes 5, 6 and 7 and day 6 drawn, the states are PASSED, DRAWN and COMING.
   */
  private makeState(): void {
    const today = placeOf(this.weekDay);
    for (const box of this.itemList) {
      if (this.gDrawList.includes(box.week)) box.state = BoxState.DRAWN;
      else if (box.sort === today) box.state = BoxState.READY;
      else box.state = box.sort > today ? BoxState.COMING : BoxState.PASSED;
    }
  }

  private isCanDraw(): void {
    const count = this.leftTime > 0 ? this.itemList.filter(({ state }) => state === BoxState.READY).length : 0;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.WEEKEND_WELFARE, count, false);
  }
}
