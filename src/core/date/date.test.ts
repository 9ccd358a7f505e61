/*
 * Checks TimeUtil and TimezoneDate against fixed results. Durations go through the numbered styles
 * or a direct call. Points in time shown as text are built from local date fields and those for
 * the calendar from UTC, so the results don't depend on the machine's time zone.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { GameManager } from '../state/GameManager';
import { LanguageUtil } from '../text/LanguageUtil';
import { TimeUtil } from './TimeUtil';
import { TimezoneDate } from './TimezoneDate';

beforeEach(() => {
  forgetSingles();
  LanguageUtil.initStaticLanguage();
  LanguageUtil.putLanguage({ 41013: { word: '小时' } });
});

test.each([
  [2, 3725, '01:02:05'],
  [2, 360_000.9, '100:00:00'],
  [2, -5, '00:00:00'],
  [5, 90_061, '1天1小时'],
  [5, 86_460, '1天'],
  [5, 3660, '1小时1分钟'],
  [5, 61, '1分钟1秒'],
  [5, 0.5, ''],
  [5, -1, '0'],
  [6, 5, ''],
  [10, 90_061, '1天1小时1分钟'],
  [11, 86_399, '23小时59分钟'],
  [11, 86_400, '1天0小时'],
  [11, 61, '1分1秒'],
])('in form %d, %d seconds are "%s"', (style, seconds, text) => {
  // 86,460 seconds are a day and a minute, but style 5 drops the minute because the hours between
  // are zero. Style 6 has no entry and gives an empty text.
  expect(TimeUtil.getInstance().getTimeStrBySecond(seconds, style)).toBe(text);
});

test('days are kept apart when asked for, and a short countdown leaves out hours that are none', () => {
  expect(TimeUtil.getTimeStrBySeconds(90_061, '{3}d {2}:{1}:{0}', true)).toBe('1d 01:01:01');
  expect([-1, 0, 86_400].map(TimeUtil.getTimeStrBySeconds6)).toEqual(['0分钟', '0分钟', '1天0小时0分钟']);
  // The arrow function keeps the index of `map` from arriving as `short`.
  expect([3599, 3600].map((time) => TimeUtil.getTimeStrBySeconds5(time, true))).toEqual(['59:59', '01:00:00']);
});

test('moments are shown as the phone has them', () => {
  const stamp = new Date(2005, 2, 1, 8, 5, 9).getTime() / 1000;
  expect([TimeUtil.getTimeStrBySecond(stamp), TimeUtil.getTimeStr3(stamp, '/'), TimeUtil.getTimeStr2(stamp)]).toEqual([
    '2005-3-1 08:05:09',
    '5/3/1 08:05:09',
    '3/1 08:05',
  ]);
});

test("days are the server's, wherever the phone is", () => {
  // On the server, this is half past one on the next day.
  const evening = Date.UTC(2019, 2, 1, 17, 30);
  // The server's day began at 16:00 UTC, so hour 6 is 22:00 UTC and hour 24 is the next midnight.
  // The 7 milliseconds are carried over.
  expect([6, 24].map((hour) => TimeUtil.getTimeByTimeAndZoneHours(evening + 7, hour))).toEqual([
    Date.UTC(2019, 2, 1, 22) + 7,
    Date.UTC(2019, 2, 2, 16) + 7,
  ]);
  expect(TimeUtil.getTimezoneDayByTime(Date.UTC(2019, 2, 3, 16))).toBe(1);
  const date = new TimezoneDate();
  date.setTime(evening);
  expect([date.getMonth(), date.getDate(), date.getDay(), date.getHours()]).toEqual([2, 2, 6, 1]);

  GameManager.getInstance().serverDate = evening / 1000;
  const midnight = Date.UTC(2019, 2, 1, 16) / 1000;
  expect([TimeUtil.getZeroTimeToday(), TimeUtil.getTimeByTimeAndZoneHours(0, 0) / 1000]).toEqual([midnight, midnight]);
  // The opening is a minute before midnight, so day 2 begins 60 seconds later, not after 24 hours.
  expect([0, 1].map((late) => TimeUtil.getOPenDay(midnight - 1 + late, midnight - 60))).toEqual([1, 2]);
});
