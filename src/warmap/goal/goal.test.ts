/*
 * Plays the goals against a test server, mostly by tapping places and texts on the screen. The
 * tests set a goal by a gm command, enter the map through `enterMap` and then check three sides:
 * what is on the screen, what the client has sent and what the server holds. Steps within a test
 * build on each other, since the goal, the open windows and the counts of sent commands carry over
 * from one step to the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CAPITAL_AREA } from '#content/features/warmap/land';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { reportDeed } from '#sandbox/game/deeds';
import { Refused, refuse } from '#sandbox/game/refusal';
import { WorldGoals } from '#sandbox/game/warmapGoal/goal.answers';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { FightWorldGoalResultWinView } from './FightWorldGoalResultWinView';
import { C_WORLD_GOAL_AWARD, C_WORLD_GOAL_BATTLE_RESULT, M_WORLD_GOAL_BATTLE_RESULT } from './messages';
import { WorldGoalManager } from './WorldGoalManager';
import { WorldGoalTipView } from './WorldGoalTipView';

const BANNER = { x: 97, y: 88 };
const ANYWHERE = { x: 320, y: 900 };
const goals = () => WorldGoalManager.getInstance();

afterEach(() => vi.restoreAllMocks());

const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 600);

/**
 * The goal is set before the map is entered. The tip may open on entering; it is tapped away here,
 * as it would otherwise be in the way of the first tap on the banner.
 */
async function enterMap(goal: number) {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm(`world goal ${goal}`);
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.run(3000);
  if (game.find(WorldGoalTipView)) await tap(game, ANYWHERE);
  return game;
}

test('the banner leads through monsters and a city, and a reward is shown once the server has paid it', async () => {
  const game = await enterMap(1);
  // With an empty implementation the reward window doesn't open over the banner, while the calls
  // are still counted.
  const shown = vi.spyOn(GetRewardTipsPanel, 'show').mockImplementation(() => {});
  reportDeed(game.server, 'beatMonster', { count: 2 });
  await game.run(300);
  expect(game.texts()).toContain('进度(2/3)');
  reportDeed(game.server, 'beatMonster');
  await tap(game, BANNER, '领取奖励');
  expect(game.find(WorldGoalTipView)).not.toBeNull();

  const led = intercept(EventName.MAP_MOVE_TO_POINT);
  await tap(game, ANYWHERE, BANNER, '前往');
  expect([goals().hasNewGoal, led.length]).toEqual([false, 1]);
  expect(led[0][1], 'the neutral pass, not the own').toMatchObject({ pos: { x: 85, y: 195 } });
  // A nation war isn't a deed that counts for this goal, so the progress must stay 0 until the
  // city is won.
  reportDeed(game.server, 'nationWar');
  await game.run(1000);
  expect(game.server.state(WorldGoals).progress).toBe(0);
  game.server.gm('win city');
  await tap(game, BANNER, '领取奖励');
  expect(shown.mock.calls.map(([items]) => items[0].count)).toEqual([50, 200]);

  game.server.gm('finish goal');
  // A refused claim must not show a reward, so the count of calls stays at the two from before.
  game.server.instead(C_WORLD_GOAL_AWARD, () => refuse(Refused.BUSY));
  await tap(game, ANYWHERE, BANNER, '领取奖励');
  expect(shown).toHaveBeenCalledTimes(2);
});

test("the boss: a replay asks for nothing, a late result is drawn in place of the last one's, and an attack is bought", async () => {
  const game = await enterMap(3);
  const view = () => game.find(FightWorldGoalResultWinView);
  // The fight is skipped only if the result isn't up after the wait. The back button has to be
  // visible before the test goes on.
  const watch = async () => {
    await game.run(6000);
    if (!view()) await game.tap('跳过');
    await game.until(() => view()?.gBtnBack.visible, 'the result');
  };
  await tap(game, BANNER, '前往', '一键上阵', '开战');
  await watch();
  await tap(game, '回放');
  await watch();
  // The fight was watched twice but the result was requested once, and the replay still shows both
  // awards.
  expect([game.server.sentOf(C_WORLD_GOAL_BATTLE_RESULT).length, view()?.gAwards.gRow.cells.length]).toEqual([1, 2]);
  await tap(game, view()!.gBtnSure);
  await game.run(3000);
  expect(goals().bossLeftHp).toBeLessThan(goals().bossTotalHp);

  // A replay that was cut off leaves the flag like this.
  goals().isBossFightShowBack = true;
  // The server now leaves the request unanswered, so the window opens with 0 awards. The message
  // sent by hand further down then fills in 2.
  game.server.instead(C_WORLD_GOAL_BATTLE_RESULT, () => {});
  await tap(game, BANNER, '前往', '开战');
  await watch();
  expect([game.server.sentOf(C_WORLD_GOAL_BATTLE_RESULT).length, view()?.gAwards.gRow.cells.length]).toEqual([2, 0]);
  game.server.send(M_WORLD_GOAL_BATTLE_RESULT, game.server.state(WorldGoals).result);
  await game.run(1000);
  expect(view()?.gAwards.gRow.cells).toHaveLength(2);
  await tap(game, view()!.gBtnSure);
  await game.run(3000);

  await tap(game, BANNER, '购买次数', '购买');
  expect(game.texts()).toContain('剩余次数：1');
});

test("after the last goal the city moves into the capital's area", async () => {
  const game = await enterMap(4);
  await tap(game, BANNER, '迁往皇城', '确定');
  await game.run(2000);
  expect(RoleManager.selfPlayerVo.cityAreaId).toBe(CAPITAL_AREA);
});
