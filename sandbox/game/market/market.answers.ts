/*
 * Keeps random goods for sale, replaced every four hours by the clock or sooner at the player's
 * order. Seeding the game starts the clock, and each tick sets the next one. Both ways of
 * replacing end in `deal`, which draws the goods, stores them in the Market state and sends them.
 * A purchase charges the price, marks the good as bought and hands it over.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_RANDOM_SHOP_BUY,
  C_RANDOM_SHOP_INFO,
  C_RANDOM_SHOP_REFRESH,
  M_RANDOM_SHOP_BUY,
  M_RANDOM_SHOP_INFO,
  MarketParam,
  ON_SALE,
  RandomShopItemMsgVo,
} from '#pay/market/messages';
import { addItems, charge } from '../bag/items';
import { Chance } from '../Chance';
import { marketPrice } from '../cards/cards';
import { onDeed, reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { make } from '../records';
import { need, Refused } from '../refusal';
import { COPPER_FOR_GOLD, dealWares } from '../shop/wares';
import { HOUR } from '../time';

const DEAL_PRICES = rowsOf<{ num: number[] }>('sysParam')[MarketParam.DEAL_PRICES]?.num ?? [];
const DEAL_SIZE = 6;
const DEAL_TIME = 4 * HOUR;
const BOUGHT = 2;

declare module '../deeds' {
  interface DeedKinds {
    marketBuy: 'purchases at the market';
  }
}

class Market {
  goods: RandomShopItemMsgVo[] = [];
  /** How often the player has replaced the goods today. The first times are free. */
  deals = 0;
  nextDeal = 0;
  readonly chance = new Chance(147);
}

export default function market(game: Game): void {
  const market = () => game.state(Market);
  // Negative while free deals are left: with 3 free and 1 used it is -2, which is sent as 2 free
  // and 0 bought.
  const paidDeals = () => market().deals - parameter(MarketParam.FREE_DEALS);
  // `marketPrice` is applied to the copies sent and again at the purchase, but not to the stored
  // price, so a change in it also reaches goods already dealt.
  const tell = () =>
    game.send(M_RANDOM_SHOP_INFO, {
      itemList: market().goods.map((good) => ({ ...good, newPrice: marketPrice(game, good.newPrice) })),
      freeCount: Math.max(0, -paidDeals()),
      buyCount: Math.max(0, paidDeals()),
      nextRefreshTime: market().nextDeal,
    });
  const deal = () => {
    const { chance } = market();
    market().goods = dealWares(chance, DEAL_SIZE).map(([tid, count, worth], id) => {
      // The tutorial has the player buy the fourth good, so a beginner must be able to pay for it.
      const [costTid, rate] = id < 3 ? [MoneyId.GOLD_COIN, 1] : [MoneyId.COPPER_COIN, id === 3 ? 20 : COPPER_FOR_GOLD];
      const oldPrice = worth * rate;
      // A worth of 100 in the fourth good gives an old price of 2000, and a draw of 5 then gives a
      // new one of 1000.
      const newPrice = (oldPrice * chance.between(3, 9)) / 10;
      return make(RandomShopItemMsgVo, { id: id + 1, tid, count, costTid, oldPrice, newPrice, state: ON_SALE });
    });
    tell();
  };
  const dealByTheClock = () => {
    // Set before `deal`, which sends it. A deal that the player orders doesn't move it.
    market().nextDeal = game.now() + DEAL_TIME;
    game.at(market().nextDeal, dealByTheClock);
    deal();
  };

  game.onSeed(dealByTheClock);
  game.onEnter(tell);
  game.onNewDay(() => {
    market().deals = 0;
    tell();
  });
  game.on(C_RANDOM_SHOP_INFO, tell);
  // The lifetime card lowers the prices, so they are sent again after each payment.
  onDeed(game, ({ kind }) => kind === 'pay' && tell());

  game.on(C_RANDOM_SHOP_REFRESH, () => {
    const paid = paidDeals();
    need(paid < parameter(MarketParam.PAID_DEALS), Refused.NO_MORE_TODAY);
    // The first paid deal has `paid` at 0 and costs the first price. Past the end of the list the
    // last price stays.
    if (paid >= 0)
      charge(game, [{ tid: MoneyId.GOLD_COIN, count: DEAL_PRICES[Math.min(paid, DEAL_PRICES.length - 1)] }]);
    market().deals++;
    deal();
  });

  game.on(C_RANDOM_SHOP_BUY, ({ id }) => {
    const good = need(market().goods[id.value - 1], Refused.GONE);
    need(good.state.value === ON_SALE, Refused.GONE);
    charge(game, [{ tid: good.costTid, count: marketPrice(game, good.newPrice) }]);
    good.state.value = BOUGHT;
    const awardList = [{ tid: good.tid, count: good.count }];
    addItems(game, awardList);
    game.send(M_RANDOM_SHOP_BUY, { awardList });
    tell();
    reportDeed(game, 'marketBuy');
  });
}
