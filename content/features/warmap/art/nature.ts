// What grows and lies on land that is of no use to anybody.
import { dice, type Made } from '../../../brush/canvas';
import { fade } from '../../../brush/shapes';
import { massif } from '../../../city/ground/heights';
import { group, lines, run, shape, sized, spaced, type Thing, up } from '../../../city/kit/iso';
import { crag, type Plant } from '../../../city/kit/plants';
import { crane } from '../../../city/kit/props';
import type { Point } from '../../../city/layout';
import type { Decoration } from '../land';
import { arranged, onTile, type Placed, stain, strewn, tree } from './stage';

function copse(seed: string, kinds: readonly Plant[], count: number, size: number): Thing {
  // `strewn` rolls its own dice from the same seed, so the rolls for size and variant here never
  // move a tree. Each tree rolls its size first, between 0.8 and 1.15 times `size`, and then its
  // variant.
  const roll = dice(seed);
  const trees = strewn(seed, count, 36).map(
    ([u, v], i): Placed => [u, v, tree(kinds[i % kinds.length], size * (0.8 + roll() * 0.35), Math.floor(roll() * 99))],
  );
  return group(stain(70, '#6f9058', 0.3), arranged(...trees));
}

/**
 * Picked by n - 1, so there must be as many rows as `DECORATIONS` has groves. `copse` goes round a
 * row: its fifth tree is again the first kind, here an elm or a camphor or a maple.
 */
const GROVES: readonly (readonly Plant[])[] = [
  ['elm', 'camphor', 'elm', 'bush'],
  ['camphor', 'elm', 'ginkgo', 'bush'],
  ['maple', 'elm', 'camphor', 'bush'],
];

const water =
  (seed: number): Thing =>
  (g) => {
    const shore = (r: number) =>
      spaced(0, Math.PI * 2, 0.12).map((turn): Point => {
        // The turn is multiplied by whole numbers, 3 and 5, so the outline closes without a jump
        // after a full circle. It strays at most 16% from r. Both shores use the same seed, so the
        // water is the sandy bank's shape on a smaller scale.
        const far = r * (1 + 0.1 * Math.sin(turn * 3 + seed * 2) + 0.06 * Math.sin(turn * 5 + seed));
        return [Math.cos(turn) * far, Math.sin(turn) * far * 0.4];
      });
    shape(g, shore(72), '#d8cd9ccc', null);
    shape(g, shore(64), fade(g, 56, ['#5f9c9a', '#8ec0b2', '#b5d6c0'], 'y', -28), '#3d645c88');
    lines(g, [run(-30, -4, -8, -4), run(4, 9, 30, 9), run(-18, 14, -6, 14)], '#f4f8e8aa', 1.2);
  };

const pond = (n: number): Thing =>
  group(
    water(n),
    arranged(
      [-44, -4, n === 1 ? tree('willow', 0.62) : tree('peach', 0.55)],
      [14, -14, tree('lotus', 0.6, n)],
      [-8, 44, tree('reeds', 0.7, n)],
      [44, -8, n === 1 ? tree('reeds', 0.7) : sized(0.7, crane)],
    ),
  );

const rocks = (n: number): Thing =>
  arranged(
    [-6, -8, crag(24, 26 + 8 * n, undefined, `${n}`)],
    [20, -8, crag(13, 14, undefined, `${n}`)],
    [-4, 22, n === 1 ? tree('bush', 0.75) : crag(9, 9)],
    [-30, 2, tree(n === 1 ? 'reeds' : 'pine', 0.5, n)],
  );

/**
 * The n counts from 1, as in the frame names that `decorationAt` builds. Most seeds contain n,
 * which gives each picture its own layout; bamboo has one picture and ignores n.
 */
export const NATURE: Readonly<Record<Decoration, (n: number) => Made>> = {
  pines: (n) => onTile(190, 140, copse(`pines ${n}`, ['pine'], 2 + n, 0.62)),
  grove: (n) => onTile(190, 140, copse(`grove ${n}`, GROVES[n - 1], 5, 0.6)),
  blossom: (n) => onTile(190, 130, copse(`blossom ${n}`, n === 1 ? ['peach'] : ['plum', 'peach'], 3, 0.62)),
  bamboo: () => onTile(190, 140, copse('bamboo', ['bamboo'], 4, 0.62)),
  shrubs: (n) => onTile(160, 90, copse(`shrubs ${n}`, ['bush', n === 1 ? 'azalea' : 'reeds'], 4, 0.75)),
  hill: (n) => onTile(280, 180, up(-14, sized(0.31, massif(n)))),
  rocks: (n) => onTile(150, 110, rocks(n)),
  pond: (n) => onTile(180, 130, pond(n)),
};
