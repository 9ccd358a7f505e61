/*
 * Asks MoneyUtil for more than the player has of five different things and records which event
 * each shortage sends. Together the five cases cover the branches that lead to a resource panel,
 * an item's own list of ways, a shop page, plain tips and the recharge window.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';

const CHANGE_PERMIT = 7604001;
/** A piece that the forge makes and no shop sells. */
const SABRE = 115102;

test('the player reads what he is short of, and gets a way to get it', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const heard: unknown[] = [];
  const { OPEN_RECHARGE_VIEW, OPEN_RESOURCE_GET_PANEL, OPEN_ITEM_NOT_ENOUGH_PANEL } = EventName;
  const { OPEN_BUY_VIEW_BY_ID, TIPS_SHOW_GOODS_TIPS_BY_TID } = EventName;
  for (const type of [
    OPEN_RECHARGE_VIEW,
    OPEN_RESOURCE_GET_PANEL,
    OPEN_ITEM_NOT_ENOUGH_PANEL,
    OPEN_BUY_VIEW_BY_ID,
    TIPS_SHOW_GOODS_TIPS_BY_TID,
  ]) {
    // Type and data are stored in the order of sending, so the final comparison also checks the
    // sequence.
    GameDispatcher.getInstance().addEventListener(type, ({ data }: LumEvent) => heard.push([type, data]));
  }
  MoneyUtil.judgeMeetMoneyCountByTid(MoneyId.FOOD, 50);
  MoneyUtil.judgeMeetMoneyCountByTid(MoneyId.ARENA_COIN, 3);
  MoneyUtil.judgeMeetMoneyCountByTid(CHANGE_PERMIT, 2);
  MoneyUtil.judgeMeetMoneyCountByTid(SABRE, 1);
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(['粮食不足', '竞技币不足']));

  // Gold only raises a question at first; the recharge event follows once the player confirms.
  MoneyUtil.judgeMeetMoneyCountByTid(MoneyId.GOLD_COIN, 10);
  await game.run(500);
  await game.tap('确定');
  // The list of ways gets the full count of 3, while the shop gets what is still missing: max(1, 2
  // − 0) = 2.
  expect(heard).toEqual([
    [OPEN_RESOURCE_GET_PANEL, 2],
    [OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: MoneyId.ARENA_COIN, needCount: 3 }],
    [OPEN_BUY_VIEW_BY_ID, { id: CHANGE_PERMIT, type: PropShopType.FAST_BUY, needCount: 2 }],
    [TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: SABRE, count: 1 }],
    [OPEN_RECHARGE_VIEW, undefined],
  ]);
});
