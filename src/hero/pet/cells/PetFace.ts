/*
 * Draws a small pet from its quality, its star and an optional head picture; `null` hides the
 * whole cell.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MOST_PET_STARS, type PetStars } from './PetStars';

interface PetLooks {
  readonly quality: number;
  readonly star: number;
  readonly headpic?: number;
}

/** A pet in the size of an item's cell: its head in a frame, with its stars. */
export class PetFace extends BaseContainer {
  gImgFrame: Image;
  gImgHead: Image;
  gStars: PetStars;

  constructor() {
    super('skins.petFace');
  }

  show(pet: PetLooks | null): void {
    this.visible = !!pet;
    if (!pet) return;
    const stars = Math.min(MOST_PET_STARS, pet.star);
    this.gImgFrame.source = `skin_equip_frame_json.skin_equip_frame_${pet.quality}_png`;
    // Without a picture the head is reset, or a reused cell would keep the last pet's head.
    if (pet.headpic) this.gImgHead.loadByURL(UrlManager.getPetSmallPic(pet.headpic));
    else this.gImgHead.reset();
    this.gStars.show(stars);
    // With a pitch and size of 24, three stars take 72, so in a cell 100 wide they begin at 14.
    this.gStars.x = (this.width - (stars - 1) * this.gStars.pitch - this.gStars.starSize) / 2;
  }
}
