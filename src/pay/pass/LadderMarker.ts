import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** The mark of a level on the progress bar, with the points that it takes. */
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
