import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { SelectPropGrid as FramedPropGrid } from '#ui/item/SelectPropGrid';
import { CheckBox } from '#ui/widget/CheckBox';

/** One of several items to sell or to give away: those that are chosen have a tick. Whoever shows it takes the taps. */
export class SelectPropGrid extends FramedPropGrid {
  private static readonly pool = new Pool(() => new SelectPropGrid());

  private gCheckBox: CheckBox;

  /** A cell that waits for reuse, or a new one. */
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

  /** Empties the cell and gives it back; whoever holds it takes it off. */
  override dispose(): void {
    this.reset();
    resetLooks(this);
    this.touchEnabled = true;
    this.touchChildren = false;
    SelectPropGrid.pool.giveBack(this);
  }
}
