/*
 * Checks how newly given heroes are presented, by running a game client against a sandbox server
 * that hands out heroes. Each test enters a fresh world, lets game time pass with `run` or
 * `until`, and looks for the presentation views on the screen. The three cases cover heroes
 * waiting in turn, a hero held back by a battle, and sources that show nothing. Heroes are given
 * on the server side, so the client needs some time to run before a check means anything.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { FightController } from '#fight/control/FightController';
import { FightManager } from '#fight/data/FightManager';
import { PromotionTips } from '#player/power/PromotionTips';
import { MapManager } from '#pve/campaign/data/MapManager';
import { giveHero } from '#sandbox/game/hero/owning';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroSource } from '../own/HeroSource';
import { HeroNewTipsPanel } from './HeroNewTipsPanel';
import { HeroNewTipsPanel_2 } from './HeroNewTipsPanel_2';
import { NewHeroShow } from './NewHeroShow';

const ANYWHERE = { x: 320, y: 400 };

// The last hero shows both limits of the plain presentation: it is still there 300 + 9000 = 9300
// ms after the tap, and gone at 10,800 ms.
test('heroes who come together are shown in turn: the grand show until a tap, the plain one for ten seconds', async () => {
  const game = await enterWorld();
  for (const id of [2002, 2010, 2007]) giveHero(game.server, id);
  await game.run(12_000);
  expect(game.texts()).toContain('攻击：237');
  // The promotion tips have to wait until no hero is left to show, which is why the end of the
  // test expects them.
  expect(game.find(PromotionTips)).toBeNull();
  await game.tap(ANYWHERE);
  await game.run(1500);
  expect(game.find(HeroNewTipsPanel_2)).not.toBeNull();
  await game.tap(ANYWHERE);
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['已拥有该武将，已转化为将魂', '马岱']));
  await game.run(9000);
  expect(game.find(HeroNewTipsPanel)).not.toBeNull();
  await game.run(1500);
  expect(game.find(NewHeroShow)).toBeNull();
  expect(game.find(PromotionTips)).not.toBeNull();
});

test('a hero who comes during a battle is shown after it', async () => {
  const game = await enterWorld();
  const cityId = MapManager.getInstance().getNewestOpenCityVo()!.cityvo.id;
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: EmbattleId.NORMAL_ONE, cityId });
  await game.until(() => FightManager.getInstance().isFight, 'the battle');
  giveHero(game.server, 1014);
  await game.run(1000);
  expect(game.find(NewHeroShow)).toBeNull();
  FightController.getInstance().fightEnd();
  await game.run(1000);
  GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  await game.until(() => game.find(NewHeroShow), 'the hero');
});

test('some sources show nothing, and whoever clears the screen ends those who wait', async () => {
  const game = await enterWorld();
  giveHero(game.server, 2002, HeroSource.SUMMON);
  // Hero 2002 is owned since the line before, so this source has nothing new to show.
  giveHero(game.server, 2002, HeroSource.SHOWN_IF_NEW);
  await game.run(300);
  expect(game.find(NewHeroShow)).toBeNull();
  // Two heroes are needed here: the second is still waiting when the screen is cleared, and
  // mustn't appear afterwards.
  for (const id of [1001, 1003]) giveHero(game.server, id, HeroSource.SHOWN_IF_NEW);
  await game.run(300);
  expect(game.find(NewHeroShow)).not.toBeNull();
  PopPanelManager.closeAll();
  await game.run(300);
  expect(game.find(NewHeroShow)).toBeNull();
});
