/*
 * Sells three kinds of cards for money and hands out what they bring. The lifetime card gives
 * fixed items once a day, the week card delivers its gift with the purchase, and the third lets
 * the player pick items from pools and claim them each day while it runs. For each of them
 * `mayBuy` decides on the sale and `deliver` records it in `Cards`, tells the client and returns
 * the goods. The daily claims are then checked against that record.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pay/cards/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { addItems, giveItems, itemsOf } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';
import { Cards, tellLifetimeCard } from './cards';

const WEEK = 7 * DAY;
const LIFETIME_DAILY = itemsOf({ 110001: 2, 110011: 1, 111102: 3 });
const WEEK_GIFT = itemsOf({ 100002: 300, 100218: 10, 110033: 2, 110053: 1 });
const POOLS = [
  itemsOf({ 100002: 20, 100218: 2, 110032: 2, 111008: 2, 111024: 2, 111102: 2, 113002: 1, 113005: 1 }),
  itemsOf({ 110001: 3, 110011: 1, 110053: 1, 120003: 1 }),
  itemsOf({ 110012: 1, 110034: 1, 110054: 1, 120004: 1 }),
];
/**
 * A higher tier multiplies the counts and opens more pools: tier 2 doubles each count and allows 3
 * picks from the first pool, 1 from the second and none from the third. An id is made of pool and
 * position, so the third award of the second pool is 202 in every tier.
 */
const TIERS = [18, 68, 128].map((price, i) => ({
  innerId: i + 1,
  name: '自选周卡',
  price,
  choices: [3, Number(i >= 1), Number(i >= 2)],
  pools: POOLS.map((pool, group) =>
    pool.map(({ tid, count }, n) => ({ id: 100 * (group + 1) + n, award: { tid, count: count * (i + 1) } })),
  ),
}));

function lifetimeCard(game: Game): void {
  const cards = () => game.state(Cards);
  const event = hallEvent(game, {
    id: CampaignType.PERSONAL_CARD,
    hall: HallType.WELFARE,
    sort: 21,
    tell() {
      game.send(wire.M_PERMANENT_CARD_CFG, { itemId: '1', awardList: LIFETIME_DAILY });
      tellLifetimeCard(game);
    },
  });
  sellForMoney(game, rechargeType.PERSONAL_CARD, {
    goods: [{ innerId: 1, name: '终身卡', price: 98, gold: 980 }],
    mayBuy: () => !cards().hasLifetime,
    deliver() {
      cards().hasLifetime = true;
      tellLifetimeCard(game);
      return [];
    },
  });
  event.on(wire.C_PERMANENT_CARD_DRAW, () => {
    // The claim is stored as a day and not as a flag, so nothing has to be reset: on the next day
    // the stored value no longer matches.
    const today = midnightOf(game.now());
    need(cards().hasLifetime, Refused.NOT_MET);
    need(cards().lifetimeClaimed !== today, Refused.CLAIMED);
    cards().lifetimeClaimed = today;
    giveItems(game, [...LIFETIME_DAILY, { tid: MoneyId.GOLD_COIN, count: parameter(wire.CardsParam.LIFETIME_GOLD) }]);
    tellLifetimeCard(game);
  });
}

function weekCard(game: Game): void {
  const cards = () => game.state(Cards);
  const tell = () => game.send(wire.M_WEEKLY_CARD_INFO, { effectTime: cards().weekEnd, awardList: WEEK_GIFT });
  hallEvent(game, { id: CampaignType.LUXURIOUS_WEEK_CARD, hall: HallType.WELFARE, sort: 22, tell });
  sellForMoney(game, rechargeType.LUXURIOUS_WEEK_CARD, {
    goods: [12, 30].map((price, i) => ({ innerId: i + 1, name: '豪华周卡', price })),
    // The first offer needs a `weekEnd` of 0, so buying either offer closes it. The second can be
    // bought again at any time.
    mayBuy: ({ innerId }) => innerId > 1 || !cards().weekEnd,
    deliver() {
      // A running card is extended from its end, a lapsed one from now: with 2 days left a
      // purchase makes 9, after a lapse it makes 7.
      cards().weekEnd = Math.max(cards().weekEnd, game.now()) + WEEK;
      tell();
      return WEEK_GIFT;
    },
  });
}

function diyWeekCard(game: Game): void {
  const cards = () => game.state(Cards);
  const isRunning = () => cards().diyEnd > game.now();
  // Reads `today`, which is declared further down, so it must not be called before the setup has
  // got that far.
  const tellState = () => {
    const [gridList1, gridList2, gridList3] = today().picks;
    const { diyEnd: endTime, diyTier: index } = cards();
    game.send(wire.M_DIY_WEEK_CARD_INFO, { endTime, index, isDraw: today().isDraw, gridList1, gridList2, gridList3 });
  };
  const cfgList = TIERS.map(
    ({ innerId, choices: [choice1, choice2, choice3], pools: [awardList1, awardList2, awardList3] }) => ({
      index: innerId,
      innerItemId: `${innerId}`,
      awardList1,
      awardList2,
      awardList3,
      choice1,
      choice2,
      choice3,
    }),
  );
  const event = hallEvent(game, {
    id: CampaignType.DIY_WEEK_CARD,
    hall: HallType.WELFARE,
    sort: 23,
    tell() {
      game.send(wire.M_DIY_WEEK_CARD_CONFIG, { cfgList });
      tellState();
    },
  });
  const today = event.perDay((): { isDraw: number; picks: (typeof TIERS)[number]['pools'] } => ({
    isDraw: 0,
    picks: [[], [], []],
  }));
  // Guards both the picking and the draw, so the picks can't be changed once the day's claim is
  // made.
  const needClaim = () => {
    need(isRunning(), Refused.NOT_MET);
    need(!today().isDraw, Refused.CLAIMED);
  };

  sellForMoney(game, rechargeType.DIY_WEEK_CARD, {
    goods: TIERS,
    // There is no extension here, so the tier can't change while a card is running.
    mayBuy: () => !isRunning(),
    deliver({ innerId, price }) {
      // The week is counted from `midnightOf` and not from the moment of purchase, so the hour of
      // buying doesn't move its end.
      Object.assign(cards(), { diyTier: innerId, diyEnd: midnightOf(game.now()) + WEEK });
      tellState();
      return [{ tid: MoneyId.GOLD_COIN, count: price * 10 }];
    },
  });
  event.on(
    wire.C_DIY_WEEK_CARD_SELECT,
    ({ list1, list2, list3 }) => {
      needClaim();
      // Tiers count from 1 and the array from 0. `needClaim` comes first because without a card
      // there may be no tier to look up.
      const { pools, choices } = TIERS[cards().diyTier - 1];
      // Repeated ids are dropped, so naming one award three times makes a single pick. An id from
      // another pool is refused.
      const picks = [list1, list2, list3].map((ids, group) =>
        [...new Set(ids)].map((id) =>
          need(
            pools[group].find((award) => award.id === id),
            Refused.GONE,
          ),
        ),
      );
      // Each pool needs its exact number of picks, for tier 1 three, none and none. Nothing is
      // stored until the whole choice has passed.
      need(
        picks.every(({ length }, group) => length === choices[group]),
        Refused.NOT_MET,
      );
      today().picks = picks;
      game.send(wire.M_DIY_WEEK_CARD_SELECT, { succ: 0 });
    },
    { list1: [0], list2: [0], list3: [0] },
  );
  event.on(wire.C_DIY_WEEK_CARD_DRAW, () => {
    needClaim();
    const awards = today()
      .picks.flat()
      .map(({ award }) => award);
    // Without picks the draw is refused before it is marked, so the day's claim isn't lost.
    need(awards.length, Refused.NOT_MET);
    today().isDraw = 1;
    addItems(game, awards);
    tellState();
    game.send(wire.M_DIY_WEEK_CARD_DRAW, { succ: 0 });
  });
}

export default function cards(game: Game): void {
  lifetimeCard(game);
  weekCard(game);
  diyWeekCard(game);
}
