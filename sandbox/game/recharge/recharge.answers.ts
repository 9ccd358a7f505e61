/*
 * Sells gold for money and provides the till through which orders are made and paid. An order
 * checks the product for the buying account and gets a random id; paying with that id credits the
 * product to the account. What a product delivers is decided in `credit`.
 */
import { randomUUID } from 'node:crypto';
import { rowsOf } from '#content/tables';
import { C_RECHARGE_LIST } from '#pay/recharge/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import type { Account } from '../../Account';
import type { Game } from '../Game';
import { GmMistake } from '../GmCommands';
import { changePlayer } from '../player';
import { credit, GOLD_FOR_MONEY, type Product, productId, productOf, sellForMoney, tellGoods } from './payments';

/**
 * A price of 6 gives 60 gold, and another 60 at the first purchase.
 */
const GOLD = (Object.values(rowsOf('rechargePicture')) as { price: number; pic: number }[]).map(({ price, pic }) => {
  const gold = price * GOLD_FOR_MONEY;
  return { innerId: price, name: `${gold}元宝`, price, gold, firstGive: gold, iconId: pic };
});

export default function recharge(game: Game): void {
  const { world } = game;
  const unpaid = new Map<string, { account: Account; product: Product }>();

  sellForMoney(game, rechargeType.GOLD_COIN, { goods: GOLD });
  game.on(C_RECHARGE_LIST, () => tellGoods(game));
  game.onNewDay(() => changePlayer(game, { dailyPay: 0 }));

  world.till = {
    order(playerId, id) {
      const account = world.accounts.find(({ player }) => player?.id.toString() === playerId);
      const product = productOf(game, id);
      if (!account || !product) return null;
      let mayBuy = true;
      // `mayBuy` reads the state of the current player, so it has to run as the buyer.
      world.as(account, () => (mayBuy = product.seller.mayBuy?.(product.good) ?? true));
      if (!mayBuy) return null;
      const orderId = randomUUID();
      unpaid.set(orderId, { account, product });
      return orderId;
    },
    pay(orderId) {
      const order = unpaid.get(orderId);
      // If the player is offline, this runs when he is back.
      if (order) world.as(order.account, () => game.at(game.now(), () => credit(game, order.product)));
      // True only for an order that was still open, so paying the same id twice credits it once.
      return unpaid.delete(orderId);
    },
  };

  game.onGm({ module: '充值', desc: '模拟付款', cmd: 'pay 类型 编号', example: 'pay 1 6' }, (type, innerId) => {
    const product = productOf(game, productId(type, innerId));
    if (!product) throw new GmMistake('没有这件商品');
    credit(game, product);
  });
}
