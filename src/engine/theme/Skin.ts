import type { DisplayObject } from '../display/DisplayObject';
import type { Group } from '../layout/Group';

/** What a skin has put into a component. */
export interface Dress {
  /** The children that the skin gave to the component itself, from the back to the front. */
  readonly children: readonly DisplayObject[];
  /** The parts that have an id, wherever in the skin they stand. */
  readonly parts: Readonly<Record<string, DisplayObject>>;
  /** Takes on the look of a state; one that the skin doesn't know is the plain look. */
  setState(state: string): void;
}

/** Dresses any number of components; prepared once. */
export interface Skin {
  dress(host: Group): Dress;
}
