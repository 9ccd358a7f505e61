/*
 * Plays the moving of a city against the sandbox server, from the window or directly from the
 * event that orders the move. The tests follow the position of the home, the items left in the bag
 * and the flag `isMoveCity`, which marks an order that still waits for its result. They cover
 * consent, refusal, a lost connection, an early return home and the purchase of an item.
 */
import { expect, test } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightState } from '#core/const/FightState';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import { addItems, owned } from '#sandbox/game/bag/items';
import { armyOf } from '#sandbox/game/warmapArmy/Armies';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { C_MOVE_CITY } from '../tile/messages';
import { MapMoveCityViewItem } from './MapMoveCityViewItem';
import { MoveItem } from './moveItems';

const HOME = { x: 120, y: 160 };
const EMPTY = { x: 125, y: 160 };
const home = () => RoleManager.getInstance().selfPlayerVo.mapCenterPt;

test('the city moves once the player has confirmed, and leaves empty land', async () => {
  const game = await enterWorld();
  const store = WarfareMapManager.getInstance();
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.until(() => store.inMap && LoadingSceneView.getInstance().isFinish, 'the map');
  await game.run(1500);
  for (const choice of ['取消', '确定']) {
    // In the second round this proves that cancelling sent nothing.
    expect(game.server.sentOf(C_MOVE_CITY)).toEqual([]);
    GameDispatcher.send(EventName.OPEN_MAP_MOVE_CITY_VIEW, EMPTY);
    await game.run(400);
    await game.tap(game.find(MapMoveCityViewItem)!.gBtnAction);
    await game.tap(choice);
    await game.run(400);
  }
  expect(game.texts()).toContain('迁城成功');
  // The player starts with two of the item, so one is left after a single move.
  expect([home(), owned(game.server, MoveItem.ANYWHERE)]).toEqual([EMPTY, 1]);
  expect([HOME, EMPTY].map(({ x, y }) => !!store.getMapVo(x, y)?.isMine)).toEqual([false, true]);
});

test('a refused move costs nothing and is forgotten; one by lot goes anywhere', async () => {
  const game = await enterWorld();
  addItems(game.server, [{ tid: MoveItem.WITHIN_AREA, count: 1 }]);
  const move = async (propId: number, posX: number, posY: number) => {
    GameDispatcher.send(EventName.MAP_MOVE_CITY, { propId, posX, posY, areaId: 0 });
    await game.run(300);
  };
  // Four orders are refused in a row. The first tile is taken, and the last order names the tile
  // that the first test moves to, but comes while an army is on its way to attack.
  await move(MoveItem.ANYWHERE, 122, 163);
  expect(game.texts()).toContain('此处已被占据，无法迁城');
  await move(MoveItem.ANYWHERE, 150, 160);
  await move(MoveItem.WITHIN_AREA, 105, 109);
  armyOf(game.server, 1).state = FightState.GO_ATTACK;
  await move(MoveItem.ANYWHERE, EMPTY.x, EMPTY.y);
  expect([home(), owned(game.server, MoveItem.ANYWHERE)]).toEqual([HOME, 2]);
  expect(WarfareManager.getInstance().isMoveCity).toBe(false);

  armyOf(game.server, 1).state = FightState.LEISURE;
  // The target is the home itself, so a home elsewhere shows that the lot chose the tile.
  await move(MoveItem.BY_LOT, HOME.x, HOME.y);
  expect(home()).not.toEqual(HOME);

  // The server swallows this order. No answer can reset the flag, and the start of the game on the
  // next connection has to do it.
  game.server.instead(C_MOVE_CITY, () => {});
  await move(MoveItem.BY_LOT, HOME.x, HOME.y);
  expect(WarfareManager.getInstance().isMoveCity).toBe(true);
  game.server.drop();
  await game.until(() => !WarfareManager.getInstance().isMoveCity, 'the next connection');
});

test('who goes home before the answer reads that his city has moved', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.run(3000);
  // The answer takes longer than the 300 that the player waits before he leaves the map.
  game.delay = 1200;
  GameDispatcher.send(EventName.MAP_MOVE_CITY, { propId: MoveItem.ANYWHERE, posX: EMPTY.x, posY: EMPTY.y, areaId: 0 });
  await game.run(300);
  GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  await game.until(() => game.texts().includes('迁城成功'), 'the news');
});

test('an item on offer shows its price until it is bought', async () => {
  const game = await enterWorld();
  const shop = PropShopManager.getInstance();
  // The player has none of this item, so its row is the one that shows a price.
  const row = { item_data: MoveItem.WITHIN_AREA, name: '', pay_type: MoneyType.GOLD_COIN_CONFIG, price: 345 };
  shop.parseConfigData({ 1: { type: PropShopType.FAST_BUY, ...row } });
  const [offer] = shop.getShopVoArray(PropShopType.FAST_BUY);
  const sent = intercept(EventName.OPEN_PROPSHOPBUY_VIEW);
  GameDispatcher.send(EventName.OPEN_MAP_MOVE_CITY_VIEW, EMPTY);
  await game.run(400);
  await game.tap('购买');
  expect([game.texts().includes('345'), sent[0][1]]).toEqual([true, offer]);
  addItems(game.server, [{ tid: offer.propId, count: 1 }]);
  await game.run(300);
  // The window stays open meanwhile. Its three rows now offer use, and neither the price nor the
  // buy button is left.
  expect(game.texts().filter((text) => ['345', '购买', '使用'].includes(text))).toEqual(['使用', '使用', '使用']);
});
