import type { DisplayObject } from '../display/DisplayObject';
import type { Group } from '../layout/Group';

/** The parts that a skin has created in a component. */
export interface Dress {
  /** The size of the skin. NaN if it depends on the children. */
  readonly width: number;
  readonly height: number;
  /** The direct children that the skin has added to the component. The first one is at the back. */
  readonly children: readonly DisplayObject[];
  /** All parts with an id, also those within other parts. */
  readonly parts: Readonly<Record<string, DisplayObject>>;
  /** Places the parts that depend on the size of their parent. */
  arrange(): void;
  /** Shows the look of a state. If the skin doesn't have this state, the normal look is shown. */
  setState(state: string): void;
}

/** A skin. It can create its parts in any number of components. */
export interface Skin {
  /**
   * Creates the parts in a component. The parts of a `LateGroup` are created later. Then `onLate` is called with them.
   */
  dress(host: Group, onLate: (parts: Dress['parts']) => void): Dress;
}
