// What is sold for money, and what a payment does. Each paid feature registers its type here.
import { MoneyId } from '#core/money/MoneyId';
import { M_PAY_SHOW, M_RECHARGE_LIST, RechargeInfoMsgVo } from '#pay/recharge/messages';
import type { Amount } from '../bag/Bag';
import { addItems, sumUp } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { make } from '../records';
import { countPayment } from '../vip/vip';

export const GOLD_FOR_MONEY = 10;

declare module '../deeds' {
  interface DeedKinds {
    pay: 'what has been paid, in gold (ten for one unit of money), of its rechargeType';
  }
}

export interface PaidGood {
  /** The feature's own id for the good. */
  readonly innerId: number | string;
  readonly name: string;
  /** In whole units of money. */
  readonly price: number;
  /** The gold that comes with the good, and the extra gold at the first purchase. */
  readonly gold?: number;
  readonly firstGive?: number;
  readonly iconId?: number;
}

interface Seller<Good extends PaidGood = PaidGood> {
  readonly goods: readonly Good[];
  /** If this returns false, the order service refuses the order. */
  mayBuy?(good: Good): boolean;
  /**
   * Whether a good that was ordered can still be delivered when the money comes; otherwise the money buys gold. An
   * offer may have ended meanwhile, but must not be sold out. Without this function `mayBuy` decides.
   */
  isLeft?(good: Good): boolean;
  /**
   * True if the feature's own message makes the client show the awards. The payment's message would open a second
   * window for them.
   */
  readonly showsAwards?: boolean;
  /**
   * Changes the feature's own state, and tells the client. The returned items are given and shown together with the
   * gold.
   */
  deliver?(good: Good): readonly Amount[] | undefined;
}

export interface Product {
  readonly id: string;
  readonly type: number;
  readonly good: PaidGood;
  readonly seller: Seller;
}

class Catalogue {
  readonly products = new Map<string, Product>();
}

type Bonus = (paid: number, type: number) => readonly Amount[];

class Bonuses {
  readonly all: Bonus[] = [];
}

class Purchases {
  readonly ever = new Set<string>();
}

export const productId = (type: number, innerId: number | string): string => `${type}_${innerId}`;

export const productOf = (game: Game, id: string): Product | undefined => game.rules(Catalogue).products.get(id);

/** Puts the goods of a `rechargeType` on the list. */
export function sellForMoney<Good extends PaidGood>(game: Game, type: number, seller: Seller<Good>): void {
  for (const good of seller.goods) {
    const id = productId(type, good.innerId);
    game.rules(Catalogue).products.set(id, { id, type, good, seller });
  }
}

/** Gives something on top of a payment, by its gold and its `rechargeType`; it is shown with the rest. */
export function addToPayments(game: Game, bonus: Bonus): void {
  game.rules(Bonuses).all.push(bonus);
}

export function tellGoods(game: Game): void {
  const { ever } = game.state(Purchases);
  const record = ({ id, type, good }: Product) =>
    make(RechargeInfoMsgVo, {
      id,
      itemType: `${type}`,
      innerId: `${good.innerId}`,
      name: good.name,
      iconId: `${good.iconId ?? 0}`,
      goldCount: good.gold ?? 0,
      firstGive: good.firstGive ?? 0,
      price: good.price,
      isFirstRecharge: Number(!ever.has(id)),
      otherPrice: `${good.price * 100}`,
      isDisplay: '1',
    });
  game.send(M_RECHARGE_LIST, { rechargeInfoMsgVo: [...game.rules(Catalogue).products.values()].map(record) });
}

/** Delivers a product whose money has come. */
export function credit(game: Game, { id, type, good, seller }: Product): void {
  const { ever } = game.state(Purchases);
  const paid = good.price * GOLD_FOR_MONEY;
  const isSold = (seller.isLeft ?? seller.mayBuy)?.(good) ?? true;
  const gold = isSold ? (good.gold ?? 0) + (ever.has(id) ? 0 : (good.firstGive ?? 0)) : paid;
  if (isSold) ever.add(id);
  changePlayer(game, { dailyPay: game.player.dailyPay + paid });
  countPayment(game, paid);
  const awardList = sumUp([
    { tid: MoneyId.GOLD_COIN, count: gold },
    ...((isSold && seller.deliver?.(good)) || []),
    ...game.rules(Bonuses).all.flatMap((bonus) => bonus(paid, type)),
  ]);
  addItems(game, awardList);
  if (!isSold || !seller.showsAwards) game.send(M_PAY_SHOW, { awardList });
  reportDeed(game, 'pay', { count: paid, of: type });
  tellGoods(game);
}
