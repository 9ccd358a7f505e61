import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';

/** A place for a wish. */
export class WishSlot extends BaseContainer {
  gImgEmpty: Image;
  gTxtEmpty: Label;
  gItem: PropGrid;

  constructor() {
    super('skins.godEquipmentPrayWishSlot');
    this.touchChildren = false;
  }

  /** The piece that is wished for, or 0. */
  set tid(tid: number) {
    this.gImgEmpty.visible = !tid;
    this.gTxtEmpty.visible = !tid;
    this.gItem.visible = tid > 0;
    this.gItem.setData(tid);
    if (tid) this.gItem.showNameLabel();
  }
}
