/*
 * Draws the city pictures of the contest, one for each pairing of a kind of city and a camp. The
 * address names both; the kind picks the size and the building, and the camp picks the roof tiles
 * and the flag. Sizes come from the shared layout, so a picture and the tables that place it
 * agree.
 */
import { at, group, onLeft, shadow, sized, type Thing } from '../../../city/kit/iso';
import { bastion, gateway, storeys } from '../../../city/kit/masonry';
import { crag } from '../../../city/kit/plants';
import { banner } from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import type { Pictures } from '../../../features';
import { stain, standing, tree } from '../../warmap/art/stage';
import { type Town, walledTown } from '../../warmap/art/towns';
import { CAMPS } from '../camps';
import { LOOKS } from '../layout';

type Livery = Pick<Town, 'tiles' | 'flag'>;

/**
 * In the order of the camps, so camp 1 is at index 0.
 */
const ROOFS = [TILES.blue, TILES.jade, TILES.red, TILES.slate];

const pass = ({ tiles, flag }: Livery): Thing =>
  group(
    stain(140, '#cdb47e', 0.6),
    shadow(80, 22, 30),
    at(-92, 0, crag(42, 78, undefined, 'west')),
    at(-50, -26, banner(...flag, 104)),
    at(-52, 0, bastion(22, 12, 34, group())),
    bastion(34, 20, 46, storeys({ tiles, eaves: 11, gable: 0.5 }, { a: 25, b: 12, h: 22 }, { a: 17, b: 8, h: 16 })),
    onLeft(20, gateway(13, 36)),
    at(56, 0, bastion(22, 12, 34, group())),
    at(100, 2, crag(38, 62, undefined, 'east')),
    at(-62, 44, tree('pine', 0.5)),
    at(84, 40, tree('bush', 0.8)),
  );

/**
 * The keys must be the names in LOOKS, since one name from the address looks up both.
 */
const KINDS: Readonly<Record<string, (livery: Livery) => Thing>> = {
  capital: (livery) =>
    sized(0.6, walledTown({ ...livery, half: 160, wall: 44, floors: 3, hasPagoda: true, brick: '#c0705a' })),
  metropolis: (livery) => sized(0.58, walledTown({ ...livery, half: 134, wall: 38, floors: 2, hasPagoda: true })),
  town: (livery) => sized(0.78, walledTown({ ...livery, half: 80, wall: 24, floors: 2 })),
  village: (livery) => sized(0.8, walledTown({ ...livery, half: 66, wall: 18, floors: 1 })),
  pass,
};

export default {
  addresses: [
    [
      /zhengba\/city\/([a-z]+)_([1-4])$/,
      ([, kind, camp]) => {
        // For zhengba/city/town_3 this finds 300 by 240 with the spot at (150, 150); camp 3 then
        // gives red tiles and a flag with 吴.
        const { w, h, x, y } = Object.values(LOOKS).find(({ name }) => name === kind)!;
        const { colour, sign } = CAMPS[+camp];
        return standing(w, h, x, y, KINDS[kind]({ tiles: ROOFS[+camp - 1], flag: [colour, sign] }));
      },
    ],
  ],
} satisfies Pictures;
