/** The directions in which a unit model can face, clockwise. Opposite directions differ by 4. */
export enum ModelDir {
  RIGHT = 1,
  RIGHT_DOWN,
  DOWN,
  LEFT_DOWN,
  LEFT,
  LEFT_UP,
  UP,
  RIGHT_UP,
}
