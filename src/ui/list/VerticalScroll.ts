import { EngineEvent } from '#engine/events/EngineEvent';
import { Scroller } from '#engine/list/Scroller';
import { Clock } from '#engine/time/Clock';
import { type VerticalItemClass, VerticalScrollGroup } from './VerticalScrollGroup';

/** The shortest time in milliseconds between two updates of the visible rows. */
const REFRESH_TIME = 60;

/**
 * A vertical list of cells with the same size. Its cells extend `BaseVerticalScrollItem`. For new lists, `LumScroller`
 * is the usual choice.
 */
export class VerticalScroll extends Scroller {
  protected readonly gGroup: VerticalScrollGroup;
  private gScrollChangTime = 0;

  constructor(
    width: number,
    height: number,
    itemClass: VerticalItemClass,
    rowItemCount = 1,
    itemWidth = 12,
    itemHeight = 12,
    xDistance = 0,
    yDistance = 0,
    startX = 0,
    startY = 0,
  ) {
    super();
    this.width = width;
    this.height = height;
    this.scrollPolicyH = 'off';
    this.gGroup = new VerticalScrollGroup(
      itemClass,
      rowItemCount,
      itemWidth,
      itemHeight,
      xDistance,
      yDistance,
      startX,
      startY,
    );
    this.viewport = this.gGroup;
    this.addEventListener(EngineEvent.CHANGE, this.onScrollerChangeHandler, this);
    this.addEventListener(EngineEvent.CHANGE_END, () => this.refresh());
  }

  /** Runs while the list scrolls. */
  protected onScrollerChangeHandler(): void {
    if (Clock.getInstance().now - this.gScrollChangTime > REFRESH_TIME) this.refresh(true);
  }

  setScrollV(y: number): void {
    this.gGroup.scrollV = y;
    this.refresh();
  }

  setHeight(height: number): void {
    this.height = height;
    this.refresh();
  }

  /** Shows these records. `force` also updates the cells that are already shown. */
  updateList(list: readonly unknown[] | null, force = false): void {
    this.gGroup.updateList(list, force);
  }

  updateListStates(): void {
    this.gGroup.updateListStates();
  }

  setShowInMoveMotion(value: boolean): void {
    this.gGroup.showInMoveMotion = value;
  }

  /** Empties the list and scrolls to its top. */
  clear(): void {
    this.stopAnimation();
    this.setScrollV(0);
    this.gGroup.clear();
  }

  /** Stops the list at its present position. A view calls this when it leaves the stage. */
  destory(): void {
    this.stopAnimation();
  }

  private refresh(running = false): void {
    this.gScrollChangTime = Clock.getInstance().now;
    this.gGroup.onScrollerChange(running);
  }
}
