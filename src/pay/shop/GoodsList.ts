import { LumScroller } from '#ui/list/LumScroller';

/** A list whose cells slide in when it is filled for the first time. */
export class GoodsList extends LumScroller {
  fill(goods: readonly unknown[]): void {
    if (this.dataProvider?.length && goods.length) {
      this.updateData(goods);
      return;
    }
    this.updateData(goods, true);
    this.slideIn();
  }
}
