import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';

const GAP = 6;
const HINT = { width: 330, height: 360 };

/** A list of players that fills a group of a skin. It shows a hint if it is empty. */
export class FriendList extends LumScroller {
  private slidesIn = true;

  constructor(
    private readonly holder: Group,
    cell: CellSource,
    private readonly emptyTextId: number,
  ) {
    super(cell, holder.width, holder.height, 0, GAP);
    this.anchors = { top: 0, bottom: 0 };
    holder.addChild(this);
  }

  /** Empties the list. The next rows slide in. */
  restart(): void {
    this.dataProvider = [];
    this.slidesIn = true;
  }

  showRows(rows: readonly unknown[]): void {
    const { holder } = this;
    holder.arrange();
    this.updateData([...rows]);
    const { width, height } = this;
    const [x, y] = [(width - HINT.width) / 2, (height - HINT.height) / 2];
    BeautyTipsManager.showIfNone(holder, rows.length, this.emptyTextId, x, y);
    if (this.slidesIn) this.slideIn();
    this.slidesIn = false;
  }
}
