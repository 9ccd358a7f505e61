/*
 * Paints the ranking lists: rows, headings, medals, coloured washes for the first three places and
 * the hall of fame banner. PODIUM joins metal, numeral and cloth for each of those places, and
 * both the medals and the washes draw on it. A plain dark token stands in for a medal elsewhere.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_DARK, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, hills, inkPaper, lacquer, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { card, strip } from '../../pictures/panels';
import { all, around, banner, line, oval, type Paint, ranks, shape, sign } from '../../pictures/pictograms';
import { inBox, shine, sunburst } from '../heroParty/splendour';

/**
 * Index 0 is the first place, while the frame names count from 1.
 */
const PODIUM: readonly (readonly [metal: Paint, numeral: string, cloth: string])[] = [
  ['gold', '壹', '#b5342a'],
  ['steel', '贰', '#2f6a9a'],
  ['bronze', '叁', '#3f7a52'],
];

/**
 * The ribbon is drawn before the translate, so it stays put while the petals, disc and numeral
 * after it move up by 5. The twelve petals sit 31 units from the middle, right at the rim of the
 * disc with its radius of 30.
 */
const medal = ([metal, numeral]: (typeof PODIUM)[number]) =>
  hundred(
    all(
      shape('red', 'M30 56L14 92l16-4l8 9l14-34zM70 56L86 92l-16-4l-8 9l-14-34z'),
      (g) => g.translate(0, -5),
      around(12, shape(metal, oval(50, 19, 8))),
      shape(metal, oval(50, 50, 30)),
      line(oval(50, 50, 25), '#5a341488', 2),
      sign(numeral, 50, 50, 38, '#6a1410'),
    ),
  );

const token: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, 27);
  g.fillStyle = fade(g, h, ['#1c1511', '#3a2c22']);
  g.fill();
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 2;
  g.stroke();
};

/**
 * The colour runs out towards the right, so the wash blends into whatever row lies beneath it.
 */
const wash =
  (colour: string): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [clear(colour, 0.8), clear(colour, 0.4), clear(colour, 0)], 'x');
    g.fillRect(0, 0, w, h);
    cloud(g, w * 0.86, h * 0.72, 46, clear(GOLD, 0.14));
  };

/**
 * The scene gathers around x 130, at the left of the banner, where the sunburst, the glow and the
 * ranks are centred. The rest of the width stays free.
 */
const hallOfFame: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#3a0d0c', '#8f2a1a', '#d0803a']);
  g.fillRect(0, 0, w, h);
  sunburst(g, 130, h * 0.7, 330, '#ffe6a0', 0.4);
  hills(g, w, h, 70, '#5a1c14aa', 'fame far');
  hills(g, w, h + 6, 40, '#24100c', 'fame near');
  shine(g, 130, h * 0.5, 110, '#ffe6a0', 0.8);
  // Mirroring over a width of 260 puts the axis at x 130 instead of the middle of the picture. The
  // flag at 160 to 250 gets its twin at 10 to 100.
  mirrored(g, 260, () => inBox(g, hundred(banner('', 'red')), 160, 36, 90, 90));
  inBox(g, hundred(ranks), 66, 10, 128, 128);
  // The frame comes last, over the scenery. Half of its stroke falls outside the picture, so 1.5
  // pixels show.
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 3;
  g.strokeRect(0, 0, w, h);
};

export default {
  frames: {
    chart: {
      chart_row: [80, 80, card()],
      chart_row_own: [80, 80, (g, w, h) => inkPaper(g, w, h, { lit: true, rim: GOLD })],
      chart_own: [80, 64, (g, w, h) => lacquer(g, w, h, TONES.red)],
      chart_headings: [300, 40, strip('#15100d', GOLD_DARK)],
      chart_hall: [604, 136, hallOfFame],
      chart_medal_0: [72, 72, token],
      chart_medal_1: [72, 72, medal(PODIUM[0])],
      chart_medal_2: [72, 72, medal(PODIUM[1])],
      chart_medal_3: [72, 72, medal(PODIUM[2])],
      chart_banner_1: [400, 102, wash(PODIUM[0][2])],
      chart_banner_2: [400, 102, wash(PODIUM[1][2])],
      chart_banner_3: [400, 102, wash(PODIUM[2][2])],
    },
  },
} satisfies Pictures;
