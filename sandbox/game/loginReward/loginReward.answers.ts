/*
 * Rewards the first seven days of login, one reward per day. The number of login days is a head
 * start fixed by the kind of start plus the loginDay deeds counted since, and the state of a
 * reward follows from that number and the set of days taken. Days need not follow one another, and
 * a ready reward waits until it is claimed.
 */
import {
  C_ACTIVITY_DAY_LOGIN_GET,
  M_ACTIVITY_DAY_LOGIN_CFG,
  M_ACTIVITY_DAY_LOGIN_INFO,
} from '#activity/loginReward/messages';
import { ClaimState } from '#activity/shared/ClaimState';
import { MoneyId } from '#core/money/MoneyId';
import type { Start } from '../../Account';
import { addItems } from '../bag/items';
import { countDeeds, onDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const { GOLD_COIN, COPPER_COIN, WOOD, FOOD, GENERALS_EXP, HERO_STAR, MARCHING_ORDERS } = MoneyId;
const SUN_SHANGXIANG = 143005;

const DAYS = [
  [
    [COPPER_COIN, 20_000],
    [WOOD, 10_000],
  ],
  [
    [FOOD, 30_000],
    [MARCHING_ORDERS, 5],
  ],
  [
    [GOLD_COIN, 200],
    [COPPER_COIN, 30_000],
    [WOOD, 20_000],
  ],
  [
    [GENERALS_EXP, 50_000],
    [FOOD, 40_000],
  ],
  [
    [HERO_STAR, 50],
    [COPPER_COIN, 50_000],
  ],
  [
    [GOLD_COIN, 500],
    [MARCHING_ORDERS, 10],
    [WOOD, 50_000],
  ],
  [
    [SUN_SHANGXIANG, 1],
    [GOLD_COIN, 300],
    [HERO_STAR, 80],
    [GENERALS_EXP, 80_000],
  ],
].map((awards, i) => ({ dayId: i + 1, rewardArr: awards.map(([tid, count]) => ({ tid, count })) }));

class Track {
  /** How many days the player had logged in, and taken his reward, before this start. */
  readonly earlier: number;
  readonly taken = new Set<number>();

  constructor(start: Start) {
    // A middle start with one login since has 3 days: rewards 1 and 2 are taken, 3 is ready and 4
    // is locked. A late start has more days than there are rewards, so all seven are taken.
    this.earlier = { new: 0, middle: 2, late: 30 }[start];
  }
}

export default function loginReward(game: Game): void {
  const track = () => game.state(Track);
  const loginDays = () => track().earlier + countDeeds(game, 'loginDay');
  const stateOf = (day: number) => {
    if (day <= track().earlier || track().taken.has(day)) return ClaimState.TAKEN;
    return day <= loginDays() ? ClaimState.READY : ClaimState.LOCKED;
  };
  const tell = () =>
    game.send(M_ACTIVITY_DAY_LOGIN_INFO, {
      loginDays: loginDays(),
      loginRewardStateArr: DAYS.map(({ dayId }) => ({ dayId, receiveState: stateOf(dayId) })),
    });

  game.onEnter(() => {
    game.send(M_ACTIVITY_DAY_LOGIN_CFG, { loginRewardInfoArr: DAYS });
    tell();
  });
  onDeed(game, ({ kind }) => kind === 'loginDay' && tell());
  game.on(C_ACTIVITY_DAY_LOGIN_GET, ({ dayId: { value: day } }) => {
    // Limits the day to 1 to 7. The state alone would not, since day 8 counts as ready after eight
    // logins.
    const { rewardArr } = need(DAYS[day - 1]);
    need(stateOf(day) === ClaimState.READY, Refused.NOT_MET);
    track().taken.add(day);
    addItems(game, rewardArr);
    tell();
  });
}
