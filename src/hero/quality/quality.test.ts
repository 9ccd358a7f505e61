/*
 * Plays a quality step through the game's own windows against the sandbox server. The tests share
 * `openStep`, which opens the page for hero 2010 and the golden quality. The first goes the whole
 * way from empty slots to the risen hero; the other two check what the manager holds when a skill
 * or a new quality arrives at an awkward moment.
 */
import { expect, test } from 'vitest';
import { cardOf } from '#content/features/hero/roster';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { tellHero } from '#sandbox/game/hero/owning';
import { enterWorld } from '#test/game/startClient';
import { HeroManager } from '../own/HeroManager';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';
import { HeroUpgradeQualitySkillSelectPanel } from './HeroUpgradeQualitySkillSelectPanel';
import { HeroUpgradeQualityTabView } from './HeroUpgradeQualityTabView';
import { C_HERO_UPGRADE_QUALITY } from './messages';

const ZHAO_YUN = 2010;

async function openStep() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: 0, params: [ZHAO_YUN, ColorType.GOLDEN] });
  await game.run(500);
  // The run after the tap gives the window that it opens time to appear before the test looks for
  // it.
  const tap = async (what: Parameters<typeof game.tap>[0]) => {
    await game.tap(what);
    await game.run(400);
  };
  return { game, tap, page: game.find(HeroUpgradeQualityTabView)! };
}

test('filled slots and a skill that is slid to give the hero his next colour, and he stays', async () => {
  const { game, tap, page } = await openStep();
  const hero = HeroManager.getInstance().getOneHeroInfoMsg(ZHAO_YUN)!;
  const { fight } = hero;
  expect(MainCityManager.getInstance().getMapRedBubble(MainCityMapId.UPGRADE_QUALITY_SCHOOL)).toBe(1);
  // The slots are still empty, so the button must answer with the request to put in all materials.
  await tap(page.gBtnUpgrade);
  expect(game.texts()).toContain('请先放入全部升品材料');

  for (let slot = 0; slot < 5; slot++) {
    // Slot 0 takes the hero, who is picked by his name. Slots 1 to 4 are filled by the one-key
    // button.
    await tap(Reflect.get(page, `gMaterialGrid${slot}`));
    await tap(slot ? '一键选择' : '赵云');
    await tap('确定');
  }
  await tap(page.gBtnUpgrade);
  await game.drag({ x: 420, y: 480 }, { x: 260, y: 480 });
  await game.run(400);
  await tap(game.find(HeroUpgradeQualitySkillSelectPanel)!.gBtnOk);
  await game.run(1000);
  const quality = HeroUpgradeQualityManager.getInstance();
  const { selectSkillId, selectStep } = quality;
  // A skill other than the stored one is set, so that the question on the screen is about a choice
  // that is about to change.
  quality.selectSkillId = selectStep!.skillList.find(([id]) => id !== selectSkillId)![0];
  await tap(page.gBtnUpgrade);
  // The skill that the player has chosen last arrives while he reads the question about another one.
  quality.selectSkillId = selectSkillId;
  await tap('确定');
  // The first confirmation was for the replaced skill, so nothing may have been sent. The second
  // one lets the step go through.
  expect(game.server.sentOf(C_HERO_UPGRADE_QUALITY)).toHaveLength(0);
  await tap('确定');

  // `hero` was fetched before the step, so these checks also need the update to reach that same
  // object.
  expect([hero.quality, hero.dyncSkills]).toEqual([ColorType.GOLDEN, [7616]]);
  expect(hero.fight).toBeGreaterThan(fight);
  expect(BagManager.getInstance().getPropCountByTid(cardOf(ZHAO_YUN))).toBe(2);
  expect(HeroUpgradeQualityManager.getInstance().checkHeroHasUpgradeQualityConfig(hero)).toBe(false);
});

test('a skill that is still in flight is not stored for another step', async () => {
  const { game, tap, page } = await openStep();
  await tap(page.gGroupSkill);
  // Here `game.tap` is used with a shorter run of 200, so that the next hero is tapped while the
  // chosen skill is still under way.
  await game.tap('选择');
  await game.run(200);
  await game.tap('关羽');
  await game.run(1500);
  const { selectStep, selectSkillId } = HeroUpgradeQualityManager.getInstance();
  // The step now belongs to hero 2002, and 0 shows that the late skill of hero 2010 wasn't stored
  // for it.
  expect([selectStep?.heroId, selectSkillId]).toEqual([2002, 0]);
});

test('a hero whose new quality comes late is not left on the step that he has taken', async () => {
  const { game } = await openStep();
  const { server } = game;
  // `Object.assign` changes the server's own record and returns it, so the server's state and the
  // message agree on the new quality.
  tellHero(server, Object.assign(server.state(Heroes).owned.get(ZHAO_YUN)!, { quality: ColorType.GOLDEN }));
  await game.run(100);
  expect(HeroUpgradeQualityManager.getInstance().selectStep?.heroId).not.toBe(ZHAO_YUN);
});
