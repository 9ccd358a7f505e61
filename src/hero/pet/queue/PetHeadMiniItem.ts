/*
 * Shows a pet's face and coloured name, and takes no pet while it is locked. The visibility of the
 * lock image is the only record of the lock, and setData reads it before it accepts a pet.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { PetFace } from '../cells/PetFace';
import type { PetVo } from '../PetVo';

/** One of the four places in the window that arranges pets. The window handles its touches. */
export class PetHeadMiniItem extends BaseContainer {
  gImgLock: Image;
  gFace: PetFace;
  gTxtName: Label;
  pos = 0;
  petVo: PetVo | null = null;

  constructor() {
    super('skins.petHeadMiniItemSkin');
  }

  get sid(): number {
    return this.petVo?.sId ?? 0;
  }

  get isLock(): boolean {
    return this.gImgLock.visible;
  }

  set isLock(value: boolean) {
    this.gImgLock.visible = value;
    // Locking drops the pet but keeps the position. Unlocking brings no pet back, so a setData
    // call must follow.
    if (value) this.setData(this.pos, null);
  }

  setData(pos: number, pet: PetVo | null): void {
    this.pos = pos;
    this.petVo = this.isLock ? null : pet;
    this.gFace.show(this.petVo);
    this.gTxtName.htmlText = this.petVo?.colorName ?? '';
  }
}
