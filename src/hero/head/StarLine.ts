import { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';

export const STAR_PITCH = 21;

/** A row of stars. Stars that aren't needed are hidden, not removed, since cells of lists are filled often. */
export class StarLine {
  readonly stars: Image[] = [];

  constructor(private readonly holder: DisplayObject) {}

  show(count: number, source = ''): void {
    const { stars } = this;
    while (stars.length < count) {
      const star = this.holder.addChild(new Image());
      star.x = STAR_PITCH * stars.length;
      stars.push(star);
    }
    stars.forEach((star, at) => {
      star.visible = at < count;
      if (star.visible) star.source = source;
    });
  }
}
