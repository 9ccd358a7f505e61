import { MoneyId } from '#core/money/MoneyId';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { operateEvent } from './schedule';
import { Tiers } from './tiers';

export interface DayGift {
  readonly day: number;
  /** A `ClaimState`. */
  readonly state: number;
  readonly awards: Amount[];
}

interface DayGiftPlan {
  /** The event's `OPERATE_ACTIVITY_TYPE`. */
  readonly type: number;
  /** An item for each day, beside gold and copper. */
  readonly prizes: readonly Amount[];
  readonly tell: (gifts: DayGift[]) => void;
}

/** An event of the operate window with a gift for each of its days. */
export function runDayGifts(game: Game, { type, prizes, tell }: DayGiftPlan) {
  const rows = prizes.map((prize, at) => ({
    id: at + 1,
    need: at + 1,
    awards: [
      prize,
      { tid: MoneyId.GOLD_COIN, count: 20 * (at + 1) },
      { tid: MoneyId.COPPER_COIN, count: 2000 * (at + 1) },
    ],
  }));
  const event = operateEvent(game, {
    type,
    days: [1, prizes.length],
    every: 14,
    tell: () => tell(rows.map(giftOf)),
  });
  const tiers = new Tiers(game, event, { rows, progress: (): number => event.day });
  const giftOf = (row: (typeof rows)[number]): DayGift => ({
    day: row.id,
    state: tiers.stateOf(row),
    awards: row.awards,
  });
  return { event, claim: (day: number) => giftOf(tiers.claim(day)) };
}
