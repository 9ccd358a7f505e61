/**
 * How good an item, hero or pet is; a better one has the higher number. Pictures are numbered by the whole
 * grades, so those with a plus lie between them.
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
