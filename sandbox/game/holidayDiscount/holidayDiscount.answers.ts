/*
 * Sells goods for gold in a recurring event, with a discount on the whole basket. Some goods have
 * a limit for the player, kept by `Goods`, and some a stock shared with the rivals, kept in
 * `sales` for each run of the event. A purchase is checked in full before the charge, then counted
 * and delivered, and the new state is sent last.
 */
import { reduced } from '#activity/holidayDiscount/discounts';
import {
  C_AA_BUY_DISCOUNTS_BUY,
  Cmd_kv32_16,
  LimitType,
  M_AA_BUY_DISCOUNTS_BUY,
  M_AA_BUY_DISCOUNTS_CFG,
  M_AA_BUY_DISCOUNTS_INFO,
} from '#activity/holidayDiscount/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import { charge } from '../bag/items';
import { Goods } from '../events/goods';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, refuse } from '../refusal';
import { onRivalAct } from '../rivals';
import { sum } from '../sum';

const TEXT_SOLD_OUT = 7600002;
/** The share of the goods that others have bought before the player comes. */
const EARLY_SALES = 0.4;
const { NONE, OWN, SHARED } = LimitType;

const offer = (id: number, tid: number, price: number, limitType: number = NONE, limitNum = 0, superValue = 0) => {
  // Only a limit of the player's own goes to `Goods`. A shared one is left at 0 here and checked
  // through `sales`.
  const limit = limitType === OWN ? limitNum : 0;
  return { id, tid, count: 1, price, limitType, limitNum, superValue, limit, awards: [{ tid, count: 1 }] };
};
const OFFERS = [
  offer(1, 110055, 388, OWN, 3, 1),
  offer(2, 110057, 980, SHARED, 50, 1),
  offer(3, 110401, 260, SHARED, 200),
  offer(4, 110054, 150, OWN, 10),
  offer(5, 110118, 88),
  offer(6, 111104, 60),
  offer(7, 110043, 48),
  offer(8, 110034, 42),
];
const DISCOUNTS = [
  { total: 1000, percent: 90 },
  { total: 3000, percent: 80 },
  { total: 8000, percent: 70 },
];

export default function holidayDiscount(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.HOLIDAY_DISCOUNTS,
    days: [1, 7],
    every: 14,
    // Reads `goods` and `sales`, which are declared further down, so it mustn't be called before
    // they are set.
    tell() {
      game.send(M_AA_BUY_DISCOUNTS_CFG, { itemList: OFFERS, discountsList: DISCOUNTS });
      game.send(M_AA_BUY_DISCOUNTS_INFO, {
        allList: [...sales()].map(([type, value]) => ({ type, value })),
        hadBuy: OFFERS.map(({ id }) => ({ type: id, value: goods.bought(id) })),
      });
    },
  });
  const goods = new Goods(game, event, OFFERS);
  const shared = OFFERS.filter(({ limitType }) => limitType === SHARED);
  // Shared goods start partly sold: of 50, 20 are gone and 30 are left; of 200, 80 are gone.
  const sales = event.perRun(() => new Map(shared.map(({ id, limitNum }) => [id, Math.floor(limitNum * EARLY_SALES)])));
  const left = ({ id, limitType, limitNum }: (typeof OFFERS)[number]) =>
    limitType === SHARED ? limitNum - (sales().get(id) ?? 0) : goods.left(id);
  const count = (id: number, bought: number) => {
    const before = sales().get(id);
    // Goods without a shared stock have no entry and are passed over, so the purchase loop can
    // call this for each row.
    if (before !== undefined) sales().set(id, before + bought);
  };

  // The player hears of this only with the next state, so that he may choose more than is left.
  onRivalAct(game, 'buyDiscounts', 120, () => {
    const chosen = game.chance.draw(shared);
    if (event.isRunning && left(chosen) > 0) count(chosen.id, 1);
  });
  event.on(
    C_AA_BUY_DISCOUNTS_BUY,
    ({ itemList }) => {
      const basket = itemList.map(({ type, value }) => {
        return { row: need(OFFERS.find(({ id }) => id === type)), value: value.value };
      });
      need(basket.length && basket.every(({ value }) => value > 0));
      // Each entry is compared with the stock by itself. With 3 left, two entries of 2 for the
      // same goods would both pass, so repeats are refused.
      need(new Set(basket.map(({ row }) => row)).size === basket.length);
      if (basket.some(({ row, value }) => value > left(row))) {
        // Sent before `refuse`, which ends the command, so that the client learns what is really
        // left.
        event.tell();
        refuse(TEXT_SOLD_OUT);
      }
      // The discount depends on the sum of the basket: three at 388 make 1164, which passes the
      // first mark of 1000, while two make 776 and don't.
      const total = sum(basket, ({ row, value }) => row.price * value);
      charge(game, [{ tid: MoneyId.GOLD_COIN, count: reduced(total, DISCOUNTS) }]);
      const awardList = basket.flatMap(({ row: { id }, value }) => {
        count(id, value);
        return goods.deliver(id, value);
      });
      game.send(M_AA_BUY_DISCOUNTS_BUY, {
        itemList: basket.map(({ row, value }) => ({ type: row.id, value })),
        awardList,
      });
      event.tell();
    },
    { itemList: [new Cmd_kv32_16()] },
  );
}
