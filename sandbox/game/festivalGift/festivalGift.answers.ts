/*
 * Sells two sets of packs for real money, each through its own timed event on the same schedule.
 * sell does the work for both, and the GiftKind supplies the event type, the goods type and the
 * messages that differ.
 */
import { FESTIVAL, type GiftKind, PREFERENTIAL } from '#pay/festivalGift/kinds';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { type PackRow, packOf, rmbGoods, sellPacks } from '../recharge/packs';

const FESTIVAL_PACKS: readonly PackRow[] = [
  { oldPrice: 12, ...packOf(1, '阖家安康礼', 6, 2, { 110011: 2, 110052: 2, 113009: 2 }) },
  { oldPrice: 68, ...packOf(2, '福禄双全礼', 30, 2, { 110053: 3, 110401: 3, 110044: 6, 113006: 4 }) },
  { oldPrice: 198, ...packOf(3, '五谷丰登礼', 98, 2, { 110054: 3, 110242: 2, 113003: 20, 113013: 20 }) },
  { oldPrice: 418, ...packOf(4, '金玉满堂礼', 198, 1, { 110055: 2, 110118: 8, 110402: 12, 110043: 3 }) },
];

const PREFERENTIAL_PACKS: readonly PackRow[] = [
  { oldPrice: 6, ...packOf(1, '一元小利包', 1, 1, { 110051: 3, 111007: 5 }) },
  { oldPrice: 50, ...packOf(2, '练兵实惠包', 18, 3, { 111025: 6, 111026: 2, 110061: 8 }) },
  { oldPrice: 128, ...packOf(3, '兵法实惠包', 45, 3, { 110032: 20, 110033: 8, 110034: 2 }) },
  { oldPrice: 328, ...packOf(4, '神兵实惠包', 128, 2, { 110017: 80, 110019: 10, 110121: 8 }) },
];

function sell(game: Game, { activity, goods, Info, Bought }: GiftKind, rows: readonly PackRow[]): void {
  const event = operateEvent(game, {
    type: activity,
    days: [1, 7],
    every: 14,
    // The event and its packs need each other. sellPacks takes the event, so the event comes
    // first, and tell reads packs only when it is called; calling it before packs is assigned
    // would throw.
    tell: (): void => game.send(Info, { rmbGoods: rmbGoods(packs) }),
  });
  const packs = sellPacks(game, event, {
    type: goods,
    rows,
    showsAwards: true,
    onSold: ({ id }, buyTimes) => game.send(Bought, { index: id, buyTimes }),
  });
}

export default function festivalGift(game: Game): void {
  sell(game, FESTIVAL, FESTIVAL_PACKS);
  sell(game, PREFERENTIAL, PREFERENTIAL_PACKS);
}
