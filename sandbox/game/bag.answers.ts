/*
 * Answers the bag commands on the bag of `game.world`. Using and selling share one path: `take`
 * removes the items and tells the client, then `useOf` or `saleOf` turns what was really taken
 * into amounts for `giveItems`. Composing checks the debris first and then goes the same way with
 * a single record.
 */
import { PropType } from '#core/const/PropType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import {
  BagPropCmdVo,
  C_BAG_COMPOSE,
  C_BAG_INFO,
  C_BAG_SALE,
  C_BAG_USE,
  M_BAG_DELETE,
  M_BAG_INFO,
  M_BAG_UPDATE,
} from '#items/bag/messages';
import { type Amount, PROPS } from './Bag';
import type { Game } from './Game';
import { giveItems } from './giveItems';

/** What using an item does, by its `effect`. */
const HERO_EXP = 1;
const CURRENCY = 2;
const CHEST = 4;
/** The hero card that debris of a hero makes ends with the same digits. */
const HERO_CARDS = 140000;
/**
 * The remainder keeps the last four digits: debris 120023 makes 140000 + 23 = 140023.
 */
const HEROES = 10000;

/** What so many items give that are used. */
function useOf(tid: number, count: number): Amount[] {
  // The parameters are read twice, as a pair for experience and currency and as a whole list for
  // chests.
  const { effect, effectParam: [first = 0, amount = 0] = [], effectParam = [] } = PROPS[tid] ?? {};
  if (effect === HERO_EXP) return [{ tid: 100012, count: first * count }];
  // The pair is the currency and the amount for each item: `[5, 100]` used 3 times gives 300 of 5.
  if (effect === CURRENCY) return [{ tid: first, count: amount * count }];
  if (effect === CHEST) return effectParam.map((inside) => ({ tid: inside, count }));
  return [];
}

function saleOf(tid: number, count: number): Amount[] {
  const { sellType = 0, sellprice = 0, sellTid = 0, sellNum = 0 } = PROPS[tid] ?? {};
  const returns = [
    { tid: MoneyUtil.changeTypeToId(sellType), count: sellprice * count },
    { tid: sellTid, count: sellNum * count },
  ];
  // A row may leave either kind of return unset; its zeros are dropped here.
  return returns.filter((given) => given.tid && given.count);
}

export default function bag(game: Game): void {
  const { bag } = game.world;

  /** Takes the items out of the bag; those that it hasn't change nothing. */
  const take = (wanted: readonly BagPropCmdVo[]): Amount[] => {
    const taken = wanted.flatMap(({ id, count }) => {
      const prop = bag.take(id, count);
      return prop ? [{ prop, tid: prop.tid, count }] : [];
    });
    const left = taken.map(({ prop }) => prop);
    // `prop.count` is what remains in the stack, while the `count` beside it in `taken` is what
    // was removed. Stacks at 0 go into the delete message instead.
    game.send(M_BAG_UPDATE, { props: left.filter(({ count }) => count) });
    game.send(M_BAG_DELETE, { ids: left.filter(({ count }) => !count).map(({ id }) => id) });
    return taken;
  };
  const models = { props: [new BagPropCmdVo()] };

  game.on(C_BAG_INFO, () => game.send(M_BAG_INFO, { props: [...bag.props.values()] }));
  game.on(
    C_BAG_USE,
    ({ props }) =>
      giveItems(
        game,
        take(props).flatMap(({ tid, count }) => useOf(tid, count)),
      ),
    models,
  );
  game.on(
    C_BAG_SALE,
    ({ props }) =>
      giveItems(
        game,
        take(props).flatMap(({ tid, count }) => saleOf(tid, count)),
      ),
    models,
  );
  game.on(C_BAG_COMPOSE, ({ tid, count }) => {
    const debris = bag.find(tid);
    const { type, effectParam: [product = 0, need = 0] = [] } = PROPS[tid] ?? {};
    // `need` is the debris for one product, so 3 products at 10 each take 30. A row without it
    // can't be composed.
    if (!debris || !need || debris.count < need * count) return;
    take([new BagPropCmdVo(debris.id, need * count)]);
    giveItems(game, [{ tid: type === PropType.SOUL ? HERO_CARDS + (tid % HEROES) : product, count }]);
  });
}
