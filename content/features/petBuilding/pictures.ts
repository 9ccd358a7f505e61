/*
 * Draws the pet garden: eggs, nest, the backgrounds of its screens and the animated terrace. The
 * frames are fixed, while the clip takes its step from one digit in the address and redraws the
 * terrace for each phase. The backgrounds reuse the same valley with different tones and ground
 * heights.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { resultHall } from '../heroParty/scenes';
import { gilded, shine, sunburst } from '../heroParty/splendour';
import { EGGS } from '../pet/kinds';
import { egg, FOREST, nest, TWILIGHT, terrace, valley } from './garden';

/** The lower part is stretched, so it has no ornament. */
const farewell: Draw = (g, w, h) => {
  g.fillStyle = '#0b1214';
  g.fillRect(0, 0, w, h);
  // The valley gets a height of 250 instead of the full one, so its ground begins at 150 and the
  // scene stays in the upper part.
  valley(FOREST, 0.6)(g, w, 250);
  g.fillStyle = '#0b1214';
  // Starts 5 above the valley's end, covering the seam and whatever hangs below it.
  g.fillRect(0, 245, w, h);
  gilded(g, '放归山林', w / 2, 70, 60);
  g.strokeStyle = GOLD;
  g.lineWidth = 4;
  g.strokeRect(0, 0, w, h);
};

/**
 * Frame names carry the grade, so two eggs of one quality would share a name and the later would
 * win.
 */
const eggs = Object.fromEntries(
  EGGS.map(({ quality: grade }): [string, Made] => [`egg_${grade}`, [130, 130, hundred(egg(grade))]]),
);

export default {
  frames: {
    petBuilding: {
      ...eggs,
      nest: [220, 130, nest],
      nest_glow: [
        240,
        240,
        (g, w, h) => {
          sunburst(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 0.8);
          shine(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 0.8);
        },
      ],
      rate_up: [
        62,
        26,
        (g, w, h) => {
          lacquer(g, w, h, TONES.red, 5);
          write(g, '心愿', w / 2, h / 2, 18, { font: 'Song' });
        },
      ],
    },
  },
  addresses: [
    [/image\/pet\/releaseBg$/, () => [586, 340, farewell]],
    [/image\/pet\/recruitBg$/, () => [624, 940, valley(TWILIGHT, 0.4)]],
    [/image\/pet\/resultBg$/, () => [640, 1386, resultHall('瑞', '瑞兽来朝')]],
    [/image\/pet\/hatchBg$/, () => [624, 940, valley(FOREST, 0.2)]],
  ],
  clips: [
    [
      /effect\/pet\/terrace_(\d)$/,
      ([, step]) => ({ frames: 8, w: 350, h: 370, below: 110, draw: (phase) => terrace(Number(step), phase) }),
    ],
  ],
} satisfies Pictures;
