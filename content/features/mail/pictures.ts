/*
 * Paints a closed and an opened letter, a card for a row and the large sheet. The letters are
 * pictograms on a square of 100, while the sheet is painted straight onto the canvas in its own
 * size.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { clear, hills, inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { card } from '../../pictures/panels';
import { all, box, line, oval, shape, sign } from '../../pictures/pictograms';

/**
 * The folds go over the paper, and the seal comes after them to cover the point at 50, 58 where
 * the flap's edges meet.
 */
const sealed = all(
  shape('paper', box(7, 22, 86, 58)),
  line('M8 79L40 50M92 79L60 50', '#b8975c', 2.5),
  line('M8 23L50 58L92 23', '#8a6a3c', 3),
  shape('red', oval(50, 56, 14)),
  sign('信', 50, 56, 19),
);

/**
 * Painted from back to front. The front's edge dips to 70 in the middle and hides the foot of the
 * letter, which therefore seems to stick out of the envelope.
 */
const unsealed = all(
  shape('wood', 'M9 44L50 12L91 44V88H9z'),
  shape('paper', box(21, 14, 58, 62)),
  line('M68 23v30M56 23v36M44 23v26M32 23v18', '#7a5a3a', 3),
  shape('paper', 'M9 45L50 70L91 45V88H9z'),
);

const sheet: Draw = (g, w, h) => {
  inkPaper(g, w, h, { lit: true, corner: 12 });
  // The shift by 6 and the width less 12 keep the hills 6 pixels away from both sides of the
  // paper.
  g.translate(6, 0);
  hills(g, w - 12, h - 8, 120, '#15100d40', 'letter');
  g.strokeStyle = clear(GOLD, 0.25);
  // The shift still holds here, so x 6 means 12 in the picture. With 24 taken off width and
  // height, the line runs 12 pixels inside every edge.
  g.strokeRect(6, 12, w - 24, h - 24);
};

export default {
  frames: {
    mail: {
      mail_close: [100, 100, hundred(sealed)],
      mail_open: [100, 100, hundred(unsealed)],
      mail_row: [80, 80, card()],
      mail_sheet: [604, 451, sheet],
    },
  },
} satisfies Pictures;
