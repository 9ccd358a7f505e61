/*
 * Runs the events in which tokens are exchanged for hero cards. A configured row gets its own
 * scheduled event and its own Goods, which keeps count of the purchases. The panel lists the
 * events that are running, and a request finds its event by activity id, buys one piece and
 * answers with the new count.
 */
import { rowsOf } from '#content/tables';
import { C_HERO_EXCHANGE, M_HERO_EXCHANGE, M_HERO_EXCHANGE_PANEL } from '#hero/exchange/messages';
import { giveItems } from '../bag/items';
import { type Good, Goods } from '../events/goods';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { cardOfHero } from '../hero/owning';
import { need } from '../refusal';

interface ExchangeRow {
  readonly hall: number;
  readonly days: readonly [number, number];
  readonly token: number;
  readonly offers: readonly (readonly [heroId: number, tokens: number, limit: number])[];
}

const EXCHANGES = rowsOf('heroExchange') as Record<string, ExchangeRow>;
/** The two events take turns, a week each. */
const EVERY = 14;

export default function heroExchange(game: Game): void {
  const events = Object.entries(EXCHANGES).map(([id, { hall, days, token, offers }]) => {
    // The callback reads `events`, which has no value until this map is done, so it may run only
    // after the set-up.
    const event = hallEvent(game, { id: Number(id), hall, days, every: EVERY, tell: () => tell() });
    const rows = offers.map(([heroId, count, limit], at) => {
      // Ids start at 1, so the first offer has id 1. The client gets this id as `index` and sends
      // it back to buy.
      return { id: at + 1, limit, cost: [{ tid: token, count }], awards: [{ tid: cardOfHero(heroId), count: 1 }] };
    });
    return { id: Number(id), event, goods: new Goods<Required<Omit<Good, 'daily'>>>(game, event, rows) };
  });

  function tell(): void {
    const running = events.filter(({ event }) => event.run);
    const list = running.map(({ id: activityId, goods }) => ({
      activityId,
      exchangeInfo: goods.list().map(({ id, bought, limit, awards: [award], cost: [price] }) => ({
        index: id,
        exchangeTimes: bought,
        maxChangeTimes: limit,
        exchangeTId: award.tid,
        exchangeItemCount: award.count,
        needItemTid: price.tid,
        needItemCount: price.count,
      })),
    }));
    game.send(M_HERO_EXCHANGE_PANEL, { list });
  }

  game.on(C_HERO_EXCHANGE, ({ activityId: { value: activityId }, index: { value: index } }) => {
    const { goods } = need(events.find(({ id }) => id === activityId));
    goods.buy(index, 1, giveItems);
    // Read after the purchase, so that the count includes it.
    game.send(M_HERO_EXCHANGE, { activityId, index, exchangeTimes: goods.bought(index) });
  });
}
