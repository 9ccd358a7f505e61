/*
 * Shows the texts and icon of one pet skill in a shared tips panel, filled first and then opened
 * to fit its description.
 */
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { bottomOf, SkillTipsPanel } from '../../skill/SkillTipsPanel';
import { describePetSkill } from './petSkill';

const FOOT = 22;

export class PetSkillTips extends SkillTipsPanel {
  constructor() {
    super('skins.petSkillTipsSkin');
  }

  static getInstance(): PetSkillTips {
    return single(PetSkillTips);
  }

  show(skillId: number, view: DisplayObject, _x: number, y: number): void {
    describePetSkill(this, skillId);
    // The description must have its text by now, since its bottom edge is measured here.
    this.openAt(view, y, bottomOf(this.gDescTxt) + FOOT);
  }
}
