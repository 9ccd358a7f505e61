import { reportFault } from '#engine/base/fault';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { stopTweens } from '#engine/time/tween';
import { MoveMotionUtil } from '../motion/MoveMotionUtil';
import type { BaseVerticalScrollItem } from './BaseVerticalScrollItem';

export type VerticalItemClass = new () => BaseVerticalScrollItem;

/**
 * The content of a `VerticalScroll`. There are cells only for the visible rows, and they are used again for other rows.
 */
export class VerticalScrollGroup extends Group {
  /** Whether the rows slide in when all cells are updated. */
  showInMoveMotion = false;
  private gVOList: readonly unknown[] = [];
  /** The cells that are shown, by their index in the list. */
  private readonly gShowItemDic = new Map<number, BaseVerticalScrollItem>();
  private readonly gItemCachePool: BaseVerticalScrollItem[] = [];
  private lastScrollV = 0;
  /** How far the list has scrolled since the visible rows were last updated. */
  private run = 0;

  constructor(
    private readonly gItemClass: VerticalItemClass,
    private readonly gRowItemCount = 1,
    private readonly gItemWidth = 12,
    private readonly gItemHeight = 12,
    private readonly gItemXDistance = 0,
    private readonly gItemYDistance = 0,
    private readonly gItemStartX = 0,
    private readonly gItemStartY = 0,
  ) {
    super();
  }

  override get contentHeight(): number {
    return this.getListHeightByLength(this.gVOList.length);
  }

  /** Updates the visible rows. If the list is still `running`, the rows that will come next are also created. */
  onScrollerChange(running = false): void {
    if (running) this.run = this.scrollV - this.lastScrollV;
    this.updateList(this.gVOList);
    this.run = 0;
  }

  /** Shows these records. `force` also updates the cells that are already shown. */
  updateList(list: readonly unknown[] | null, force = false): void {
    if (!list) return;
    const isShorter = list.length < this.gVOList.length;
    if (list.length !== this.gVOList.length) this.parent?.childSizeChanged();
    this.gVOList = list;
    if (isShorter) this.scrollV = Math.min(this.scrollV, Math.max(0, this.contentHeight - this.viewHeight));
    const [first, end] = this.rangeInView();
    for (const [index, item] of this.gShowItemDic) if (index < first || index >= end) this.retire(index, item);
    for (let index = first; index < end; index++) {
      if (force || !this.gShowItemDic.has(index)) this.showItem(index);
    }
    this.sortItems();
    if (force && this.showInMoveMotion && this.gRowItemCount === 1) this.slideIn(first);
  }

  /**
   * Slides a row in from the right. If no delay is given, it depends on the row's index, so that the rows come one
   * after the other.
   */
  moveOutInItem(
    item: DisplayObject,
    targetX: number,
    index = 0,
    delay?: number,
    duration?: number,
    startX?: number,
    callback?: ((...args: never[]) => void) | null,
    thisObject?: unknown,
    args?: readonly unknown[],
  ): void {
    MoveMotionUtil.moveOutInItem(item, targetX, index, delay, duration, startX, callback, thisObject, args);
  }

  updateListStates(): void {
    for (const item of this.gShowItemDic.values()) item.updateStates();
  }

  sortItem(a: DisplayObject, b: DisplayObject): number {
    return a.y - b.y || a.x - b.x;
  }

  getItemXByListIndex(index: number): number {
    return (index % this.gRowItemCount) * (this.gItemWidth + this.gItemXDistance) + this.gItemStartX;
  }

  getItemYByListIndex(index: number): number {
    return Math.floor(index / this.gRowItemCount) * (this.gItemHeight + this.gItemYDistance) + this.gItemStartY;
  }

  getListHeightByLength(length: number): number {
    return this.getItemYByListIndex(Math.ceil(length / this.gRowItemCount) * this.gRowItemCount);
  }

  /** Removes all records and cells. */
  clear(): void {
    this.destory();
    this.gVOList = [];
    this.gItemCachePool.length = 0;
  }

  /** Removes the cells from the screen. */
  destory(): void {
    for (const item of this.gShowItemDic.values()) item.removeFromParent();
    this.gShowItemDic.clear();
  }

  private get viewHeight(): number {
    return (this.parent ?? this).height;
  }

  /** The index of the first visible record, and the one after the last. */
  private rangeInView(): [first: number, end: number] {
    const { scrollV, run, gRowItemCount, gItemStartY, viewHeight: height } = this;
    this.lastScrollV = scrollV;
    const top = scrollV + Math.max(Math.min(run, 0), -height);
    const bottom = scrollV + height + Math.min(Math.max(run, 0), height);
    const pitch = this.gItemHeight + this.gItemYDistance;
    const firstRow = Math.max(0, Math.ceil((top - gItemStartY - this.gItemHeight) / pitch));
    const lastRow = Math.floor((bottom - gItemStartY) / pitch);
    return [firstRow * gRowItemCount, Math.min((lastRow + 1) * gRowItemCount, this.gVOList.length)];
  }

  private showItem(index: number): void {
    let item = this.gShowItemDic.get(index);
    if (!item) {
      item = this.gItemCachePool.pop() ?? new this.gItemClass();
      this.gShowItemDic.set(index, item);
    }
    stopTweens(item);
    item.alpha = 1;
    item.x = this.getItemXByListIndex(index);
    item.y = this.getItemYByListIndex(index);
    // If a cell fails to show its record, the other cells must still be shown.
    try {
      item.vo = this.gVOList[index];
      item.update();
    } catch (error) {
      reportFault(error, `row ${index} of a list`);
    }
  }

  private retire(index: number, item: BaseVerticalScrollItem): void {
    item.removeFromParent();
    this.gShowItemDic.delete(index);
    this.gItemCachePool.push(item);
  }

  private sortItems(): void {
    [...this.gShowItemDic.values()].sort(this.sortItem).forEach((item, i) => {
      if (this.getChildAt(i) !== item) this.addChildAt(item, i);
    });
  }

  private slideIn(first: number): void {
    for (const [index, item] of this.gShowItemDic) {
      this.moveOutInItem(item, this.gItemStartX, index - first, undefined, undefined, this.gItemWidth);
    }
  }
}
