/*
 * Plays the recharge feature through in a whole game that `enterWorld` starts. Payments and the
 * replies to orders are in the tests' hands: `takePayments` collects what the client asks to be
 * paid, and a replaced `network.fetch` decides what an order gets for an answer and when. The
 * tests act as a player by taps, or send the events that other features would send. They then
 * compare the gold, the texts on the screen, the open windows and the number of orders.
 */
import { expect, test } from 'vitest';
import { network } from '#boot/page/http';
import { page } from '#boot/page/page';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { addItems, charge } from '#sandbox/game/bag/items';
import { make } from '#sandbox/game/records';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { buyGood, goodOf } from './goods';
import { M_RECHARGE_LIST, RechargeInfoMsgVo } from './messages';
import { RechargeController } from './RechargeController';
import { RechargeQRcodeView } from './RechargeQRcodeView';
import { RechargeTipView } from './RechargeTipView';
import { RechargeView } from './RechargeView';
import { rechargeType } from './rechargeType';

test('the prompt leads to gold; a cancelled order changes nothing, a paid one counts once', async () => {
  const game = await enterWorld();
  const player = RoleManager.selfPlayerVo;
  const before = player.goldCoin;
  const asked = takePayments(game, { cancel: true });
  RechargeTipView.getInstance().show();
  await game.run(100);
  await game.tap('前往');
  await game.run(400);
  await game.tap('30元');
  await game.tap('30元');
  await game.run(1000);
  // The two taps in a row on the same good led to a single payment of 30, and cancelling it left
  // the gold as it was.
  expect([asked.map(({ money }) => money), player.goldCoin]).toEqual([[30], before]);
  expect(game.texts()).toContain('首充再送300');

  // The same order is paid twice. The gold must still rise by 600 once, and `totalPay` must be
  // 300, not 600.
  for (let i = 0; i < 2; i++) game.server.world.till?.pay(asked[0].orderId);
  await game.run(1000);
  expect([player.goldCoin - before, player.totalPay, player.vipLevel > 0]).toEqual([600, 300, true]);
  expect(game.texts()).not.toContain('首充再送300');
});

test('nothing is offered or ordered where nobody takes payments', async () => {
  const game = await enterWorld();
  await game.run(200);
  page.gameAppType = 1;
  // Throws as soon as anything is fetched, so neither the event nor the direct purchase below can
  // order unnoticed.
  network.fetch = () => expect.unreachable('an order');
  GameDispatcher.send(EventName.OPEN_RECHARGE_VIEW);
  buyGood(goodOf(rechargeType.GOLD_COIN));
  await game.run(400);
  expect([!!game.find(RechargeView), game.texts().includes('充值功能暂未开放')]).toEqual([false, true]);
});

test('a reply without an order is an alert, and one that comes after a logout is dropped', async () => {
  const game = await enterWorld();
  const asked = takePayments(game);
  const failure = LanguageUtil.getStaticLanguage(7);
  const order = (reply: string) => {
    // A new `Response` for each call, because the body of a response can be read only once.
    network.fetch = async () => new Response(reply);
    GameDispatcher.send(EventName.SEND_RECHARGE_BUY, { type: rechargeType.GOLD_COIN });
  };
  await game.run(200);
  // The error code is put after the text where the reply has one, as in the second case with 17.
  // The others show the plain text.
  for (const [reply, alert] of [
    ['', failure],
    ['{"status":0,"errorcode":17}', `${failure}:17`],
    ['{"status":1}', failure],
  ]) {
    order(reply);
    await game.until(() => game.texts().includes(alert), `the alert for ${reply}`);
    // The alert is closed before the next round, so that each round waits for an alert of its own.
    await game.tap('确定');
    await game.run(400);
  }
  // The status comes as a string here and as a number below. Both stand for success, so the later
  // order isn't dropped because of its status.
  order('{"status":"1","data":{"order_id":"mine"}}');
  await game.until(() => asked.length > 0, 'the payment');
  order('{"status":1,"data":{"order_id":"late"}}');
  // There is no `await` since the order was sent, so its reply can be handled only after this
  // event.
  GameDispatcher.send(EnterGameEventName.CLEAR_GAME);
  await game.run(400);
  expect(asked.map(({ orderId }) => orderId)).toEqual(['mine']);
});

test('a good is ordered once until the service has answered, failed, or the player has left', async () => {
  const game = await enterWorld();
  const answers: ((reply: Response) => void)[] = [];
  await game.run(200);
  // Keeps each request open until the test calls its resolver. The length of `answers` is thus the
  // number of orders so far.
  network.fetch = () => new Promise((resolve) => void answers.push(resolve));
  const tap = async (innerId: number) => {
    buyGood(goodOf(rechargeType.GOLD_COIN, innerId));
    await game.run(600);
    return answers.length;
  };
  // The second tap on 30 adds no order while the first is open. The good 6 is independent of it
  // and makes the second order, and 30 is still blocked after that.
  expect([await tap(30), await tap(30), await tap(6), await tap(30)]).toEqual([1, 1, 2, 2]);
  expect(game.texts()).toContain('正在下单，请稍候');
  answers[0](new Response(''));
  await game.run(100);
  // The failed answer frees only the good it belongs to: 6 is still waiting, so the count stays at
  // 2, while 30 can be ordered again as the third.
  expect([await tap(6), await tap(30)]).toEqual([2, 3]);
  // The third order never got an answer. Clearing the controller has to forget it, or the good
  // would stay blocked.
  RechargeController.getInstance().clear();
  expect(await tap(30)).toBe(4);
});

test('a new list replaces the goods, the cheapest first and without the hidden', async () => {
  const game = await enterWorld();
  await game.run(200);
  const good = (innerId: string, price: number, isDisplay = '1') =>
    make(RechargeInfoMsgVo, { itemType: '2', id: innerId, innerId, price, isDisplay });
  game.server.send(M_RECHARGE_LIST, {
    rechargeInfoMsgVo: [good('1', 68), good('2', 1, '0'), good('3', 6), good('4', 6)],
  });
  await game.run(100);
  // Of the goods shown, 3 and 4 cost the same 6, and the one listed first wins. The good 2 would
  // be the cheapest at 1, but it is hidden, so it isn't found by its `innerId` either. The gold
  // goods from before the new list are gone.
  const found = [goodOf(2), goodOf(2, 1), goodOf(2, 2), goodOf(rechargeType.GOLD_COIN)];
  expect(found.map((good) => good?.id)).toEqual(['3', '1', undefined, undefined]);
});

test('the code stays until gold has come', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_RECHARGE_QRCODE, '');
  charge(game.server, [{ tid: MoneyId.GOLD_COIN, count: 100 }]);
  await game.run(400);
  expect(game.find(RechargeQRcodeView)).toBeTruthy();
  // These 60 are fewer than the 100 charged before, so comparing with the gold at the opening
  // wouldn't close the window. The gain itself has to.
  addItems(game.server, [{ tid: MoneyId.GOLD_COIN, count: 60 }]);
  await game.until(() => !game.find(RechargeQRcodeView), 'the window to close');
});
