import type { Container as PixiContainer } from 'pixi.js';
import type { EngineEvent } from '../events/EngineEvent';
import type { IEventDispatcher } from '../events/IEventDispatcher';
import type { Anchors } from '../layout/Layout';
import type { Clip } from './Clip';
import type { Filter } from './Filter';
import type { Box } from './reach';
import type { Stage } from './Stage';

/** What the display objects take over from PixiJS as it is. `angle` counts degrees, `pivot` pixels. */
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
 * Everything on the display list. It is a PixiJS container with the events, the child rules and the sizes
 * that views rely on; the classes to make are `Container`, `Sprite` and `Graphics`, and what stands on them.
 */
export interface DisplayObject extends FromPixi, IEventDispatcher {
  readonly hashCode: number;
  /** The stage while the object hangs on it, and still while it hears of its removal; else null. */
  readonly stage: Stage | null;
  readonly parent: DisplayObject | null;
  readonly children: readonly DisplayObject[];
  readonly numChildren: number;

  /** Mirrored by a negative value; the same as `scale.x`, as one number to tween. */
  scaleX: number;
  scaleY: number;

  /**
   * The size in the object's own coordinates, so scale has no part in it. Reading gives the size that was
   * set, or that of the content; writing never scales what the object holds. NaN goes back to automatic.
   */
  width: number;
  height: number;
  /** The size of what the object shows when nobody has set one. */
  readonly contentSize: Size;

  /** Where the object sits in the group that holds it; null leaves it to `x` and `y`. */
  anchors: Anchors | null;
  /** The anchors between the middles, for those who set them one by one; NaN when there is none. */
  horizontalCenter: number;
  verticalCenter: number;

  /**
   * What is shown of the object: a part given in numbers, or where another object draws. Such an object hangs on
   * the display list itself, which gives it its place, and isn't seen as long as it masks.
   */
  mask: DisplayObject | Clip | null;
  /** Applied to the object with all that it holds. One filter may serve many objects; each use costs, though. */
  filters: readonly Filter[] | null;

  /**
   * Whether touches on the object count for it; its children answer for themselves. A touch on what isn't
   * touchable goes to what lies behind, and if that takes none, to the nearest object that holds what was hit.
   */
  touchEnabled: boolean;
  /** False takes the whole subtree below the object out of reach: touches on it count for the object. */
  touchChildren: boolean;
  /** Whether a container counts as hit all over its width and height, and not only where it shows something. */
  touchArea: boolean;
  /** Touches pass the object as if it weren't there. */
  readonly touchThrough: boolean;
  /** Whether the object itself is at the point, in its own coordinates; what it holds answers for itself. */
  covers(x: number, y: number): boolean;
  /** Holds every point that `covers` may answer for, so that a search passes the object at a glance. */
  readonly coverage: Box;

  /** Where a point in the object's coordinates is on the stage, as everything stands right now. */
  toGlobal(point: Point): Point;
  /** Where a point on the stage is in the object's coordinates, or a point in those of another object. */
  toLocal(point: Point, from?: DisplayObject): Point;

  addChild<T extends DisplayObject>(child: T): T;
  /** An index beyond the end means the top. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T;
  removeChild<T extends DisplayObject>(child: T): T;
  removeChildAt(index: number): DisplayObject | null;
  /** Removes all children and returns them. */
  removeChildren(): DisplayObject[];
  removeFromParent(): void;
  /** Null where there is none. */
  getChildAt(index: number): DisplayObject | null;
  /** −1 when it is no child of this object. */
  getChildIndex(child: DisplayObject): number;
  /** An index beyond the end means the top. */
  setChildIndex(child: DisplayObject, index: number): void;
  /** Whether the other is this object or lies anywhere below it. */
  contains(other: DisplayObject | null): boolean;

  /** Runs when a size below has changed; layouts and scrollers override it. */
  childSizeChanged(): void;
  /** Delivers to the object and, for a bubbling event, to its ancestors. */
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
