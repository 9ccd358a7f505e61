/*
 * Plays the market in a test client to check the red dot, the prices of deals, and that no order
 * goes out for goods that have changed. The tests move the server's time or hold back its
 * messages, then compare the gold spent and the orders sent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { C_RANDOM_SHOP_BUY, M_RANDOM_SHOP_INFO } from './messages';
import { RandomShopItem } from './RandomShopItem';
import { RandomShopManager } from './RandomShopManager';
import { RandomShopPanel } from './RandomShopPanel';

test('the market calls until it is opened; deals are free, then dearer each time, then over', async () => {
  const game = await enterWorld();
  const player = RoleManager.selfPlayerVo;
  const bubble = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.MARKET);
  await game.until(() => !!bubble(), 'the bubble');
  GameDispatcher.send(EventName.OPEN_RANDOM_SHOP_PANEL);
  await game.run(500);
  const paid: number[] = [];
  for (let i = 0; i < 9; i++) {
    const before = player.goldCoin;
    await game.tap(game.find(RandomShopPanel)!.gBtnRefresh);
    await game.run(400);
    // Free deals ask nothing, and neither does the tap after the last deal, so the yes is tapped
    // only if it is there.
    if (game.texts().includes('确定')) await game.tap('确定');
    // Together the two waits of 400 outlast the panel's DEAL_PAUSE of 300, so the next tap counts
    // again.
    await game.run(400);
    paid.push(before - player.goldCoin);
  }
  // Three deals are free, the next cost 20, 50 and 100, and the last price holds for two more. The
  // ninth tap costs nothing because the limit of five paid deals is reached.
  expect(paid).toEqual([0, 0, 0, 20, 50, 100, 100, 100, 0]);
  expect([game.texts().includes('今日的刷新次数已用完'), !!bubble()]).toEqual([true, false]);
});

test('gold is asked about, and a yes buys nothing that has been dealt meanwhile', async () => {
  const game = await enterWorld({ gm: true });
  GameDispatcher.send(EventName.OPEN_RANDOM_SHOP_PANEL);
  await game.run(500);
  const cell = game.find(RandomShopItem)!;
  await game.tap(cell.gBtnBuy);
  // The goods are replaced while the question is open, so the yes comes too late for the good that
  // was tapped.
  game.server.gm('skip hours 4');
  await game.run(500);
  await game.tap('确定');
  await game.run(500);
  expect(game.server.sentOf(C_RANDOM_SHOP_BUY)).toEqual([]);

  const before = RoleManager.selfPlayerVo.goldCoin;
  await game.tap(cell.gBtnBuy);
  await game.run(400);
  await game.tap('确定');
  await game.until(() => cell.gImgBought.visible && game.texts().includes('点击任意处继续'), 'the good');
  expect(before - RoleManager.selfPlayerVo.goldCoin).toBe(RandomShopManager.getInstance().itemVoList[0].newPrice);
});

test('nothing is bought while the news of other goods is on its way, also after the phone has slept', async () => {
  for (const late of [3, 3600]) {
    const game = await enterWorld();
    const { server } = game;
    GameDispatcher.send(EventName.OPEN_RANDOM_SHOP_PANEL);
    await game.run(500);
    // Without this message the client still shows its old goods. The tapped good then equals the
    // shown one, and only `isChanging` can stop the order.
    server.withhold(M_RANDOM_SHOP_INFO);
    server.skip(RandomShopManager.getInstance().nextRefreshTime - server.now() + late);
    await game.run(500);
    await game.tap(game.find(RandomShopItem)!.gBtnBuy);
    await game.run(400);
    await game.tap('确定');
    await game.run(500);
    expect(server.sentOf(C_RANDOM_SHOP_BUY)).toEqual([]);
  }
});
