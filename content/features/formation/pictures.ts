// The army window's pictures, except for the drill ground, which all team windows share.
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, lacquer, line, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { banner, hourglass, shield, swap } from '../../pictures/pictograms';
import { roundButton } from '../heroTeam/pictures';

/**
 * A hairline across the middle divides the board in two; it fades out towards both sides and so
 * never meets the lacquer's rim.
 */
const board: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.ink, 10);
  g.fillStyle = fade(g, w, [clear(GOLD, 0), clear(GOLD, 0.6), clear(GOLD, 0)], 'x');
  g.fillRect(0, h / 2, w, 1);
};

/**
 * Makes the rounded panels, which differ only in their fill and in how strong the gold rim is. The
 * inset of 1 leaves room for the outer half of the 1.5 stroke, which would otherwise be cut off.
 */
const inset =
  (fill: string, rim: number): Draw =>
  (g, w, h) => {
    g.beginPath();
    g.roundRect(1, 1, w - 2, h - 2, 8);
    g.fillStyle = fill;
    g.fill();
    g.strokeStyle = clear(GOLD, rim);
    g.lineWidth = 1.5;
    g.stroke();
  };

const knob: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, w / 2 - 2);
  // The glow is centred above the middle, so the knob looks raised.
  g.fillStyle = glow(g, w / 2, h / 3, w / 1.6, [TONES.red.light, TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
  // Three upright grooves, 5 apart around the middle, serve as a grip.
  for (const dx of [-5, 0, 5]) line(g, GOLD_LIGHT, 2, [w / 2 + dx, h / 2 - 6], [w / 2 + dx, h / 2 + 6]);
};

const filter: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.ink, 8);
  // A small triangle that points down, measured from the right edge so that it stays there at
  // other widths.
  polygon(g, [w - 32, h / 2 - 4], [w - 16, h / 2 - 4], [w - 24, h / 2 + 6]);
  g.fillStyle = GOLD;
  g.fill();
};

/**
 * Lacquered buttons carry no words of their own here, whereas the three round ones have theirs
 * painted in.
 */
export default {
  frames: {
    army: {
      army_board: [608, 80, board],
      army_sheet: [608, 584, inset(clear(INK, 0.93), 0.8)],
      army_row: [588, 80, inset('#33271d', 0.3)],
      army_knob: [36, 36, knob],
      army_filter: [180, 52, filter],
      army_option: [180, 54, inset('#2a2018', 0.7)],
      army_btnJade: [136, 56, (g, w, h) => lacquer(g, w, h, TONES.jade, 9)],
      army_btnRed: [164, 60, (g, w, h) => lacquer(g, w, h, TONES.red, 9)],
      army_btnTired: [88, 84, roundButton(hourglass, TONES.ink, '疲劳')],
      army_btnDistribute: [88, 84, roundButton(banner('兵'), TONES.jade, '分兵')],
      army_btnSwitch: [88, 84, roundButton(swap(shield('守')), TONES.jade, '攻守互换')],
    },
  },
} satisfies Pictures;
