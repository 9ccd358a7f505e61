/*
 * Works out for each day of the season whether its reward is locked, ready or taken. The state
 * isn't stored: it follows from the start time, the server's clock and the claimed days, so it can
 * change without a message. `changed` counts the ready days for the hall's red dot and tells the
 * view, which then asks for the sorted list.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../../hall/CampaignHallManager';
import { ClaimState, claimOrder } from '../../shared/ClaimState';
import type { M_SEASON_LOGIN_CFG, M_SEASON_LOGIN_INFO, M_SEASON_LOGIN_MY_INFO, SeasonLoginDayVo } from '../messages';

/** A reward for each day of the season. */
export class SeasonLoginManager extends Manager {
  private days: readonly SeasonLoginDayVo[] = [];
  private drawList: readonly number[] = [];
  private beginTime = 0;
  private endTime = 0;

  onLoginCfgHandler({ stageList }: M_SEASON_LOGIN_CFG): void {
    this.days = stageList;
    this.changed();
  }

  onLoginInfoHandler({ beginTime, endTime }: M_SEASON_LOGIN_INFO): void {
    this.beginTime = beginTime;
    this.endTime = endTime;
  }

  onLoginMyInfoHandler({ drawList }: M_SEASON_LOGIN_MY_INFO): void {
    // Unwraps the values, so that `stateOf` can look up plain numbers with `includes`.
    this.drawList = drawList.map(({ value }) => value);
    this.changed();
  }

  /** Sorts the days: those that can be claimed come first, claimed ones last. */
  getStageConfVoList(): SeasonLoginDayVo[] {
    // Copies the list first, as `sort` works in place and would reorder the stored config. Days in
    // the same state go by their number.
    return [...this.days].sort(
      (a, b) => claimOrder(this.stateOf(a)) - claimOrder(this.stateOf(b)) || a.day.value - b.day.value,
    );
  }

  getStageConfVoDic(day: number): SeasonLoginDayVo | undefined {
    return this.days.find((row) => row.day.value === day);
  }

  getEndTime(): number {
    return this.endTime;
  }

  /** The current day of the season, from 1. */
  getDayTimes(): number {
    // With days of 86,400 seconds, 90,000 seconds after the start gives floor(1.04) + 1 = 2.
    return Math.floor((GameManager.getInstance().serverSec - this.beginTime) / TimeUtil.DAY_SECOND) + 1;
  }

  stateOf({ day }: SeasonLoginDayVo): ClaimState {
    // On day 3, day 4 is locked, while days 1 to 3 are ready unless claimed. A missed day can thus
    // be claimed later.
    if (this.getDayTimes() < day.value) return ClaimState.LOCKED;
    return this.drawList.includes(day.value) ? ClaimState.TAKEN : ClaimState.READY;
  }

  /** Also call this when a new day begins, as its reward can then be claimed. */
  changed(): void {
    const count = this.days.filter((row) => this.stateOf(row) === ClaimState.READY).length;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SEASOON_LOGIN, count);
    GameDispatcher.send(EventName.UPDATE_SEASON_LOGIN_VIEW);
  }
}
