/*
 * Tests the dialogue box through the bus and in a real battle: typing, taps, skipping and logout.
 * The expected texts follow from the box's steps, since a line shows one more character per step
 * and ends 50 steps after its length.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightResultWinView } from '#fight/result/city/FightResultWinView';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import { CityMapUI } from '../campaign/map/CityMapUI';
import { DialogView } from './DialogView';

/**
 * The first line is a hero's and the second the player's. Both have five characters, so untouched
 * each ends at step 55.
 */
const dialogData = [
  { heroId: 4001, text: '一起上吧！' },
  { heroId: 0, text: '正有此意。' },
];

test('lines are typed in turn and end by themselves; a tap completes one, the next tap goes on', async () => {
  const game = await enterWorld();
  const callback = vi.fn();
  // A name that looks like markup shows whether it is escaped.
  RoleManager.selfPlayerVo.name = '<b>备</b>';
  GameDispatcher.send(EventName.SHOW_CITY_BATTLE_DIALOG_VIEW, { dialogData, callback, param: 7 });
  const said = () => [game.find(DialogView)?.gTxtName.text, game.find(DialogView)?.gTxtChat.text];
  // The first character is there at once, because the box takes a typing step as soon as a line
  // starts.
  expect(said()).toEqual(['吕布', '一']);
  await game.run(3300);
  expect(said()).toEqual(['吕布', '一起上吧！']);
  await game.run(400);
  expect(said()).toEqual(['<b>备</b>', '正有']);
  // The tap comes at step 2 of 5, so it completes the line but doesn't end it.
  await game.tap({ x: 320, y: 200 });
  await game.run(1000);
  // The player's name is no markup.
  expect(said()).toEqual(['<b>备</b>', '正有此意。']);
  expect(callback).not.toHaveBeenCalled();
  // The line is whole now, so this tap moves its step to 55 and the next typing step ends it.
  await game.tap({ x: 320, y: 200 });
  await game.run(100);
  // One call, with `param` as its only argument.
  expect(callback.mock.calls).toEqual([[7]]);
  expect(game.find(DialogView)).toBeNull();
});

test('a battle can be skipped while its story is told, and its last words as well', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.run(2000);
  await game.tap(game.find(CityMapUI)!.gBtnAttack);
  await game.run(500);
  await game.tap('攻打');
  await game.until(() => game.texts().includes('步兵队长') && game.find(DialogView), 'the first words');
  await game.tap('跳过');
  await game.run(100);
  // The first skip has led to the closing words, which the player hasn't seen yet, so the result
  // has to wait for a second skip.
  expect([game.find(DialogView)?.gTxtName.text, game.find(FightResultWinView)]).toEqual(['刘备', null]);
  await game.tap('跳过');
  await game.run(500);
  expect([game.find(DialogView), game.find(FightResultWinView) !== null]).toEqual([null, true]);
});

test('a logout ends a story, and the next one does not go on with it', async () => {
  const game = await enterWorld();
  const callback = vi.fn();
  GameDispatcher.send(EventName.SHOW_CITY_BATTLE_DIALOG_VIEW, { dialogData, callback });
  // Stands for the logout. The box must be gone at once, with both lines still untold.
  GameDispatcher.send(EventName.CLEAR_GAME);
  expect(game.find(DialogView)).toBeNull();
  GameDispatcher.send(EventName.SHOW_CITY_BATTLE_DIALOG_VIEW, {
    dialogData: [{ heroId: 2002, text: '' }],
    callback() {},
  });
  // The new speaker shows immediately, so no line of the old story was left in front of him.
  expect(game.texts()).toContain('关羽');
  // Long enough for the old lines to have ended, had they survived the logout.
  await game.run(12_000);
  expect(callback).not.toHaveBeenCalled();
});
