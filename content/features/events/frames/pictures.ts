// What the halls and the operate window are made of.
import { titleOfFormwork } from '#activity/operate/formworks';
import type { Draw, Made } from '../../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES } from '../../../brush/colours';
import { flipped } from '../../../brush/flipped';
import {
  clear,
  cloud,
  disc,
  fade,
  fret,
  glow,
  hills,
  inkPaper,
  mirrored,
  notched,
  rounded,
} from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { titleOf } from '../../../lookUp';
import { coin, ticket } from '../../../pictures/items/things';
import { chevron } from '../../../pictures/marks';
import { flower, gift, ingot, ingots, lantern, type Pictogram, rod, star } from '../../../pictures/pictograms';
import { thingAt } from '../../../pictures/thingAt';
import { rays } from '../banners';
import { motifOf } from '../motifs';

const shelf: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#120c09', '#2a1a12', '#1a100b']);
  g.fillRect(0, 0, w, h);
  // Clouds alternate between two heights: x runs 40, 152, 264, whose remainders by 224 are 40,
  // 152, 40, so the heights are 44, 88, 44.
  for (let x = 40; x < w; x += 112) cloud(g, x, x % 224 === 40 ? 44 : 88, 36, clear(GOLD, 0.07));
  g.fillStyle = fade(g, w, [GOLD_DARK, GOLD_LIGHT, GOLD_DARK], 'x');
  g.fillRect(0, h - 2, w, 2);
};

const tabOn: Draw = (g, w, h) => {
  // The shape is 12 higher than the picture, so its lower edge and corners fall outside and the
  // tab stays open at the foot.
  notched(g, 2, 3, w - 4, h + 12, 9);
  g.fillStyle = fade(g, h, [TONES.red.dark, TONES.red.base, TONES.red.light]);
  g.fill();
  g.lineWidth = 2;
  g.strokeStyle = GOLD;
  g.stroke();
  rays(g, w / 2, 52, 58, GOLD_LIGHT);
};

/**
 * Nothing but a hairline on the right edge, faded at both ends, which parts this tab from its
 * neighbour.
 */
const tabOff: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, [clear(GOLD, 0), clear(GOLD, 0.28), clear(GOLD, 0)]);
  g.fillRect(w - 1, 0, 1, h);
};

/**
 * Both states share one layout and differ in paper, rim and the colour of the title's band. The
 * ready row alone goes on to the warm glow at its right end.
 */
const row =
  (isReady: boolean): Draw =>
  (g, w, h) => {
    inkPaper(g, w, h, { lit: isReady, rim: isReady ? GOLD : undefined });
    const { base } = isReady ? TONES.red : TONES.jade;
    g.fillStyle = fade(g, w * 0.72, [base, clear(base, 0.7), clear(base, 0)], 'x');
    g.fillRect(6, 7, w * 0.72, 32);
    g.fillStyle = GOLD;
    g.fillRect(6, 7, 4, 32);
    cloud(g, w - 76, 22, 22, clear(GOLD, 0.16));
    if (!isReady) return;
    g.fillStyle = glow(g, w - 80, 92, 90, [clear('#ffb84a', 0.22), clear('#ffb84a', 0)]);
    // The inset of 4 keeps the glow off the paper's rim.
    g.fillRect(4, 4, w - 8, h - 8);
  };

/**
 * The ornament at the left end of a window's title: things along a bough. The window's upper rim covers its first 11
 * pixels.
 */
const corner = (first: Pictogram, others: Pictogram): Made => [
  150,
  70,
  (g) => {
    // The bough comes first, so that the things lie over it, and the large first thing comes last,
    // in front of the others.
    thingAt(g, rod('wood', 'M-10 62Q30 44 60 50T112 40', 3), 70, 36, 130);
    thingAt(g, others, 122, 26, 24, 20);
    thingAt(g, others, 92, 38, 32, -12);
    thingAt(g, first, 44, 40, 50, -8);
  },
];

const codeCard: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14 });
  // Both frets are 14 high, so h - 32 leaves 18 below the lower one, as much as lies above the
  // upper one.
  for (const y of [18, h - 32]) fret(g, 30, y, w - 60, 14, clear(GOLD, 0.25));
  rays(g, w / 2, 146, 190, '#ffc860');
  // Things on the left half are described once and repeated on the right. The gift and the tilted
  // ticket follow outside this call, since they are to appear once and in front.
  mirrored(g, w, () => {
    cloud(g, 50, 170, 40, clear(GOLD, 0.35));
    thingAt(g, ingot, w / 2 - 112, 186, 64, -14);
    thingAt(g, star, w / 2 - 140, 92, 22, 10);
  });
  thingAt(g, gift('red'), w / 2, 138, 168);
  thingAt(g, ticket('礼', 'jade'), w / 2 + 56, 176, 84, 14);
};

const codeField: Draw = (g, w, h) => {
  // The inset of 1 keeps the whole 2-pixel stroke within the picture; at 0 its outer half would be
  // cut off.
  rounded(g, 1, 1, w - 2, h - 2, 8);
  g.fillStyle = '#0c0806';
  g.fill();
  g.lineWidth = 2;
  g.strokeStyle = GOLD_DARK;
  g.stroke();
};

/**
 * The picture below a page that is shorter than a tall phone's screen: hills at dusk, which fade into the lacquer
 * above.
 */
const valley: Draw = (g, w, h) => {
  // The glow shares its centre with the sun below. Its last stop is clear, so the picture has no
  // visible upper edge against the page.
  g.fillStyle = glow(g, w * 0.7, h * 0.5, h * 0.62, [
    clear('#e0703a', 0.42),
    clear('#a83a20', 0.16),
    clear('#a83a20', 0),
  ]);
  g.fillRect(0, 0, w, h);
  disc(g, w * 0.7, h * 0.5, 34);
  g.fillStyle = clear('#f0a060', 0.5);
  g.fill();
  // From far to near the ranges get darker, and each covers the foot of the one behind it. Their
  // order can't be changed without hiding the nearer hills. The names differ so that the outlines
  // do.
  hills(g, w, h * 0.82, h * 0.42, '#6a4a38', 'valley far', 7);
  hills(g, w, h * 0.94, h * 0.36, '#4a2c20', 'valley middle', 5);
  hills(g, w, h * 1.1, h * 0.36, '#24140e', 'valley near', 4);
  for (const [x, y, size] of [
    [0.14, 0.36, 40],
    [0.4, 0.56, 30],
    [0.88, 0.66, 36],
  ]) {
    cloud(g, w * x, h * y, size, clear(GOLD, 0.22));
  }
};

/**
 * The number in a cornerPanel address leads to a window's title, and the title to the motif at the
 * bough's end. The roll is fixed at 0, so a title without a known word gets the first of the
 * gifts, the red one, on each drawing.
 */
export default {
  frames: {
    activity: {
      activity_shelf: [620, 132, shelf],
      activity_tab_on: [112, 130, tabOn],
      activity_tab_off: [112, 130, tabOff],
      activity_more_left: [24, 40, flipped(chevron)],
      activity_more_right: [24, 40, chevron],
      activity_row: [608, 146, row(false)],
      activity_row_ready: [608, 146, row(true)],
      activity_valley: [622, 250, valley],
      activity_blossoms: corner(flower, flower),
      activity_lanterns: corner(lantern('福'), flower),
      activity_riches: corner(ingots, coin('宝')),
      activity_code_card: [588, 586, codeCard],
      activity_code_field: [452, 64, codeField],
    },
  },
  addresses: [
    [
      /activity\/cornerPanel\/(\d+)$/,
      ([, formwork]) =>
        corner(
          motifOf(titleOf(titleOfFormwork(Number(formwork))) ?? '', () => 0),
          flower,
        ),
    ],
  ],
} satisfies Pictures;
