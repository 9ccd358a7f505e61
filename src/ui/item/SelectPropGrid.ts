/*
 * Wraps one item cell and adds a selected state to it. Item data and counts pass straight to the
 * inner cell, while the selection is held only by whether the frame picture has a parent, so there
 * is no separate flag to keep in step.
 */
import { Image } from '#core/picture/Image';
import type { PropVo } from '#items/prop/PropVo';
import { BaseContainer } from '../base/BaseContainer';
import { PropGrid } from './PropGrid';

const FRAME_SIZE = 95;

/** An item that can be selected, which a frame shows. The owner of this cell handles the taps. */
export class SelectPropGrid extends BaseContainer {
  protected gGrid: PropGrid;
  protected gImageSelect: Image;

  protected override configUI(): void {
    // Taps land on this container and not on the inner cell, whose own tap handler would open the
    // item's tips.
    this.touchChildren = false;
    this.gGrid = this.addChild(new PropGrid());
    this.gGrid.showNameLabel();
    this.width = this.gGrid.width;
    this.height = this.gGrid.height;
    this.gImageSelect = new Image();
    this.gImageSelect.width = FRAME_SIZE;
    this.gImageSelect.height = FRAME_SIZE;
    // Centres the frame: a width of 111 would give (111 - 95) / 2 = 8 on both axes.
    const margin = (this.width - FRAME_SIZE) / 2;
    this.setSelectSource('skin_icon_json.skin_icon_27_png', margin, margin);
  }

  get selected(): boolean {
    return this.gImageSelect.parent !== null;
  }

  set selected(value: boolean) {
    if (value) this.gGrid.addFrame(this.gImageSelect);
    else this.gImageSelect.removeFromParent();
  }

  get vo(): PropVo | null {
    return this.gGrid.propVo;
  }

  set vo(item: PropVo | null) {
    this.gGrid.setDataByPropVo(item);
  }

  setData(tid: number, count = 0, color = 0): void {
    this.gGrid.setData(tid, count, color);
  }

  setCount(count: number): void {
    this.gGrid.setCount(count);
  }

  showNameLabel(): void {
    this.gGrid.showNameLabel();
  }

  /**
   * Lasts until the next item or count is set, which writes the corner text again.
   */
  hideRBTxt(): void {
    this.gGrid.hideRBTxt();
  }

  /** Sets the picture and the position of the frame for the selected item. */
  setSelectSource(source: string, x: number, y: number): void {
    this.gImageSelect.source = source;
    this.gImageSelect.position.set(x, y);
  }

  reset(): void {
    this.gGrid.reset();
    // Emptying the inner cell hides its name label, so it is turned on again here.
    this.gGrid.showNameLabel();
    this.selected = false;
  }
}
