/*
 * Shows a pet's face, name, power and skill in one shared panel. Each call overwrites what the
 * previous pet left and opens the panel on the stage last, because its size follows from the
 * description.
 */
import { LayerManager } from '#core/app/LayerManager';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Label } from '#ui/text/Label';
import { bottomOf, SkillTipsPanel } from '../../skill/SkillTipsPanel';
import type { PetFace } from '../cells/PetFace';
import type { PetVo } from '../PetVo';
import { TEXT_FIGHT } from '../texts';
import { describePetSkill } from './petSkill';

const FOOT = 22;

function getQBgName(quality: number): string {
  // Red and everything above it share one background. A lower quality that is neither orange nor
  // purple gets the blue one, so there is a name for every value.
  if (quality >= ColorType.RED) return 'combg_1_red';
  if (quality === ColorType.ORANGE) return 'combg_1_orang';
  return quality === ColorType.PURPLE ? 'combg_1_pruple' : 'combg_1_blue';
}

/** The tips with a pet's power and skills. They open when a finger rests on the pet. */
export class PetTips extends SkillTipsPanel {
  gImgQuality: Image;
  gFace: PetFace;
  gTxtPetName: Label;
  gTxtFight: Label;

  constructor() {
    super('skins.petTipsSkin');
  }

  static getInstance(): PetTips {
    return single(PetTips);
  }

  show(pet: PetVo, _x: number, y: number): void {
    this.gImgQuality.loadByURL(UrlManager.getPetTipsBg(getQBgName(pet.quality)));
    // The petId serves as the headpic, so two pets of one kind get the same picture.
    this.gFace.show({ quality: pet.quality, star: pet.star, headpic: pet.petId });
    this.gTxtPetName.htmlText = pet.colorName;
    this.gTxtFight.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, pet.fight);
    describePetSkill(this, pet.skillId);
    this.openAt(LayerManager.stage, y, bottomOf(this.gDescTxt) + FOOT);
  }
}
