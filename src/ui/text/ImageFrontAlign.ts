/** How much of a line lies to the left of its position. */
export enum ImageFrontHorizontalAlign {
  LEFT = 0,
  CENTER = 0.5,
  RIGHT = 1,
}

/** How much of a line lies above its position. */
export enum ImageFrontVerticalAlign {
  TOP = 0,
  CENTER = 0.5,
  BOTTOM = 1,
}
