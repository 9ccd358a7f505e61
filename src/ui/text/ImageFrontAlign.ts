/** The part of a line that is to the left of its position. */
export enum ImageFrontHorizontalAlign {
  LEFT = 0,
  CENTER = 0.5,
  RIGHT = 1,
}

/** The part of a line that is above its position. */
export enum ImageFrontVerticalAlign {
  TOP = 0,
  CENTER = 0.5,
  BOTTOM = 1,
}
