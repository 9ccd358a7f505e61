import type { Rectangle } from '../display/Rectangle';
import type { Anchors, Padding } from '../layout/Layout';

export type SkinValue = number | string | boolean | Rectangle | Padding | { x: number; y: number };

/**
 * One element of a skin, after it was read and checked. It has only plain data, so that skins can be compiled into the
 * program.
 */
export interface SkinNode {
  /** The tag for which the object's class is registered. */
  tag: string;
  /** The name of the view's member that gets the object. */
  id?: string;
  /** The values for the object's members. */
  set?: Record<string, SkinValue>;
  anchors?: Anchors;
  /** The options of the layout that belongs to the tag. */
  layout?: Record<string, unknown>;
  /** The values for the object's members in each state. */
  states?: Record<string, Record<string, SkinValue>>;
  children?: SkinNode[];
}

/** Skins by their names. A function creates the skin when it is first needed. */
export type SkinTable = Readonly<Record<string, SkinNode | (() => SkinNode)>>;
