/*
 * Plays through the hero's window and some neighbouring controls in a started test game. Events
 * open a tab, taps work on the controls found there, and the tests then read texts, views or the
 * events they intercepted. Most of them begin with the same late game state, while the army's tab
 * is tested from the default one. Some set a hero's stars or replace a manager's method directly,
 * so that the state under test needs no play to reach.
 */
import { expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { type GuidePoint, placeOf, tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { DragonSoulTabView } from '#items/dragonSoul/DragonSoulTabView';
import { HeroGodEquipGrid } from '#items/godEquip/HeroGodEquipGrid';
import { HeroGodEquipTabView } from '#items/godEquip/HeroGodEquipTabView';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import { EmbattleTabBtn } from './EmbattleTabBtn';
import { HeroInfoPanel } from './HeroInfoPanel';
import { HeroInfoTabView } from './HeroInfoTabView';
import { PanelTabType } from './PanelTabType';

const { HERO_INFO_TAB, HERO_DRAGON_SOUL, GOD_EQUIP } = PanelTabType;

/**
 * `show` lets the game run on after the event, so that callers can look at the page as soon as it
 * returns.
 */
async function lateGame() {
  const game = await enterWorld({ start: 'late' });
  const show = async (tab: number, heroId: number) => {
    GameDispatcher.send(EventName.SHOW_HERO_PANEL, [tab, heroId]);
    await game.run(600);
  };
  return { game, show };
}

test('a tab that a hero lacks leaves no gap, and its page makes way for the first', async () => {
  const { game, show } = await lateGame();
  // With 30 stars this hero gets the god equipment tab, which depends on stars. His dragon soul
  // tab stays away, since that one depends on his configuration.
  const soulless = HeroManager.getInstance().getOneHeroInfoMsg(2013);
  if (soulless) soulless.star = 30;
  await show(GOD_EQUIP, 2003);
  expect(game.texts()).toEqual(expect.arrayContaining(['飞升', '龙魂', '神装']));
  await show(GOD_EQUIP, 2013);
  expect(game.texts()).not.toContain('龙魂');
  expect(game.find(HeroGodEquipTabView)).not.toBeNull();
  await show(HERO_DRAGON_SOUL, 2013);
  // The god equipment page was on screen just before, so this also proves that a request for an
  // absent tab takes the old page away.
  expect([game.find(HeroGodEquipTabView), game.find(DragonSoulTabView)]).toEqual([null, null]);
  expect(game.find(HeroInfoTabView)).not.toBeNull();
});

test('a dragon soul slot tells the star that opens it, or asks for a soul', async () => {
  const { game, show } = await lateGame();
  const heard = intercept(EventName.OPEN_DRAGON_SOUL_WEAR_PANEL);
  await show(HERO_DRAGON_SOUL, 2010);
  for (const slot of game.find(DragonSoulTabView)?.gItemList ?? []) await game.tap(slot.gImgEmpty);
  expect(game.texts()).toEqual(expect.arrayContaining(['8星开启', '8星解锁']));
  // Every slot was tapped, yet only the one at position 1 asks for a soul; the locked ones answer
  // with the texts checked above.
  expect(heard.map(([, data]) => data)).toEqual([{ pos: 1, heroId: 2010, propVo: null }]);
});

test('the soul weapon is hidden, locked or ready to be awakened by his stars', async () => {
  const { game, show } = await lateGame();
  const heard = intercept(EventName.OPEN_SOUL_WEAPONS_AWAKEN_PANEL, EventName.OPEN_SOUL_WEAPONS_TIP_VIEW);
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(2003);
  // Three taps give two events: at 29 stars nothing is sent, at 35 the tip view is asked for, and
  // at 36 the awakening panel.
  for (const star of [29, 35, 36]) {
    if (hero) hero.star = star;
    await show(HERO_INFO_TAB, 2003);
    await game.tap(game.find(HeroInfoPanel)?.gSoulWeaponGrid ?? '魂器');
  }
  expect(heard.map(([type]) => type)).toEqual(['OPEN_SOUL_WEAPONS_TIP_VIEW', 'OPEN_SOUL_WEAPONS_AWAKEN_PANEL']);
});

test('god equipment asks for attention only on a hero who stands in a team', async () => {
  await lateGame();
  const bag = BagManager.getInstance();
  // The bag now reports better equipment for everyone, so a difference between the two results can
  // come only from the heroes themselves.
  bag.checkHasBetterGodEquip = () => true;
  const isMarked = (heroId: number) => {
    const grid = Object.assign(new HeroGodEquipGrid(), { type: 1, heroId, propVo: null });
    return grid.children.some((child) => child instanceof ThingTipIcon);
  };
  expect([isMarked(2003), isMarked(4013)]).toEqual([true, false]);
});

test("an army's tab unlocks when it is told, and shows what the army does", async () => {
  const game = await enterWorld();
  const tab = LayerManager.popLayer.addChild(new EmbattleTabBtn());
  tab.setData({ title: '部队四', embattleId: 4 });
  expect(tab.gImgLock.visible).toBe(true);
  // The level changes on the server, so the tab has to unlock by what the client is told, without
  // a new `setData`.
  game.server.gm('set level 20');
  await game.run();
  expect(tab.gImgLock.visible).toBe(false);
  const states = [FightState.COLLECTING, FightState.CO_DEFENSING_BACK, FightState.CITY_WAR_DONE, FightState.LEISURE];
  const pictures = states.map((fightState) => {
    Object.assign(WarfareManager.getInstance().getEmbattleVoById(4)!, { fightState, type: MapType.VILLAGE });
    tab.updateState();
    // Reduces a picture to the digits in its source, or to false if it is hidden. The idle state
    // at the end of the list has to give false.
    return tab.gImgState.visible && `${tab.gImgState.source}`.replace(/\D/g, '');
  });
  expect(pictures).toEqual(['5', '2', '10', false]);
  await game.run();
});

test('the tutorial points at the controls that it has the player use', async () => {
  const { game, show } = await lateGame();
  const points: GuidePoint[] = [];
  answer(tutorial, { pointAt: (point) => points.push(point) });
  const tapWhere = async (stage: string, step: number) => {
    // Takes the latest point for the step, since one step may be pointed at repeatedly. If there
    // is none, the stage's name is tapped instead.
    const point = points.findLast((its) => its.stage === stage && its.step === step);
    await game.tap(point?.view.toGlobal(placeOf(point)) ?? stage);
    await game.run(300);
  };
  await show(HERO_INFO_TAB, 3005);
  await tapWhere('BATTLE_5', 5);
  // The first tap has to equip the hero, the second has to lead to the level page, and the last
  // has to close the window.
  expect(HeroManager.getInstance().getOneHeroInfoMsg(3005)?.equipPropVos).toHaveLength(4);
  await tapWhere('HERO_UPGRADE', 5);
  expect(game.texts()).toContain('升十级');
  await tapWhere('HERO_UPGRADE', 7);
  expect(game.find(HeroInfoPanel)).toBeNull();
});
