/*
 * Makes the paper, a band and the icons of four queue types. The icon names are generated from
 * EMBLEMS, so an entry added there brings a round heading and three small states with it: _0
 * locked, _1 greyed and _2 in full colour.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { disc, fade, glow, goldRim, inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { lock } from '../../pictures/marks';
import { banner, book, hammer, helmet, type Pictogram, put } from '../../pictures/pictograms';

/** By `QueueType`. */
const EMBLEMS: Readonly<Record<number, Pictogram>> = { 1: banner('征'), 2: book('策'), 3: hammer, 4: helmet };

const heading =
  (emblem: Pictogram): Draw =>
  (g, w, h) => {
    // The radius stops 2 short of the edge, which leaves room for the outer 1.5 of the rim.
    disc(g, w / 2, h / 2, w / 2 - 2);
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.6, ['#8a3020', '#2a120c']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    hundred(put(emblem, 0, 0.7))(g, w, h);
  };

const locked: Draw = (g, w, h) => {
  // Alpha and origin must change before the lock is drawn, as they affect only what follows.
  g.globalAlpha = 0.6;
  g.translate(w * 0.2, h * 0.12);
  lock(g, w * 0.6, h * 0.76);
};

const resting =
  (emblem: Pictogram): Draw =>
  (g, w, h) => {
    // Set before the emblem, so the picture of the _2 state comes out almost grey.
    g.filter = 'grayscale(0.85)';
    hundred(emblem)(g, w, h);
  };

const band: Draw = (g, w, h) => {
  // The last two digits of each colour are its alpha: the band is clear at both ends and strongest
  // at the second colour.
  g.fillStyle = fade(g, w, ['#7e201800', '#7e2018b0', '#7e201870', '#7e201830', '#7e201800'], 'x');
  g.fillRect(0, 0, w, h);
};

export default {
  frames: {
    pandect: {
      pandect_paper: [64, 64, (g, w, h) => inkPaper(g, w, h, { corner: 12, rim: GOLD })], // margin 30
      pandect_band: [300, 46, band],
      ...Object.fromEntries(
        Object.entries(EMBLEMS).flatMap(([type, emblem]) => [
          [`pandect_queueType_${type}`, [56, 56, heading(emblem)] as const],
          [`pandect_queueType_${type}_0`, [36, 36, locked] as const],
          [`pandect_queueType_${type}_1`, [36, 36, resting(emblem)] as const],
          [`pandect_queueType_${type}_2`, [36, 36, hundred(emblem)] as const],
        ]),
      ),
    },
  },
} satisfies Pictures;
