import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';

/** A slot for a piece of god equipment that the player wishes for. */
export class WishSlot extends BaseContainer {
  gImgEmpty: Image;
  gTxtEmpty: Label;
  gWish: Group;
  gItem: PropGrid;

  constructor() {
    super('skins.godEquipmentPrayWishSlot');
    this.touchChildren = false;
  }

  /** The piece that the slot wishes for; 0 if it is empty. */
  set tid(tid: number) {
    this.gImgEmpty.visible = !tid;
    this.gTxtEmpty.visible = !tid;
    this.gWish.visible = tid > 0;
    if (!tid) return;
    this.gItem.setData(tid);
    this.gItem.showNameLabel();
  }
}
