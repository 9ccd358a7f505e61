/*
 * Gives a page its list: subclasses choose the skin and the row class and hand over their rows,
 * and an empty list shows a text.
 */
import { pageList } from '#activity/shared/pageList';
import type { CellSource } from '#engine/list/List';
import type { LumScroller } from '#ui/list/LumScroller';
import { fillRows } from '../fillRows';
import { TeamPKPage } from '../TeamPKPage';

/** A page with a list above its buttons. */
export abstract class ListPage extends TeamPKPage {
  protected readonly gList: LumScroller;

  /**
   * `top` is the list's upper edge; a page that needs more room above it passes a greater one.
   */
  constructor(skinName: string, Row: CellSource, top = 140) {
    super(skinName);
    this.gList = this.addChild(pageList(Row, top, 962));
  }

  protected showRows(rows: readonly unknown[], emptyText: number, toStart = false): void {
    fillRows(this.gList, rows, emptyText, toStart);
  }
}
