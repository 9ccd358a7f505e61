/*
 * Plays the prison from the player's side against a sandbox server. visit enters the world, can
 * change the state by a gm command and opens the window; hearOut taps through a talk to its end.
 * The tests then check the texts, the open windows and the commands that were sent. Waiting times
 * matter, because exiles and talks hold back the redraw on purpose.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NewHeroShow } from '#hero/show/NewHeroShow';
import { RoleManager } from '#player/role/RoleManager';
import { DialogView } from '#pve/story/DialogView';
import { imprison } from '#sandbox/game/captives/Captives';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { BeautyHomeManager } from '../beauty/BeautyHomeManager';
import { InterrogationView } from './InterrogationView';
import { C_INTERROGATE_BLOW } from './messages';
import { PrisonItem } from './PrisonItem';
import { PrisonLovePanel } from './PrisonLovePanel';
import { PrisonPanel } from './PrisonPanel';

const PRISONER = { x: 320, y: 480 };
const [PAN_FENG, SUN_SHANGXIANG, ROPE] = [4013, 3005, 110301];

async function visit(gm?: string): Promise<TestGame> {
  const game = await enterWorld({ gm: true });
  // Given before the window opens, so that it is first drawn with the changed state.
  if (gm) game.server.gm(gm);
  GameDispatcher.send(EventName.OPEN_PRISON_PANEL);
  await game.run(300);
  return game;
}

async function hearOut(game: TestGame): Promise<void> {
  // The talk starts only after the server's answer. Without this wait the loop below would find no
  // dialog and end at once.
  await game.until(() => game.find(DialogView), 'the talk');
  while (game.find(DialogView)) {
    await game.tap({ x: 320, y: 900 });
    await game.run(100);
  }
  await game.run(200);
}

test('blows cost renown, one for a double tap and none without renown', async () => {
  const game = await visit();
  await game.tap(game.find(PrisonPanel)!.gCells.children.find((cell) => cell instanceof PrisonItem)!.gBtnInterrogate);
  await game.run(200);
  // The second tap comes before the first blow is answered and must not send another command.
  await game.doubleTap(PRISONER);
  await game.run(500);
  expect(game.texts()).toEqual(expect.arrayContaining(['抵抗 75%', '威名：1190/5000']));
  // 9 renown doesn't pay for a blow. The tap that follows sends nothing, so the total below is
  // still 1.
  changePlayer(game.server, { renown: 9 });
  await game.run(100);
  await game.tap(PRISONER);
  expect(game.server.sentOf(C_INTERROGATE_BLOW)).toHaveLength(1);
});

test('an exiled prisoner is seen to leave before his cell is free', async () => {
  const game = await visit();
  const first = game.find(PrisonPanel)!.gCells.children[0] as PrisonItem;
  await game.tap(first.gBtnExile);
  await game.tap('确定');
  // The farewell lasts 1500. After 1000 the cell still holds the exiled hero; the further 700 lead
  // past the end, and the next prisoner moves up into this first cell.
  await game.run(1000);
  expect(first.getData()?.heroConfig?.name).toBe('潘凤');
  await game.run(700);
  expect(first.getData()?.heroConfig?.name).toBe('孙尚香');
  expect(game.texts()).toContain('关押俘虏：2/5');
});

test.each([false, true])('a capture shows the hero, or his card when he is owned: %s', async (isOwned) => {
  const game = await visit('question prisoner 1 0');
  // The sandbox player owns this hero from the start, so he is removed for the case in which he
  // joins as a new one.
  if (!isOwned) game.server.state(Heroes).owned.delete(PAN_FENG);
  // Fixes the server's chance, so that the prisoner is sure to agree.
  vi.spyOn(game.server.chance, 'roll').mockReturnValue(true);
  await game.tap('劝降');
  await hearOut(game);
  expect([!!game.find(NewHeroShow), !!game.find(GetRewardTipsPanel)]).toEqual([!isOwned, isOwned]);
  // Closing either window ends the told result. Only then does the prison redraw and the count
  // drop to 2.
  (game.find(NewHeroShow) ?? game.find(GetRewardTipsPanel))!.close();
  await game.run(600);
  expect(game.texts()).toContain('关押俘虏：2/5');
});

test.each([true, false])('love brings a beauty if she agrees: %s', async (agrees) => {
  const game = await visit('question prisoner 2 0');
  // A name that looks like markup has to appear in the talk exactly as it is written.
  RoleManager.selfPlayerVo.name = '<b>甲</b>';
  vi.spyOn(game.server.chance, 'roll').mockReturnValue(agrees);
  await game.tap('示爱');
  await game.run(200);
  expect(game.texts()).toContain('<b>甲</b>');
  await hearOut(game);
  expect(!!game.find(PrisonLovePanel)).toBe(agrees);
  expect(!!BeautyHomeManager.getInstance().getBeauty(SUN_SHANGXIANG)).toBe(agrees);
  // Holds for both cases: the prisoner is gone whether she agrees or not.
  expect(game.find(InterrogationView)!.hero).toBeNull();
});

test('a catch leads to the prison, and a full one takes no rope', async () => {
  const game = await enterWorld();
  // The rope is a catching item, but two places are still free, so the answer is false.
  expect(tipQuestions.isPrisonFull(ROPE)).toBe(false);
  // Two more captives beside the three at the start fill all 5 places.
  for (const heroId of [4009, 1014]) imprison(game.server, heroId);
  GameDispatcher.send(EventName.OPEN_PRISON_CATCH_SUCCESS_PANEL, 1014);
  await game.run(200);
  await game.tap(PRISONER);
  await game.tap('前往牢房');
  // Waits for the text instead of a fixed time, since goToPrison may lead through the city first.
  await game.until(() => game.texts().includes('关押俘虏：5/5'), 'the prison');
  // The prison is full for both items, but the second isn't in the list of catching items and is
  // therefore not stopped.
  expect([ROPE, 110302].map(tipQuestions.isPrisonFull)).toEqual([true, false]);
});
