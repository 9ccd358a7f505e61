import { Image } from '#core/picture/Image';
import { PropGrid } from '#ui/item/PropGrid';

const FRAME_SIZE = 95;

/** A cell with a product to choose. */
export class CompositeGrid extends PropGrid {
  private gImgSelect?: Image;

  set selected(value: boolean) {
    if (value && !this.gImgSelect) {
      this.gImgSelect = new Image('skin_icon_json.skin_icon_27_png');
      this.gImgSelect.position.set(8);
      this.gImgSelect.width = FRAME_SIZE;
      this.gImgSelect.height = FRAME_SIZE;
      this.addFrame(this.gImgSelect);
    }
    if (this.gImgSelect) this.gImgSelect.visible = value;
  }

  /** With 1 the cell has a red dot, since the product can be made now. */
  setBubbleState(state: number): void {
    if (state === 1) this.addBubble(88, 2);
    else this.removeBubble();
  }
}
