import type { RmbGoodsSocketVo } from '#activity/operate/messages';
import { addItems } from '../bag/items';
import type { Event } from '../events/Event';
import { type Good, Goods } from '../events/goods';
import type { Game } from '../Game';
import type { Values } from '../records';
import { sellForMoney } from './payments';

export interface PackRow extends Good {
  readonly name: string;
  /** In whole units of money. */
  readonly price: number;
  /** The price before the discount, which the client shows beside the real one. */
  readonly oldPrice?: number;
}

/** A pack. `items` has the count of each item. */
export function packOf(
  id: number,
  name: string,
  price: number,
  limit: number,
  items: Readonly<Record<number, number>>,
) {
  const awards = Object.entries(items).map(([tid, count]) => ({ tid: Number(tid), count }));
  return { id, name, price, limit, awards };
}

/** The packs as the client is told of them. */
export const rmbGoods = (packs: Goods<PackRow>): Values<RmbGoodsSocketVo>[] =>
  packs.list().map(({ id, price, oldPrice = price, limit, bought, awards }) => ({
    index: id,
    itemId: `${id}`,
    price,
    originPrice: oldPrice,
    buyLimit: limit,
    buyTimes: bought,
    rewardList: awards,
  }));

interface PackRules<Row extends PackRow> {
  readonly type: number;
  readonly rows: readonly Row[];
  /** False for a pack that isn't sold to this player now, even within its limit. */
  readonly isOffered?: (row: Row) => boolean;
  /** Runs after a sale. Without it the event sends its state. */
  readonly onSold?: (row: Row, bought: number) => void;
  /** True if the feature's own message makes the client show the awards. The payment's message then leaves them out. */
  readonly showsAwards?: boolean;
}

/** Sells an event's goods for money, while it runs and within their limits. A row's id is its good's `innerId`. */
export function sellPacks<Row extends PackRow>(
  game: Game,
  event: Event,
  { type, rows, isOffered, onSold, showsAwards }: PackRules<Row>,
): Goods<Row> {
  const packs = new Goods(game, event, rows);
  sellForMoney(game, type, {
    goods: rows.map((row) => ({ innerId: row.id, name: row.name, price: row.price, row })),
    mayBuy: ({ row }) => event.isRunning && packs.left(row.id) > 0 && (isOffered?.(row) ?? true),
    isLeft: ({ row }) => packs.left(row.id) > 0,
    showsAwards,
    deliver({ row }) {
      // If the feature doesn't show the awards, the payment gives them, together with its gold.
      const awards = packs.deliver(row.id, 1, showsAwards ? addItems : () => {});
      if (onSold) onSold(row, packs.bought(row.id));
      else event.tell();
      return showsAwards ? [] : awards;
    },
  });
  return packs;
}
