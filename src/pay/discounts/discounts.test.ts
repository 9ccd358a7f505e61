/*
 * Tests the discount pages in a simulated game, from the messages of the server to the texts on
 * the screen. Purchases are made by tapping or with server commands, and the server's clock is
 * moved to reach the end of a period. The cases cover free packs and red dots, prices without a
 * good or a row, dragging, and the order and refusals of the monthly list. The helpers `open` and
 * `take` wait long enough for panels to appear and close.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BagManager } from '#items/bag/BagManager';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { RechargeManager } from '../recharge/RechargeManager';
import { rechargeType } from '../recharge/rechargeType';
import { DayDiscountView } from './DayDiscountView';
import type { DiscountItemView } from './DiscountStripView';
import { MonthlyLimitViewItem } from './lists';
import { DayDiscountManager, MonthlyLimitManager } from './managers';
import { M_MONTHLY_DISCOUNT_LIST, M_MONTHLY_DISCOUNT_LIST_UPDATE } from './messages';
import { NewPlayerDiscountView, WeeklyDiscountView } from './strips';

const GENERAL_STAR = 110001;
const REWARDS = '点击任意处继续';
const owned = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

async function open(game: TestGame, entry: number): Promise<void> {
  // The packs of the day are in the campaign hall; the other entries opened here are in the
  // welfare hall.
  const event = entry === CampaignType.DAY_DISCOUNT ? EventName.OPEN_CAMPAIGNHALL_VIEW : EventName.OPEN_WELFARE_HALL;
  GameDispatcher.send(event, entry);
  await game.run(800);
}

/** Waits until the awards are shown, and closes them. They must not be shown a second time. */
async function take(game: TestGame): Promise<void> {
  await game.until(() => game.texts().includes(REWARDS), 'the rewards');
  await game.run(600);
  await game.tap(REWARDS);
  // Leaves time for a second reward panel to appear, which the next line would then find.
  await game.run(1000);
  expect(game.texts()).not.toContain(REWARDS);
}

test("the day's free pack puts both dots out, and its packs are sold until five minutes before midnight", async () => {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  await game.run(200);
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.OVER_BALANCE_GIFT);
  const dots = () => [
    !!icon()?.gBubble,
    CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.NEW_PLAYER_DISCOUNT),
  ];
  expect(dots()).toEqual([true, 1]);
  await game.tap(icon()!);
  await game.run(800);
  const page = game.find(NewPlayerDiscountView)!;
  await game.tap(page.gBtnBox!);
  await take(game);
  expect(dots()).toEqual([false, 0]);
  // The box can still be tapped, but now it answers with a message instead of a request.
  await game.tap(page.gBtnBox!);
  expect(game.texts()).toContain('今天的免费礼包已经领过了');

  const stars = owned(GENERAL_STAR);
  for (const bought of [1, 2]) {
    await game.tap('6元购买');
    await take(game);
    // Each purchase brings 5 stars: 5 in total after the first, 10 after the second.
    expect(owned(GENERAL_STAR) - stars).toBe(5 * bought);
  }
  expect([page.gBuyArea.gImgHadBuy.visible, page.gBuyArea.gForSale.visible]).toEqual([true, false]);
  await game.tap('练兵礼包');
  expect(game.texts()).toContain('12元购买');

  // The countdown runs to midnight in the server's time zone, not in that of the phone.
  game.server.skip(midnightOf(game.server.now()) + DAY - game.server.now() - 303);
  // The clock stands 303 seconds before midnight. After half a second the time left is still above
  // 300, where the sale stops; the next four seconds bring it to about 298, and the notice
  // replaces the price.
  await game.run(500);
  expect(game.texts()).toContain('12元购买');
  await game.run(4000);
  expect(game.texts()).not.toContain('12元购买');
  expect(game.texts().join()).toContain('已停止出售');
  // From about 298 seconds before midnight, this leads just past it, into the next period.
  game.server.skip(300);
  await game.until(() => dots()[0], "the next day's free pack");
  await open(game, CampaignType.NEW_PLAYER_DISCOUNT);
  // The first pack was sold out yesterday. Its price shows that the counts have started again.
  expect(game.texts()).toContain('6元购买');
});

test('a pack has the price of its own good, or none', async () => {
  const game = await enterWorld();
  await game.run(200);
  const withoutSecond = (type: number) => {
    const goods = RechargeManager.getInstance().getRechargeVoByType(type) as RechargeInfoVo[];
    // Changes the manager's array in place. A good `2` must exist: with -1 from `findIndex`,
    // `splice` would remove the last good instead.
    goods.splice(
      goods.findIndex(({ innerId }) => innerId === '2'),
      1,
    );
  };
  withoutSecond(rechargeType.WEEKLY_DISCOUNT);
  await open(game, CampaignType.WEEK_DISCOUNT);
  const { gBuyArea, gGroup } = game.find(WeeklyDiscountView)!;
  expect(gBuyArea.gBtnBuy.label).toBe('30元购买');
  await game.tap(gGroup.children.find((item) => (item as DiscountItemView).vo.index === 2)!);
  // Pack 2 has lost its good. The label is emptied, so the price of the pack chosen before doesn't
  // remain.
  expect(gBuyArea.gBtnBuy.label).toBe('');

  // The table now has only one row. Packs without a row can't be bought.
  DayDiscountManager.getInstance().table.parse({ 1: { giftImage: 1, oldPrice: 50, discountStr: '2' } });
  await open(game, CampaignType.DAY_DISCOUNT);
  const page = game.find(DayDiscountView)!;
  expect(page.gBuyArea.gStall.visible).toBe(true);
  await game.tap(page.gBtnRightArrow);
  // The buying area is redrawn when the slide ends, after 200 ms, so the check has to wait for
  // that.
  await game.run(400);
  expect(page.gBuyArea.gStall.visible).toBe(false);
});

test('a long drag turns the page of the day, a short one swings back, and a purchase leads to what is left', async () => {
  const game = await enterWorld({ gm: true });
  await game.run(200);
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.DAY_DISCOUNT);
  expect(dot()).toBe(1);
  await open(game, CampaignType.DAY_DISCOUNT);
  // Opening the page is enough to put this dot out; nothing has to be claimed or bought.
  expect(dot()).toBe(0);
  const page = game.find(DayDiscountView)!;
  const swipe = async (from: number, to: number) => {
    // A height inside the touch area, since drags that begin elsewhere don't move the packs.
    const y = page.gTouchArea.toGlobal({ x: 0, y: 100 }).y;
    await game.drag({ x: from, y }, { x: to, y });
    await game.run(400);
    return page.gBuyArea.gBtnBuy.label;
  };
  // There is no page before the first. The drag of 300 moves the packs by 75, and they swing back.
  expect(await swipe(100, 400)).toBe('1元购买');
  expect(await swipe(400, 100)).toBe('6元购买');
  // 80 pixels are less than the 130 needed to turn the page.
  expect(await swipe(400, 320)).toBe('6元购买');
  expect(await swipe(100, 400)).toBe('1元购买');
  // Three purchases sell out the first pack while it is in view, so the page moves on to the
  // second by itself.
  for (let i = 0; i < 3; i++) game.server.gm('pay 29 1');
  await game.run(300);
  expect(page.gBuyArea.gBtnBuy.label).toBe('6元购买');
});

test('a pack of the month that is sold out moves down and says so, and after the end none is sold', async () => {
  const game = await enterWorld({ gm: true });
  const asked = takePayments(game);
  await game.run(200);
  // Pack 1 is sold out by these three purchases.
  for (let i = 0; i < 3; i++) game.server.gm('pay 33 1');
  // After this update, another good buys pack 2.
  game.server.send(M_MONTHLY_DISCOUNT_LIST_UPDATE, { updateVo: { index: 2, itemId: '9', maxCount: 3, count: 1 } });
  // After this update, pack 3 is no longer sold.
  game.server.send(M_MONTHLY_DISCOUNT_LIST_UPDATE, { updateVo: { index: 3, itemId: '3', maxCount: 0 } });
  await game.run(200);
  const { list } = MonthlyLimitManager.getInstance();
  // Packs that can still be bought come first, by index: 2, 4, 5. Those that can't follow in the
  // same order: 1, 3.
  expect(list.map(({ index }) => index)).toEqual([2, 4, 5, 1, 3]);
  // The update reached pack 2 although its `itemId` had changed, so the pack isn't looked up by
  // that.
  expect(list[0]).toMatchObject({ itemId: '9', buyTimes: 1 });

  const row = new MonthlyLimitViewItem();
  const refusal = async () => {
    // The row is used without its page, and the tap is dispatched on its button directly.
    game.engine.stage.addChild(row);
    row.gBtnBuy.dispatchEventWith(EngineTouchEvent.TOUCH_TAP);
    await game.run(100);
    return game.texts();
  };
  row.data = list[4]!;
  expect(await refusal()).toContain('购买次数已用完');
  row.data = list[0]!;
  // The end is one second ago, so `timeLeft` is 0. The row keeps its pack, of which 1 of 3 is
  // bought, so the refusal can't come from the count.
  game.server.send(M_MONTHLY_DISCOUNT_LIST, { endTime: game.server.now() - 1 });
  expect(await refusal()).toContain('活动已结束');
  // Neither of the refused taps may have led to a payment.
  expect(asked).toHaveLength(0);
  row.removeFromParent();
});
