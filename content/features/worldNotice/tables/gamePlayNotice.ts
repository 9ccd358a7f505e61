/*
 * Builds the rows of the four event notices. The first three take their hours from the shared
 * times, written out as lists for the whole day, while the fourth takes the fixed `ALWAYS`.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { WarActivityId } from '#core/const/WarActivityId';
import { MoneyId } from '#core/money/MoneyId';
import { CALLS, READY_FOR, ROUND, RUNS_FOR } from '../times';

const DAY = 86_400;
const [SOUL, BOOK, WOODEN_CHEST, CHEST, TREASURE_CHIP] = [140000, 110032, 110051, 110052, 114001];

/**
 * Gives hours and minutes: 4500 becomes 01:15. It needs whole minutes, since the minutes are not
 * rounded.
 */
const clock = (seconds: number) =>
  [Math.floor(seconds / 3600), (seconds / 60) % 60].map((part) => `${part}`.padStart(2, '0')).join(':');

function windowsOf(activityId: number) {
  // A day has 86400 / 900 = 96 rounds. An activity without an entry in `CALLS` would yield NaN.
  const calls = Array.from({ length: DAY / ROUND }, (_, round) => round * ROUND + CALLS[activityId]);
  const times = (delay: number) => calls.map((call) => clock(call + delay)).join(',');
  // A call at 300 seconds gives 00:05, 00:06 and 00:09, then 00:20 and so on. The latest close is
  // 23:57, so none passes midnight.
  return { foreshow_time: times(0), start_time: times(READY_FOR), close_time: times(READY_FOR + RUNS_FOR) };
}

const ALWAYS = { foreshow_time: '', start_time: '', close_time: '' };
const EVERY_DAY = { week_list: [0], activityID: 0 };

export default {
  1: {
    type: 1,
    sort: 2,
    fun_id: SystemIconID.FAMOUS_BOSS,
    name: '名将讨伐',
    ...EVERY_DAY,
    ...windowsOf(WarActivityId.FAMOUS_BOSS),
    award_list: [[MoneyId.GOLD_COIN, SOUL, BOOK, CHEST, MoneyId.COPPER_COIN]],
  },
  2: {
    type: 2,
    sort: 3,
    fun_id: SystemIconID.NANBAN_INVASION,
    name: '南蛮入侵',
    ...EVERY_DAY,
    ...windowsOf(WarActivityId.NANBAN_INVASION),
    award_list: [[MoneyId.NANBAN_SOCRE, MoneyId.NANBAN_TOKEN, MoneyId.GOLD_COIN, CHEST, MoneyId.FOOD]],
  },
  3: {
    type: 3,
    sort: 1,
    fun_id: SystemIconID.ROYAL_BATTLE,
    name: '皇城战',
    ...EVERY_DAY,
    ...windowsOf(WarActivityId.ROYAL_BATTLE),
    award_list: [[TREASURE_CHIP, MoneyId.GOLD_COIN, MoneyId.REPUTATION, MoneyId.WOOD, MoneyId.COPPER_COIN]],
  },
  4: {
    type: 4,
    sort: 4,
    fun_id: SystemIconID.MAIN_WAR_WORLD,
    name: '占领村庄',
    ...EVERY_DAY,
    ...ALWAYS,
    award_list: [[MoneyId.GOLD_COIN, MoneyId.COPPER_COIN, MoneyId.FOOD, WOODEN_CHEST, CHEST]],
  },
};
