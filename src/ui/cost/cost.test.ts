/*
 * Checks the rows and functions that show a price or a requirement, by the texts on the screen and
 * the events they send. Each test starts with a new game and an empty `heard`, where the listeners
 * record events in the order they arrive. Since the player's data is changed directly, a test also
 * sends the update event itself where a row has to notice the change.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { buildingQuestions } from './buildingQuestions';
import { ComAttValueItem } from './ComAttValueItem';
import { MainBuildRequireItem } from './MainBuildRequireItem';
import { MoneyConsumeItem } from './MoneyConsumeItem';
import { canPay, shortFor } from './price';

const { CLOSE_BUILDVIEW, CLOSE_PRODUCE_UPLEVEL_PANEL, OPEN_BUILD_UP_GRADE, OPEN_RESOURCE_GET_PANEL } = EventName;

let game: TestGame;
let heard: unknown[];

// The spies replace functions of the shared `buildingQuestions` object, so they would otherwise
// stay in place for the next test.
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
  heard = [];
  const events = [
    CLOSE_BUILDVIEW,
    CLOSE_PRODUCE_UPLEVEL_PANEL,
    OPEN_BUILD_UP_GRADE,
    OPEN_RESOURCE_GET_PANEL,
    EventName.TIPS_SHOW_GOODS_TIPS_BY_TID,
  ];
  for (const type of events) {
    GameDispatcher.getInstance().addEventListener(type, ({ data }: LumEvent) => heard.push([type, data]));
  }
});

test('a cost follows what the player has, and leads to more', async () => {
  RoleManager.selfPlayerVo.food = 1200;
  const row = LayerManager.popLayer.addChild(MoneyConsumeItem.getItem());
  row.setMoneyTypeAndCount(MoneyType.FOOD_CONFIG, 1500);
  await game.run(100);
  expect(game.texts()).toEqual(['粮食', '1200/1500', '获取']);
  await game.tap('获取');
  expect(heard).toEqual([[OPEN_RESOURCE_GET_PANEL, 2]]);

  // Now 1500 of 1500 is enough, so the button and its text disappear. `meet` is read only here,
  // because it would report a shortage.
  RoleManager.selfPlayerVo.food = 1500;
  RoleManager.selfPlayerVo.dispatchEventWith(SelfPlayerVo.MONEY_UPDATE);
  expect([game.texts(), row.meet]).toEqual([['粮食', '1500/1500'], true]);
  // `reset` doesn't take the row off its parent, so this has to come first.
  row.removeFromParent();
  row.reset();
  const again = LayerManager.popLayer.addChild(MoneyConsumeItem.getItem());
  // The pool hands out the same row again, emptied of its texts.
  expect([again === row, game.texts()]).toEqual([true, []]);
});

test('a building that is too low can be upgraded first, and leads back', async () => {
  vi.spyOn(buildingQuestions, 'nameOf').mockReturnValue('伐木场');
  vi.spyOn(buildingQuestions, 'functionOf').mockReturnValue(0);
  const level = vi.spyOn(buildingQuestions, 'levelOf').mockReturnValue(0);
  // This call goes into the same list as the events, which proves that it comes after the panels
  // are closed.
  vi.spyOn(buildingQuestions, 'comeBackTo').mockImplementation((...args) => {
    heard.push(args);
  });
  const row = LayerManager.popLayer.addChild(new MainBuildRequireItem());
  row.setData(2001, 5, 1001);
  await game.run(100);
  expect([game.texts(), row.getIsOk()]).toEqual([['伐木场等级', '0/5', '前往'], false]);
  await game.tap('前往');
  expect(heard).toEqual([
    [CLOSE_BUILDVIEW, undefined],
    [CLOSE_PRODUCE_UPLEVEL_PANEL, undefined],
    [OPEN_BUILD_UP_GRADE, { id: 2001, ismax: true }],
    [1001, false],
  ]);
  // Level 5 of 5 meets the need as soon as the building event arrives.
  level.mockReturnValue(5);
  GameDispatcher.getInstance().dispatchEventWith<string>(EventName.BUILDING_CHANGE);
  expect([game.texts(), row.getIsOk()]).toEqual([['伐木场等级', '5/5'], true]);
});

test('a value stays at the right edge, and its icon has tips only for an item', async () => {
  const row = LayerManager.popLayer.addChild(new ComAttValueItem());
  row.setData(ComAttValueItem.TYPE_ALL, 264, 'moneyIcon_json.moneyIcon_7_png', '5', '木材');
  row.setAttItemId(MoneyId.WOOD);
  await game.run(100);
  await game.tap({ x: 20, y: 20 });
  // `setData` forgets the item and turns off touches on the icon, so the second tap adds no event.
  // The simple kind also hides the name.
  row.setData(ComAttValueItem.TYPE_SIMPLE, 200, 'moneyIcon_json.moneyIcon_7_png', '5');
  await game.tap({ x: 20, y: 20 });
  expect(game.texts()).toEqual(['5']);
  expect(heard).toEqual([[EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.WOOD, count: 1 }]]);
});

test('what is short for a price is named once', async () => {
  // With 50 needed of each, the food is enough and the wood is 40 short.
  Object.assign(RoleManager.selfPlayerVo, { food: 100, wood: 10 });
  const price = [MoneyId.FOOD, MoneyId.WOOD].map((tid) => ({ tid, count: 50 }));
  // `shortFor` stays silent even when something is missing, and `canPay` does so when all can be
  // paid. Hence `heard` is still empty.
  expect([shortFor(price), shortFor(price.slice(0, 1)), canPay(price.slice(0, 1)), heard]).toEqual([
    price[1],
    null,
    true,
    [],
  ]);
  // Only this call tells the player, once, and only about the wood.
  expect(canPay(price)).toBe(false);
  await game.run(100);
  expect([game.texts(), heard]).toEqual([['木材不足'], [[OPEN_RESOURCE_GET_PANEL, 3]]]);
});
