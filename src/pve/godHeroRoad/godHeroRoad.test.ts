/*
 * Plays the road against the sandbox server through the real windows, and checks the manager, the
 * texts on screen and the commands that were sent. The tests share `onRoad`, which enters the
 * world, sets the progress and opens the main panel. Some of them then change the server's state
 * directly to reach a situation quickly. The last test needs no game and checks the team limits
 * alone.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { LIMIT_BROKEN, queryListByLimit } from '#hero/own/teamRules';
import { Road } from '#sandbox/game/godHeroRoad/godHeroRoad.answers';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { tellTeams } from '#sandbox/game/hero/owning';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { GodHeroRoadMainPanel } from './GodHeroRoadMainPanel';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import { C_GOD_HERO_ROAD_VIEW } from './messages';

const road = () => GodHeroRoadManager.getInstance();

/**
 * Starts with `passed` stages behind the player. The progress has to be set, and the game run on
 * for a while, before the panel opens, since the panel shows what the client knows by then.
 */
async function onRoad(passed: number) {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm(`set road ${passed}`);
  await game.run(300);
  GameDispatcher.send(EventName.OPEN_GOD_HERO_ROAD_MAIN_PANEL);
  await game.run(600);
  const tap = (...places: Touchable[]) => game.tapAll(places, 800);
  const shown = (text: string) => game.until(() => game.texts().includes(text), text);
  return { game, tap, shown, panel: () => game.find(GodHeroRoadMainPanel)! };
}

test('a stage gives its second star only to the right team; a win opens the next, the last star the next chapter', async () => {
  const { game, tap, shown, panel } = await onRoad(0);
  const win = async () => {
    await shown('跳过');
    await tap('跳过');
    await shown('统计');
    await game.run(16000);
  };
  const { teams } = game.server.state(Heroes);
  // A lone hero with five empty slots wins the fight but misses the second star, hence the stars 1
  // and 3 below.
  teams.set(EmbattleId.GOD_HERO_ROAD, { ...teams.get(EmbattleId.NORMAL_ONE)!, heroIds: [4001, 0, 0, 0, 0, 0] });
  tellTeams(game.server);
  await tap(panel().gBtnFight, '挑战');
  await win();
  expect([road().starsOf(101), road().leftCount, panel().gTxtStage.text]).toEqual([[1, 3], 4, '1-2']);

  const { earned } = game.server.state(Road);
  // Fills the chapter's other nine stages with 27 stars, so the second star of 1-1 is the last of
  // its 30. Winning 1-1 again leaves leftCount at 4, as it isn't a first pass.
  for (let stage = 102; stage <= 110; stage++) earned.set(stage, [1, 2, 3]);
  await tap('1-1', panel().gBtnFight, '布阵', '一键上阵', '开战');
  await win();
  expect([road().starsOf(101), road().leftCount, road().isHadDayAward()]).toEqual([[1, 2, 3], 4, true]);
  expect(panel().gTxtStage.text).toBe('2-1');
});

test('boxes and the daily award are claimed once, and the logout forgets it all', async () => {
  const { game, tap, panel } = await onRoad(10);
  // The second tap on the box opens it again after the claim, to show that it now counts as taken.
  await tap(panel().gBtnLeft, '10', '点击任意处继续', '10');
  expect(game.texts()).toContain('已领取');
  GameDispatcher.send(EventName.REQUEST_GOD_HERO_ROAD_DAY_AWARD);
  await game.run(300);
  // One box is taken, yet isHadStarAward stays true because another box can still be claimed.
  expect([road().isHadDayAward(), road().isHadStarAward(), road().getUnlockChapter()]).toEqual([false, true, 2]);

  GameDispatcher.send(EventName.CLEAR_GAME);
  expect([road().isHadStarAward(), road().getAllStarFromChapter(1), road().getUnlockChapter()]).toEqual([false, 0, 1]);
});

test('without first passes left only a stage that lacks some of its stars can be entered', async () => {
  const { game, tap, panel } = await onRoad(3);
  game.server.state(Road).left = 0;
  game.server.gm('set road 3');
  // Tries to enter three stages, but the server gets a single view command, the one for 1-3.
  await tap(panel().gBtnFight, '1-1', panel().gBtnFight, '1-3', panel().gBtnFight);
  expect(game.server.sentOf(C_GOD_HERO_ROAD_VIEW).map(({ id }) => id)).toEqual([103]);
});

test.each([
  [[7, 2, 1, 2], 1],
  [[8, 2, 1, 1], 0],
  [[9, 2, 3, 1], 0],
  [[11, 1, 1, 5], LIMIT_BROKEN],
  [[12, 2, 1, 1], LIMIT_BROKEN],
])('the limit %j counts the heroes who have both of its traits', (limit, missing) => {
  const team = [
    { belongCamp: 2, armType: 2, type: 1 },
    { belongCamp: 2, armType: 3, type: 2 },
    { belongCamp: 1, armType: 2, type: 1 },
  ].map((heroConfigVo) => ({ heroConfigVo }));
  expect(queryListByLimit(team, limit)).toBe(missing);
});
