/*
 * Fills the bag at the start of a game and answers the commands to use, sell and compose items.
 * What an item does comes from `ItemRules`; the three effects registered here are the general
 * case, since a rule for a template or type goes first. Each command checks before it changes
 * anything, and the helpers of `items` move the goods and tell the client. Finished actions are
 * reported as deeds.
 */
import { PropType } from '#core/const/PropType';
import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { BagPropCmdVo, C_BAG_COMPOSE, C_BAG_INFO, C_BAG_SALE, C_BAG_USE, M_BAG_INFO } from '#items/bag/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { type Amount, Bag, PROPS } from './Bag';
import { FIRST_ITEMS } from './firstItems';
import { ItemRules, type Use } from './ItemRules';
import { addItems, canPay, charge, giveItems, lookUp, onUse, owned, putItems, sumUp, takeItems } from './items';

/**
 * Declaration merging adds these names to the known deeds; it exists for the type checker only.
 */
declare module '../deeds' {
  interface DeedKinds {
    useItem: 'items used from the bag, of their template';
    sellItem: 'items sold, of their template';
    composeItem: 'what has been made of debris, of the template of the debris';
  }
}

/** What using an item does, by its `effect`. */
const HERO_EXP = 1;
const CURRENCY = 2;
const CHEST = 4;
/** The `late` player has at least this many of all goods, and of each currency. */
const PLENTY = { goods: 100, money: 50_000 };
/** Currencies that have a limit. The `late` player gets no extra amount of them. */
const CAPPED: readonly unknown[] = ['curPower', 'cityDefense'];

const paramsOf = (tid: number) => PROPS[tid]?.effectParam ?? [];

/**
 * The default for composing: the first parameter of the debris names the product.
 */
const productOf: Use = ({ count }, [tid]) => [{ tid, count }];

function saleOf({ tid, count }: Amount): Amount[] {
  const { sellType = 0, sellprice = 0, sellTid = 0, sellNum = 0 } = PROPS[tid] ?? {};
  const returns = [
    { tid: MoneyUtil.changeTypeToId(sellType), count: sellprice * count },
    { tid: sellTid, count: sellNum * count },
  ];
  return returns.filter((given) => given.tid && given.count);
}

export default function bag(game: Game): void {
  const rules = game.rules(ItemRules);
  const models = { props: [new BagPropCmdVo()] };
  // Adds only what is missing: with 30 owned and 100 wanted it gives 70, with 150 owned nothing.
  const topUp = (tid: number, least: number) => addItems(game, [{ tid, count: Math.max(0, least - owned(game, tid)) }]);

  game.onSeed((start) => {
    if (start !== 'new') for (const [tid, count, values] of FIRST_ITEMS) putItems(game, { tid, count }, values);
    if (start !== 'late') return;
    for (const [id, row] of Object.entries(PROPS)) {
      const tid = Number(id);
      // Goods with a `give` rule don't go into the bag, so `owned` couldn't tell how many there
      // are.
      if (row?.type === PropType.GOODS && !rules.scarce.has(tid) && !rules.give.of(tid)) topUp(tid, PLENTY.goods);
    }
    for (const [tid, { owned: field }] of Object.entries(CURRENCIES)) {
      if (field && !CAPPED.includes(field)) topUp(Number(tid), PLENTY.money);
    }
  });

  onUse(game, { effect: HERO_EXP }, ({ count }, [exp]) => [{ tid: MoneyId.GENERALS_EXP, count: exp * count }]);
  onUse(game, { effect: CURRENCY }, ({ count }, [tid, amount]) => [{ tid, count: amount * count }]);
  onUse(game, { effect: CHEST }, ({ count }, inside) => inside.map((tid) => ({ tid, count })));

  game.on(C_BAG_INFO, () => game.send(M_BAG_INFO, { props: [...game.state(Bag).props.values()] }));
  game.on(
    C_BAG_USE,
    ({ props }) => {
      // All items are looked up and need a rule before the first is used, so a missing item or
      // rule refuses the whole command unchanged.
      const uses = lookUp(game, props).map((used) => ({ used, use: need(rules.use.of(used.tid), Refused.UNUSABLE) }));
      const gains: Amount[] = [];
      try {
        for (const [i, { used, use }] of uses.entries()) {
          // The rule runs before the item is taken, so an item that refuses stays in the bag.
          // `props[i]` is the same item, because `lookUp` keeps the order.
          gains.push(...(use(used, paramsOf(used.tid)) ?? []));
          takeItems(game, [props[i]]);
          reportDeed(game, 'useItem', { count: used.count, of: used.tid });
        }
      } finally {
        // If an item refuses to be used, the items before it are used up already. So the player gets what they gave.
        giveItems(game, sumUp(gains));
      }
    },
    models,
  );
  game.on(
    C_BAG_SALE,
    ({ props }) => {
      // Takes all the items or refuses, so there is no partial sale.
      const sold = takeItems(game, props);
      giveItems(game, sumUp(sold.flatMap(saleOf)));
      for (const { tid, count } of sold) reportDeed(game, 'sellItem', { count, of: tid });
    },
    models,
  );
  game.on(C_BAG_COMPOSE, ({ tid, count }) => {
    const [, each = 0] = paramsOf(tid);
    const price = [{ tid, count: each * count }];
    need(each > 0 && count > 0 && canPay(game, price), Refused.NO_ITEMS);
    // A compose rule may refuse, so it runs before `charge`. It gets the number of products, not
    // of debris: for 2 products at 10 each, `count` is 2 and the price 20.
    const made = (rules.compose.of(tid) ?? productOf)({ tid, count }, paramsOf(tid));
    charge(game, price);
    giveItems(game, made ?? []);
    reportDeed(game, 'composeItem', { count, of: tid });
  });

  game.onGm(
    { module: '物品', desc: '获得物品', cmd: 'add prop 物品编号 数量', example: 'add prop 100218 10' },
    (tid, count = 1) => {
      need(PROPS[tid]);
      giveItems(game, [{ tid, count }]);
    },
  );
  // `addItems` gives the gold without the award message that `giveItems` sends.
  game.onGm({ module: '物品', desc: '获得金币', cmd: 'add gold 数量', example: 'add gold 10000' }, (count) =>
    addItems(game, [{ tid: MoneyId.GOLD_COIN, count }]),
  );
}
