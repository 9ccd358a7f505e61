import type { Size } from '../display/DisplayObject';
import type { Group } from './Group';

/** How a group places its children: one below the other, in a grid, … */
export interface Layout {
  /** The room that the children need. */
  measure(group: Group): Size;
  /** Places the children within the size that the group has. */
  arrange(group: Group, width: number, height: number): void;
}

/** Distances to the edges of the group that holds the object; two opposite ones stretch it. */
export interface Anchors {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Distance of the two middles. */
  horizontalCenter?: number;
  verticalCenter?: number;
  /** Part of the group's size, in per cent. */
  percentWidth?: number;
  percentHeight?: number;
}
