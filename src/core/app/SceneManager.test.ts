/*
 * Checks when `SceneManager` announces a change of scene, when it lets a battle's result pop up,
 * and how it reads the table and the remaining time of the newcomers' advantages. Each test starts
 * with new single instances, so the scene set in one can't affect the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { RoleManager } from '#player/role/RoleManager';
import { SysParamManager } from '../config/SysParamManager';
import { MapType } from '../const/MapType';
import { GameManager } from '../state/GameManager';
import { Scene_Type, SceneManager } from './SceneManager';

let scenes: SceneManager;
beforeEach(() => {
  // Must come before `getInstance`, or `scenes` would be the instance of the previous test.
  forgetSingles();
  scenes = SceneManager.getInstance();
});

test('each change of the scene is announced once', () => {
  const seen: boolean[] = [];
  scenes.addEventListener(SceneManager.SCENE_CHANGE, () => seen.push(scenes.inFightMap()));
  // Four assignments give three events, because the second `FIGHT_MAP` equals the present scene
  // and is ignored.
  for (const scene of [Scene_Type.MAINCITY_MAP, Scene_Type.FIGHT_MAP, Scene_Type.FIGHT_MAP, Scene_Type.MAINCITY_MAP]) {
    scenes.sceneId = scene;
  }
  expect(seen).toEqual([false, true, false]);
});

test('results pop up in the city and on the world map, but not those of undefended resource points', () => {
  const empty = { type: MapType.WOOD, result: 0, targetName: '' };
  const shown = (result: typeof empty) => scenes.canShowMapResultView(result);
  // No scene is set yet, so even a result that would otherwise be shown is held back.
  expect(shown({ ...empty, result: 1 })).toBe(false);
  scenes.sceneId = Scene_Type.WARWORLD_MAP;
  // Only the first is hidden: it has neither a result nor a target's name, and either one is
  // enough to show the window.
  expect([empty, { ...empty, result: 1 }, { ...empty, targetName: '张飞' }].map(shown)).toEqual([false, true, true]);
  expect(shown({ ...empty, type: MapType.PLAYER as never })).toBe(true);
});

test('new players enjoy their bonuses for a time', () => {
  // The rows have no type of their own; it comes from the key, converted to a number.
  scenes.parseData({ 10: { value: 1 }, 2: { value: 3000, desc: '国战' } });
  expect(scenes.getNewcomerBuffList().map(({ type }) => type)).toEqual([2, 10]);
  expect(scenes.getNewcomerBuffVo(2)).toMatchObject({ value: 3000, desc: '国战' });
  SysParamManager.getInstance().parseConfigData({ 1176: { num: 86400, des: '' } });
  RoleManager.selfPlayerVo.createRoleTime = 100_000;
  GameManager.getInstance().serverDate = 186_390;
  // 100,000 + 86,400 − 186,390 leaves 10 seconds.
  expect(scenes.leftBuffTime).toBe(10);
});
