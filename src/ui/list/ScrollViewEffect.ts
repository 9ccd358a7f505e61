import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';

/**
 * A row of items that the player can scroll through. An item is shown largest at the place where the first item was at
 * the start. The others get smaller and paler with their distance from there.
 */
export class ScrollViewEffect extends Scroller {
  readonly group = new Group();
  private minAlpha = 0;
  private maxAlpha = 1;
  private minSize = 1;
  private maxSize = 2;
  private isAlpha = false;
  private isSize = false;
  /** The point on the stage at which an item is largest. */
  private middle: Point | null = null;

  constructor(
    x: number,
    y: number,
    width: number,
    height: number,
    readonly itemObjects: readonly DisplayObject[],
    gap = 0,
    readonly isHScroll = true,
  ) {
    super();
    this.position.set(x, y);
    this.width = width;
    this.height = height;
    let at = 0;
    // The items are placed here and not by a layout, since that would follow the drawing order, which changes.
    for (const item of itemObjects) {
      if (isHScroll) item.x = at;
      else item.y = at;
      at += (isHScroll ? item.width : item.height) + gap;
      this.group.addChild(item);
    }
    this.viewport = this.group;
    this.addEventListener(EngineEvent.CHANGE, this.onChange, this);
    this.once(EngineEvent.ADDED_TO_STAGE, this.childrenCreated, this);
  }

  /** Sets how the items change with their distance. The default values change nothing. */
  setEffectParam(minAlpha = 1, maxAlpha = 1, minSize = 1, maxSize = 1, isAlpha = true, isSize = true): void {
    this.minAlpha = minAlpha;
    this.maxAlpha = maxAlpha;
    this.minSize = minSize;
    this.maxSize = maxSize;
    this.isAlpha = isAlpha;
    this.isSize = isSize;
    this.onChange();
  }

  protected childrenCreated(): void {
    this.middle = this.itemObjects[0]?.toGlobal({ x: 0, y: 0 }) ?? null;
    this.onChange();
  }

  protected onChange(): void {
    const { middle, itemObjects, isHScroll } = this;
    if (!middle || !(this.isAlpha || this.isSize)) return;
    const centre = isHScroll ? middle.x : middle.y;
    const [first] = itemObjects;
    const reach = centre + (isHScroll ? first.width : first.height) / 2;
    for (const item of itemObjects) {
      const { x, y } = item.toGlobal({ x: 0, y: 0 });
      const at = isHScroll ? x : y;
      const [from, to] = isHScroll ? [-item.width, GameUtil.stageWidth + item.width] : [0, this.height];
      if (at < from || at > to) continue;
      const away = centre ? this.getAbs(at - centre) / centre : 0;
      if (this.isAlpha) item.alpha = this.getAbs(away * (this.maxAlpha - this.minAlpha) - this.maxAlpha);
      const size = this.getAbs(away * (this.maxSize - this.minSize) - this.maxSize);
      if (this.isSize) item.getChildAt(0)?.scale.set(size, size);
      if (at <= reach) this.group.setChildIndex(item, itemObjects.length);
    }
  }

  getAbs(x: number): number {
    return Math.abs(x);
  }
}
