/*
 * Tests when functions open, when their icons come and go, and how jumps are followed. Singletons
 * are made anew for each test, but `progress` and the registered icons and jumps live in modules
 * and outlast a test. Tests that change `progress` or icons therefore register a cleanup.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { SystemIconID } from '#core/const/SystemIconID';
import { forgetSingles } from '#engine/base/single';
import { FRAME_TIME } from '#engine/Engine';
import { Clock } from '#engine/time/Clock';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { HandlerUtil } from './HandlerUtil';
import { registeredIcons, registerIcon } from './icons';
import { registerJump } from './jumps';
import { OpenConditionType } from './OpenConditionType';
import { progress } from './progress';
import { SystemOpenManager } from './SystemOpenManager';

let functions: SystemOpenManager;
beforeEach(() => {
  forgetSingles();
  functions = SystemOpenManager.getInstance();
  // The levels in the tests refer to this 5: a function that needs 5 is open, and one that needs 6
  // is closed.
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 5;
});

test('functions open by level, and by what else they ask for', () => {
  // The cleanup puts the original functions back even if an expectation fails.
  const before = { ...progress };
  onTestFinished(() => void Object.assign(progress, before));
  // Each call parses a new table with a single row, which replaces the function of the previous
  // call.
  const isOpen = (type: number, type_value: number, level = 5) => {
    functions.parseData({ 1: { fun_id: 7, level, type, type_value } });
    return functions.isSystempOpen(7);
  };
  const { CITY_PASS, WAR_ACTIVITY_OPEN, MAINCITY_LV, MAIN_TASK } = OpenConditionType;
  // These types ignore the value 9, so the level alone decides.
  expect([isOpen(0, 9), isOpen(WAR_ACTIVITY_OPEN, 9), isOpen(0, 0, 6)]).toEqual([true, true, false]);
  // No feature has set its answers in `progress` yet.
  expect([isOpen(CITY_PASS, 1), isOpen(MAINCITY_LV, 0), isOpen(MAIN_TASK, 9)]).toEqual([false, false, true]);

  progress.isCityPassed = (id) => id === 1;
  progress.mainBuildingLevel = () => 3;
  // A conquered city isn't enough: the last case fails since it needs level 6.
  expect([isOpen(CITY_PASS, 1), isOpen(CITY_PASS, 2), isOpen(CITY_PASS, 1, 6)]).toEqual([true, false, false]);
  expect([isOpen(MAINCITY_LV, 3), isOpen(MAINCITY_LV, 4)]).toEqual([true, false]);

  // Main tasks open functions regardless of the level.
  progress.mainTask = () => ({ id: 20, isFinish: false });
  // While task 20 is running, 19 is behind the player and opens its function even at level 99.
  // Task 20 isn't finished, and 21 is still to come.
  expect([isOpen(MAIN_TASK, 19, 99), isOpen(MAIN_TASK, 20), isOpen(MAIN_TASK, 21)]).toEqual([true, false, false]);
  progress.mainTask = () => ({ id: 20, isFinish: true });
  expect(isOpen(MAIN_TASK, 20, 99)).toBe(true);
  // With id 0 there is no task to compare, so the level decides again: 5 is enough, 6 isn't.
  progress.mainTask = () => ({ id: 0, isFinish: false });
  expect([isOpen(MAIN_TASK, 20), isOpen(MAIN_TASK, 20, 6)]).toEqual([true, false]);
});

test('icons appear with their functions, and go when nobody wants them', () => {
  const { MERGE_SEASON_1: open, MERGE_SEASON_2: closed, MERGE_SEASON_3: announced } = SystemIconID;
  functions.parseData({
    1: { fun_id: open, level: 5 },
    2: { fun_id: closed, level: 6 },
    3: { fun_id: announced, level: 6, isShow: 1 },
  });
  let isWanted = true;
  for (const id of [open, closed, announced]) {
    const before = registeredIcons().get(id);
    onTestFinished(() => registerIcon(id, before));
    registerIcon(id, () => isWanted);
  }
  const shown = new Set<number>();
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(EventName.ADD_RIGHT_TOP_ICON, ({ data }: LumEvent<number>) => void shown.add(data));
  bus.addEventListener(EventName.REMOVE_RIGHT_TOP_ICON, ({ data }: LumEvent<number>) => void shown.delete(data));
  functions.updateSystemIcon();
  // The icons are placed once before the next frame, so no event arrives until the clock advances.
  Clock.getInstance().advance(FRAME_TIME);
  // Both `closed` and `announced` need level 6, but `isShow` lets the icon of `announced` appear
  // early.
  expect([...shown]).toEqual([open, announced]);
  isWanted = false;
  // Being wanted is asked anew on each update, so even the open function loses its icon.
  functions.updateSystemIcon();
  Clock.getInstance().advance(FRAME_TIME);
  expect([...shown]).toEqual([]);
});

test('jumps take texts for numbers', () => {
  const taken: unknown[] = [];
  registerJump(99, (...values) => void taken.push(values));
  // The long id is beyond the safe integers and would lose digits as a number, so it stays a
  // string, as does 'true'.
  HandlerUtil.doHandler('99', ['12', 7, 'true', '9223372036854775807'], '100002');
  expect(taken).toEqual([[[12, 7, 'true', '9223372036854775807'], 100002]]);
});

test('a screen that several functions share is there with the first to open', () => {
  let visits = 0;
  registerJump(98, () => visits++);
  // The first row needs level 6 and would block the jump. The second is open at level 5 and is
  // preferred, so the screen opens once.
  functions.parseData({ 1: { fun_id: 7, level: 6, jump_id: 98 }, 2: { fun_id: 8, level: 5, jump_id: 98 } });
  HandlerUtil.doHandler(98);
  expect(visits).toBe(1);
});
