import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { requestArrange } from '#engine/display/layoutPass';
import type { PropVo } from '#items/prop/PropVo';
import { BaseItemRenderer } from '../base/BaseItemRenderer';
import { isGathered } from './itemState';
import { PropGrid } from './PropGrid';

/** The smallest gap between these cells in any list. */
const LEAST_GAP = 12;

/**
 * An item in the lists of the bag, with its name. For fragments it also shows how many the player has gathered, and a
 * red dot when they are enough.
 */
export class BagPropGrid extends BaseItemRenderer<PropVo | null> {
  private static readonly pool = new Pool(() => new BagPropGrid());

  protected gGrid: PropGrid;

  /** Takes a cell from the pool, or creates one. */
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
    this.gGrid.nameRoom = this.width + LEAST_GAP;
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

  /** Whether the count is a price. Then the cell also shows how many the player has. */
  setShowCost(value: boolean): void {
    this.gGrid.showCost = value;
  }

  /** Whether equipment shows its count even if that is 1. */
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

  /** When the cell comes back onto the stage, it shows its item again, unless the list has given it another one. */
  override arrange(): void {
    if (this.gItemData && this.stage && !this.gGrid.propVo) this.data = this.gItemData;
    super.arrange();
  }

  /** While the cell isn't on the stage, it drops its pictures and effects to save memory. */
  override deActive(): void {
    super.deActive();
    this.gGrid.reset();
  }

  reset(): void {
    this.gItemData = null;
    this.gGrid.reset();
  }

  /** Empties the cell and returns it to the pool. The caller has to remove it from its parent. */
  override dispose(): void {
    this.reset();
    this.gGrid.showCost = false;
    this.gGrid.showCount = false;
    resetLooks(this);
    this.touchEnabled = true;
    BagPropGrid.pool.giveBack(this);
  }
}
