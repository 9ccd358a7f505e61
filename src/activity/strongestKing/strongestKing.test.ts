/*
 * Plays the contest against a sandbox server that runs along with the client. Each test enters a
 * world of its own through `openContest`, then reports deeds, moves the server's clock or sends
 * messages directly, and lets the game run so that the answers arrive. What is checked is both the
 * manager's state and what the player sees. The runs between steps are needed, since nothing sent
 * has arrived before them.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { GameManager } from '#core/state/GameManager';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { MainUIController } from '#maincity/hud/MainUIController';
import { owned } from '#sandbox/game/bag/items';
import { reportDeed } from '#sandbox/game/deeds';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { ClaimState } from '../shared/ClaimState';
import { C_STRONGEST_KING_STAGE_RANK, M_STRONGEST_KING_INFO, M_STRONGEST_KING_PRIVATE_UPDATE } from './messages';
import { StrongestKingManager } from './StrongestKingManager';
import { StrongestKingPanel } from './StrongestKingPanel';
import { StrongestKingStageRankAwardTab, StrongestKingTargetItem } from './tabs';

const king = () => StrongestKingManager.getInstance();
const statuses = (stage: number) =>
  king()
    .getPrivateGoalList(stage)
    .map(({ status }) => status);
const { LOCKED, READY, TAKEN } = ClaimState;

/**
 * Opens the window by its icon, as a player would. `firstRow` searches anew at each call, so it
 * gives the row shown after another stage was chosen.
 */
async function openContest() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.STRONGEST_KING);
  await game.run(1000);
  const firstRow = () => game.find(StrongestKingTargetItem) as StrongestKingTargetItem;
  return { game, firstRow };
}

test("a stage counts its own deeds; what a goal wins flies to the bag, and the player's rank rises", async () => {
  const { game, firstRow } = await openContest();
  const flights = vi.spyOn(MoveMotionUtil, 'moveToBag');
  // The late start finds stage 2 running, nothing to claim and the player without a place, which
  // shows as rank 0.
  expect([king().stage, king().isShowBubble(), king().myRankVo?.rank]).toEqual([2, false, 0]);
  // Stage 1 is over, so the building work leaves its five goals locked. The ten summons belong to
  // the running stage 2 and reach its first two goals.
  reportDeed(game.server, 'upgradeBuilding', { count: 9 });
  reportDeed(game.server, 'summon', { count: 10 });
  await game.run(500);
  expect([statuses(1), statuses(2)]).toEqual([Array(5).fill(LOCKED), [READY, READY, LOCKED, LOCKED, LOCKED]]);
  expect(king().isShowBubble()).toBe(true);

  // Taken before the claim, so the difference of 20 below is what the goal itself gave.
  const gold = owned(game.server, MoneyId.GOLD_COIN);
  await game.tap(firstRow().gBtnGet);
  await game.run(500);
  expect([owned(game.server, MoneyId.GOLD_COIN) - gold, statuses(2)[0]]).toEqual([20, TAKEN]);
  // One flight for the whole award, with four cells in it.
  expect(flights.mock.calls.map(([cells]) => cells)).toEqual([expect.objectContaining({ length: 4 })]);
  // The window asked for the ranking when it opened, before the deeds; it has to be asked for
  // again to show their effect.
  GameDispatcher.send(EventName.SEND_STRONGEST_KING_RANK_CMD);
  await game.run(300);
  expect(king().myRankVo).toMatchObject({ score: 500 });
  expect(king().myRankVo?.rank).toBeGreaterThan(0);
});

test('a goal leads to where its stage is won, but only while that runs; stages to come stay shut', async () => {
  const { game, firstRow } = await openContest();
  // Records the jump without carrying it out, so no other window gets in the way.
  const jumps = vi.spyOn(HandlerUtil, 'doHandler').mockImplementation(() => undefined);
  await game.tap('精锻兵甲');
  // A stage that hasn't begun answers with a tip, and the choice stays on stage 2.
  expect([game.texts().includes('该阶段尚未开始'), king().selectStage]).toEqual([true, 2]);
  await game.tap('兴修城池');
  // A late answer leaves the player on the stage that he has chosen.
  GameDispatcher.send(EventName.SEND_STRONGEST_KING_INFO_CMD);
  await game.run(300);
  await game.tap(firstRow().gBtnGo);
  // Stage 1 has ended: its goals can still be looked at, but the button gives a tip instead of a
  // jump.
  expect([game.texts().includes('本阶段已结束'), king().selectStage, jumps.mock.calls]).toEqual([true, 1, []]);
  await game.tap('广招贤才');
  await game.run(300);
  await game.tap(firstRow().gBtnGo);
  await game.run(500);
  // Back on the running stage, the same button jumps once, without parameters, and closes the
  // window.
  expect(jumps.mock.calls).toEqual([[HandlerType.OPEN_HERO_PARTY, []]]);
  expect(game.find(StrongestKingPanel)).toBeNull();
});

test("below what a stage's places win stands the player's own, within the window", async () => {
  const { game } = await openContest();
  await game.tap('阶段奖励');
  await game.run(300);
  const { gOwn, gTxtMyRank } = game.find(StrongestKingStageRankAwardTab) as StrongestKingStageRankAwardTab;
  // The player has no place yet, and the line that says so must lie high enough to be inside the
  // window.
  expect([gTxtMyRank.text, gTxtMyRank.toGlobal({ x: 0, y: 0 }).y < 1050]).toEqual(['我的排名：未上榜', true]);
  // The chosen stage's ranking hasn't arrived. The player's place in another stage must not be shown for it.
  game.server.instead(C_STRONGEST_KING_STAGE_RANK, () => {});
  await game.tap('兴修城池');
  await game.run(300);
  // With no ranking for this stage, the own row is hidden rather than filled with an old place.
  expect(gOwn.visible).toBe(false);
});

test('a new day begins the next stage; the end takes window and icon away, and prizes come by mail', async () => {
  const { game } = await openContest();
  // Two summons are enough for the first goal of stage 2, which leaves an unclaimed award behind
  // when the day changes.
  reportDeed(game.server, 'summon', { count: 2 });
  game.server.gm('skip days 1');
  await game.run(1000);
  // The previous stage still has an award to claim, so the window opens on it.
  expect([king().stage, king().selectStage, statuses(2)[0]]).toEqual([3, 2, READY]);
  // The server reports the end a moment before the client's clock gets there.
  game.server.skip(midnightOf(game.server.now()) + 4 * DAY - game.server.now() - 2);
  // The clock was set two seconds short of the end, so these four seconds carry the client past
  // it.
  await game.run(4000);
  const prizes = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  // Sorted, so the order in which the two letters came doesn't matter.
  expect(prizes.filter((title) => title.startsWith('最强王者')).sort()).toEqual(['最强王者奖励', '最强王者阶段奖励']);
  expect(game.find(StrongestKingPanel)).toBeNull();
  expect(MainUIController.getInstance().getSceneIconPos(SystemIconID.STRONGEST_KING)).toBeNull();
  // Once the contest is over, asking for the window brings a tip instead.
  GameDispatcher.send(EventName.OPEN_STRONGEST_KING_PANEL);
  await game.run(300);
  expect(game.texts()).toContain('活动尚未开启');
});

test('a contest that begins within the day shows its icon, though the server says so before our clock is there', async () => {
  const { game } = await openContest();
  const icon = () => MainUIController.getInstance().getSceneIconPos(SystemIconID.STRONGEST_KING);
  const now = GameManager.getInstance().clientTime;
  // Rounding up and adding 1 puts the start between one and two seconds ahead. With a clock at
  // 100.4 it is 102: still to come after 300 ms, at 100.7, and past after 2000 more, at 102.7.
  game.server.send(M_STRONGEST_KING_INFO, { cycle: 1, startTime: Math.ceil(now) + 1, endTime: Math.ceil(now) + DAY });
  await game.run(300);
  expect(icon()).toBeNull();
  await game.run(2000);
  expect(icon()).not.toBeNull();
});

test('news of another cycle changes nothing, and only a claimable goal can be claimed', async () => {
  const { game } = await openContest();
  const claimed = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.STRONGEST_KING_PRIVATE_GET_SUCCESS, ({ data }) =>
    claimed(data),
  );
  // Sends the client a status for one goal of stage 2 and gives it time to arrive.
  const tell = async (cycle: number, id: number, status: number) => {
    game.server.send(M_STRONGEST_KING_PRIVATE_UPDATE, { cycle, stageId: 2, privateGoalList: [{ id, status }] });
    await game.run(100);
  };
  // The next cycle also has a stage 2, but its news must leave this cycle's goal locked.
  await tell(king().cycle + 1, 201, READY);
  expect(statuses(2)[0]).toBe(LOCKED);
  // The first TAKEN follows LOCKED and the last follows TAKEN, so only the third message completes
  // a claim.
  for (const status of [TAKEN, READY, TAKEN, TAKEN]) await tell(king().cycle, 201, status);
  expect(claimed.mock.calls).toEqual([[201]]);
});
