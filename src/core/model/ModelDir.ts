/** Where a unit model faces, clockwise; a direction and its opposite differ by 4. */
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
