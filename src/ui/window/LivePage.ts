import type { BusEvent } from '#core/bus/EventName';
import { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import { BaseContainer } from '../base/BaseContainer';
import type { LumScroller } from '../list/LumScroller';
import { fillWithList, showRows } from './fillWith';

/** The base for pages that redraw at certain events. */
export abstract class LivePage extends BaseContainer {
  constructor(width: number, height: number) {
    super();
    Object.assign(this, { width, height });
  }

  /** The events on the bus after which the page has to be redrawn. */
  protected abstract get changes(): readonly BusEvent[];
  protected abstract refresh(): void;
  /** Call this when another ranking or another list was chosen. The list then starts from the top. */
  protected abstract showFromTop(): void;

  override active(): void {
    super.active();
    for (const type of this.changes) this.listenPerFrame(type, this.refresh);
    this.refresh();
  }
}

/** A page with a list that is redrawn when its data changes. */
export abstract class LiveListPage<Row> extends LivePage {
  protected gList?: LumScroller;

  protected abstract get cell(): CellSource;
  protected abstract get rows(): readonly Row[];
  protected abstract get emptyTextId(): number;

  protected refresh(): void {
    this.showRows(false);
  }

  protected showFromTop(): void {
    this.showRows(true);
  }

  private showRows(fromTop: boolean): void {
    if (!this.gList) {
      const place = Object.assign(this.addChild(new Group()), { width: this.width, height: this.height });
      place.anchors = { top: 0, bottom: 0 };
      this.gList = fillWithList(place, this.cell, 6);
    }
    showRows(this.gList, this.rows, this.emptyTextId, fromTop);
  }
}
