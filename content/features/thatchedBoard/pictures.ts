/*
 * Draws the board's backdrop and its currency icon. Two money ids share one coin picture, and the
 * backdrop hands the hero, the sign and the hut to a painting builder from another feature.
 */
import type { Made } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { placard, ticket } from '../../pictures/items/things';
import { all, box, line, rod, shape } from '../../pictures/pictograms';
import { lordlyPainting } from '../overlordPass/painting';
import { PINE } from '../recharge/stall';
import { thing } from '../sweep/vista';

const ZHUGE_LIANG = 2004;

/**
 * The roof comes after the walls and door, so its eaves, which hang to 52 and below, hide the wall
 * tops at 48.
 */
const hut = all(
  shape('wood', box(22, 48, 56, 42)),
  line('M36 48v42M64 48v42'),
  shape('ink', box(42, 58, 16, 32)),
  shape('gold', 'M50 10L96 52Q50 62 4 52z'),
  line('M50 14L22 52M50 14v42M50 14l28 38M50 14L10 51M50 14l40 37', '#9a6a1c', 2),
  rod('wood', 'M2 92h96', 4),
);

const coin: Made = [44, 44, thing(ticket('茅', 'blue'))];

export default {
  frames: { moneyIcon: { moneyIcon_102: coin, moneyIcon_100037: coin } },
  addresses: [
    [
      /activity\/thatchedBg$/,
      () =>
        lordlyPainting({
          words: '三顾茅庐',
          heroId: ZHUGE_LIANG,
          sky: PINE,
          sign: thing(placard('贤')),
          props: [[thing(hut), 394, 226, 130]],
        }),
    ],
  ],
} satisfies Pictures;
