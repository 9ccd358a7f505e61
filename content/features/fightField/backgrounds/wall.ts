// A town wall with its gate tower, seen from the front.
import type { Pen } from '../../../brush/canvas';
import { fade } from '../../../brush/shapes';
import { dim, inked, lines, lit, patch, run, shape, spaced, type Thing } from '../../../city/kit/iso';
import { courses, gateway, LACQUER, plaque } from '../../../city/kit/masonry';
import { put } from './land';

/**
 * Centred on x 0, with y at the lowest line of the eaves and the ridge h above it. The tips reach
 * out to half and turn up by 9.
 */
function roof(g: Pen, y: number, half: number, h: number, tiles: string) {
  const ridge = half * 0.62;
  g.beginPath();
  g.moveTo(-half, y - 9);
  g.quadraticCurveTo(-ridge, y - 7, -ridge, y - h);
  g.lineTo(ridge, y - h);
  g.quadraticCurveTo(ridge, y - 7, half, y - 9);
  g.quadraticCurveTo(half - 6, y, ridge, y);
  g.lineTo(-ridge, y);
  g.quadraticCurveTo(6 - half, y, -half, y - 9);
  inked(g, fade(g, h, [lit(tiles, 0.25), tiles, dim(tiles, 0.2)], 'y', y - h));
  // The ribs spread to 1.3 times their x on the way down, to follow the flare of the eaves.
  const ribs = spaced(-ridge + 2, ridge - 2, 5).map((x) => run(x, y - h, x * 1.1, y - h * 0.4, x * 1.3, y - 1));
  lines(g, ribs, '#1d223044');
  lines(g, [run(-ridge - 3, y - h - 5, -ridge, y - h, ridge, y - h, ridge + 3, y - h - 5)], dim(tiles, 0.35), 3);
}

function storey(g: Pen, y: number, half: number, h: number, windows: string) {
  patch(g, -half, y - h, half * 2, h, fade(g, h, [dim(windows, 0.6), windows], 'y', y - h), true);
  // Shared by the fine lattice and the posts; the posts come second so that they cover the bars
  // they fall on.
  const uprights = (gap: number) => spaced(-half, half, gap).map((x) => run(x, y, x, y - h));
  lines(g, uprights(4.5), '#4a201466', 0.8);
  lines(g, uprights(18), LACQUER, 4);
  patch(g, -half - 2, y - 6, half * 2 + 4, 6, dim(LACQUER, 0.15), true);
}

/**
 * The foot of the wall is at y 0 and heights are negative. Without a coping of its own, the wall
 * gets a lighter shade of its brick; a field passes one for snow.
 */
export const rampart =
  (half: number, h: number, brick: string, coping = lit(brick, 0.3)): Thing =>
  (g) => {
    // Merlons 11 wide at steps of 17 leave gaps of 6; stopping at half - 11 keeps the last one
    // from jutting out.
    for (const x of spaced(-half, half - 11, 17)) {
      patch(g, x, -h - 9, 11, 10, brick, true);
      patch(g, x, -h - 10, 11, 3, coping);
    }
    patch(g, -half, -h, half * 2, h, fade(g, h, [lit(brick, 0.12), brick, dim(brick, 0.25)], 'y', -h), true);
    courses(g, half, h, true);
    patch(g, -half, -h, half * 2, 3, coping);
    // A faint shadow on the ground, slanting to the right.
    shape(g, run(-half, 0, half, 0, half + 14, 10, -half + 6, 10), '#27332e30', null);
  };

export const gateTower =
  (name: string, brick: string, tiles: string, windows: string, coping?: string): Thing =>
  (g) => {
    // Built from the top down, so that each lower part covers the foot of the one above: the upper
    // storey ends at -100, while the roof below it begins at -112. The lower storey ends at -68,
    // exactly the height of the wall it stands on, and the battlements hide its last pixels.
    storey(g, -100, 44, 30, windows);
    roof(g, -126, 70, 27, tiles);
    storey(g, -68, 62, 32, windows);
    roof(g, -97, 90, 15, tiles);
    rampart(84, 68, brick, coping)(g);
    gateway(22, 46)(g);
    put(g, 0, -57, 1, plaque(name));
  };
