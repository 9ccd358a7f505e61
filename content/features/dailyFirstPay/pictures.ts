/*
 * Draws the window for the day's first payment: a tall poster, the titles with the sums, and the
 * tabs. The sums are read from the dailyFirstPay table when a title is asked for, so the pictures
 * follow the table.
 */
import type { Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, fret, inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { tabOff, tabOn } from '../../pictures/buttons';
import { coffer, coin, heap } from '../../pictures/items/things';
import { title } from '../../pictures/marks';
import { gift } from '../../pictures/pictograms';
import { Keeper, stall } from '../recharge/stall';
import { DUSK, thing } from '../sweep/vista';

const SCENE = 474;

function poster(): Made {
  // This height is the scene's, which fills only the upper part of a poster 880 high.
  const [w, h, scene] = stall(600, SCENE, DUSK, Keeper.DA_QIAO, [
    [thing(heap(coin('宝'))), 84, SCENE - 8, 120],
    [thing(gift('red')), 218, SCENE - 4, 112],
    [thing(coffer('purple')), 548, SCENE - 4, 96],
  ]);
  return [
    w,
    880,
    (g) => {
      inkPaper(g, w, 880, { lit: true, rim: GOLD });
      // The scene goes over the paper, so it has to come second, and it gets its own height and
      // not the poster's.
      scene(g, w, h);
      g.save();
      // The shift sets the title's corner at (22, 44), and the restore returns the fret to the
      // poster's coordinates.
      g.translate(22, 44);
      title('每日首充')(g, 306, 88);
      g.restore();
      fret(g, 24, 846, w - 48, 12, clear(GOLD_LIGHT, 0.4));
    },
  ];
}

const price = (id: number): Made => {
  // A missing row gives 0, so the title still paints.
  const money = rowOf<{ money: number }>('dailyFirstPay', id)?.money ?? 0;
  return [300, 64, title(`充${money}元即得`, ['#fff4e0', '#ffd070', '#f08a2c'])];
};

const tab = (lit: boolean): Made => [157, 58, lit ? tabOn : tabOff];

/**
 * Each tab has two frames: firstPay_1 is the unlit one and firstPay_1_1 the lit one.
 */
export default {
  frames: {
    dailyFirstPay: Object.fromEntries(
      [1, 2].flatMap((n): [string, Made][] => [
        [`firstPay_${n}`, tab(false)],
        [`firstPay_${n}_1`, tab(true)],
      ]),
    ),
  },
  families: [[/^dailyFirstPay\.dailyFirstPay_(\d+)$/, ([, id]) => price(Number(id))]],
  addresses: [[/pay\/firstPayBg$/, poster]],
} satisfies Pictures;
