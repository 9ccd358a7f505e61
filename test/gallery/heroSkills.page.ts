/*
 * Shows icons of skills in a row at the top and five kinds of tips below them, all on the pop
 * layer. The skills come from the configuration of one hero, and the adviser's skill from the
 * first entry of its map. The tips are opened one after another at different heights, and their
 * dark grounds are hidden at the end.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { AttMsgVo } from '#hero/att/messages';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroAdviserSkillIcon } from '#hero/skill/HeroAdviserSkillIcon';
import { HeroAdviserSkillTips } from '#hero/skill/HeroAdviserSkillTips';
import { HeroInfoSkillItem } from '#hero/skill/HeroInfoSkillItem';
import { HeroProertyTips } from '#hero/skill/HeroProertyTips';
import { HeroSkillIcon } from '#hero/skill/HeroSkillIcon';
import { HeroSkillTips } from '#hero/skill/HeroSkillTips';
import { HeroSkillTips2 } from '#hero/skill/HeroSkillTips2';
import { HeroSkillTips3 } from '#hero/skill/HeroSkillTips3';
import { HeroUpgradeStarSkillItem } from '#hero/skill/HeroUpgradeStarSkillItem';
import { furnish } from '#test/game/furnish';

/**
 * The hero must have at least one skill in the configuration, as the page reads its skillList.
 */
const HERO = 2003;

/** The icons of skills, and all their tips at once. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const heroes = HeroManager.getInstance();
  const layer = LayerManager.popLayer;
  // Adds to the pop layer, not to the stage, so the icons share a parent with the tips that are
  // shown on that layer.
  const place = <T extends DisplayObject>(object: T, x: number, y: number): T => {
    object.position.set(x, y);
    return layer.addChild(object);
  };
  // With no configuration the list is empty and first is undefined; reading first.skillId below
  // would then throw.
  const [first, second] = heroes.getHeroConfigData(HERO)?.skillList ?? [];
  const [adviser] = heroes.getArmyAdviserSkillConfigMap().keys();

  place(HeroInfoSkillItem.getItem(), 12, 14).setData(first, second);
  place(new HeroUpgradeStarSkillItem(), 135, 14).setData(first, 0);
  place(new HeroUpgradeStarSkillItem(), 250, 14).setData(second, 0);
  // The same skill twice, active and inactive, to compare the two looks.
  Object.assign(place(HeroAdviserSkillIcon.getSkillIcon(), 365, 24), { adviserSkillId: adviser, isActive: true });
  Object.assign(place(HeroAdviserSkillIcon.getSkillIcon(), 455, 24), { adviserSkillId: adviser, isActive: false });
  Object.assign(place(HeroSkillIcon.getSkillIcon(), 548, 18), { skillId: 1, selected: true });

  HeroSkillTips.getInstance().show(first.skillId, layer, 0, 134, HERO, true, true);
  HeroSkillTips3.getInstance().show(first, second, 0, layer, 0, 420);
  HeroSkillTips2.getInstance().show(first.skillId, layer, 100, 684);
  HeroAdviserSkillTips.getInstance().show(adviser, layer, 44, 824);
  const attributes = new HeroProertyTips();
  attributes.open();
  // Three attributes of types 1, 2 and 3 with the values 150, 300 and 450.
  attributes.updatePropertys(
    [1, 2, 3].map((type) => {
      const attribute = new AttMsgVo();
      attribute.type.value = type;
      attribute.value = type * 150;
      return attribute;
    }),
  );
  attributes.y = 946;
  // Must come after the tips are opened. A ground that stayed visible would lie over the tips and
  // icons that were added before it.
  for (const tips of [HeroSkillTips.getInstance(), HeroSkillTips3.getInstance(), attributes])
    tips.gBgMask.visible = false;
}
