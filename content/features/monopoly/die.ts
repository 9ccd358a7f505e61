import { all, oval, type Pictogram, put, shape } from '../../pictures/pictograms';

/** Seen from a corner. */
export const die: Pictogram = put(
  all(
    shape('paper', 'M50 6L92 28L50 50L8 28z'),
    shape('gold', 'M8 28L50 50V96L8 72z'),
    shape('orange', 'M92 28L50 50V96L92 72z'),
    shape('red', oval(50, 28, 9, 5)),
    ...[
      [20, 48],
      [38, 78],
    ].map(([x, y]) => shape('ink', oval(x, y, 4, 5))),
    ...[
      [62, 74],
      [71, 61],
      [80, 48],
    ].map(([x, y]) => shape('ink', oval(x, y, 4, 5))),
  ),
  -8,
);
