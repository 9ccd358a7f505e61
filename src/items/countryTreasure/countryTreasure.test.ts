/*
 * Plays the treasure window against a started game world. The first test goes through activation,
 * raising and a transfer, and compares the manager's records after them. The second holds back the
 * server's answers to see over which treasure a success is celebrated. Fixed runs of game time
 * stand between the taps, so that requests, answers and motions can finish before the next check.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { CountryTreasureManager } from './CountryTreasureManager';
import { CountryTreasurePanel } from './CountryTreasurePanel';
import { CountryTreasureTransferPanel } from './CountryTreasureTransferPanel';
import { C_COUNTRY_TREASURE_TRANSFER } from './messages';
import { CountryTreasureLevelUpTabView, CountryTreasureStepUpTabView } from './raisePages';

test('two treasures are activated, one is raised, and a transfer swaps them once the server agrees', async () => {
  const game = await enterWorld({ start: 'late' });
  const tap = async (...steps: Parameters<typeof game.tap>[0][]) => {
    for (const step of steps) {
      await game.tap(step);
      await game.run(400);
    }
  };
  const standing = () => [1, 2].map((id) => CountryTreasureManager.getInstance().getCountryTreasureVo(id));
  const before = RoleManager.selfPlayerVo.heroFightingPower;
  GameDispatcher.send(EventName.BOTTOM_ICON_CLICK, SystemIconID.COUNTRY_TREASURE);
  await game.run(600);
  const panel = game.find(CountryTreasurePanel)!;
  const { gBtnLvUp } = game.find(CountryTreasureLevelUpTabView)!;
  // The step tab is tapped before any activation and the transfer button with one treasure
  // activated, so neither may open. The tap between them activates the first treasure.
  await tap('升阶', gBtnLvUp, panel.gBtnTransfer);
  expect([game.find(CountryTreasureStepUpTabView), game.find(CountryTreasureTransferPanel)]).toEqual([null, null]);

  // On the second treasure the first tap activates it at level 1 and the next raises it to 2. Now
  // that it is activated, the step tab opens.
  await tap(panel.gBtnRight, gBtnLvUp, gBtnLvUp, '升阶');
  await tap(game.find(CountryTreasureStepUpTabView)!.gBtnLvUp, panel.gBtnTransfer);
  expect(standing()).toMatchObject([
    { level: 1, step: 0 },
    { level: 2, step: 1 },
  ]);
  expect(RoleManager.selfPlayerVo.heroFightingPower).toBeGreaterThan(before);

  await tap(game.find(CountryTreasureTransferPanel)!.gBtnTransfer, '确定');
  // The records change places as a whole: levels 1 and 2 are swapped, and so are steps 0 and 1.
  expect(standing()).toMatchObject([
    { level: 2, step: 1 },
    { level: 1, step: 0 },
  ]);
  expect(game.texts()).toContain('转移成功');

  // Time for the first success text to go; otherwise the last check would still find it.
  await game.run(5000);
  game.server.instead(C_COUNTRY_TREASURE_TRANSFER, () => refuse());
  await tap(panel.gBtnTransfer);
  await tap(game.find(CountryTreasureTransferPanel)!.gBtnTransfer, '确定');
  expect(game.texts()).not.toContain('转移成功');
});

test('a success that is told late is celebrated only above its own treasure', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_COUNTRY_TREASURE_PANEL);
  await game.run(600);
  const panel = game.find(CountryTreasurePanel)!;
  const celebrate = vi.spyOn(panel.gModel, 'playSuccess');
  game.delay = 1200;
  // The answer takes 1200, so a pause of 2000 lets it come while its own treasure is still on
  // view.
  await game.tapAll([game.find(CountryTreasureLevelUpTabView)!.gBtnLvUp, panel.gBtnRight], 2000);
  expect(celebrate).toHaveBeenCalledOnce();
  // After 400 the window is back at the first treasure, and the answer for the second is still on
  // its way.
  await game.tapAll([game.find(CountryTreasureLevelUpTabView)!.gBtnLvUp, panel.gBtnLeft], 400);
  await game.run(2000);
  // The raise itself counts even so; the one call is still that of the first treasure.
  expect(CountryTreasureManager.getInstance().getCountryTreasureVo(2)).toMatchObject({ level: 1 });
  expect(celebrate).toHaveBeenCalledOnce();
});
