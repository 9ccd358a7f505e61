/*
 * Shows one pet place beside the battlefield. `setData` stores the place and the pet and draws the
 * face and the countdown, while a lock hides these two but keeps the record, so that unlocking can
 * draw it again.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { PetFace } from './PetFace';

interface FightPetLooks {
  readonly quality: number;
  readonly star: number;
  readonly petModelId: number;
  /** The number of rounds until the pet uses its skill again. */
  readonly countDownNum: number;
}

/** A cell for a pet beside the battlefield. */
export class PetFightItem extends BaseContainer {
  gImgLock: Image;
  gFace: PetFace;
  gGroupCountDown: Group;
  gTxtCountDown: Label;
  pos = 0;
  isLock = false;
  petVo: FightPetLooks | null = null;

  constructor() {
    super('skins.PetFightItem');
  }

  setData(pos: number, pet: FightPetLooks | null): void {
    this.pos = pos;
    this.petVo = pet;
    this.gImgLock.visible = this.isLock;
    // `petModelId` serves as the number of the head picture.
    this.gFace.show(pet && !this.isLock ? { quality: pet.quality, star: pet.star, headpic: pet.petModelId } : null);
    this.updateCountDownView();
  }

  /**
   * Without `redraw` only the flag changes, and the cell looks the same until the next drawing.
   */
  setIsLock(lock: boolean, redraw = false): void {
    this.isLock = lock;
    if (redraw) this.setData(this.pos, this.petVo);
  }

  updateCountDownView(): void {
    const rounds = this.isLock ? 0 : (this.petVo?.countDownNum ?? 0);
    this.gGroupCountDown.visible = rounds > 0;
    this.gTxtCountDown.text = `${rounds}`;
  }
}
