/*
 * Offers gifts for real money for some hours after the player gains a hero or the main city rises.
 * Both triggers end in begin, which stores an offer with its end and a count of 0 and sends it to
 * the client. The sales registered for the three shelves look up the same offers to decide whether
 * a gift may be bought, and raise the count on delivery.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { rechargeType } from '#pay/recharge/rechargeType';
import { M_LIMITED_GIFT_INFO, M_LIMITED_GIFT_UPDATE } from '#pay/timedGift/messages';
import { onDeed } from '../deeds';
import type { Game } from '../Game';
import { opensAt } from '../opensAt';
import { sellForMoney } from '../recharge/payments';
import { CITY_GIFTS, HERO_GIFTS, LEVEL_GIFTS, type TimedGift } from './gifts';

/**
 * One period in which a gift is sold. Offering the gift again replaces the whole record, so its
 * purchases count from 0 again.
 */
interface Offer {
  readonly startTime: number;
  readonly endTime: number;
  count: number;
}

class TimedGifts {
  /** The gifts that are on offer. */
  readonly offers = new Map<TimedGift, Offer>();
  /** The level of the main city up to which gifts have been offered; 0 before the player has begun. */
  level = 0;
}

const SHELVES = [
  [rechargeType.LIMITED_TIME_LEVEL_GIFT, LEVEL_GIFTS],
  [rechargeType.LIMITED_TIME_HERO_GIFT, HERO_GIFTS],
  [rechargeType.LIMITED_TIME_MAIN_CITY_GIFT, CITY_GIFTS],
] as const;

export default function timedGift(game: Game): void {
  const offers = () => game.state(TimedGifts).offers;
  // A gift that was never offered has the end 0 and so isn't running.
  const isRunning = (gift: TimedGift) => game.now() < (offers().get(gift)?.endTime ?? 0);
  const isLeft = (gift: TimedGift) => (offers().get(gift)?.count ?? 0) < gift.limit;

  // Keeps the order of the shelf and leaves out gifts that aren't in told. A gift without an offer
  // is still listed, with zeros for its times and count. Its num goes out both as quality and as
  // level, whichever the shelf means.
  const list = (gifts: readonly TimedGift[], told: readonly TimedGift[]) =>
    gifts
      .filter((gift) => told.includes(gift))
      .map((gift) => {
        const { num, name, limit, awards } = gift;
        const { startTime = 0, endTime = 0, count = 0 } = offers().get(gift) ?? {};
        const record = { startTime, endTime, itemId: `${num}`, maxCount: limit, count, propList: awards, name };
        return { ...record, heroQuality: num, level: num };
      });
  const records = (told: readonly TimedGift[]) => ({
    levelLimitList: list(LEVEL_GIFTS, told),
    heroLimitList: list(HERO_GIFTS, told),
    mainCityLimitList: list(CITY_GIFTS, told),
  });
  // Takes undefined so that callers can pass the result of a search directly. If nothing was
  // found, no message is sent.
  const begin = (gifts: readonly (TimedGift | undefined)[]) => {
    const begun = gifts.filter((gift) => gift !== undefined);
    const startTime = game.now();
    for (const gift of begun) offers().set(gift, { startTime, endTime: startTime + gift.seconds, count: 0 });
    if (begun.length) game.send(M_LIMITED_GIFT_UPDATE, records(begun));
  };

  game.onEnter(() => game.send(M_LIMITED_GIFT_INFO, records(SHELVES.flatMap(([, gifts]) => gifts))));
  // A second hero of the same quality doesn't restart an offer that is still running, which would
  // extend its time and reset its count.
  onDeed(game, ({ kind, of }) => {
    if (kind !== 'gainHero' || game.player.mainCityLv.value < opensAt(SystemIconID.LIMITED_TIME_GIFT)) return;
    begin([HERO_GIFTS.find((gift) => gift.num === of && !isRunning(gift))]);
  });
  // From level 10 to 21 the player gets the level gift for 20, not the one for 11, and the city
  // gift for 12. The first time, before is 0 and the level is just noted; otherwise the gifts of
  // levels reached earlier would be offered.
  game.onChange(() => {
    const own = game.state(TimedGifts);
    const before = own.level;
    const level = game.player.mainCityLv.value;
    if (level === before) return;
    own.level = level;
    // A player who skips several levels is offered only the last gift.
    const isReached = ({ num }: TimedGift) => num > before && num <= level;
    if (before) begin([LEVEL_GIFTS.findLast(isReached), CITY_GIFTS.findLast(isReached)]);
  });

  for (const [type, gifts] of SHELVES) {
    sellForMoney(game, type, {
      goods: gifts.map((gift) => ({ innerId: gift.num, name: gift.name, price: gift.price, gift })),
      mayBuy: ({ gift }) => isRunning(gift) && isLeft(gift),
      isLeft: ({ gift }) => isLeft(gift),
      // The count goes up before the message is built, so the client sees the new number.
      deliver({ gift }) {
        const offer = offers().get(gift);
        if (offer) offer.count++;
        game.send(M_LIMITED_GIFT_UPDATE, records([gift]));
        return gift.awards;
      },
    });
  }
}
