/*
 * Runs a monthly sign-in calendar with an award for each signing and boxes for reaching certain
 * numbers of signings. The count in Month drives both: day and box states are worked out from it
 * whenever they are needed, so nothing has to be kept in step with it. A request is checked
 * against the derived state, then changes Month, adds the items and sends the new state. The
 * renewal reopens signing and, on the first of a month, empties Month.
 */
import {
  C_DAY_SIGN_GET,
  C_MONTH_SIGN_GET,
  M_MONTH_SIGN_CFG,
  M_MONTH_SIGN_INFO,
  SignInState,
} from '#activity/monthSign/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { TimezoneDate } from '#core/date/TimezoneDate';
import { MoneyId } from '#core/money/MoneyId';
import type { Start } from '../../Account';
import { addItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const { UNABLEGET, ABLEGET, HAVEGET } = SignInState;
const { GOLD_COIN, COPPER_COIN, WOOD, FOOD, STONES, GENERALS_EXP, HERO_STAR } = MoneyId;

const ROUND = [
  [COPPER_COIN, 5000],
  [WOOD, 5000],
  [GOLD_COIN, 30],
  [GENERALS_EXP, 3000],
  [FOOD, 5000],
  [HERO_STAR, 5],
  [STONES, 3000],
];
/**
 * Seven awards repeat, and their counts grow with the week. Index 9, which is day 10, takes
 * ROUND[2] in week 2: 60 GOLD_COIN, doubled from VIP level 2.
 */
const DAYS = Array.from({ length: 31 }, (_, i) => {
  const [tid, count] = ROUND[i % ROUND.length];
  const week = Math.floor(i / ROUND.length) + 1;
  return { actDays: i + 1, vip: tid === GOLD_COIN ? week : 0, awardItem: [{ tid, count: count * week }] };
});
const BOXES = [3, 8, 14, 21, 28].map((actDays) => ({
  actDays,
  awardItem: [
    { tid: GOLD_COIN, count: actDays * 10 },
    { tid: HERO_STAR, count: actDays },
    { tid: COPPER_COIN, count: actDays * 2000 },
  ],
}));

/** A missed day is skipped, not lost: the next signing takes its award. */
class Month {
  signed: number;
  isSignedToday = false;
  readonly opened = new Set<number>();

  constructor(start: Start) {
    this.signed = start === 'new' ? 0 : 2;
  }
}

export default function monthSign(game: Game): void {
  const month = () => game.state(Month);
  const today = () => {
    const date = new TimezoneDate();
    date.setTime(game.now() * 1000);
    return date;
  };
  // Day 0 of the next month is the last day of this one, so February gets 28 or 29 rows. Building
  // and reading the date in UTC keeps the host's time zone out of it.
  const days = () => DAYS.slice(0, new Date(Date.UTC(today().getFullYear(), today().getMonth() + 1, 0)).getUTCDate());
  // With 4 signed, day 5 can be taken until isSignedToday is set. Then day 5 counts as taken, and
  // day 6 has to wait for renew.
  const dayState = (day: number) => {
    if (day <= month().signed) return HAVEGET;
    return day === month().signed + 1 && !month().isSignedToday ? ABLEGET : UNABLEGET;
  };
  const boxState = (days: number) => {
    if (month().opened.has(days)) return HAVEGET;
    return days <= month().signed ? ABLEGET : UNABLEGET;
  };
  const tellState = () =>
    game.send(M_MONTH_SIGN_INFO, {
      sign: Number(month().isSignedToday),
      time: month().signed,
      timestamp: game.now(),
      dailyList: days().map(({ actDays }) => ({ actDays, state: dayState(actDays) })),
      addList: BOXES.map(({ actDays }) => ({ actDays, state: boxState(actDays) })),
    });

  const event = hallEvent(game, {
    id: CampaignType.SIGNIN,
    hall: HallType.WELFARE,
    sort: 10,
    tell() {
      game.send(M_MONTH_SIGN_CFG, { dailyList: days(), addList: BOXES });
      tellState();
    },
    renew() {
      month().isSignedToday = false;
      if (today().getDate() > 1) return;
      month().signed = 0;
      month().opened.clear();
    },
  });

  event.on(C_DAY_SIGN_GET, ({ actDays: { value: day } }) => {
    const { vip, awardItem } = need(days()[day - 1]);
    need(dayState(day) === ABLEGET, Refused.NOT_MET);
    month().signed++;
    month().isSignedToday = true;
    // A vip of 0 marks a day without doubling, so it is tested before the level.
    addItems(game, vip && Number(game.player.vipLevel.value) >= vip ? [...awardItem, ...awardItem] : awardItem);
    tellState();
  });
  event.on(C_MONTH_SIGN_GET, ({ actDays: { value: days } }) => {
    const { awardItem } = need(BOXES.find(({ actDays }) => actDays === days));
    need(boxState(days) === ABLEGET, Refused.NOT_MET);
    month().opened.add(days);
    addItems(game, awardItem);
    tellState();
  });
}
