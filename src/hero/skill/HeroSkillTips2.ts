import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HeroManager } from '../own/HeroManager';
import { IconTips } from './IconTips';

/** The tips of a skill with its name and description only. They are 440 wide. */
export class HeroSkillTips2 extends IconTips {
  constructor() {
    super('skins.heroSkillTips2');
  }

  static getInstance(): HeroSkillTips2 {
    return single(HeroSkillTips2);
  }

  show(skillId: number, parent: DisplayObject, x = 0, y = 0): void {
    const skill = HeroManager.getInstance().getHeroSkillConfigVo(skillId);
    if (!skill) return;
    this.fill(skill);
    this.showIn(parent, x, y, true);
  }
}
