/*
 * Draws one slot of the wear panel: the piece if there is one, otherwise the slot's own empty
 * picture, with a mark if the slot is chosen.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropVo } from '../prop/PropVo';

export class GodEquipWearGrid extends BaseContainer {
  gImgSelect: Image;
  gImgEmpty: Image;
  gGrid: PropGrid;

  constructor(readonly slot: number) {
    super('skins.godEquipWearGrid');
    // Children take no touches, so a tap on the piece counts as a tap on the slot.
    this.touchChildren = false;
    this.touchArea = true;
    this.gImgEmpty.source = `godEquip_json.grid_${slot}_png`;
  }

  show(piece: PropVo | null, isSelected: boolean): void {
    this.gImgSelect.visible = isSelected;
    this.gImgEmpty.visible = !piece;
    this.gGrid.visible = !!piece;
    this.gGrid.setDataByPropVo(piece);
  }
}
