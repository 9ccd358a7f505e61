/*
 * Shows one skill's icon and name for the carousel, which sets the id, the position, the scale and
 * whether the name is visible. It takes no touches itself.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';

/** A skill in the carousel. Its position is the middle of its icon. */
export class HeroUpgradeQualitySkillSelectItem extends BaseContainer {
  icon: Image;
  gTxtName: Label;

  constructor() {
    super('skins.heroUpgradeQualitySkillSelectItem');
    this.touchEnabled = false;
    this.touchChildren = false;
    // Position and scale refer to this point, so the item grows evenly around its icon.
    this.pivot.set(48, 48);
  }

  set skillId(id: number) {
    const skill = HeroManager.getInstance().getHeroSkillConfigVo(id);
    // An unknown id leaves the previous icon and name in place.
    if (!skill) return;
    this.icon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    this.gTxtName.text = skill.name;
  }

  set nameVisible(value: boolean) {
    this.gTxtName.visible = value;
  }
}
