import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { CustomItemVo } from './messages';

/** A slot of a pack: its award, or a plus while none is chosen. The parent has to handle taps. */
export class PickSlot extends BaseContainer {
  gProp: PropGrid;
  gImgSelect: Image;

  constructor() {
    super('skins.packPickSlot');
  }

  protected override configUI(): void {
    this.touchChildren = false;
    this.selected = false;
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }

  show(pick: CustomItemVo | null): void {
    this.gProp.visible = pick !== null;
    if (pick) this.gProp.setData(pick.tid, pick.count);
  }
}
