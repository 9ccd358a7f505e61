/*
 * Compares an owned pet with its next star and sends the request to raise it. The page looks up
 * the configuration for star + 1 and then either fills the comparison and the costs or shows the
 * text for a full pet. The button works on the pet that was shown last, and the manager has to
 * agree before anything is sent.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { PetStars } from '../cells/PetStars';
import { M_PET_UP_STAR } from '../messages';
import { PetManager } from '../PetManager';
import { PetVo } from '../PetVo';
import { TEXT_FIGHT } from '../texts';
import { skillOfPet } from './petSkill';

const STARS = { pitch: 32, room: 192 };

function showStars(row: PetStars, count: number): void {
  // Stars move closer together when the row would outgrow its room: 6 stars keep the pitch of 32,
  // while 8 stars get 192 / 8 = 24. A count of 0 divides to Infinity, so the pitch stays 32.
  row.pitch = Math.min(STARS.pitch, STARS.room / count);
  row.show(count);
}

/** The page with the next star of an owned pet: what it gives and what it costs. */
export class PetTabStarView extends PopTabView {
  gGroupNext: Group;
  gStarsNow: PetStars;
  gStarsNext: PetStars;
  gTxtFightNow: Label;
  gTxtFightNext: Label;
  gTxtSkill: Label;
  gCosts: CostRow;
  gBtnUp: SimpleButton;
  gTxtFull: Label;
  private pet: PetVo | null = null;

  constructor() {
    super('skins.petTabStarView');
    this.onTap(this.gBtnUp, this.raise);
  }

  override show(data: unknown): void {
    const pet = Array.isArray(data) ? data[0] : null;
    if (!(pet instanceof PetVo)) return;
    this.pet = pet;
    const pets = PetManager.getInstance();
    const { starConf } = pet;
    const next = pets.getPetUpStarConfByIdAndStar(pet.petId, pet.star + 1);
    // Both configurations are needed. If either is missing, the comparison is hidden and the full
    // text takes its place.
    this.gGroupNext.visible = !!starConf && !!next;
    this.gTxtFull.visible = !this.gGroupNext.visible;
    if (!starConf || !next) return;
    showStars(this.gStarsNow, pet.star);
    showStars(this.gStarsNext, next.star);
    this.gTxtFightNow.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, pet.fight);
    this.gTxtFightNext.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, next.fight);
    const skill = skillOfPet(next.skillIdList[0]);
    this.gTxtSkill.htmlText = skill
      ? `${HtmlUtil.color(`${skill.name} Lv.${skill.level}`, ColorUtil.YELLOW_STR)}　${skill.skillDes}`
      : '';
    // This is set before the costs are shown, so that the row can ask the manager how much is
    // available for this star.
    this.gCosts.countOwned = (tid) => pets.availableFor(starConf, tid);
    this.gCosts.show(pet.itemConst);
  }

  private raise(): void {
    const { pet } = this;
    if (!pet || !PetManager.getInstance().checkPetCanUpStar(pet.starConf, true)) return;
    // The request names the owned pet by sId, because several owned pets can share a petId.
    attempt(EventName.SEND_PET_UP_STAR, pet.sId).until(M_PET_UP_STAR);
  }
}
