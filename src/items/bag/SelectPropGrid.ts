import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { SelectPropGrid as FramedPropGrid } from '#ui/item/SelectPropGrid';
import { CheckBox } from '#ui/widget/CheckBox';

/** A cell in a list of items to sell or to give away, with a tick if it is chosen. Its parent handles the taps. */
export class SelectPropGrid extends FramedPropGrid {
  private static readonly pool = new Pool(() => new SelectPropGrid());

  private gCheckBox: CheckBox;

  /** Takes a cell from the pool. */
  static getSelectPropGrid(): SelectPropGrid {
    return SelectPropGrid.pool.take();
  }

  protected override configUI(): void {
    super.configUI();
    this.gCheckBox = this.addChild(new CheckBox());
    this.gCheckBox.position.set(49, 49);
  }

  override get selected(): boolean {
    return this.gCheckBox.selected;
  }

  override set selected(value: boolean) {
    this.gCheckBox.selected = value;
  }

  /** Empties the cell and returns it to the pool. The caller removes it from its parent. */
  override dispose(): void {
    this.reset();
    resetLooks(this);
    this.touchEnabled = true;
    this.touchChildren = false;
    SelectPropGrid.pool.giveBack(this);
  }
}
