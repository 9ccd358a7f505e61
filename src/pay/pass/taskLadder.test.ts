/*
 * Plays the passes through the real client against the sandbox server: taps, messages and items go
 * in, and managers, texts and windows are checked afterwards. Each test enters a world of its own
 * and then lets game time run, because answers and windows need time to arrive. `run` counts in
 * milliseconds, while the server's `skip` and the refresh times count in seconds. Expected points
 * and levels depend on the steps before them, so the steps of a test can't be reordered.
 */
import { expect, test, vi } from 'vitest';
import { ClaimState } from '#activity/shared/ClaimState';
import { MERIT } from '#content/features/warriorReward/merit';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { RoleManager } from '#player/role/RoleManager';
import { addItems } from '#sandbox/game/bag/items';
import { make } from '#sandbox/game/records';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GodHeroOrderManager } from '../heroOrder/GodHeroOrderManager';
import { GodHeroOrderTaskItem, GodHeroOrderView } from '../heroOrder/GodHeroOrderView';
import { C_GOD_HERO_ORDER_TASK_SUBMIT, M_GOD_HERO_ORDER_CFG } from '../heroOrder/messages';
import { M_RECHARGE_LIST, RechargeInfoMsgVo } from '../recharge/messages';
import { rechargeType } from '../recharge/rechargeType';
import { C_SEASON_ORDER_STAGE_DRAW, M_SEASON_ORDER_STAGE_DRAW } from '../seasonOrder/messages';
import { SeasonOrderController } from '../seasonOrder/SeasonOrderController';
import { SeasonOrderManager } from '../seasonOrder/SeasonOrderManager';
import { SeasonOrderTabPanel } from '../seasonOrder/seasonOrderWindows';
import { C_WARRIORS_BUY_LEVEL } from '../warriorReward/messages';
import { WarriorsRewardManager } from '../warriorReward/WarriorsRewardManager';
import { WarriorsUpLevelReturnPanel } from '../warriorReward/WarriorsUpLevelReturnPanel';
import { WarriorsRewardTabPanel } from '../warriorReward/warriorsRewardWindows';
import { BoardLevelRow } from './boardPages';

type Game = Awaited<ReturnType<typeof enterWorld>>;

const { LOCKED, READY, TAKEN } = ClaimState;
const EXP = 7731101;

/**
 * Waits for the reward window and closes it with a tap. The pause before the tap gives the window
 * time to accept it, and the one after lets it go away, so that the next tap reaches what lies
 * below.
 */
async function confirm(game: Game): Promise<void> {
  await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
  await game.run(1000);
  await game.tap('点击任意处继续');
  await game.run(1000);
}

test('tasks raise the god hero order, and a level whose free reward was taken can be claimed again once it is advanced', async () => {
  const game = await enterWorld();
  takePayments(game);
  const order = GodHeroOrderManager.getInstance();
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, 28);
  await game.run(800);
  const { gBtnGet } = game.find(GodHeroOrderTaskItem)!;
  // Both taps start before an answer can arrive. Exactly one submit may go out, and the points
  // must rise by a single award of 20.
  await Promise.all([game.tap(gBtnGet), game.tap(gBtnGet)]);
  await confirm(game);
  expect([game.server.sentOf(C_GOD_HERO_ORDER_TASK_SUBMIT).length, order.points, order.isShowBubble()]).toEqual([
    1,
    20,
    false,
  ]);

  // The task alone left the order without a claimable level. These items lift it to level 1, which
  // lights the bubble.
  addItems(game.server, [{ tid: EXP, count: 80 }]);
  await game.run(200);
  expect([order.level, order.isShowBubble()]).toEqual([1, true]);
  await game.tap('等级奖励');
  await game.run(300);
  const gold = () => RoleManager.selfPlayerVo.goldCoin;
  const state = () => order.stateOf(order.levels[0]);
  await game.tap(game.find(BoardLevelRow)!.gBtnGet);
  await confirm(game);
  // With the free reward taken, what remains of the level belongs to the advanced pass. It counts
  // as locked, and the bubble must not call the player to it.
  expect([state(), order.isShowBubble()]).toEqual([LOCKED, false]);
  await game.tap(game.find(GodHeroOrderView)!.gBoard.gBtnAdvance);
  await game.run(600);
  await game.tap('98元');
  await confirm(game);
  // Read after the payment is confirmed, so the difference of 50 below comes from the claim alone
  // and not from anything the purchase brought.
  const before = gold();
  // Advancing turns the same level from locked to ready, though its free reward is gone already.
  expect([state(), order.isShowBubble()]).toEqual([READY, true]);
  await game.tap(game.find(BoardLevelRow)!.gBtnGet);
  await confirm(game);
  expect([state(), gold() - before]).toEqual([TAKEN, 50]);
});

test('the advanced pass is the good that the server names, even if another one is cheaper', async () => {
  const game = await enterWorld();
  // `isDisplay` must be `1`, since `RechargeManager` lists no other goods.
  const good = (id: string, innerId: string, price: number) =>
    make(RechargeInfoMsgVo, { itemType: `${rechargeType.GOD_HERO_ORDER}`, id, innerId, price, isDisplay: '1' });
  // Goods are sorted by price, so `old` at 1 stands before `new` at 98. Taking the first good of
  // the type would therefore fail this test.
  game.server.send(M_RECHARGE_LIST, { rechargeInfoMsgVo: [good('old', '1', 1), good('new', '2', 98)] });
  // The server's `payItemId` may match the good's `id` or its `innerId`; both have to lead to
  // `new`.
  for (const payItemId of ['new', '2']) {
    game.server.send(M_GOD_HERO_ORDER_CFG, { payItemId });
    await game.run(100);
    expect(GodHeroOrderManager.getInstance().getRechargeInfo()?.id).toBe('new');
  }
});

test('bought levels show what they hold, and a refused purchase shows nothing, then or later', async () => {
  const game = await enterWorld();
  const reward = WarriorsRewardManager.getInstance();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.WARRIORS_REWARD);
  await game.run(800);
  const buy = async () => {
    await game.tap(game.find(WarriorsRewardTabPanel)!.gBoard.gBtnBuyLevel);
    await game.run(600);
    await game.tap('购买');
    await game.run(600);
  };
  await buy();
  expect([reward.level, game.texts()]).toEqual([1, expect.arrayContaining(['勇士悬赏由0级提升至', '点击任意处关闭'])]);
  // Closed here, so that the search at the end can find only a window that opened after the
  // refused purchase.
  game.find(WarriorsUpLevelReturnPanel)?.close();

  // From here on the server refuses to sell levels, so the second purchase fails after the client
  // has sent it.
  game.server.instead(C_WARRIORS_BUY_LEVEL, () => refuse(Refused.BUSY));
  await buy();
  // The level now rises from 1 to 2 through items. If the client still remembered the refused
  // purchase, it would take this rise for the bought level and open the window.
  addItems(game.server, [{ tid: MERIT, count: 100 }]);
  await game.run(300);
  expect([reward.level, game.find(WarriorsUpLevelReturnPanel)]).toEqual([2, null]);
});

test("the season's order comes with the merge, renews its week with the season's, and goes at its end", async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  const order = SeasonOrderManager.getInstance();
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.SEASON_ORDER_1);
  await game.run(300);
  expect(icon()).toBeFalsy();
  game.server.gm('merge server');
  await game.run(600);
  // A week has 604,800 seconds. The bound leaves ten of them for the time that has passed since
  // the merge.
  expect([order.points, order.getRefreshTime() > 604_790]).toEqual([0, true]);

  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.SEASON_ORDER_1);
  await game.run(800);
  await game.tap('领取');
  await confirm(game);
  expect([order.points, order.isShowBubble()]).toEqual([60, false]);
  // Stops 5 seconds before the renewal. After 1 second the old week must still hold, and after 6
  // more the tasks must be claimable again.
  game.server.skip(order.getRefreshTime() - 5);
  await game.run(1000);
  expect(order.isShowBubble()).toBe(false);
  await game.run(6000);
  // Six days and 23 hours are left just after a renewal, which shows that the countdown has
  // started anew as well.
  expect([order.isShowBubble(), game.texts().join()]).toEqual([
    true,
    expect.stringContaining('任务刷新还有：6天23小时'),
  ]);

  game.find(SeasonOrderTabPanel)?.close();
  // Three weeks after the first renewal, less 5 seconds, the icon must still be there; 8 seconds
  // of play later it must be gone. Together with the first week, the order lasts about 28 days.
  game.server.skip(21 * 86_400 - 5);
  await game.run(1000);
  expect(icon()).toBeTruthy();
  await game.run(7000);
  // Stricter than the check at the start: a missing icon bar would give undefined, so null also
  // proves that the bar itself is there.
  expect(icon()).toBeNull();
});

test('of two claims in a row, only the accepted one shows its awards', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('merge server');
  await game.run(600);
  const [refused, accepted] = SeasonOrderManager.getInstance().levels;
  // Answers both claims, but with success (0) for the second alone. The id is sent back, so the
  // client can tell which claim an answer belongs to.
  game.server.instead(C_SEASON_ORDER_STAGE_DRAW, ({ id }) => {
    const succ = id.value === accepted.id ? 0 : Refused.BUSY;
    game.server.send(M_SEASON_ORDER_STAGE_DRAW, { succ, id: id.value });
  });
  const shown = vi.spyOn(GetRewardTipsPanel, 'show');
  // Both claims leave before any answer comes, so the awards have to be chosen by the id in the
  // answer and not by the latest claim.
  for (const { id } of [refused, accepted]) SeasonOrderController.getInstance().claimLevel(id);
  await game.run(300);
  expect(shown.mock.calls.map(([awards]) => awards)).toEqual([accepted.awardList]);
});
