/*
 * Lets the player mark pets and hands the marked ones to the release preview. `refresh` builds a
 * candidate for each pet from the manager's list and carries earlier choices over by `sId`.
 * `toggle` then alters these objects in place, and the chosen ids are always derived from them, so
 * there is no second list to keep in step.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import type { PetFace } from '../../pet/cells/PetFace';
import { DIMMED } from '../../pet/cells/PetHeadItem';
import type { PetVo } from '../../pet/PetVo';
import { PetReleaseManager } from './PetReleaseManager';

const TEXT_COUNTS = 7611060;
const TEXT_CHOOSE_FIRST = 7611061;
const TEXT_IN_ARMY = 7611062;
const TEXT_NONE = 7611002;

/**
 * Joins a pet with its state on this page. The lock is settled when the object is made; the choice
 * changes with taps.
 */
interface Candidate {
  readonly pet: PetVo;
  readonly isLocked: boolean;
  isChosen: boolean;
}

class PetReleaseItem extends BaseItemRenderer<Candidate> {
  gFace: PetFace;
  gTxtName: Label;
  gImgLock: Image;
  gImgChosen: Image;

  constructor() {
    super('skins.petReleaseItem');
  }

  protected override drawRow(candidate: Candidate): void {
    const { pet, isLocked, isChosen } = candidate;
    this.gFace.show(pet);
    // Locked and chosen pets are dimmed alike; the two images below tell them apart.
    this.gFace.tint = isLocked || isChosen ? DIMMED : 0xffffff;
    this.gTxtName.htmlText = pet.colorName;
    this.gImgLock.visible = isLocked;
    this.gImgChosen.visible = isChosen;
  }
}

/** The page on which the player chooses the pets to release. */
export class PetReleaseTabView extends PopTabView {
  gTxtCounts: Label;
  gBtnRelease: SimpleButton;
  private readonly gList = this.addChild(new LumScroller(PetReleaseItem, 590, 0, 4, 10, 7, 8));
  private readonly release = PetReleaseManager.getInstance();
  private candidates: Candidate[] = [];

  constructor() {
    super('skins.petReleaseTabView');
    this.gList.setOrientation('rows', 5);
    this.gList.anchors = { left: 25, top: 200, bottom: 185 };
    this.onTap(this.gBtnRelease, this.preview);
  }

  override active(): void {
    super.active();
    for (const news of [EventName.PET_RELEASE_SUCCESS, EventName.PET_LIST_UPDATE, EventName.PET_ADD, EventName.PET_DEL])
      this.listen(news, this.refresh);
    // Must come before `refresh`, which would otherwise carry the choices of the last visit over.
    this.candidates = [];
    this.listen(this.gList, LumScroller.ITEM_SELECTED, ({ data }) => this.toggle(Number(data)));
    this.refresh();
  }

  private get chosenIds(): number[] {
    // Filtered anew at each read, in the order of the list.
    return this.candidates.filter(({ isChosen }) => isChosen).map(({ pet }) => pet.sId);
  }

  private refresh(): void {
    // Takes the old choice before `candidates` is replaced. If 11 and 12 were chosen and 12 is
    // gone, 11 stays chosen.
    const { release, chosenIds } = this;
    // This call renews the record of army pets that `isEmbattle` reads just below, so it has to
    // come first. A pet that has joined an army since then loses its mark.
    this.candidates = release.getPetReleaseList().map((pet) => {
      const isLocked = release.isEmbattle(pet.sId);
      return { pet, isLocked, isChosen: !isLocked && chosenIds.includes(pet.sId) };
    });
    this.gList.updateData(this.candidates);
    this.updateCounts();
    BeautyTipsManager.showIfNone(this, this.candidates.length, TEXT_NONE);
  }

  private updateCounts(): void {
    this.gTxtCounts.htmlText = LanguageUtil.getLanguage(
      TEXT_COUNTS,
      this.candidates.length,
      this.release.maxPetNum,
      this.chosenIds.length,
    );
  }

  private toggle(index: number): void {
    const candidate = this.candidates[index];
    // Together with the check in `refresh`, this keeps locked pets out of the chosen ids.
    if (candidate.isLocked) Message.say(TEXT_IN_ARMY);
    else candidate.isChosen = !candidate.isChosen;
    // The object was changed in place, so the list has to be told which row to draw again.
    this.gList.updateItem(index);
    this.updateCounts();
  }

  private preview(): void {
    // The event carries a new array, so later taps on this page don't alter what the preview
    // received.
    if (this.chosenIds.length) this.appDispatcher(EventName.OPEN_PET_RELEASE_PREVIEW_PANEL, this.chosenIds);
    else Message.say(TEXT_CHOOSE_FIRST);
  }
}
