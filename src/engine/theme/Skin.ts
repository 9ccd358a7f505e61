import type { DisplayObject } from '../display/DisplayObject';
import type { Group } from '../layout/Group';

/** What a skin has put into a component. */
export interface Dress {
  /** The size that the skin is drawn for; NaN where it follows from the children. */
  readonly width: number;
  readonly height: number;
  /** The children that the skin gave to the component itself, from the back to the front. */
  readonly children: readonly DisplayObject[];
  /** The parts that have an id, wherever in the skin they stand. */
  readonly parts: Readonly<Record<string, DisplayObject>>;
  /** Places the children that depend on the size of what holds them. */
  arrange(): void;
  /** Takes on the look of a state; one that the skin doesn't know is the plain look. */
  setState(state: string): void;
}

/** Dresses any number of components; prepared once. */
export interface Skin {
  /** `onLate` hears of the parts in a `LateGroup`, once they are there and among the others. */
  dress(host: Group, onLate: (parts: Dress['parts']) => void): Dress;
}
