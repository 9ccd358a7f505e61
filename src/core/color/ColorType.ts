/**
 * The quality of an item, hero or pet. Higher numbers are better. Pictures exist only for whole numbers, so the grades
 * with a plus lie in between.
 */
export const ColorType = {
  WHITE: 1,
  GREEN: 2,
  BLUE: 3,
  BLUE_PLUS: 3.5,
  PURPLE: 4,
  PURPLE_PLUS: 4.5,
  ORANGE: 5,
  ORANGE_PLUS: 5.5,
  RED: 6,
  GOLDEN: 7,
  EIGHT: 8,
} as const;
