/*
 * Gives three days of gifts on each of two tracks, which are reached by the player's total
 * payments. A payment stores the midnight of the day on which a track was reached, and a claim
 * stores the gift as taken. A gift's state is worked out from these two whenever it is told or
 * claimed, so there is no stored state to keep in step with the clock. Entry, a new day and a
 * payment each send all states again.
 */
import {
  AwardType,
  C_FIRST_PAY_GET,
  M_FIRST_PAY_AWARDS,
  M_FIRST_PAY_GET,
  M_FIRST_PAY_STATES,
  PayState,
} from '#pay/firstPay/messages';
import { addItems } from '../bag/items';
import { onDeed } from '../deeds';
import type { Game } from '../Game';
import { GOLD_FOR_MONEY } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';

/**
 * Each argument is one day, counted from 1. JavaScript lists integer keys in ascending order
 * however the literal is written, so the reversal gives descending ids.
 */
const gifts = (...days: Record<number, number>[]) =>
  days.map((items, i) => ({
    cusDay: i + 1,
    // The highest id first, which is the hero's card.
    propList: Object.entries(items)
      .map(([tid, count]) => ({ tid: Number(tid), count }))
      .reverse(),
  }));

const TRACKS = [
  {
    type: AwardType.FIRSTPAY,
    needMoney: 1,
    daylist: gifts(
      { 143005: 1, 111102: 5, 110033: 2, 100002: 100 },
      { 113008: 5, 110053: 1, 110001: 10, 100002: 100 },
      { 111103: 3, 110054: 1, 110026: 1, 100002: 200 },
    ),
  },
  {
    type: AwardType.TOTALPAY,
    needMoney: 98,
    daylist: gifts(
      { 142010: 1, 111104: 2, 110034: 2, 100002: 300 },
      { 113009: 2, 110054: 2, 110001: 30, 100002: 300 },
      { 120104: 1, 110055: 1, 110026: 3, 100002: 500 },
    ),
  },
];

class FirstPay {
  /** The midnight before the payment that reached each track. */
  readonly reached = new Map<number, number>();
  /** The gifts that have been claimed, each as "type:day". */
  readonly claimed = new Set<string>();
}

export default function firstPay(game: Game): void {
  const own = () => game.state(FirstPay);
  const stateOf = (type: number, day: number) => {
    if (own().claimed.has(`${type}:${day}`)) return PayState.activity_getted;
    // A track that hasn't been reached starts at infinity, so its gifts stay in process. After a
    // payment at 15:00, day 1 is open at once, day 2 opens at the next midnight and day 3 a day
    // later.
    const from = (own().reached.get(type) ?? Number.POSITIVE_INFINITY) + (day - 1) * DAY;
    return game.now() >= from ? PayState.activity_success : PayState.activity_process;
  };
  const tell = () =>
    game.send(M_FIRST_PAY_STATES, {
      list: TRACKS.map(({ type, daylist }) => ({
        type,
        stateList: daylist.map(({ cusDay }) => ({ cusDay, state: stateOf(type, cusDay) })),
      })),
    });

  game.onEnter(() => {
    game.send(M_FIRST_PAY_AWARDS, { list: TRACKS });
    tell();
  });
  game.onNewDay(tell);
  onDeed(game, ({ kind }) => {
    if (kind !== 'pay') return;
    const { reached } = own();
    for (const { type, needMoney } of TRACKS) {
      // The midnight is set once. If later payments replaced it, the remaining days would move
      // back. A single large payment can reach both tracks.
      if (!reached.has(type) && game.player.totalPay >= needMoney * GOLD_FOR_MONEY)
        reached.set(type, midnightOf(game.now()));
    }
    tell();
  });

  game.on(C_FIRST_PAY_GET, ({ type: { value: type }, cusDay: { value: cusDay } }) => {
    // An unknown type and a day outside the list both end as undefined here, and are refused as
    // gone.
    const { propList } = need(TRACKS.find((track) => track.type === type)?.daylist[cusDay - 1], Refused.GONE);
    const state = stateOf(type, cusDay);
    need(state === PayState.activity_success, state === PayState.activity_getted ? Refused.CLAIMED : Refused.NOT_MET);
    own().claimed.add(`${type}:${cusDay}`);
    addItems(game, propList);
    game.send(M_FIRST_PAY_GET, { type, cusDay, state: PayState.activity_getted });
  });
}
