import type { Container as PixiContainer } from 'pixi.js';
import type { EngineEvent } from '../events/EngineEvent';
import type { IEventDispatcher } from '../events/IEventDispatcher';
import type { Anchors } from '../layout/Layout';
import type { Clip } from './Clip';
import type { Filter } from './Filter';
import type { Box } from './reach';
import type { Stage } from './Stage';

/** The members that display objects have from PixiJS. `angle` is in degrees, `pivot` in pixels. */
type FromPixi = Pick<
  PixiContainer,
  | 'x'
  | 'y'
  | 'position'
  | 'scale'
  | 'pivot'
  | 'skew'
  | 'rotation'
  | 'angle'
  | 'alpha'
  | 'tint'
  | 'visible'
  | 'blendMode'
  | 'label'
  | 'isRenderGroup'
  | 'cacheAsTexture'
  | 'updateCacheTexture'
  | 'destroyed'
  | 'destroy'
>;

/**
 * The type of everything on the display list. It is a PixiJS container, with other events, child methods and sizes. Use
 * the classes `Container`, `Sprite` and `Graphics`, and those that extend them.
 */
export interface DisplayObject extends FromPixi, IEventDispatcher {
  readonly hashCode: number;
  /** The stage on which the object is, or null. Listeners to `REMOVED_FROM_STAGE` still find the stage here. */
  readonly stage: Stage | null;
  readonly parent: DisplayObject | null;
  readonly children: readonly DisplayObject[];
  readonly numChildren: number;

  /** The same as `scale.x`, as a number that can be tweened. A negative value mirrors the object. */
  scaleX: number;
  scaleY: number;

  /**
   * The size in the object's own coordinates, without its scale. If no size was set, it is the size of the content. A
   * new size doesn't scale the children. NaN removes the size that was set.
   */
  width: number;
  height: number;
  /** The size of the content. It is the object's size if no other was set. */
  readonly contentSize: Size;

  /** Places the object relative to the edges of its parent. If null, `x` and `y` place it. */
  anchors: Anchors | null;
  /** The same values as in `anchors`, for code that sets only one of them. NaN means none. */
  horizontalCenter: number;
  verticalCenter: number;

  /**
   * Limits the visible part of the object, either to a shape (`Clip`) or to the pixels of another object. That other
   * object must be on the display list too, which decides its position. It is invisible while it is used as a mask.
   */
  mask: DisplayObject | Clip | null;
  /**
   * Filters for the object and its children. Several objects can share a filter, but every object with a filter takes
   * time to draw.
   */
  filters: readonly Filter[] | null;

  /**
   * Whether the object takes touches. Each child has its own setting. If the topmost object under the finger takes no
   * touches, an object behind it in the same parent gets the touch. If there is none, the parent gets it, and otherwise
   * the objects behind the parent.
   */
  touchEnabled: boolean;
  /** If false, the children take no touches, and a touch on them counts as one on this object. */
  touchChildren: boolean;
  /** Whether a container takes touches in its whole area, and not only on its visible parts. */
  touchArea: boolean;
  /** Whether touches go through the object and its children. */
  readonly touchThrough: boolean;
  /** Whether the object covers a point in its own coordinates. Its children don't count. */
  covers(x: number, y: number): boolean;
  /**
   * A rectangle around all points for which `covers` can be true. With it, a search for the touched object can skip
   * this one quickly.
   */
  readonly coverage: Box;

  /** Converts a point from the object's coordinates to those of the stage. */
  toGlobal(point: Point): Point;
  /** Converts a point to the object's coordinates. The point is one of the stage, or of the object `from`. */
  toLocal(point: Point, from?: DisplayObject): Point;

  addChild<T extends DisplayObject>(child: T): T;
  /** If the index is too high, the child becomes the topmost one. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T;
  removeChild<T extends DisplayObject>(child: T): T;
  removeChildAt(index: number): DisplayObject | null;
  /** Removes all children and returns them. */
  removeChildren(): DisplayObject[];
  removeFromParent(): void;
  /** Null if there is no child at this index. */
  getChildAt(index: number): DisplayObject | null;
  /** −1 if the object is no child of this one. */
  getChildIndex(child: DisplayObject): number;
  /** If the index is too high, the child becomes the topmost one. */
  setChildIndex(child: DisplayObject, index: number): void;
  /** Whether `other` is this object, one of its children, or a child of those. */
  contains(other: DisplayObject | null): boolean;

  /** Runs when the size of a child has changed. Layouts and scrollers override it. */
  childSizeChanged(): void;
  /** Calls the listeners of this object. If the event bubbles, those of its parents are called too. */
  dispatchEvent(event: EngineEvent): void;
}

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}
