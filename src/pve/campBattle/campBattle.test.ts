/*
 * Plays camp battles through the client's own windows: a first win for each camp, then buying
 * attempts, sweeping and closing the ladder. The results are read from the manager, the player's
 * coins and the visible texts.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { CampBattleDupPanel } from './CampBattleDupPanel';
import { CampBattleManager } from './CampBattleManager';
import { CampBattlePanel } from './CampBattlePanel';

const manager = () => CampBattleManager.getInstance();

test.each([
  [1, EmbattleId.CAMP_WEI_BATTLE],
  [2, EmbattleId.CAMP_SHU_BATTLE],
  [3, EmbattleId.CAMP_WU_BATTLE],
  [4, EmbattleId.CAMP_QUN_BATTLE],
])('camp %i wins its first dungeon with its own heroes, and the fight returns to its ladder', async (camp, team) => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_CAMP_BATTLE_DUP_PANEL, camp);
  await game.run(600);
  // Since the team is empty, the second tap leads to the team's window.
  await tapAll(game, '挑战', '挑战', '一键上阵', '开战');
  // Empty places in the team are dropped before the camps are compared.
  const heroes = HeroManager.getInstance().getBattleHeroIds(team).filter(Boolean);
  // The thousands of a hero's id are his camp, so a team for camp 2 may hold only ids from 2000 to
  // 2999.
  expect(new Set(heroes.map((id) => Math.floor(id / 1000)))).toEqual(new Set([camp]));
  await seeFightOut(game);
  // The first dungeon of camp 3 is 3001. One attempt is used, and the first win already makes a
  // stage award claimable.
  expect([[...manager().passed], manager().leftCount, manager().isShowBubble()]).toEqual([[camp * 1000 + 1], 4, true]);
  expect(game.texts()).toContain('扫荡');
});

test('attempts are bought by the list of prices and swept with; closing a ladder leads back to the camps', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_CAMP_BATTLE_DUP_PANEL, 2);
  await game.run(600);
  const { goldCoin, campBattleCoin } = RoleManager.selfPlayerVo;
  await tapAll(game, game.find(CampBattleDupPanel)!.gBtnBuy);
  const offer = game.find(ComBuyTimesPanel)!;
  offer.gStepper.text = 4;
  await tapAll(game, offer.gBtnBuy, '扫荡');
  const player = RoleManager.selfPlayerVo;
  // Four attempts cost 180 gold in all, and one sweep brings 25 coins. The 8 attempts left are the
  // 5 from the start plus 4 bought, less the one swept.
  expect([goldCoin - player.goldCoin, player.campBattleCoin - campBattleCoin, manager().leftCount]).toEqual([
    180, 25, 8,
  ]);

  await game.run(3000);
  await tapAll(game, { x: 320, y: 1000 }, { x: 590, y: 72 });
  expect([game.find(CampBattleDupPanel), !!game.find(CampBattlePanel)]).toEqual([null, true]);
});
