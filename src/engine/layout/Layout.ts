import type { Size } from '../display/DisplayObject';
import type { Group } from './Group';

/**
 * How a group places its children: one below the other, in a grid, … A layout is never changed, so groups may
 * share one; give the group another to arrange it anew.
 */
export interface Layout {
  /** The room that the children need. `width` is the one that was set on the group, NaN while it is automatic. */
  measure(group: Group, width: number): Size;
  /** Places the children within the size that the group has. */
  arrange(group: Group, width: number, height: number): void;
}

/** Where something goes when there is more room than it needs; `justify` stretches it to fill the room. */
export type Align = 'start' | 'center' | 'end' | 'justify';

/** The margins inside a group, in pixels. */
export interface Padding {
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
}

/** What a part gets of the height that its group has beyond the one that it was drawn for. */
export interface HeightShare {
  /** The height that the group was drawn for, and the part's place and height there. */
  of: number;
  y: number;
  height: number;
  /** The parts of the surplus, from 0 to 1, that lie above it and that it takes in. */
  above: number;
  within: number;
}

/** Distances to the edges of the group that holds the object; two opposite ones stretch it. */
export interface Anchors {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** From where the object begins to the end of the group, whatever height it has. */
  fromBottom?: number;
  share?: HeightShare;
  /** Distance of the two middles. */
  horizontalCenter?: number;
  verticalCenter?: number;
  /** Part of the group's size, in per cent. */
  percentWidth?: number;
  percentHeight?: number;
}
