/** A fine line around characters, inside of their outline. */
interface Rim {
  readonly reach: number;
  readonly color: number;
  /** The least outline, which sets the line off from any ground. */
  readonly outline: number;
}

/** The rims that go with text colours, in every text and run: for a colour that is too faint on its own. */
export const rims = new Map<number, Rim>();
