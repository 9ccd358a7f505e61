/*
 * Checks that the ways in the config tables lead where they should. The ways are gathered once,
 * from the links of items and from the lists for missing items, each with the id of its item. Two
 * tests compare them with the known jumps and with the rows of the shops. The last one taps
 * through a running game, because the tables can't tell which window ends up on top.
 */
import { expect, test } from 'vitest';
import { ERRANDS } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { jumpOf } from '#guide/functionOpen/jumps';
import { BagView } from '#items/bag/BagView';
import { PropShopPanel } from '#pay/shop/PropShopPanel';
import { MainRoleResInfoView } from '#player/profile/MainRoleResInfoView';
import { furnishGame } from '#test/game/furnish';
import { enterWorld } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '../window/PopPanelManager';

interface Way {
  readonly name: string;
  readonly funId: number;
  readonly param?: string;
}

const LINKS = rowsOf<Way>('propLink');
const ITEMS = rowsOf<{ linkIdArr?: number[]; effectParam?: number[] }>('prop');
const SHORT = rowsOf<{ ways: Way[] }>('itemNotEnough');
const entries = <Row>(rows: Readonly<Record<number, Row | undefined>>) => Object.entries(rows) as [string, Row][];

/**
 * Items hold only the numbers of their links, which are looked up in `LINKS`, while the rows of
 * `SHORT` hold whole ways. A link without a row becomes an entry with just a `tid`, which the
 * tests below pass over because it has no `funId`.
 */
const ways = [
  ...entries(ITEMS).flatMap(([tid, { linkIdArr = [] }]) => linkIdArr.map((link) => ({ tid, ...LINKS[link] }))),
  ...entries(SHORT).flatMap(([tid, row]) => row.ways.map((way) => ({ tid, ...way }))),
];

test('every way of the tables leads to a screen', async () => {
  await furnishGame(new TestGame());
  const functions = entries(rowsOf<{ fun_id: number; jump_id?: number }>('functionOpen')).map(([, row]) => row);
  const plays = entries(rowsOf<{ fun_id: number }>('gamePlay')).map(([, play]) => play.fun_id);
  // A function that is also listed as a play needs a `jump_id` of its own; those where it is
  // absent or 0 would be listed here.
  expect(functions.filter(({ fun_id, jump_id }) => plays.includes(fun_id) && !jump_id)).toEqual([]);

  const errands = Object.values(ERRANDS).map((errand) => errand(1, 1).jump);
  const jumps = new Set([...functions.map(({ jump_id }) => jump_id), ...errands, ...ways.map(({ funId }) => funId)]);
  // Absent numbers and 0 stand for no jump, so they are left out before `jumpOf` is asked.
  expect([...jumps].filter((jump) => jump !== undefined && jump !== 0 && !jumpOf(jump))).toEqual([]);
});

test('the shop that a way names sells the item, or what becomes it', () => {
  const sold = new Set<string>();
  for (const [, { type, item_data }] of entries(rowsOf<{ type: number; item_data: number }>('shop'))) {
    // Something on sale may turn into the item, whose id is then the first `effectParam`. Both ids
    // are stored behind the type of the shop: a row of type 4 that sells 110041 adds `4 110041`,
    // which a way matches with the `param` 4. Without an `effectParam` the second key ends in
    // `undefined` and matches no way.
    for (const tid of [item_data, ITEMS[item_data]?.effectParam?.[0]]) sold.add(`${type} ${tid}`);
  }
  const toShops = ways.filter(({ funId }) => funId === HandlerType.OPEN_PROPSHOP);
  expect(toShops.filter(({ tid, param }) => !sold.has(`${param} ${tid}`))).toEqual([]);
});

test('the shop to which the tips of an item or a currency lead is open, and nothing lies over it', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_BAG_VIEW);
  GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: 113001, count: 1 });
  await game.run(500);
  await game.tap('获取');
  await game.run(500);
  await game.tap('道具商城');
  await game.run(1000);
  expect([game.find(PropShopPanel) !== null, game.find(BagView)]).toEqual([true, null]);
  game.find(PropShopPanel)?.close();

  PopPanelManager.creatPanel('roleMessage.MainRoleResInfoView', true);
  await game.run(500);
  await game.tap('铜钱');
  await game.run(500);
  await game.tap('道具商城');
  await game.run(1000);
  // From a currency's tips the player comes back to where he was.
  expect(game.find(PropShopPanel)?.showsCloseHint).toBe(true);
  game.find(PropShopPanel)?.close();
  expect(game.find(MainRoleResInfoView)?.showsCloseHint).toBe(true);
});
