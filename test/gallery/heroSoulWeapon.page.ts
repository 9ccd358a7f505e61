/*
 * Opens the hero's window for hero 2003, who has a soul weapon of level 3. The level of the city,
 * the replaced answers and the hero's record are set first, because the window is built from them.
 */
import type { Stage } from '#engine/display/Stage';
import { HeroInfoPanel } from '#hero/info/HeroInfoPanel';
import { heroWindowQuestions } from '#hero/info/questions';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroInfoMsgVo } from '#hero/own/records';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';

/** The hero's window with the slot that waits for soul weapons. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 50;
  // Both functions ignore their arguments: the feature counts as present for everyone, and the
  // icon is the same for every hero.
  Object.assign(heroWindowQuestions, { hasSoulWeapons: () => true, soulWeaponIconOf: () => 115106 });
  const record = { heroId: 2003, level: 140, star: 72, quality: 7, soulWeaponLvl: 3, fight: 90_000 };
  HeroManager.getInstance().updateHeroDictMsgVo([make(HeroInfoMsgVo, record)]);
  new HeroInfoPanel().showPanel(0, [2003]);
}
