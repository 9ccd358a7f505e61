/*
 * Plays the card lottery in a started client against the sandbox server, and checks what was sent
 * as well as what the page shows. `openPage` brings each played test to the same start: the first
 * session with one free turn and 100 tickets. The layout is tested alone, without a game.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import type { PropShopConfigVo } from '#pay/shop/PropShopConfigVo';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { charge } from '#sandbox/game/bag/items';
import { reportDeed } from '#sandbox/game/deeds';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { NewYearWishManager } from '../newYearWish/NewYearWishManager';
import { BuyCardPanel } from './BuyCardPanel';
import { CARD_TICKET, layCards } from './cardTable';
import { C_HAPPY_LOTTERY_DRAW, C_HAPPY_LOTTERY_LOTTERY, M_HAPPY_LOTTERY_MY_INFO } from './messages';
import { OpenCardManager } from './OpenCardManager';
import { OpenCardPanelView } from './OpenCardPanelView';

const cards = () => OpenCardManager.getInstance();

async function openPage() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_KINGDOM_CELEBRATION_PANEL, CampaignType.OPEN_CARD);
  await game.run(1000);
  const page = game.find(OpenCardPanelView) as OpenCardPanelView;
  // Reads the requests anew at each call, as pairs of kind and position; [1, 5] is a single card
  // at position 5.
  const flips = () => game.server.sentOf(C_HAPPY_LOTTERY_LOTTERY).map(({ type, pos }) => [type.value, pos.value]);
  // Waits until the awards are shown, taps them away and lets the page settle.
  const goOn = async () => {
    await game.run(1500);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  return { game, page, flips, goOn };
}

test('a session is played: one card, ten, a stage, the final award of choice, and the next begins anew', async () => {
  const { game, page, flips, goOn } = await openPage();
  // Another page of the hall gets a red dot. The cards have to stay all the same when the free one has been turned.
  reportDeed(game.server, 'draw', { of: CampaignType.FIND_DRAGON, count: 10 });
  await game.tap(page.gCards[4]);
  // This tap falls in the time when the table is locked, so the check below finds just the request
  // for the first card. The free turn paid for it, and the tickets stay at 100.
  await game.tap(page.gCards[7]);
  await goOn();
  expect([flips(), page.gTxtCostCount.text, page.gCards[4].data.isTurned]).toEqual([[[1, 5]], '100', true]);
  // The first tap is not awaited, so that the second comes while the request is under way. One
  // request more and ten tickets fewer show that it counted once.
  void game.tap(page.gBtnTen);
  await game.tap(page.gBtnTen);
  await goOn();
  expect([flips().length, page.gTxtCostCount.text, cards().remainCard(), page.gLabNum.text]).toEqual([
    2,
    '90',
    5,
    '110',
  ]);

  // The 90 tickets would do, but of 16 cards 11 are turned and 5 are left.
  await game.tap(page.gBtnTen);
  expect(game.texts()).toContain('剩余卡牌不足十张');
  // The score of 110 has reached the final threshold, so the button is there, but the final award
  // is not yet taken.
  await game.tap(page.gBtnNext);
  expect(game.texts()).toContain('请先领取本场大奖');
  await game.tap(page.gStages.cells[1]);
  await goOn();
  await game.tap(page.gBtnFinalIcon);
  await game.run(500);
  await game.tap('求贤令');
  await game.tap('领取大奖');
  await goOn();
  expect(game.server.sentOf(C_HAPPY_LOTTERY_DRAW).map(({ score, award }) => [score, award.tid])).toEqual([
    [60, 110053],
    [110, 110401],
  ]);
  await game.tap(page.gBtnNext);
  await game.run(500);
  expect([page.gLabNum3.text, page.gLabNum.text, page.gCards.length, cards().remainCard()]).toEqual([
    '第2场',
    '0',
    18,
    18,
  ]);
});

test('a refused turn frees the cards again, and without tickets nothing is asked for', async () => {
  const { game, page, flips } = await openPage();
  // Had the first refusal left the table locked, the second card could not send its request.
  game.server.instead(C_HAPPY_LOTTERY_LOTTERY, () => refuse(Refused.BUSY));
  for (const at of [0, 1]) {
    await game.tap(page.gCards[at]);
    await game.run(800);
  }
  expect(flips()).toEqual([
    [1, 1],
    [1, 2],
  ]);
  // Leaves 9 of the 100 tickets, one too few for ten cards.
  charge(game.server, [{ tid: CARD_TICKET, count: 91 }]);
  game.server.send(M_HAPPY_LOTTERY_MY_INFO, { sessionId: 1 });
  await game.run(200);
  await game.tap(page.gBtnTen);
  expect(game.texts()).toContain('翻牌券不足');
  expect(flips()).toHaveLength(2);
});

// Eight cards make two rows of four: 4 * 96 - 10 = 374 wide, so left is (576 - 374) / 2 = 101, and
// 182 high, so top is (374 - 182) / 2 = 96.
test.each([
  [8, { columns: 4, left: 101, top: 96 }],
  [12, { columns: 6, left: 5, top: 96 }],
  [14, { columns: 6, left: 5, top: 48 }],
  [16, { columns: 4, left: 101, top: 0 }],
  [20, { columns: 5, left: 53, top: 0 }],
  [24, { columns: 6, left: 5, top: 0 }],
])('%i cards lie in the middle of the table', (count, place) => {
  expect(layCards(count)).toEqual(place);
});

test('tickets are sold for what the player has, and knots as far as they are of use', async () => {
  const { game, page } = await openPage();
  changePlayer(game.server, { goldCoin: 170 });
  await game.run(100);
  await game.tap(page.gBtnAddCostItem);
  await game.run(500);
  const panel = game.find(BuyCardPanel) as BuyCardPanel;
  await game.tap('最大');
  // At 50 each, 170 coins pay for three tickets; a fourth would need 200.
  expect([panel.gStepper.value, panel.gTxtPrice.text]).toEqual([3, '150']);
  await game.tap(panel.gBtnBuy);
  await game.run(500);
  expect([page.gTxtCostCount.text, panel.isPop]).toEqual(['103', false]);

  // The player now holds as many knots as are of use, so the purchase below ends in a hint.
  changePlayer(game.server, { chineseKnot: NewYearWishManager.getInstance().knotGoal });
  await game.run(100);
  GameDispatcher.send(EventName.OPEN_BUY_CARD_PANEL, {
    itemData: PropShopManager.getInstance().fastBuyOffer(MoneyId.CHINESE_KNOT) as PropShopConfigVo,
  });
  await game.run(500);
  await game.tap(panel.gBtnBuy);
  expect(game.texts()).toContain('所需同心结已足够，无需再购');
});
