/*
 * Plays through the rank windows in a running game with a sandbox server: claims, promotion,
 * salary, swipes and the list of all ranks. Each test starts with openRanks, acts through taps,
 * drags or scrolling, and lets the game run on so that answers and motions are over before it
 * checks texts, records or calls.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { LumScroller } from '#ui/list/LumScroller';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { RoleManager } from '../role/RoleManager';
import { MilitaryRankManager } from './MilitaryRankManager';
import { MilitaryRankSystemPanel } from './MilitaryRankSystemPanel';
import { C_MILITARY_TASK_DRAW } from './messages';

/**
 * The window is looked up only after the game has run for a while, since sending the event doesn't
 * return it.
 */
async function openRanks(start: 'middle' | 'late' = 'middle') {
  const game = await enterWorld({ start, gm: true });
  GameDispatcher.send(EventName.OPEN_MILITARYRANKSYSTEM_VIEW);
  await game.run(300);
  return { game, panel: game.find(MilitaryRankSystemPanel) as MilitaryRankSystemPanel };
}

test('four claims earn a promotion, which raises power and brings new tasks', async () => {
  const { game } = await openRanks('late');
  const player = RoleManager.selfPlayerVo;
  const { fight } = player;
  // The count is checked before each tap, so it has to go from 0/4 to 3/4 in single steps; the
  // fourth claim brings the promotion button.
  for (let i = 0; i < 4; i++) {
    expect(game.texts()).toContain(`${i}/4`);
    await game.tap('领取');
    await game.run(300);
  }
  await game.tap('晋升');
  await game.run(300);
  // The selected rank has to follow the promotion, because the upgrade event makes the window show
  // the player's own rank.
  expect([player.militaryLvl, MilitaryRankManager.getInstance().selectLvl, player.fight > fight]).toEqual([2, 2, true]);
  expect(game.texts()).toEqual(expect.arrayContaining(['0/4', '恭喜主公晋爵上造']));
});

test('a refused claim lets nothing fly and can be made again', async () => {
  const { game } = await openRanks();
  const fly = vi.spyOn(MoveMotionUtil, 'moveToBag');
  game.server.instead(C_MILITARY_TASK_DRAW, () => refuse(Refused.BUSY));
  // Both taps have to send a command although the first was refused, so the total goes from 1 to 2
  // while nothing flies.
  for (const sent of [1, 2]) {
    await game.tap('领取');
    await game.run(300);
    expect([game.server.sentOf(C_MILITARY_TASK_DRAW).length, fly.mock.calls.length]).toEqual([sent, 0]);
  }
});

test('the salary is paid once a day', async () => {
  const { game, panel } = await openRanks();
  const gold = RoleManager.selfPlayerVo.goldCoin;
  await game.tap(panel.gBtnSalary);
  await game.tap('领取俸禄');
  await game.until(() => game.find(GetRewardTipsPanel));
  // The state changes to 1 with the claim, and a skipped day sets it back to 0.
  expect([RoleManager.selfPlayerVo.goldCoin, MilitaryRankManager.getInstance().awardState]).toEqual([gold + 10, 1]);
  game.server.gm('skip days 1');
  await game.run(300);
  expect(MilitaryRankManager.getInstance().awardState).toBe(0);
});

test('a swipe turns the rank even in one move, but not when it is short or at the end', async () => {
  const { game } = await openRanks();
  // Each swipe starts from the rank that the one before left. At rank 1 a swipe to the right has
  // nowhere to go and 80 to the left is too short; 200 to the left leads to rank 2, and the last
  // swipe back to 1.
  for (const [dx, milliseconds, rank] of [
    [200, 200, 1],
    [-80, 200, 1],
    [-200, 1, 2],
    [200, 200, 1],
  ]) {
    await game.drag({ x: 320, y: 330 }, { x: 320 + dx, y: 330 }, milliseconds);
    await game.run(400);
    expect(MilitaryRankManager.getInstance().selectLvl).toBe(rank);
  }
});

test("a recycled row of the list has its own rank's salary", async () => {
  const { game, panel } = await openRanks();
  await game.tap(panel.gBtnAll);
  await game.run(300);
  // Scrolls down by 14 rows, or 2296, so that rows drawn for low ranks are reused; their amount
  // x30 must be gone.
  (game.find(LumScroller) as LumScroller).scrollV = 164 * 14;
  await game.run(300);
  expect(game.texts()).toContain('x170');
  expect(game.texts()).not.toContain('x30');
});
