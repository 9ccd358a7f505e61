import { stopTweens } from '#engine/time/tween';
import { LumScroller } from '#ui/list/LumScroller';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';

/** A list whose cells slide in when it is filled for the first time. */
export class GoodsList extends LumScroller {
  fill(goods: readonly unknown[]): void {
    if (this.dataProvider?.length && goods.length) {
      this.updateData(goods);
      return;
    }
    for (const cell of this.shownCells) {
      stopTweens(cell);
      cell.alpha = 1;
    }
    this.updateData(goods, true);
    for (const [i, cell] of this.shownCells.entries()) MoveMotionUtil.moveOutInItem(cell, cell.x, i);
  }
}
