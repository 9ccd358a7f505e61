/*
 * Buys packs on the treasure page of a started game and checks what reaches the test's server. It
 * covers two taps in a row, the order of the rows after a purchase, and a purchase without enough
 * gold.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { type LimitedTimeTreasureItem, LimitedTimeTreasureView } from './LimitedTimeTreasureView';
import { C_LIMITED_TIME_TREASURE_BUY } from './messages';

test('a double tap pays once; a pack that is sold out keeps its place, and nobody buys without gold', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TREASURE);
  await game.run(300);
  const list = game.find(LimitedTimeTreasureView)!.gList;
  const rows = () => list.shownCells as LimitedTimeTreasureItem[];
  const order = () => list.dataProvider?.map((pack) => (pack as LimitedTimeTreasureItem['data']).id);
  const gold = game.server.player.goldCoin.value;
  const sent = () => game.server.sentOf(C_LIMITED_TIME_TREASURE_BUY).length;
  const { gBtnBuy } = rows()[0];
  // This tap isn't awaited, so the second one follows while the first is still under way.
  void game.tap(gBtnBuy);
  await game.tap(gBtnBuy);
  await game.run(600);
  // One command, 60 gold less, and the ids still in rising order, although the manager's own sort
  // moves packs without stock to the end.
  expect([sent(), gold - game.server.player.goldCoin.value, order()]).toEqual([1, 60, [1, 2, 3, 4, 5, 6]]);
  await game.tap('点击任意处继续');
  await game.run(600);

  // With 179 gold the tap on the second row must send nothing, so the count stays at 1.
  changePlayer(game.server, { goldCoin: 179 });
  await game.run(100);
  await game.tap(rows()[1].gBtnBuy);
  await game.run(300);
  expect(sent()).toBe(1);
});
