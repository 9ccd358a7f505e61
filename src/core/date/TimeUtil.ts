import { single } from '#engine/base/single';
import { GameManager } from '../state/GameManager';
import { LanguageUtil } from '../text/LanguageUtil';
import { StringUtil } from '../text/StringUtil';

const DAY = 86_400;
const DAY_MS = DAY * 1000;
const HOUR_MS = 3_600_000;

/** The ids of the texts for the units of time. */
const HOURS = 57;
const MINUTES = 58;
const DAYS = 59;
const SECONDS = 60;
const DAYS_HOURS_MINUTES = 61;
const DAYS_HOURS = 62;
const HOURS_MINUTES = 64;
const MINUTES_SECONDS = 65;
const HOUR_UNIT = 41013;

const text = LanguageUtil.getStaticLanguage;
const twoDigits = (value: number) => String(value).padStart(2, '0');
const clock = (date: Date) => [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':');

function split(seconds: number) {
  return {
    days: Math.floor(seconds / DAY),
    hours: Math.floor(seconds / 3600) % 24,
    minutes: Math.floor(seconds / 60) % 60,
    seconds: Math.floor(seconds % 60),
  };
}

/**
 * Durations and points in time as texts, and the game server's calendar. Times are shown in the player's own time zone,
 * but days begin and end in the server's.
 */
export class TimeUtil {
  static readonly DAY_SECOND = DAY;
  /** The server's time zone, in hours east of UTC. */
  static OFFSET_HOUR = 8;

  /** Some code calls these functions on an instance of `TimeUtil`. */
  readonly getTimeStrBySecond = TimeUtil.getTimeStrBySecond;
  readonly getFormatTime = TimeUtil.getFormatTime;
  readonly getZeroTimeToday = TimeUtil.getZeroTimeToday;
  readonly getZeroTimeByTime = TimeUtil.getZeroTimeByTime;
  readonly getOPenDay = TimeUtil.getOPenDay;

  static getInstance(): TimeUtil {
    return single(TimeUtil);
  }

  /** A point in time as "2019-3-1 08:05:09". */
  static getTimeStr(stamp: number, separator = '-'): string {
    const date = new Date(stamp * 1000);
    return `${[date.getFullYear(), date.getMonth() + 1, date.getDate()].join(separator)} ${clock(date)}`;
  }

  /** A point in time with a short year: "19-3-1 08:05:09". */
  static getTimeStr3(stamp: number, separator = '-'): string {
    const year = new Date(stamp * 1000).getFullYear();
    return `${year % 100}${TimeUtil.getTimeStr(stamp, separator).slice(String(year).length)}`;
  }

  /** The start or end of an event as "3/1 08:05". It contains no "-", so that two can be joined with it. */
  static getTimeStrBySeconds9(stamp: number): string {
    const date = new Date(stamp * 1000);
    return `${date.getMonth() + 1}/${date.getDate()} ${clock(date).slice(0, 5)}`;
  }

  static getTimeStr2(stamp: number): string {
    return TimeUtil.getTimeStrBySeconds9(stamp);
  }

  static getTimeStr4(stamp: number): string {
    return TimeUtil.getTimeStrBySeconds9(stamp);
  }

  /** Only the date: "2019/3/1". */
  static getDate(stamp: number): string {
    return TimeUtil.getTimeStr(stamp, '/').split(' ')[0];
  }

  /**
   * A duration by a pattern with {0} seconds, {1} minutes, {2} hours and {3} days. Without `keepDays`, days are counted
   * as hours.
   */
  static getTimeStrBySeconds(duration: number, pattern = '{2}:{1}:{0}', keepDays = false): string {
    if (duration < 0) return StringUtil.substitute(pattern, '00', '00', '00', '00');
    const { days, hours, minutes, seconds } = split(duration);
    const shownHours = keepDays ? hours : days * 24 + hours;
    return StringUtil.substitute(
      pattern,
      twoDigits(seconds),
      twoDigits(minutes),
      twoDigits(shownHours),
      keepDays ? days : 0,
    );
  }

  /** The duration of a march or another operation. */
  static getTimeStrBySeconds2(duration: number): string {
    return TimeUtil.getTimeStrBySeconds(duration);
  }

  /** The time for which something is valid. */
  static getTimeStrBySeconds3(duration: number, _flag?: boolean): string {
    return TimeUtil.getTimeStrBySeconds4(duration);
  }

  /** A duration in words, with its two largest units. */
  static getTimeStrBySeconds4(duration: number): string {
    if (duration < 0) return '0';
    const { days, hours, minutes, seconds } = split(duration);
    const hoursText = hours ? hours + LanguageUtil.getLanguage(HOUR_UNIT) : '';
    if (days) return text(DAYS, days) + hoursText;
    const minutesText = minutes ? text(MINUTES, minutes) : '';
    if (hours) return hoursText + minutesText;
    return minutesText + (seconds ? text(SECONDS, seconds) : '');
  }

  /** A running countdown. With `short`, it has hours only if there are any, for narrow labels on the map. */
  static getTimeStrBySeconds5(duration: number, short = false): string {
    return TimeUtil.getTimeStrBySeconds(duration, short && duration < 3600 ? '{1}:{0}' : undefined);
  }

  /** A duration in words, with days, hours and minutes. */
  static getTimeStrBySeconds6(duration: number): string {
    if (duration < 0) return text(MINUTES, 0);
    const { days, hours, minutes } = split(duration);
    return (days ? text(DAYS, days) : '') + (days || hours ? text(HOURS, hours) : '') + text(MINUTES, minutes);
  }

  /** The remaining time of building, research and similar jobs. */
  static getTimeStrBySeconds7(duration: number): string {
    return TimeUtil.getTimeStrBySeconds(duration);
  }

  /** A duration in words: days with hours, hours with minutes, or minutes with seconds. */
  static getTimeStrBySecond8(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    if (days > 0) return text(DAYS_HOURS, days, hours);
    return hours > 0 ? text(HOURS_MINUTES, hours, minutes) : text(MINUTES_SECONDS, minutes, seconds);
  }

  /** Like `getTimeStrBySecond8`, but with minutes even if there are days. */
  static getTimeStrBySeconds10(duration: number): string {
    const { days, hours, minutes } = split(duration);
    return days > 0 ? text(DAYS_HOURS_MINUTES, days, hours, minutes) : TimeUtil.getTimeStrBySecond8(duration);
  }

  /** The remaining time of something that may last for days: in words, and on the last day as a countdown. */
  static getTimeStrBySeconds11(duration: number): string {
    return duration > DAY ? TimeUtil.getTimeStrBySeconds4(duration) : TimeUtil.getTimeStrBySeconds(duration);
  }

  /** The duration in the style with this number; empty for an unknown style. */
  static getTimeStrBySecond(seconds: number, style = 1): string {
    return STYLES[style]?.(seconds) ?? '';
  }

  static getFormatTime(seconds: number, style: number): string {
    return TimeUtil.getTimeStrBySecond(seconds, style);
  }

  /**
   * The time at which the server's clock shows `hour`:`minute`:`second`, on the day of `time`. Both are in
   * milliseconds; 0 means now.
   */
  static getTimeByTimeAndZoneHours(time: number | null | undefined, hour: number, minute = 0, second = 0): number {
    const moment = time || GameManager.getInstance().serverSec * 1000;
    return startOfDay(moment) + (hour * 3600 + minute * 60 + second) * 1000 + (moment % 1000);
  }

  /** The day of the week on the server, at a time in milliseconds. 0 is Sunday. */
  static getTimezoneDayByTime(time: number): number {
    return new Date(time + TimeUtil.OFFSET_HOUR * HOUR_MS).getUTCDay();
  }

  /** When the present day began on the server, in seconds. */
  static getZeroTimeToday(): number {
    return TimeUtil.getZeroTimeByTime(GameManager.getInstance().serverSec);
  }

  /** When the day of `stamp` began on the server, in seconds. */
  static getZeroTimeByTime(stamp: number): number {
    return startOfDay(stamp * 1000) / 1000;
  }

  /** The number of the day since an opening. The day of the opening itself is 1. */
  static getOPenDay(now: number, opening: number): number {
    return (TimeUtil.getZeroTimeByTime(now) - TimeUtil.getZeroTimeByTime(opening)) / DAY + 1;
  }
}

const STYLES: Record<number, (seconds: number) => string> = {
  1: (seconds) => TimeUtil.getTimeStr(seconds),
  2: (seconds) => TimeUtil.getTimeStrBySeconds(seconds),
  3: TimeUtil.getTimeStrBySeconds2,
  4: (seconds) => TimeUtil.getTimeStrBySeconds3(seconds),
  5: TimeUtil.getTimeStrBySeconds4,
  7: TimeUtil.getTimeStrBySeconds7,
  8: TimeUtil.getTimeStr4,
  9: TimeUtil.getTimeStrBySeconds9,
  10: TimeUtil.getTimeStrBySeconds10,
  11: TimeUtil.getTimeStrBySecond8,
};

function startOfDay(time: number): number {
  const offset = TimeUtil.OFFSET_HOUR * HOUR_MS;
  return Math.floor((time + offset) / DAY_MS) * DAY_MS - offset;
}
