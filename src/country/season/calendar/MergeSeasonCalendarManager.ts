import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { RankRewardVo } from '#pvp/shared/RankRewardVo';
import { type ContestRanking, ContestRankVo, rankingOf } from '#social/chart/ContestRankVo';
import type { M_MERGE_SEASON_CALENDAR_RANK } from '../messages';

export const CalendarPage = { WEEK: 0, BUFF: 1, RANKING: 2 } as const;

export class MergeSeasonCalendarConfigVo {
  /** 0 is the overview of the week, and 12 to 17 are rankings. */
  type = 0;
  /** A `CalendarPage`. */
  mainType = 0;
  /** The weekdays of the entry, from 1 for Monday. */
  weekList: readonly number[] = [];
  sort = 0;
  name = '';
  icon = 0;
  /** Ids of texts: the two lines of a buff, and the rules of a ranking. */
  title = 0;
  detail = 0;
  desc = 0;
}

class MergeSeasonCalendarRankAwardConfigVo extends RankRewardVo {
  /** The `type` of the calendar's entry with the ranking. */
  type = 0;
}

class MergeSeasonCalendarRankVo extends ContestRankVo {}

export class MergeSeasonCalendarManager extends Manager {
  readonly entries = new ConfigTable(MergeSeasonCalendarConfigVo, 'type');
  readonly rankAwards = new ConfigTable(MergeSeasonCalendarRankAwardConfigVo, 'id');
  /** The ranking that the server sent last, and its type. */
  private ranking: ContestRanking<MergeSeasonCalendarRankVo> | null = null;
  private rankType = 0;

  /** The weekday in the server's time zone, from 1 for Monday. */
  get weekDay(): number {
    return TimeUtil.getTimezoneDayByTime(GameManager.getInstance().clientTime * 1000) || 7;
  }

  getConfigListByWeekDay(weekDay: number, withOverview = false): MergeSeasonCalendarConfigVo[] {
    const overview = withOverview && this.entries.get(0);
    const entries = this.entries.all().filter(({ type, weekList }) => type && weekList.includes(weekDay));
    return [...(overview ? [overview] : []), ...entries.sort((a, b) => a.sort - b.sort)];
  }

  getTodayList(withOverview = false): MergeSeasonCalendarConfigVo[] {
    return this.getConfigListByWeekDay(this.weekDay, withOverview);
  }

  updateRank(message: M_MERGE_SEASON_CALENDAR_RANK): void {
    this.rankType = message.type.value;
    this.ranking = rankingOf(message, (row) => new MergeSeasonCalendarRankVo(row));
    GameDispatcher.send(EventName.MERGE_SEASON_CALENDAR_RANK_UPDATE);
  }

  /** Null if the last ranking was of another type. */
  rankingOf(type: number): ContestRanking<MergeSeasonCalendarRankVo> | null {
    return this.rankType === type ? this.ranking : null;
  }

  rankAwardsOf(type: number): MergeSeasonCalendarRankAwardConfigVo[] {
    return this.rankAwards.all().filter((row) => row.type === type);
  }
}
