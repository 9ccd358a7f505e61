/*
 * Holds what the server has told about the contests: rankings by contest id, prize states by
 * contest id, and the prize tiers of all contests in one list. The controller feeds it from
 * messages and the views read from it. A new state message also updates the red dots, both by
 * event and in the hall.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import type { M_CAMPAIGN_TIME_RANK_LIST, M_CAMPAIGN_TIME_RANK_PRIZE_CFG, M_CAMPAIGN_TIME_RANK_STATE } from './messages';
import { PrizeState, RankAwardConfigVo, TimeRankListVo } from './records';

/**
 * The contests of a new server, each of which runs for a few days. Their ids are those of their entries in the hall.
 */
export class CampaignTimeRankManager extends Manager {
  private readonly lists = new Map<number, TimeRankListVo>();
  private readonly states = new Map<number, number>();
  private tiers: readonly RankAwardConfigVo[] = [];

  get hasTimeRankRed(): boolean {
    return [...this.states.values()].includes(PrizeState.READY);
  }

  getTimeRankListById(id: number): TimeRankListVo | undefined {
    return this.lists.get(id);
  }

  getTimeRankStatesById(id: number): number {
    // A contest missing from the last state message counts as UNKNOWN, on which the prize window
    // closes.
    return this.states.get(id) ?? PrizeState.UNKNOWN;
  }

  getTimeRankRedById(id: number): boolean {
    return this.states.get(id) === PrizeState.READY;
  }

  getTimeRankPrizeConf(type: number, subType: number): RankAwardConfigVo[] {
    return this.tiers.filter((tier) => tier.type === type && tier.subType === subType);
  }

  /** The prize for the player's own place. */
  ownPrize({ id, serverType, subType }: CampaignHallVo): RankAwardConfigVo | undefined {
    // Both ends of a tier belong to it, so place 4 falls into a tier from 4 to 10. Without a
    // ranking the place counts as 0, which lies below a tier starting at 1 and gives no prize.
    const place = this.lists.get(id)?.selfRanking ?? 0;
    return this.getTimeRankPrizeConf(serverType, subType).find(({ min, max }) => min <= place && place <= max);
  }

  updateTimeRankListMsgVo(message: M_CAMPAIGN_TIME_RANK_LIST): void {
    this.lists.set(message.rankId.value, new TimeRankListVo(message));
  }

  updateTimeRankPrizeConfMsgVo({ list }: M_CAMPAIGN_TIME_RANK_PRIZE_CFG): void {
    this.tiers = list.map((record) => new RankAwardConfigVo(record));
  }

  updateTimeRankStateListMsgVo({ list }: M_CAMPAIGN_TIME_RANK_STATE): void {
    // The message replaces all states. Without clearing, a contest that it no longer names would
    // keep its old state and perhaps its red dot.
    this.states.clear();
    for (const { id, state } of list) this.states.set(id.value, state.value);
    GameDispatcher.send(EventName.UPDATE_CAMPAIGN_TIME_RANk_PRIZE_RED);
    // One ready prize is enough to light the icon's dot, and the dot goes out when none is left.
    CampaignHallManager.getInstance().dots.set(SystemIconID.LIMITED_TIME_RANK_ICON, this.hasTimeRankRed);
  }
}
