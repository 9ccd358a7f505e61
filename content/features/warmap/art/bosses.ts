// A famous general on his horse, and the ranks of a battle array.
import { group, sized, type Thing } from '../../../city/kit/iso';
import { banner } from '../../../city/kit/props';
import { lookOf } from '../../hero/looks';
import { figure } from './bandits';
import { arranged, stain } from './stage';

const LIGHT = '#ffffff';
const BLUE = '#3d5a86';

/**
 * Both banners have u + v = -44, so they count as equally deep, one on each side. The two pictures
 * below list them before the figures, which can therefore cover them.
 */
const flags = (colour: string, sign: string): Thing =>
  sized(0.62, arranged([-66, 22, banner(colour, sign, 96)], [22, -66, banner(colour, sign, 96)]));

export const champion: Thing = group(
  stain(82, '#d9a850', 0.8),
  flags('#a8342a', '将'),
  figure(
    { look: lookOf(4008), horse: { coat: '#b8402c', mane: '#221d28' }, size: 1.25, light: LIGHT, cloak: true },
    0,
    18,
    0,
  ),
);

// biome-ignore format: a table
const RANKS = [[-20, -12], [20, -12], [-48, 2], [48, 2], [0, 4], [-28, 18], [28, 18], [0, 28]] as const;

/**
 * RANKS runs from the smallest y to the largest, so nearer men are painted over those behind. The
 * overrides must follow the spread, or values from `lookOf` could replace them.
 */
export const battleArray: Thing = group(
  stain(82, '#6c7488', 0.8),
  flags(BLUE, '阵'),
  ...RANKS.map(([x, y], at) =>
    figure(
      { look: { ...lookOf(9002), headdress: 'helmet', weapon: 'spear', main: BLUE }, size: 0.66, light: LIGHT },
      x,
      y,
      at,
    ),
  ),
);
