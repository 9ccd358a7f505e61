import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { requestArrange } from '#engine/display/layoutPass';
import type { PropVo } from '#items/prop/PropVo';
import { BaseItemRenderer } from '../base/BaseItemRenderer';
import { isGathered } from './itemState';
import { PropGrid } from './PropGrid';

/** An item in the bag's lists: with its name, how much of it is gathered, and a dot when something can be made of it. */
export class BagPropGrid extends BaseItemRenderer<PropVo | null> {
  private static readonly pool = new Pool(() => new BagPropGrid());

  protected gGrid: PropGrid;

  /** A cell that waits for reuse, or a new one. */
  static getBagPropGrid(): BagPropGrid {
    return BagPropGrid.pool.take();
  }

  protected override configUI(): void {
    this.width = 120;
    this.height = 130;
    this.gItemData = null;
    this.gGrid = this.addChild(new PropGrid());
    this.gGrid.x = (this.width - this.gGrid.width) / 2;
    this.gGrid.showBubble = true;
  }

  protected override drawRow(item: PropVo | null): void {
    const { gGrid } = this;
    if (item && isGathered(item)) gGrid.showProgressbar();
    else gGrid.hideProgressbar();
    gGrid.setDataByPropVo(item);
    gGrid.showNameLabel();
  }

  get vo(): PropVo | null {
    return this.data;
  }

  set vo(item: PropVo | null) {
    this.data = item;
  }

  /** Whether the count is a cost, which is held against what the player has. */
  setShowCost(value: boolean): void {
    this.gGrid.showCost = value;
  }

  /** Whether single pieces of equipment have a count too. */
  set countShow(value: boolean) {
    this.gGrid.showCount = value;
  }

  updateTxtCount(text: string | number): void {
    this.gGrid.updateTxtCount(text);
  }

  hideNameLabel(): void {
    this.gGrid.hideNameLabel();
  }

  override active(): void {
    super.active();
    requestArrange(this);
  }

  /** Comes back as it was, unless its list has given it something else by now. */
  override arrange(): void {
    if (this.gItemData && this.stage && !this.gGrid.propVo) this.data = this.gItemData;
    super.arrange();
  }

  /** What nobody sees holds no pictures and plays no effects. */
  override deActive(): void {
    super.deActive();
    this.gGrid.reset();
  }

  reset(): void {
    this.gItemData = null;
    this.gGrid.reset();
  }

  /** Empties the cell and gives it back; whoever holds it takes it off. */
  override dispose(): void {
    this.reset();
    this.gGrid.showCost = false;
    this.gGrid.showCount = false;
    resetLooks(this);
    this.touchEnabled = true;
    BagPropGrid.pool.giveBack(this);
  }
}
