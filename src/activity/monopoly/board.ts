// The squares form a ring. Square 1 is the top left corner, and the numbers rise clockwise.

const SQUARES = 20;
const PITCH = 81;
/** The last square of each side. */
const CORNERS = { topRight: 7, bottomRight: 11, bottomLeft: 17 };
/** Milliseconds that the figure takes for one square. */
export const STEP_TIME = 100;

/** The square on which the figure stands after this many steps. */
export const squareAfter = (square: number, steps: number): number => ((square + steps - 1) % SQUARES) + 1;

export function squarePlace(square: number): { x: number; y: number } {
  const { topRight, bottomRight, bottomLeft } = CORNERS;
  const [right, bottom] = [topRight - 1, bottomRight - topRight];
  if (square <= topRight) return { x: PITCH * (square - 1), y: 0 };
  if (square <= bottomRight) return { x: PITCH * right, y: PITCH * (square - topRight) };
  if (square <= bottomLeft) return { x: PITCH * (bottomLeft - square), y: PITCH * bottom };
  return { x: 0, y: PITCH * (SQUARES + 1 - square) };
}
