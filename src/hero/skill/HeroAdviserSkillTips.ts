/*
 * Looks up an adviser skill and shows its icon, name and description inside the caller's view,
 * using the filling and placing inherited from `IconTips` and `InlineTips`.
 */
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HeroManager } from '../own/HeroManager';
import { IconTips } from './IconTips';

/** The tips of an adviser skill. They are 552 wide. */
export class HeroAdviserSkillTips extends IconTips {
  constructor() {
    super('skins.heroAdviserSkillTips');
  }

  static getInstance(): HeroAdviserSkillTips {
    return single(HeroAdviserSkillTips);
  }

  show(adviserSkillId: number, parent: DisplayObject, x = 0, y = 0, closeOnStageTouch = true): void {
    const skill = HeroManager.getInstance().getArmyAdviserSkillConfig(adviserSkillId);
    // An unknown id changes nothing, so tips that are already open keep their earlier skill.
    if (!skill) return;
    this.fill(skill);
    this.showIn(parent, x, y, closeOnStageTouch);
  }
}
