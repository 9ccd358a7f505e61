import type { Rectangle } from '../display/Rectangle';
import type { Anchors, Padding } from '../layout/Layout';

export type SkinValue = number | string | boolean | Rectangle | Padding | { x: number; y: number };

/** One element of a skin, read and checked: plain data, so that a theme can be compiled into the program. */
export interface SkinNode {
  /** The tag that the object's class is registered under. */
  tag: string;
  /** The member of the view that the object becomes. */
  id?: string;
  /** What the object's members are set to. */
  set?: Record<string, SkinValue>;
  anchors?: Anchors;
  /** Options of the layout that the tag stands for. */
  layout?: Record<string, unknown>;
  /** What members are set to in a state, by the state's name. */
  states?: Record<string, Record<string, SkinValue>>;
  children?: SkinNode[];
}

/** Skins by name; a function makes the skin when it is needed first. */
export type SkinTable = Readonly<Record<string, SkinNode | (() => SkinNode)>>;
