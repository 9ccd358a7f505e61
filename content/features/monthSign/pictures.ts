/*
 * Paints the marks laid over a day in the sign-in calendar: a light frame, a dark veil with a
 * tick, and ribbons for levels 1 to 5.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, fade, notched, polygon, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { tick } from '../../pictures/marks';

const light: Draw = (g, w, h) => {
  notched(g, 2, 2, w - 4, h - 4, 7);
  g.fillStyle = fade(g, h, [clear('#ffd060', 0.05), clear('#ffd060', 0.3)]);
  g.fill();
  g.lineWidth = 4;
  g.strokeStyle = GOLD_LIGHT;
  g.stroke();
};

const signed: Draw = (g, w, h) => {
  notched(g, 1, 1, w - 2, h - 2, 8);
  g.fillStyle = clear('#0d0a08', 0.55);
  g.fill();
  // Centres the tick of 68 across a width of 118, but leaves it above the middle of the height.
  g.translate(25, 28);
  tick()(g, 68, 58);
};

const ribbon = (level: number): Made => [
  84,
  24,
  (g, w, h) => {
    polygon(g, [0, 0], [w, 0], [w - 8, h / 2], [w, h], [0, h]);
    g.fillStyle = fade(g, h, [TONES.red.light, TONES.red.base]);
    g.fill();
    // Centred on 41 and held to 66, the words end at 74, short of the notch at 76.
    write(g, `V${level}双倍`, 41, h / 2, 18, { font: 'Song', within: 66 });
  },
];

export default {
  frames: {
    signIn: {
      signIn_light: [118, 142, light],
      signIn_signed: [118, 142, signed],
      ...Object.fromEntries([1, 2, 3, 4, 5].map((level) => [`signIn_${level}`, ribbon(level)])),
    },
  },
} satisfies Pictures;
