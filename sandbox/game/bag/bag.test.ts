/*
 * Runs the client's bag controller and manager against the game's server side, to check that bag
 * commands come back as the right counts. The commands go out together, and the results are read
 * after one more run of the game.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameSocket } from '#core/wire/GameSocket';
import { BagController } from '#items/bag/BagController';
import { BagManager } from '#items/bag/BagManager';
import { PropTabType } from '#items/prop/PropTabType';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';

const [CHEST, COINS, BOX, SWORD, DEBRIS, STONE] = [110051, 113007, 113001, 115103, 110061, 110062];

test('the stand-in’s bag has every page filled, and using, selling and composing change it', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const { world } = game.server;
  const player = world.createRole('刘备', 1);
  const bag = BagManager.getInstance();
  const controller = BagController.getInstance();
  controller.init();
  GameSocket.getInstance().connect('game');
  await game.run();
  controller.gameStartCallBack();
  await game.run();
  const pages = Object.values(PropTabType).map((tab) => bag.getPropListByTabType(tab));
  // Filtering for the offenders and expecting an empty list makes a failure show which pages or
  // items are wrong.
  expect(pages.filter((page) => page.length < 4)).toEqual([]);
  expect(pages.flat().filter(({ name, des }) => !name || !des)).toEqual([]);

  const before = { coins: player.copperCoin.value, boxes: bag.getPropCountByTid(BOX) };
  const use = (tid: number, count: number) =>
    controller.dispatcherEvent(EventName.USE_PROP_BY_ID, { id: bag.getPropByTid(tid)?.id ?? 0, count });
  use(CHEST, 2000);
  use(COINS, 1);
  use(DEBRIS, 9999);
  controller.dispatcherEvent(EventName.SALE_EQUIP, { props: [bag.getPropByTid(SWORD)!] });
  controller.dispatcherEvent(EventName.COMPOSE_PROP_BY_ID, { id: DEBRIS, count: 1 });
  await game.run();
  const counts = [CHEST, BOX, SWORD, DEBRIS, STONE].map((tid) => bag.getPropCountByTid(tid));
  // Each of the 2000 chests gives one box, and the 10,000 chests left mean that 12,000 were there
  // before. The coins rise by 1000 for the coin item and 480 for the sword.
  expect(counts).toEqual([10_000, before.boxes + 2000, 0, 13, 3]);
  expect(player.copperCoin.value).toBe(before.coins + 1000 + 480);
});
