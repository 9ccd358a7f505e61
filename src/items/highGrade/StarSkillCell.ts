/*
 * Shows a skill's icon, level and name, or the stars it takes while it is locked. `show` stores
 * the id and the lock state, which a later tap passes to the shared tips panel.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { ShownSkill } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { HighGradeEquipSkillTips } from './HighGradeEquipSkillTips';

const TEXT_LOCKED = 994188;

export class StarSkillCell extends BaseContainer {
  gIcon: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  private skillId: number;
  private isUnlocked: boolean;

  constructor() {
    super('skins.starSkillCell');
    this.onTap(this, this.showTips);
  }

  show([needed, skillId]: ShownSkill, stars: number): void {
    const skill = HighGradeEquipManager.getInstance().getSkillConfigVo(skillId);
    // Set both ways, as the page fills the same cell again and may have hidden it before.
    this.visible = skill !== null;
    if (!skill) return;
    this.skillId = skillId;
    // With 2 needed, one star leaves the icon grey and the name replaced; two stars unlock it.
    this.isUnlocked = needed <= stars;
    this.gIcon.source = skill.iconSource;
    this.gIcon.filters = this.isUnlocked ? null : [ColorUtil.GRAY_FILTER];
    this.gTxtLevel.text = `${skill.skillLevel}`;
    this.gTxtName.text = this.isUnlocked ? skill.name : LanguageUtil.getLanguage(TEXT_LOCKED, needed);
    this.gTxtName.textColor = this.isUnlocked ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM;
  }

  private showTips(): void {
    const tips = HighGradeEquipSkillTips.getInstance();
    tips.show(this.skillId, this, 0, 0, this.isUnlocked);
    tips.bottom = -8;
  }
}
