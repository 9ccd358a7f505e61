/*
 * Shows the one or two skills that belong to the star a step leads to, inside the common step
 * window. The two skill items are built once and refilled for each record, while the base class
 * handles costs, request and effect and then opens the panel from `result`.
 */
import type { Image } from '#core/picture/Image';
import { single } from '#engine/base/single';
import { type HeroStarConfigVo, StarStatus } from '../../config/growth';
import { HeroSkillTips } from '../../skill/HeroSkillTips';
import { HeroUpgradeStarSkillItem } from '../../skill/HeroUpgradeStarSkillItem';
import { HeroUpgradeStageSuccessPanel2 } from './results';
import { StarStepPanel } from './StarStepPanel';

const TITLE = 239;

/**
 * The window of the star steps that raise a skill (`StarStatus.STAGE`). They have nothing to do with the hero's
 * `stage`.
 */
export class HeroUpgradeStagePanel extends StarStepPanel {
  gImgSkillArrow: Image;
  protected readonly statuses = [StarStatus.STAGE];
  private gSkills: HeroUpgradeStarSkillItem[];

  constructor() {
    super('skins.heroUpgradeStagePanel');
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): HeroUpgradeStagePanel {
    return single(HeroUpgradeStagePanel);
  }

  protected override configUI(): void {
    super.configUI();
    this.gSkills = [138, 354].map((x) => {
      const item = this.gGroupSkill.addChild(new HeroUpgradeStarSkillItem());
      item.scale.set(1);
      item.position.set(x, 6);
      // The id is read at the tap, because the same item shows other skills for other heroes.
      this.onTap(item, () => HeroSkillTips.getInstance().show(item.getSkillId(), this, 0, 440));
      return item;
    });
  }

  protected showSkill(to: HeroStarConfigVo): void {
    const { heroId, value } = this.gRecord;
    // A hero without an entry at this star gets 0 twice. An id of 0 means no skill, and its item
    // is given null.
    const { skill1 = 0, skill2 = 0 } = to.skill[heroId] ?? {};
    [skill1, skill2].forEach((skillId, at) => {
      this.gSkills[at].setData(skillId > 0 ? { skillId, limit: 0, limitDesc: '' } : null, value);
    });
    this.gImgSkillArrow.visible = skill2 > 0;
    // A single skill stands at 246, midway between 138 and 354.
    this.gSkills[0].x = skill2 > 0 ? 138 : 246;
  }

  protected get result(): HeroUpgradeStageSuccessPanel2 {
    return HeroUpgradeStageSuccessPanel2.getInstance();
  }
}
