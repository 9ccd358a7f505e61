import { TimeUtil } from '#core/date/TimeUtil';

/** In the server's zone; Sunday is day 0. */
type WeekTime = readonly [weekDay: number, hour: number, minute: number];

/** The one row of the mode's table. */
export class TeamPKRules {
  /** What a team may ask of applicants; 0 is nothing. */
  levels: readonly number[] = [0];
  fights: readonly number[] = [0];
  /** Seconds between two refreshes of the players to invite. */
  refreshCD = 0;
  start: WeekTime = [0, 0, 0];
  /** Later in the week than the start. */
  end: WeekTime = [0, 0, 0];
  maxEnergy = 0;
}

/** The battle period that is running at that second, or else the next. */
export function periodAt({ start, end }: TeamPKRules, now: number): { startTime: number; endTime: number } {
  const day = TimeUtil.DAY_SECOND;
  const today = TimeUtil.getTimezoneDayByTime(now * 1000);
  const thisWeek = ([weekDay, hour, minute]: WeekTime) =>
    Math.round(TimeUtil.getTimeByTimeAndZoneHours((now - (today - weekDay) * day) * 1000, hour, minute) / 1000);
  const ahead = thisWeek(end) > now ? 0 : 7 * day;
  return { startTime: thisWeek(start) + ahead, endTime: thisWeek(end) + ahead };
}
