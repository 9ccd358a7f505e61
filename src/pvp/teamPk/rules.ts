import { TimeUtil } from '#core/date/TimeUtil';

/** A time of the week in the server's time zone. Sunday is day 0. */
type WeekTime = readonly [weekDay: number, hour: number, minute: number];

/** The one row of the mode's table. */
export class TeamPKRules {
  /** The levels and powers that a team can require of applicants. 0 means no condition. */
  levels: readonly number[] = [0];
  fights: readonly number[] = [0];
  /** Seconds between two refreshes of the players to invite. */
  refreshCD = 0;
  start: WeekTime = [0, 0, 0];
  /** The end, which is later in the same week than the start. */
  end: WeekTime = [0, 0, 0];
  maxEnergy = 0;
}

/** The period of battles that is running at the time `now`, or else the next one. */
export function periodAt({ start, end }: TeamPKRules, now: number): { startTime: number; endTime: number } {
  const day = TimeUtil.DAY_SECOND;
  const today = TimeUtil.getTimezoneDayByTime(now * 1000);
  const thisWeek = ([weekDay, hour, minute]: WeekTime) =>
    Math.round(TimeUtil.getTimeByTimeAndZoneHours((now - (today - weekDay) * day) * 1000, hour, minute) / 1000);
  const ahead = thisWeek(end) > now ? 0 : 7 * day;
  return { startTime: thisWeek(start) + ahead, endTime: thisWeek(end) + ahead };
}
