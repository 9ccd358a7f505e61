import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** Marks a level on the bar, with the points that reach it. */
export class LadderMarker extends BaseContainer {
  gImgReached: Image;
  gTxtPoints: Label;

  constructor() {
    super('skins.warriorsRewardSmallItemView');
  }

  show(need: number, isReached: boolean): void {
    this.gTxtPoints.text = `${need}`;
    this.gImgReached.visible = isReached;
  }
}
