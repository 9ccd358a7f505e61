// The ground takes longest to paint. It has a file of its own, so that a change of another recipe doesn't paint it
// anew.
import { groundAt } from '../../city/ground/ground';
import { MAP } from '../../city/layout';
import type { Pictures } from '../../features';

const TILE = 512;

export default {
  addresses: [
    [
      /\/map\/mainCity\/(\d+)_(\d+)$/,
      ([, row, column]) => [TILE, TILE, groundAt(Number(column) * TILE, Number(row) * TILE)],
    ],
    [/\/mainCity\/mini_map$/, () => [MAP.width / 8, MAP.height / 8, groundAt(0, 0, 1 / 8)]],
  ],
} satisfies Pictures;
