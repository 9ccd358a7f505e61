// What surrounds a hero's picture: the higher the quality, the richer the corners.
import { ColorType } from '#core/color/ColorType';
import type { Draw, Pen } from '../../../brush/canvas';
import { GOLD, GOLD_LIGHT, quality } from '../../../brush/colours';
import { clear, disc, fade, glow, rounded } from '../../../brush/shapes';
import { gem, INK, metal, moved } from '../people/ink';

const GILT = '#e8bc58';
const PEWTER = '#c4ccd4';

/**
 * The outlines are drawn for the top left corner and reach 36, 25 or 16 along the edge. The tests
 * run from the highest quality down, and rely on `ColorType` rising with quality.
 */
const cornerOf = (rank: number): string => {
  if (rank >= ColorType.RED) return 'M1 1H20Q26 1 36 4Q26 6 24 11Q18 7 15 15Q7 18 11 24Q6 26 4 36Q1 26 1 20z';
  return rank >= ColorType.PURPLE ? 'M1 1H25L20 8H13L8 13V20L1 25z' : 'M1 1H16L12 7H7V12L1 16z';
};

/** Strokes the current path as a rounded bar in the quality's colour. */
function bar(g: Pen, h: number, rank: number): void {
  const { light, base } = quality(rank);
  // Three strokes lie on one path, widest first. The ink shows 1.25 on either side of the 5.5 of
  // colour, and the thin white line gives a sheen. In another order the ink would cover the rest.
  for (const [style, width] of [
    [INK, 8],
    [fade(g, h, [light, base, light, base]), 5.5],
    ['#ffffff70', 1],
  ] as const) {
    g.strokeStyle = style;
    g.lineWidth = width;
    g.stroke();
  }
}

export const frame =
  (rank: number, inset = 0): Draw =>
  (g, outerW, outerH) => {
    // The inset is taken off both sides: 139 with an inset of 2 leaves 135. The pen stays shifted,
    // so everything after counts from 0 to `w` and `h`.
    const [w, h] = [outerW - inset * 2, outerH - inset * 2];
    g.translate(inset, inset);
    g.lineJoin = 'round';
    // The bar is 8 wide and centred on its path, so a path 4 in from the edge just fits.
    rounded(g, 4, 4, w - 8, h - 8, 2);
    bar(g, h, rank);
    // Qualities below blue end here, with the plain bar.
    if (rank < ColorType.BLUE) return;
    for (const [x, y] of [
      [0, 0],
      [w, 0],
      [0, h],
      [w, h],
    ] as const) {
      // A corner at x = `w` or y = `h` is mirrored on that axis, so the one outline serves all
      // four.
      moved(
        g,
        [x, y],
        () => {
          metal(g, cornerOf(rank), rank >= ColorType.ORANGE ? GILT : PEWTER, { depth: 1.5, edge: 1.2 });
          if (rank >= ColorType.ORANGE)
            gem(g, 7, 7, 3.2, quality(rank === ColorType.GOLDEN ? ColorType.RED : rank).light);
        },
        0,
        x ? -1 : 1,
        y ? -1 : 1,
      );
    }
    // Golden and above also get a crest, centred on the top edge over the finished bar.
    if (rank < ColorType.GOLDEN) return;
    moved(g, [w / 2, 0], () => {
      metal(g, 'M-20 4L-8 1H8L20 4L8 8L0 14L-8 8z', GILT, { depth: 1.5, edge: 1.2 });
      gem(g, 0, 6, 3.4);
    });
  };

export const roundFrame =
  (rank: number): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 5);
    bar(g, h, rank);
    if (rank < ColorType.ORANGE) return;
    // The pen moves to the centre and turns, so a gem placed at the radius on the x axis lands on
    // a diagonal.
    for (const turn of [45, 135, 225, 315]) moved(g, [w / 2, h / 2], () => gem(g, w / 2 - 5, 0, 4, GILT), turn);
  };

export const ground =
  (rank: number): Draw =>
  (g, w, h) => {
    const { light, base, dark } = quality(rank);
    g.fillStyle = glow(g, w / 2, h * 0.42, w * 0.75, [light, base, dark]);
    g.fillRect(0, 0, w, h);
  };

/** Dark enough for stars of any colour. */
export const starGround =
  (rank: number): Draw =>
  (g, w, h) => {
    const { light, dark } = quality(rank);
    g.fillStyle = fade(g, h, [clear(dark, 0.8), clear(INK, 0.92)]);
    g.fillRect(0, 0, w, h);
    g.fillStyle = fade(g, w, [clear(light, 0), light, clear(light, 0)], 'x');
    g.fillRect(0, 0, w, 1.5);
  };

export const halo: Draw = (g, w, h) => {
  // Fourteen rings step inwards by 1. Their strength rises with the square of the step, from 0.9 /
  // 196, almost nothing, to 0.9 on the innermost, and the last three take the lighter gold.
  for (let i = 0; i < 14; i++) {
    rounded(g, i + 1, i + 1, w - 2 * i - 2, h - 2 * i - 2, 18 - i);
    g.strokeStyle = clear(i > 10 ? GOLD_LIGHT : GOLD, ((i + 1) / 14) ** 2 * 0.9);
    g.lineWidth = 1.5;
    g.stroke();
  }
};
