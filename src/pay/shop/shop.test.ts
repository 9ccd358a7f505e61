/*
 * Plays the shop against a simulated server: each test enters a game of its own, opens windows
 * through events or taps, lets time pass with `run` or `until`, and then compares the bag, the
 * gold, the messages sent and the texts shown. Amounts are mostly measured against a value taken
 * before the purchase, so that the player's initial stock doesn't matter. Refusals and late
 * answers are produced on the server's side with `instead` and `delay`, while the client runs its
 * usual code.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { PropShopType } from '#core/const/PropShopType';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { addItems } from '#sandbox/game/bag/items';
import { gainCityExp } from '#sandbox/game/city/cityLevel.answers';
import { changePlayer } from '#sandbox/game/player';
import { Refused } from '#sandbox/game/refusal';
import { SWORD_TOMB_ORDER } from '#sandbox/game/weaponTreasure/tickets';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { RechargeView } from '../recharge/RechargeView';
import { PowerRow } from '../stamina/PowerBuyView';
import { C_ACTIVITY_MALL_BUY, C_SHOP_BUY, C_SHOP_REFRESH, M_SHOP_ERROR } from './messages';
import { PropShopBuyView } from './PropShopBuyView';
import { PropShopList } from './PropShopList';
import { PropShopManager } from './PropShopManager';
import { PropShopRefreshItem } from './PropShopRefreshItem';

const BOOK = 110033;
const SPEED_UP = 111102;
const JEWEL = 120101;
const GOLDEN_SEAL = 110043;

const held = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
/**
 * Matches part of a text, so a name is also found inside a longer sentence.
 */
const shows = (game: TestGame, words: string) => game.texts().some((text) => text.includes(words));
/**
 * Makes a handler for `server.instead`, which answers a request with the shop's error and delivers
 * nothing.
 */
const refusing = (game: TestGame) => () => game.server.send(M_SHOP_ERROR, { code: Refused.BUSY });

async function openShop(game: TestGame, page: number): Promise<void> {
  GameDispatcher.send(EventName.OPEN_PROPSHOP_VIEW, page);
  await game.run(1500);
}

/**
 * Needs a dialog that is open after the first wait, since the result of `find` is used unchecked.
 * Without `count` the number in the dialog stays as it is. The second wait gives the answer time
 * to arrive.
 */
async function buyInDialog(game: TestGame, count?: string): Promise<void> {
  await game.run(400);
  if (count) await game.type(count);
  await game.tap(game.find(PropShopBuyView)!.gBtnBuy);
  await game.run(400);
}

test('a player buys several at once, up to the day’s limit, and again the next day', async () => {
  const game = await enterWorld({ gm: true });
  const [gold, stars] = [RoleManager.selfPlayerVo.goldCoin, held(110001)];
  await openShop(game, PropShopType.PROP);
  const cell = game.find(PropShopList)!.cells[1];
  await game.tap(cell.gBtnBuy);
  await buyInDialog(game, '50');
  // The typed 50 exceeds what is left for the day: 20 arrive and 600 gold is spent, which is 30
  // for each.
  expect([gold - RoleManager.selfPlayerVo.goldCoin, held(110001) - stars]).toEqual([600, 20]);
  expect([shows(game, '成功购买将星×20'), cell.gImgSoldOut.visible, !!game.find(PropShopBuyView)]).toEqual([
    true,
    true,
    false,
  ]);
  game.server.gm('skip days 1');
  await game.until(() => !cell.gImgSoldOut.visible, 'a new day’s limit');

  // Goes to another page and back. The name of a chest has to disappear again, which shows that
  // the list holds the goods of the chosen page alone.
  await game.tap('宝箱');
  await game.until(() => shows(game, '名将自选箱'), 'the chests');
  await game.tap('道具');
  await game.until(() => shows(game, '将星') && !shows(game, '名将自选箱'), 'the first page again');
});

test('books are read as they arrive, and a refused purchase uses none that the player had', async () => {
  const game = await enterWorld();
  addItems(game.server, [{ tid: BOOK, count: 3 }]);
  await game.run(100);
  const books = held(BOOK);
  const offer = () => GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: BOOK, type: PropShopType.PROP });
  offer();
  await buyInDialog(game, '2');
  // The two books that were bought are used on arrival, so the count is the same as before,
  // although one purchase was sent.
  expect([held(BOOK), game.server.sentOf(C_SHOP_BUY).length]).toEqual([books, 1]);

  await game.run(1500);
  await game.tap('点击任意处继续');
  await game.run(1000);
  game.server.instead(C_SHOP_BUY, refusing(game));
  offer();
  await buyInDialog(game);
  // An unrelated item changes the bag after the refusal. If `buyShopGood` had not withdrawn its
  // order to use the books, this change would use some of those that the player already had.
  addItems(game.server, [{ tid: SPEED_UP, count: 1 }]);
  await game.run(400);
  // `sentOf` counts since the start of the game: one purchase that was granted and one that was
  // refused.
  expect([held(BOOK), game.server.sentOf(C_SHOP_BUY).length]).toEqual([books, 2]);
});

// The shop window is never opened here, so the limit can't come from a visit to its page. Of the
// typed 50 only 10 arrive, and the second offer shows the sold-out text in place of the dialog.
test('where another feature sells what the player lacks, the day’s limit holds before he has seen the shop', async () => {
  const game = await enterWorld();
  const before = held(JEWEL);
  const offer = () => GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: JEWEL, type: PropShopType.PROP });
  offer();
  await buyInDialog(game, '50');
  await game.run(1000);
  offer();
  await game.run(400);
  expect([held(JEWEL) - before, game.find(PropShopBuyView), shows(game, '已达限购次数')]).toEqual([10, null, true]);
});

test('a good that waits for a level of the city is sold as soon as that is reached', async () => {
  const game = await enterWorld({ start: 'late' });
  const offer = () => GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: GOLDEN_SEAL, type: PropShopType.PROP });
  const { mainCityLv } = game.server.world.player!;
  // Sets the level directly in the server's state, one below the 30 that the good asks for. The
  // request after it lets the client learn that the good is locked.
  mainCityLv.value = 29;
  GameDispatcher.send(EventName.SEND_PROPSHOP_REQ, PropShopType.PROP);
  await game.run(100);
  offer();
  await game.run(400);
  expect([game.find(PropShopBuyView), shows(game, '主城30级可购买')]).toEqual([null, true]);
  // Reaches level 30 by gaining experience in steps of 500. The test sends no further request for
  // the page, so the client has to unlock the good without one.
  while (mainCityLv.value < 30) gainCityExp(game.server, 500);
  await game.run(2000);
  offer();
  await game.run(400);
  expect(game.find(PropShopBuyView)).not.toBe(null);
});

// The count rises in three steps: two items are added while the dialog opens, which must show
// them; the first purchase makes it `before + 3`, and the one after recharging `before + 4`.
test('a missing speed-up is bought on the spot; without gold the way leads over recharging back to it', async () => {
  const game = await enterWorld();
  const before = held(SPEED_UP);
  const offer = PropShopManager.getInstance().fastBuyOffer(SPEED_UP)!;
  GameDispatcher.send(EventName.OPEN_PROPSHOPBUY_VIEW, offer);
  // In the game, these items may come from an earlier purchase whose answer was late.
  addItems(game.server, [{ tid: SPEED_UP, count: 2 }]);
  await game.run(400);
  expect(shows(game, `已拥有：${before + 2}`)).toBe(true);
  await buyInDialog(game);
  expect(held(SPEED_UP)).toBe(before + 3);
  changePlayer(game.server, { goldCoin: 0 });
  GameDispatcher.send(EventName.OPEN_PROPSHOPBUY_VIEW, offer);
  // With no gold this tap buys nothing and leads to a question. Confirming it opens the recharge
  // window, and closing that window has to bring the dialog back, because the next `buyInDialog`
  // looks for it.
  await buyInDialog(game);
  await game.tap('确定');
  await game.run(500);
  changePlayer(game.server, { goldCoin: 20_000 });
  game.find(RechargeView)!.close();
  await buyInDialog(game);
  expect(held(SPEED_UP)).toBe(before + 4);
});

test('a store sells each good once until it is dealt anew, and no refusal passes for success', async () => {
  const game = await enterWorld({ start: 'late' });
  await openShop(game, PropShopType.RANDOM);
  const cell = game.find(PropShopRefreshItem)!;
  await game.tap(cell.gBtnBuy);
  await game.until(() => cell.gImgBought.visible && shows(game, '成功购买'), 'the purchase');
  await game.tap('刷新');
  // Waits until the old success text is gone as well. Otherwise the check after the refused
  // purchase could find that text and fail for the wrong reason.
  await game.until(() => !cell.gImgBought.visible && !shows(game, '成功购买'), 'the new deal');
  game.server.instead(C_ACTIVITY_MALL_BUY, refusing(game));
  await game.tap(cell.gBtnBuy);
  await game.run(400);
  expect(shows(game, '成功购买')).toBe(false);

  await openShop(game, PropShopType.HERO_DECOMPOSE);
  // The refusal is set at the end of the first round, so it meets the second one. The long wait
  // lets the first round's success text vanish before the second round looks for it.
  for (const isGranted of [true, false]) {
    await game.tap('刷新');
    await game.run(400);
    await game.tap('确定');
    await game.run(400);
    expect(shows(game, '刷新成功')).toBe(isGranted);
    game.server.instead(C_SHOP_REFRESH, refusing(game));
    await game.run(4000);
  }
});

test('marching orders are bought for gold', async () => {
  const game = await enterWorld();
  // `curPower` is read before the purchase, so the expected text is the old amount plus the
  // `count` of the orders bought. The last check expects one purchase fewer than the day's total.
  const { curPower, powerVo } = RoleManager.selfPlayerVo;
  GameDispatcher.send(EventName.OPEN_POWER_BUY_VIEW);
  await game.run(400);
  await game.tap(game.find(PowerRow)!.gBtnAct);
  await game.until(() => shows(game, `${curPower + powerVo.count}/`), 'the orders');
  expect(shows(game, `${powerVo.totalBuyNum - 1}/${powerVo.totalBuyNum}次`)).toBe(true);
});

test("the shop begins at the item that is looked for, and an event's ticket is sold while it runs", async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  const { PROP } = PropShopType;
  HandlerUtil.doHandler(HandlerType.OPEN_PROPSHOP, [PROP], SWORD_TOMB_ORDER);
  await game.run(1500);
  // Searches the cells anew at each call, so that the second check doesn't depend on a cell found
  // before the days were skipped.
  const row = () => game.find(PropShopList)!.cells.find(({ data }) => data.propId === SWORD_TOMB_ORDER);
  expect(row()?.gBtnBuy.enabled).toBe(true);
  game.server.gm('skip days 5');
  GameDispatcher.send(EventName.SEND_PROPSHOP_REQ, PROP);
  await game.run(300);
  expect(row()?.gBtnBuy.enabled).toBe(false);
});

// The dialog is open again about 800 ms after the tap (300 + 500), while the answer is delayed by
// 1500 ms. It therefore meets the second dialog, which must not close although it shows the same
// good.
test('a late answer leaves the dialog open when the player has opened it again for the same good', async () => {
  const game = await enterWorld();
  const offer = async () => {
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: BOOK, type: PropShopType.PROP });
    await game.run(500);
    return game.find(PropShopBuyView)!;
  };
  const dialog = await offer();
  game.delay = 1500;
  await game.tap(dialog.gBtnBuy);
  dialog.close();
  await game.run(300);
  await offer();
  await game.run(2000);
  expect(game.find(PropShopBuyView)).not.toBeNull();
});

test('goods that the game knows since its start are there as soon as their shop opens', async () => {
  const game = await enterWorld({ start: 'late' });
  // The check comes after 300 ms, before an answer delayed by 1000 ms can arrive. The cells must
  // therefore come from data that the client already has.
  game.delay = 1000;
  GameDispatcher.send(EventName.OPEN_ZHENGBA_SEASON_SHOP_PANEL);
  await game.run(300);
  expect(game.find(PropShopList)!.cells.length).toBeGreaterThan(3);
});
