/*
 * Draws one jewel of the bag as a row and reports its id when the button is tapped.
 * JewelSelectPanel listens on the list and sends the request.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { type EquipJewelGrid, jewelLine } from './EquipJewelGrid';

/** A row with a jewel that fits the hole. */
export class JewelSelectItemView extends BaseItemRenderer<PropVo> {
  /** Sent when the player chooses the jewel, with its id. */
  static readonly JEWEL_ITEM_TOUCH = 'JEWEL_ITEM_TOUCH';

  gGrid: EquipJewelGrid;
  gTxtName: Label;
  gTxtProperty: Label;
  gBtnInlay: SimpleButton;

  constructor() {
    super('skins.jewelSelectItemView');
  }

  protected override configUI(): void {
    // `true` lets the event bubble; the listener sits on the surrounding list and wouldn't hear it
    // otherwise. The id is read at the tap, so it belongs to the jewel shown then.
    this.onTap(this.gBtnInlay, () => this.dispatchEventWith(JewelSelectItemView.JEWEL_ITEM_TOUCH, true, this.data.id));
  }

  protected override drawRow(jewel: PropVo): void {
    this.updateView(jewel);
  }

  updateView(jewel: PropVo): void {
    this.gItemData = jewel;
    this.gGrid.setDataByPropVo(jewel);
    this.gTxtName.htmlText = jewel.colorName;
    this.gTxtProperty.htmlText = jewelLine(jewel.tid);
  }
}
