import type { Size } from '../display/DisplayObject';
import type { Group } from './Group';

/**
 * Places the children of a group, for example in a column or a grid. A layout never changes, so several groups can
 * share one. To place the children in another way, give the group a new layout.
 */
export interface Layout {
  /** Returns the size that the children need. `width` is the width that was set for the group, or NaN. */
  measure(group: Group, width: number): Size;
  /** Places the children within this size. */
  arrange(group: Group, width: number, height: number): void;
}

/** The place of an object if there is more space than it needs. `justify` stretches it to the whole space. */
export type Align = 'start' | 'center' | 'end' | 'justify';

/** The margins inside a group, in pixels. */
export interface Padding {
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
}

/** Tells how a part moves and grows if its group is higher than in the design. */
export interface HeightShare {
  /** The height of the group in the design. `y` and `height` are those of the part there. */
  of: number;
  y: number;
  height: number;
  /**
   * The share of the additional height (0 to 1) by which the part moves down. `within` is the share by which it grows.
   */
  above: number;
  within: number;
}

/** The distances of an object to the edges of its parent. Two opposite distances stretch the object. */
export interface Anchors {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** The distance from the top of the object to the lower edge of its parent. */
  fromBottom?: number;
  share?: HeightShare;
  /** The distance between the middle of the object and that of its parent. */
  horizontalCenter?: number;
  verticalCenter?: number;
  /** The width in per cent of the parent's width. */
  percentWidth?: number;
  percentHeight?: number;
}
