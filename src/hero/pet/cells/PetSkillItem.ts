/*
 * Shows a pet's skill in a cell that hides itself when there is none; `showLv` switches the level
 * on or off apart from the data.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroSkillConfigVo } from '../../config/configs';

/** The icon of a pet's skill, with its name and level. */
export class PetSkillItem extends BaseContainer {
  gIcon: Image;
  gTxtName: Label;
  gGroupLevel: Group;
  gTxtLevel: Label;
  skill: HeroSkillConfigVo | null = null;

  constructor() {
    super('skins.petSkillItem');
  }

  get isActivated(): boolean {
    return !!this.skill;
  }

  setData(skill: HeroSkillConfigVo | null): void {
    this.skill = skill;
    this.visible = !!skill;
    // The icon and texts keep the last skill's content, which is unseen while the cell is hidden.
    if (!skill) return;
    this.gIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    this.gTxtName.text = skill.name;
    // A level of 0 is shown as 1.
    this.gTxtLevel.text = `${Math.max(1, skill.level)}`;
  }

  showLv(shown: boolean): void {
    this.gGroupLevel.visible = shown;
  }
}
