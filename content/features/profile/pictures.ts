// The player's own page, and the cards of others.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, lacquer, notched, polygon, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { button } from '../../pictures/buttons';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { ticket } from '../../pictures/items/things';
import {
  all,
  around,
  box,
  helmet,
  ingots,
  line,
  oval,
  type Pictogram,
  put,
  rod,
  scroll,
  shape,
} from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';

/**
 * These tones belong to this page alone. BLUE, GREEN and PINK have the same light, base and dark
 * shades as the shared TONES, so the roundels and pennants take either kind.
 */
const BLUE: Tone = { light: '#5a9ae0', base: '#2a5c9e', dark: '#122c54' };
const GREEN: Tone = { light: '#62b468', base: '#2f7a3c', dark: '#123c1a' };
const PINK: Tone = { light: '#f08ca8', base: '#b8446a', dark: '#5c1832' };
/**
 * The order matters: the place in this list, plus one, becomes the number in the flag's name. The
 * first nation gets flag_camp1 and flag_merge_camp1, the third flag_camp3 and flag_merge_camp3, so
 * a swap here would swap the flags.
 */
const NATIONS = [
  ['魏', BLUE],
  ['吴', TONES.red],
  ['蜀', GREEN],
] as const;

/** The palace's terrace at sunset. */
const terrace: Draw = (g, w, h) => {
  // The sky's colours run out at three quarters of the height, where the floor begins, so the
  // palest shade lies right on the horizon.
  g.fillStyle = fade(g, h * 0.75, ['#2a2440', '#74405a', '#d87c4c', '#f6c878']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w * 0.3, h * 0.36, 220, ['#fff2c0', clear('#ffd080', 0.5), clear('#ffd080', 0)]);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.62, 170, '#8a4e58', 'far');
  hills(g, w, h * 0.72, 120, '#573548', 'near');
  for (const [x, size, kind] of [
    [-70, 230, HOUSES.science],
    [230, 380, HOUSES.palace],
  ] as const) {
    g.save();
    // Sets the foot of each house at 0.8 of the height, a little below the floor's edge at 0.75.
    // The floor is painted afterwards and covers that strip, so the houses seem to stand behind
    // the terrace.
    g.translate(x, h * 0.8 - size);
    house(kind)(g, size, size);
    g.restore();
  }
  g.fillStyle = fade(g, h * 0.25, ['#6a4c40', '#241812'], 'y', h * 0.75);
  g.fillRect(0, h * 0.75, w, h);
  // One gradient serves both rails and all posts, so their shading agrees at equal height.
  g.fillStyle = fade(g, 70, ['#b03a28', '#5a160e'], 'y', h * 0.68);
  for (const y of [0.7, 0.76]) g.fillRect(0, h * y, w, 9);
  // At a width of 628 the posts stand at 10, 86 and so on to 618. The ninth is cut off by the
  // right edge, which lets the railing seem to go on.
  for (let x = 10; x < w; x += 76) g.fillRect(x, h * 0.675, 13, h * 0.125);
};

const pennant = (word: string, tone: Tone): Made => [
  70,
  120,
  (g, w, h) => {
    // The upper edge lies above the picture, so its gold line is not seen and the pennant seems to
    // hang from something. At a height of 120 the tails end at 116 and the notch between them at
    // 94.
    polygon(g, [3, -3], [w - 3, -3], [w - 3, h - 4], [w / 2, h - 26], [3, h - 4]);
    g.fillStyle = fade(g, h, [tone.dark, tone.light, tone.base]);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    write(g, word, w / 2, 50, 48, { font: 'Brush', fill: GOLD_LIGHT, edge: tone.dark });
  },
];

/**
 * A gold-rimmed disc with a pictogram. The rim grows with the size, from about 2 at 46 to about 4
 * at 100, and the 3 left free around the disc hold its outer half.
 */
const roundel = (size: number, tone: Tone, what: Pictogram, scale = 0.66): Made => [
  size,
  size,
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 3);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = size / 24;
    g.stroke();
    hundred(put(what, 0, scale))(g, w, h);
  },
];

const RING = (x: number, y: number) => oval(x, y, 22);
/**
 * The shaft starts at 56,44, about 22.6 from the ring's centre at 40,60. That is just on the ring
 * of radius 22, so the two strokes join without a gap. The female sign does the same at 50,56.
 */
const male = line(`${RING(40, 60)}M56 44L82 18M58 16H84V42`, '#ffffff', 11);
const female = line(`${RING(50, 34)}M50 56V96M32 78H68`, '#ffffff', 11);
const brush = put(
  all(rod('wood', 'M50 -4V56', 11), shape('paper', 'M40 58H60C66 78 56 92 50 104C44 92 34 78 40 58z')),
  40,
);
/**
 * The second sheet is drawn over the first, and the lines of writing lie within the second only.
 */
const sheets = all(
  shape('paper', box(12, 6, 52, 66)),
  shape('paper', box(36, 28, 52, 66)),
  line('M48 48H76M48 62H76M48 76H68'),
);
/**
 * Each pip is a circle of radius 3 under a stroke of 8, which closes its middle and makes a solid
 * dot of radius 7.
 */
const die = all(shape('paper', box(14, 14, 72, 72)), ...[32, 50, 68].map((at) => line(oval(at, at, 3), '#c42314', 8)));
/**
 * The teeth come first, so that the disc hides their inner ends. A tooth reaches from 4 to 26 and
 * the disc begins at 18, which leaves 14 in sight.
 */
const cog = all(
  around(8, shape('steel', box(41, 4, 18, 22))),
  shape('steel', oval(50, 50, 32)),
  shape('ink', oval(50, 50, 11)),
);

const action = (tone: Tone): Made => [172, 60, button(tone)];

export default {
  frames: {
    mainRole: {
      go_looks: roundel(100, TONES.red, helmet),
      go_talents: roundel(100, BLUE, scroll('才')),
      go_resources: roundel(100, GREEN, ingots),
      go_settings: roundel(100, TONES.jade, cog),
      male: roundel(46, BLUE, male, 0.58),
      female: roundel(46, PINK, female, 0.58),
      rename: roundel(46, TONES.jade, brush),
      copy: roundel(46, TONES.jade, sheets, 0.56),
      die: roundel(60, TONES.red, put(die, 16)),
      suit: [60, 72, (g, w, h) => lacquer(g, w, h, TONES.ink)],
      suit_chosen: [60, 72, (g, w, h) => lacquer(g, w, h, TONES.red)],
      action_red: action(TONES.red),
      action_jade: action(TONES.jade),
      action_ink: action(TONES.ink),
      scene_foot: [
        16,
        120,
        (g, w, h) => {
          // The upper end is the same brown at no opacity, so only the strength changes on the way
          // down and no other hue creeps in.
          g.fillStyle = fade(g, h, [clear('#1c1510', 0), '#1c1510']);
          g.fillRect(0, 0, w, h);
        },
      ],
      // Stretched; margins 12.
      well: [
        40,
        40,
        (g, w, h) => {
          // The corners end at 9, within the margin of 12, so stretching does not bend them.
          rounded(g, 1, 1, w - 2, h - 2, 8);
          g.fillStyle = INK;
          g.fill();
          g.strokeStyle = GOLD_DARK;
          g.lineWidth = 2;
          g.stroke();
        },
      ],
      // Stretched; margins 20.
      chosen: [
        60,
        60,
        (g, w, h) => {
          notched(g, 2, 2, w - 4, h - 4, 8);
          g.strokeStyle = '#ffd45e';
          g.lineWidth = 4;
          g.stroke();
        },
      ],
      in_use: [
        72,
        26,
        (g, w, h) => {
          // The right side is cut in by 8, and the words move 4 to the left to stay in the middle
          // of what remains.
          polygon(g, [0, 0], [w, 0], [w - 8, h / 2], [w, h], [0, h]);
          g.fillStyle = fade(g, h, [GREEN.light, GREEN.base]);
          g.fill();
          write(g, '使用中', w / 2 - 4, h / 2, 18, { fill: '#ffffff', edge: GREEN.dark });
        },
      ],
      no_title: [56, 56, hundred(line(`${oval(50, 50, 38)}M24 76L76 24`, '#8d8068', 8))],
    },
    campIcon3: Object.fromEntries(
      NATIONS.flatMap(([word, tone], at) => [
        [`flag_camp${at + 1}`, pennant(word, tone)],
        [`flag_merge_camp${at + 1}`, pennant('盟', tone)],
      ]),
    ),
  },
  addresses: [
    [/image\/mainRole\/mainRole_bg1$/, () => [628, 570, terrace]],
    ...itemIcons({ 117606: ticket('名', 'blue') }),
  ],
} satisfies Pictures;
