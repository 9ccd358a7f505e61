/*
 * Tests the two places that list the ways to an item: its tips and the panel for a missing item.
 * Each test gets a newly furnished game and compares the texts on the screen.
 * `HandlerUtil.doHandler` is replaced by a recorder, so following a way adds its arguments to
 * `jumps` and opens no screen.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { PropVo } from '#items/prop/PropVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { GoodsGetWay } from './GoodsGetWay';
import { ItemNotEnoughShowController } from './ItemNotEnoughShowController';

const SEAL = 110041;
const OTHER = 110031;
const { OPEN_ITEM_NOT_ENOUGH_PANEL, CLOSE_ITEM_NOT_ENOUGH_PANEL } = EventName;

let game: TestGame;
let jumps: unknown[];
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
  jumps = [];
  vi.spyOn(HandlerUtil, 'doHandler').mockImplementation((...jump) => jumps.push(jump));
});

test('the tips with the ways to an item have a button for each, and none that leads nowhere', async () => {
  const show = async (linkIdArr: number[]) => {
    const item = new PropVo();
    item.tid = OTHER;
    GoodsGetWay.showTips(Object.assign(item, { linkIdArr }));
    await game.run(400);
    // The labels of the buttons are the texts after this heading.
    return game.texts().slice(game.texts().indexOf('获取途径') + 1);
  };
  // The tables have no link 999, so four links give three buttons.
  expect(await show([1, 2, 999, 3])).toEqual(['道具商城', '酒馆招募', '攻占城池']);
  expect(await show([2])).toEqual(['酒馆招募']);
  await game.tap('酒馆招募');
  await game.run(400);
  expect([jumps, game.texts()]).toEqual([[[31, [''], 110031]], []]);
});

test('what is short is shown with the ways to it, of which some have yet to open', async () => {
  ItemNotEnoughShowController.getInstance().init();
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 3;
  GameDispatcher.send(CLOSE_ITEM_NOT_ENOUGH_PANEL);
  GameDispatcher.send(OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: OTHER, needCount: 5 });
  // Neither event shows anything: there is no panel yet to close, and `getConfig` finds no entry
  // for `OTHER`.
  expect(game.texts()).toEqual([]);
  GameDispatcher.send(OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: SEAL, needCount: 30 });
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['0/30', '将印·铜', '道具商城', '试炼商店']));
  GameDispatcher.send(CLOSE_ITEM_NOT_ENOUGH_PANEL);
  expect(game.texts()).toEqual([]);

  // A bare id brings no amount, so the controller falls back to 1 and the count reads 0/1.
  GameDispatcher.send(OPEN_ITEM_NOT_ENOUGH_PANEL, SEAL);
  await game.run(300);
  expect(game.texts()).toContain('0/1');
  // This taps the button of the last way.
  await game.tap('前往');
  // At level 3 the way is refused with a hint, and the panel stays open for the second tap, which
  // succeeds at level 10.
  expect([game.texts().includes('主城达到10级后开启'), jumps]).toEqual([true, []]);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 10;
  await game.tap('前往');
  await game.run(3000);
  expect([jumps, game.texts()]).toEqual([[[21, ['4'], 110041]], []]);
});
