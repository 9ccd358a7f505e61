/*
 * Plays the collection in a started client against the sandbox server. The first test follows one
 * formation from activation through a raise to the claimed achievement, and checks commands,
 * points, power and red dots on the way. The second checks that heroes once owned keep counting,
 * and from which city level the dot is shown. The steps of each test build on one another, so
 * their order matters.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { AttType } from '#core/const/AttType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { ownHero, removeHero } from '#sandbox/game/hero/owning';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import { HeroFormationAchieveItem } from './HeroFormationAchieveItem';
import { HeroFormationItem } from './HeroFormationItem';
import { HeroFormationManager } from './HeroFormationManager';
import { C_HERO_FORMATION_UPGRADE } from './messages';

const ZHAO_YUN = 2010;
const DIAN_WEI = 1002;
const XU_CHU = 1007;

test('a formation is activated and raised, every hero gains by it, and its award is claimed', async () => {
  const game = await enterWorld();
  const collection = HeroFormationManager.getInstance();
  const heroes = HeroManager.getInstance();
  // Read anew at each call, so that the power before and after the raise can be compared.
  const shownFight = () => heroes.getHeroVoListByHeroIdList([ZHAO_YUN]).map((hero) => heroes.getShownFight(hero))[0];
  const before = shownFight();
  GameDispatcher.send(EventName.BOTTOM_ICON_CLICK, SystemIconID.HERO_FORMATION);
  await game.run(700);
  await game.tap('0/6');
  await game.run(300);
  const row = game.find(HeroFormationItem);
  if (!row) throw new Error('no formation is shown');
  // A fixed value makes the text below predictable: two levels of 500 are 1000 ten-thousandths,
  // shown as 10%.
  row.data.attrPerLevel = [{ type: AttType.GONG_JI_JIA_CHENG, value: 500 }];
  const [raises, points] = [
    () => game.server.sentOf(C_HERO_FORMATION_UPGRADE),
    () => RoleManager.selfPlayerVo.formation,
  ];

  // On a slow line, a second tap is still meant for the activation, and pays for no level.
  const { width, height } = row.gBtnActivate;
  // The point is worked out while the activation button is shown. Later taps go to the same spot,
  // where the raise button is by then.
  const place = row.gBtnActivate.toGlobal({ x: width / 2, y: height / 2 });
  game.delay = 1500;
  await game.tap(place);
  await game.until(() => row.gBtnRaise.visible);
  await game.tap(place);
  await game.run(3500);
  // The second tap came as soon as the raise button was visible, yet the level is 1 and no upgrade
  // command was sent.
  expect([row.data.lv, raises()]).toEqual([1, []]);
  // After the wait, the same tap counts as a raise and leads to level 2.
  await game.tap(place);
  game.delay = 0;
  await game.run(2000);
  expect([row.data.lv, points()]).toEqual([2, 30]);
  expect(row.gTxtAttr.text).toContain('攻击加成+10%');
  expect(shownFight()).toBeGreaterThan(before);
  // The hero gains exactly the power that the collection reports, not just some increase.
  expect(shownFight()).toBe(before + collection.getFormationFight());
  await game.tap(row.gBtnRaise);
  // The tap with 30 points left sends nothing: the one command counted is that of the earlier
  // raise.
  expect([raises().length, collection.hasUpgradeRed, collection.hasAchieveActiveRed]).toEqual([1, false, true]);

  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.SHOW_FORMATION_ACHIEVE_PANEL);
  await game.run(1200);
  const line = game.find(HeroFormationAchieveItem);
  await game.tap(line?.gBtnTake ?? '');
  await game.run(1200);
  // The award brings 60 points, from 30 to 90. That is enough for another raise, so the upgrade
  // dot comes on while the achievement dot goes off.
  expect([points(), collection.hasUpgradeRed, collection.hasAchieveActiveRed]).toEqual([90, true, false]);
  // The claimed line has moved to the last place, with 160 for each line above it.
  expect(line?.y).toBe(160 * (collection.achieveActivaRewardList.length - 1));
});

test('a hero counts for a formation from when he comes, also after he has gone', async () => {
  const game = await enterWorld({ gm: true });
  const collection = HeroFormationManager.getInstance();
  const formation = collection.getFormationsOf(1)[1];
  // This hero is owned for a moment and then removed, so that only his history can count.
  removeHero(game.server, ownHero(game.server, DIAN_WEI));
  await game.run(100);
  expect([formation.heroList, formation.isActive]).toEqual([[DIAN_WEI, XU_CHU], false]);
  game.server.gm(`add hero ${XU_CHU}`);
  await game.run(100);
  expect(formation.isActive).toBe(true);

  // The formation can be activated in both cases, so the difference comes from the city level
  // alone: no dot at 7, a dot at 8.
  const dots = [7, 8].map((mainCityLevel) => {
    Object.assign(MainCityPanelManager.getInstance().mainCityInfoVo ?? {}, { mainCityLevel });
    return collection.hasFormationTipsIcon();
  });
  expect(dots).toEqual([false, true]);
});
