import type { Event } from '../events/Event';
import { type Good, Goods } from '../events/goods';
import type { Game } from '../Game';
import { sellForMoney } from './payments';

export interface PackRow extends Good {
  readonly name: string;
  /** In whole units of money. */
  readonly price: number;
}

/** Sells an event's goods for money, while it runs and within their limits. A row's id is its good's `innerId`. */
export function sellPacks<Row extends PackRow>(
  game: Game,
  event: Event,
  { type, rows, onSold }: { type: number; rows: readonly Row[]; onSold?: (row: Row, bought: number) => void },
): Goods<Row> {
  const packs = new Goods(game, event, rows);
  sellForMoney(game, type, {
    goods: rows.map((row) => ({ innerId: row.id, name: row.name, price: row.price, row })),
    mayBuy: ({ row }) => event.isRunning && packs.left(row.id) > 0,
    deliver({ row }) {
      // The payment gives them, together with its gold.
      const awards = packs.deliver(row.id, 1, () => {});
      if (onSold) onSold(row, packs.bought(row.id));
      else event.tell();
      return awards;
    },
  });
  return packs;
}
