/*
 * Paints the scenery and controls of the trial. Terraces and stairs are separate pictures, and the
 * stairs come in two mirrored forms, so a path can climb from side to side between stages.
 * Drawings that vary are made by small factories, and the table at the end pairs them with a size
 * and a frame name or address pattern. Within a drawing, colours and line widths set for one
 * stroke often serve the next, so the order of steps matters.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, quality, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, goldRim, hills, inkPaper, line, notched, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer, horse } from '../../pictures/items/things';
import { book, formation, helmet, type Pictogram, rise, shield, shop, swords } from '../../pictures/pictograms';
import { roundButton } from '../heroTeam/pictures';
import { keeper } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

const WIDTH = 624;
const STEPS = 11;
const OUTLINE = '#14181c';
/**
 * Signs and quality grades by buff id. Entry 7 has to stay, since buffIcon also uses it for ids
 * that are not listed.
 */
const BUFFS: Record<string, readonly [Pictogram, quality: number]> = {
  1: [swords, 6],
  2: [shield('御'), 3],
  3: [helmet, 2],
  7: [rise, 5],
};

const peaks: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#0e1a2c', '#27465c', '#6a8a8c', '#3a5658']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w * 0.5, h * 0.3, w * 0.5, ['#fff0c066', '#fff0c000']);
  g.fillRect(0, 0, w, h);
  // The ranges go from far to near, with bases at 0.48, 0.66, 0.84 and 1.02 of the height. A band
  // of mist is laid around each base before the next, darker range covers part of it.
  ['#3c5c6c', '#2f4d5a', '#223a46', '#16282f'].forEach((colour, far) => {
    const base = h * (0.48 + far * 0.18);
    hills(g, w, base, h * 0.3, colour, `trial peaks ${far}`, 4 + far);
    g.fillStyle = fade(g, 140, ['#dfeee800', '#dfeee830', '#dfeee800'], 'y', base - 70);
    g.fillRect(0, base - 70, w, 140);
    cloud(g, far % 2 ? 470 : 30, base - 150, 38, '#dfeee830');
  });
};

/** A round stage of stone, with the banner that carries its number. */
const terrace: Draw = (g, w, h) => {
  // The deck lies 50 above the lower edge, which leaves room for the curved wall below it; the
  // pole and banner use the space above.
  const top = h - 50;
  g.beginPath();
  g.moveTo(6, top);
  g.lineTo(14, top + 28);
  g.quadraticCurveTo(w / 2, top + 70, w - 14, top + 28);
  g.lineTo(w - 6, top);
  g.fillStyle = fade(g, w, ['#23272a', '#555a58', '#23272a'], 'x');
  g.fill();
  g.strokeStyle = OUTLINE;
  g.lineWidth = 2;
  g.stroke();
  // The deck is painted after the wall so that it hides the wall's straight upper edge. Its
  // outline takes the colour and width already set for the wall.
  g.beginPath();
  g.ellipse(w / 2, top - 2, w / 2 - 5, 18, 0, 0, 2 * Math.PI);
  g.fillStyle = fade(g, 36, ['#7c8078', '#c2bca4'], 'y', top - 20);
  g.fill();
  g.stroke();
  g.beginPath();
  g.ellipse(w / 2, top - 2, w / 2 - 52, 11, 0, 0, 2 * Math.PI);
  g.strokeStyle = clear('#5a4a30', 0.6);
  g.stroke();
  line(g, '#4a2c14', 5, [40, 2], [40, top]);
  polygon(g, [6, 12], [74, 12], [74, 66], [40, 82], [6, 66]);
  g.fillStyle = fade(g, 80, [TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = GOLD;
  g.stroke();
  line(g, GOLD, 4, [2, 11], [78, 11]);
};

/** Slabs that climb from the stage on one side to the next on the other. */
const stairs =
  (isFromRight: boolean): Draw =>
  (g, w, h) => {
    // Counts down so that the highest slab is painted first and each lower one overlaps it: slabs
    // are 19 high but only 18 apart.
    for (let step = STEPS - 1; step >= 0; step--) {
      const along = 262 + step * 10;
      // Subtracting 34 centres the slab, which is 68 wide. At 624 by 240 the lowest slab from the
      // left is at x 228, y 206 and the highest at x 328, y 26; from the right the two x values
      // change places.
      const [x, y] = [(isFromRight ? w - along : along) - 34, h - 34 - step * 18];
      g.fillStyle = '#353b3c';
      g.fillRect(x, y + 8, 68, 11);
      g.fillStyle = fade(g, 8, ['#7c8078', '#a8a594'], 'y', y);
      g.fillRect(x, y, 68, 8);
      g.strokeStyle = clear(OUTLINE, 0.7);
      g.lineWidth = 1;
      g.strokeRect(x, y, 68, 19);
    }
  };

const light: Draw = (g, w, h) => {
  // The radius is half the height, so at 260 by 240 the glow has faded out at 120, before the side
  // edges at 130.
  g.fillStyle = glow(g, w / 2, h / 2, h / 2, ['#fff0b0dd', '#ffc05a66', '#ffc05a00']);
  g.fillRect(0, 0, w, h);
};

const buffFrame: Draw = (g, w, h) => {
  // The inset leaves room for the outer half of the rim, which is 4 wide. The same path serves the
  // fill and the rim.
  notched(g, 3, 8, w - 6, h - 16, 12);
  g.fillStyle = fade(g, h, [TONES.ink.light, TONES.ink.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
};

function buffIcon(id: string): Made {
  // An id without an entry falls back to buff 7, so the icon is still drawn.
  const [sign, grade] = BUFFS[id] ?? BUFFS[7];
  const { light, base, dark } = quality(grade);
  return [
    100,
    100,
    (g) => {
      disc(g, 50, 50, 49);
      g.fillStyle = glow(g, 50, 42, 58, [light, base, dark]);
      g.fill();
      // An offset of 12 centres the sign in the icon: 12 + 76 + 12 = 100.
      g.translate(12, 12);
      thing(sign)(g, 76, 76);
    },
  ];
}

const paper = (width: number, height: number, options = {}): Made => [
  width,
  height,
  (g, w, h) => inkPaper(g, w, h, options),
];

/**
 * The icon pattern hands its captured digits to buffIcon as text, which is how BUFFS is keyed. The
 * sweep banner stands without a size because vista already returns size and drawing together.
 */
export default {
  frames: {
    trial: {
      trial_head: paper(WIDTH, 96, { corner: 0 }),
      trial_foot: paper(WIDTH, 172, { corner: 0 }),
      trial_talk: paper(262, 84, { lit: true }),
      trial_card: paper(176, 300, { lit: true }),
      trial_terrace: [280, 160, terrace],
      trial_stairsLeft: [WIDTH, 240, stairs(false)],
      trial_stairsRight: [WIDTH, 240, stairs(true)],
      trial_light: [260, 240, light],
      trial_buffFram: [120, 130, buffFrame],
      trial_btnTeam: [88, 84, roundButton(formation, TONES.jade, '试炼阵容')],
      trial_btnAward: [88, 84, roundButton(coffer('purple'), TONES.red, '通关奖励')],
      trial_btnShop: [88, 84, roundButton(shop, TONES.jade, '试炼商店')],
      trial_btnRules: [88, 84, roundButton(book('规'), TONES.ink, '规则')],
      trial_sweepBanner: vista(564, 170, DUSK, 'trial sweep', [
        [keeper(2010), 480, 170, 168],
        [thing(horse('steel')), 370, 164, 96],
      ]),
    },
  },
  addresses: [
    [/\/trialBg$/, () => [WIDTH, 826, peaks]],
    [/\/trialIcon\/(\d+)$/, ([, id]) => buffIcon(id)],
    [
      /\/trialBanner$/,
      () =>
        headed(
          [564, 170],
          NIGHT,
          ['过关斩将', ''],
          [
            [keeper(2002), 480, 170, 168],
            [thing(coffer('red')), 370, 164, 84],
          ],
        ),
    ],
  ],
} satisfies Pictures;
