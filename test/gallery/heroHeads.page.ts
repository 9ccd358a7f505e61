/*
 * Furnishes the game, gives the player three heroes, and puts samples of the heads on the stage at
 * fixed places. Some samples take a hero's id, others a record from HeroManager or a plain object.
 * The records and the answer about armies are therefore set before the first sample is filled.
 */
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { ComSelectHeroItem } from '#hero/head/ComSelectHeroItem';
import { HeroHeadBaseView } from '#hero/head/HeroHeadBaseView';
import { HeroHeadStarView } from '#hero/head/HeroHeadStarView';
import { HeroHeadViewII } from '#hero/head/HeroHeadViewII';
import { HeroMiniHeadItem } from '#hero/head/HeroMiniHeadItem';
import { HeroSayItemView } from '#hero/head/HeroSayItemView';
import { HeroSkillHead } from '#hero/head/HeroSkillHead';
import { HeroUpgradeStageHeadView } from '#hero/head/HeroUpgradeStageHeadView';
import { HeroUpgradeStagePreviewItem } from '#hero/head/HeroUpgradeStagePreviewItem';
import { SelectHeroItemView } from '#hero/head/SelectHeroItemView';
import { HeroManager } from '#hero/own/HeroManager';
import { armiesOfHeroes } from '#hero/own/questions';
import { furnish } from '#test/game/furnish';
import { ownHeroes } from '#test/game/heroRecords';

/** The heads, cards and rows in which windows show a hero. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const heroes = HeroManager.getInstance();
  const top = heroes.getHeroStarMaxLvByQuality(7);
  // The records that getOneHeroInfoMsg reads back below. Heroes 2001 and 4006, which are also
  // shown, are not among them.
  ownHeroes([
    { heroId: 2003, star: top, level: 120 },
    { heroId: 3010, star: 18, level: 24, stage: 1 },
    { heroId: 4013 },
  ]);
  // Replaces the answer for all heroes: 2003 is in army 3, any other hero in 101.
  armiesOfHeroes.armyOf = (heroId) => (heroId === 2003 ? 3 : 101);
  // Returns the object with its own type, so that a sample can be filled in the same expression
  // that places it.
  const place = <T extends DisplayObject>(object: T, x: number, y: number): T => {
    object.position.set(x, y);
    return stage.addChild(object);
  };
  // Added before the samples, so it lies beneath them.
  Object.assign(place(new Rect(), 0, 0), { width: 640, height: 1136, color: 0x2c231d });

  Object.assign(place(new HeroHeadStarView(), 0, 16), { heroId: 2003, isShowLv: true, isShowFight: true });
  Object.assign(place(new HeroHeadBaseView(), 150, 16), { heroId: 3010, isShowLv: true });
  Object.assign(place(new HeroHeadBaseView(), 308, 16), { heroId: 2001, isItemProgressVisible: true });
  place(new HeroSkillHead(), 466, 16).heroId = 1001;
  Object.assign(place(new HeroUpgradeStageHeadView(), 0, 210), { heroId: 3010, showStage: 3 });
  place(new HeroHeadViewII(), 200, 230).heroId = 3010;
  place(new HeroHeadViewII(), 310, 230).heroId = 4006;
  // This head gets all its data from here and needs no record of the player's.
  const scouted = { heroId: 2002, headpic: 2002, name: '关羽', lv: 42, quality: 6, heroType: 2 };
  place(new HeroMiniHeadItem(), 450, 220).setData({ ...scouted, soldiers: 1200, maxSoldiers: 3000 });

  place(new ComSelectHeroItem(), 30, 410).data = heroes.getOneHeroInfoMsg(2003);
  place(new SelectHeroItemView(), 232, 410).data = heroes.getOneHeroInfoMsg(3010);
  const fallen = place(new ComSelectHeroItem(), 434, 410);
  fallen.data = heroes.getOneHeroInfoMsg(4013);
  // Switched on after the data is set, so these values have the last word over what the setter
  // did. The bar stands at 1 of 4.
  fallen.gDeathImg.visible = true;
  fallen.gHpProgress.visible = true;
  fallen.gHpProgress.setValue(1, 4);

  // Stages 1 and 2 of the same hero, one below the other: at = 0 gives y 690, at = 1 gives y 814.
  for (const at of [0, 1]) place(new HeroUpgradeStagePreviewItem(), 50, 690 + 124 * at).setData(3010, at + 1);
  place(new HeroSayItemView(), 152, 960).showView([7100031]);
}
