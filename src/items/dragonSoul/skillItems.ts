/*
 * Draws a soul's skill in the skinned items that present it. A soul skill config supplies the
 * rarity, while the name, icon and description come from the hero skill to which it points. The
 * item's setter looks up the config by id and lets `showSkill` fill the shared parts.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Scroller } from '#engine/list/Scroller';
import type { HeroSkillConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { DragonSoulSkillConfigVo } from './configs';
import { DragonSoulManager } from './DragonSoulManager';

interface SkillFace {
  readonly gImgIcon: Image;
  readonly gImgRarity: Image;
  readonly gTxtName: Label;
}

/** Shows a soul skill's icon, rarity and name, and returns the hero skill from which they come. */
export function showSkill(face: SkillFace, config: DragonSoulSkillConfigVo | null): HeroSkillConfigVo | null {
  // The first entry of `skillList` alone decides what is shown; a null config stays null and
  // blanks the face.
  const skill = config && HeroManager.getInstance().getHeroSkillConfigVo(config.skillList[0]);
  const rarity = config?.rarityType ?? 0;
  // Rarity 3 gives `skill_rarity_3`, while 1, 0 or no config shows no badge.
  face.gImgRarity.source = rarity > 1 ? `dragonSoul_json.skill_rarity_${rarity}_png` : null;
  face.gTxtName.text = skill?.name ?? '';
  if (skill) face.gImgIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
  else face.gImgIcon.source = null;
  return skill;
}

/** A soul's skill with its description. Without a skill it is hidden. */
export class DragonSoulSkillItem extends BaseContainer {
  gImgIcon: Image;
  gImgRarity: Image;
  gTxtName: Label;
  gTxtDesc: Label;
  /**
   * Optional, so `isNew` does nothing in a skin that lacks it.
   */
  gImgNew?: Image;
  gScroller: Scroller;

  constructor(skin = 'skins.dragonSoulSkillItem') {
    super(skin);
  }

  set dragonSoulSkillId(id: number | undefined) {
    // An id of 0 hides the item as `undefined` does, and the old content stays beneath.
    this.visible = !!id;
    if (!id) return;
    this.gTxtDesc.htmlText = showSkill(this, DragonSoulManager.getInstance().getSkillConfigVo(id))?.skillDes ?? '';
    // A scroll still in motion could otherwise carry the new text away from the top.
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
  }

  set isNew(isNew: boolean) {
    if (this.gImgNew) this.gImgNew.visible = isNew;
  }
}

export class DragonSoulQuenchSkillItem extends DragonSoulSkillItem {}

export class DragonSoulRebuildSkillItem extends DragonSoulSkillItem {}

export class DragonSoulTipsSkillItem extends DragonSoulSkillItem {
  constructor() {
    super('skins.dragonSoulTipsSkillItem');
  }
}
