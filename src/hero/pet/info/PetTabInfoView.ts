/*
 * Shows the first pet of the data it gets: its kind, aptitude, stars and skill. The skill id is
 * kept from the latest pet, so that a tap on the icon opens the shared skill tips for the same
 * skill.
 */
import type { Image } from '#core/picture/Image';
import { PopTabView } from '#ui/base/PopTabView';
import type { Label } from '#ui/text/Label';
import { HeroUtil } from '../../own/HeroUtil';
import { MOST_PET_STARS, type PetStars } from '../cells/PetStars';
import { PetVo } from '../PetVo';
import { PetSkillTips } from './PetSkillTips';
import { describePetSkill } from './petSkill';

/** The page with a pet's kind and its skill. */
export class PetTabInfoView extends PopTabView {
  gTxtKind: Label;
  gImgAptitude: Image;
  gStars: PetStars;
  gIcon: Image;
  gNameTxt: Label;
  gTypeTxt: Label;
  gLevelTxt: Label;
  gDescTxt: Label;
  private skillId = 0;

  constructor() {
    super('skins.petTabInfoViewSkin');
    this.onTap(this.gIcon, this.showSkillTips);
  }

  override show(data: unknown): void {
    const pet = Array.isArray(data) ? data[0] : null;
    // Data that is not an array with a PetVo in front leaves the page as it was.
    if (!(pet instanceof PetVo)) return;
    this.skillId = pet.skillId;
    this.gTxtKind.text = pet.tips;
    this.gImgAptitude.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(pet.quality);
    // The row is capped, so a pet with more stars than MOST_PET_STARS shows just that many.
    this.gStars.show(Math.min(MOST_PET_STARS, pet.star));
    describePetSkill(this, pet.skillId);
  }

  private showSkillTips(): void {
    const tips = PetSkillTips.getInstance();
    tips.show(this.skillId, this, 0, 0);
    tips.bottom = this.gIcon.y - 10;
  }
}
