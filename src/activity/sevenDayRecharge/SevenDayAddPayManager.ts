/*
 * Keeps the gifts, boxes and claim states of the seven-day payment event. The configuration
 * message fills the awards and the daily price, and the info message replaces all states, tells
 * the page and sets the red dot in the hall. Awards and states are separate lists that may arrive
 * at different times, so readers have to cope with a missing entry.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import {
  type DailyAwardMsgVo,
  type ExtraAwardMsgVo,
  type M_CNT_PAY_AWARD_INFO,
  SevenAddpayBtnState,
  type SevenAddpayStateMsgVo,
} from './messages';

const { UNABLE, ABLE, GETTED } = SevenAddpayBtnState;
/**
 * Divides gold to get money: 60 gold are 6.
 */
const GOLD_FOR_MONEY = 10;

type SevenAddpayAwardCfgVo = PropBaseMsgVo;

/** The gift of a day, or the awards of a box. */
export interface DailyAwardVo {
  readonly id: number;
  readonly days: number;
  readonly award: readonly SevenAddpayAwardCfgVo[];
}

interface SevenAddpayAwardInfoVo {
  readonly id: number;
  readonly state: ClaimState;
}

/**
 * Reads only the fields that both kinds of record have, so it serves the daily gifts as well as
 * the boxes.
 */
const awardOf = ({ id, days, award }: ExtraAwardMsgVo): DailyAwardVo => ({ id: id.value, days: days.value, award });
const stateOf = ({ id, state }: SevenAddpayStateMsgVo): SevenAddpayAwardInfoVo => ({
  id: id.value,
  state: claimStateOf(state.value, [UNABLE, ABLE, GETTED]),
});

export class SevenDayAddPayManager extends Manager {
  /** The payment, in money, that earns a day's gift. */
  activeMoney = 0;
  /**
   * Boxes in the server's order; the box at place 1 has index 0.
   */
  extraAwardArr: readonly DailyAwardVo[] = [];
  /** The states of the boxes, sorted like `extraAwardArr`. */
  addStateArr: readonly SevenAddpayAwardInfoVo[] = [];
  private dailyAwards: readonly DailyAwardVo[] = [];
  private dailyStates: readonly SevenAddpayAwardInfoVo[] = [];

  /** How many boxes have been opened. */
  get addDays(): number {
    return this.addStateArr.filter(({ state }) => state === ClaimState.TAKEN).length;
  }

  /**
   * Compares the day with the record's `id`, not with its `days`. Gives undefined before the
   * configuration has come, or for a day without a gift.
   */
  getDailyAwardByDay(day: number): DailyAwardVo | undefined {
    return this.dailyAwards.find(({ id }) => id === day);
  }

  getDailyStateByDay(day: number): SevenAddpayAwardInfoVo | undefined {
    return this.dailyStates.find(({ id }) => id === day);
  }

  parseDailyAwardMsg(records: readonly DailyAwardMsgVo[]): void {
    this.dailyAwards = records.map(awardOf);
    // One price is kept for all days, taken from the last record: its 60 gold give 6. An empty
    // list gives 0.
    this.activeMoney = (records[records.length - 1]?.num.value ?? 0) / GOLD_FOR_MONEY;
  }

  parseExtraAwardMsg(records: readonly ExtraAwardMsgVo[]): void {
    this.extraAwardArr = records.map(awardOf);
  }

  parseCntPayAwarfInfo({ dailyState, addState }: M_CNT_PAY_AWARD_INFO): void {
    // Both lists are replaced before the event goes out, because the page reads them as soon as it
    // hears of it.
    this.dailyStates = dailyState.map(stateOf);
    this.addStateArr = addState.map(stateOf);
    GameDispatcher.send(EventName.ACT_SEVEN_DAY_UPDATE_AWARD_BTN_STATE);
    // Gifts and boxes count together, so one gift and one box that can be claimed give 2.
    const waiting = [...this.dailyStates, ...this.addStateArr].filter(({ state }) => state === ClaimState.READY);
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.SEVENPAY, waiting.length);
  }
}
