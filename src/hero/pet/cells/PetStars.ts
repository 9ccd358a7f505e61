import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';

export const MOST_PET_STARS = 5;

/** A row of stars. It begins at its own position, and isn't centred there. */
export class PetStars extends Container {
  pitch = 24;
  starSize = 24;
  /** Whether missing stars are shown as dark ones. */
  withPlaces = false;
  private readonly stars: Image[] = [];

  show(count: number): void {
    const { stars } = this;
    const shown = this.withPlaces ? Math.max(MOST_PET_STARS, count) : count;
    while (stars.length < shown) stars.push(this.addChild(new Image('pet_json.pet_star_png')));
    for (const [at, star] of stars.entries()) {
      star.visible = at < shown;
      star.tint = at < count ? 0xffffff : 0x3a3630;
      star.x = at * this.pitch;
      star.width = this.starSize;
      star.height = this.starSize;
    }
  }
}
