/*
 * Makes the pictures of marches on the map as recipes: a width, a height and a function that
 * paints. Makers such as `trail`, `onKnob` and `plate` take colours, signs or sizes and return a
 * recipe or a painter, and the table at the end calls them once for each variant. Signs are drawn
 * in a box of 100 units, which `onKnob` fits to the knob's radius.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, line, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { all, banner, helmet, type Pictogram, put, rod, shape, swords } from '../../pictures/pictograms';

/**
 * A strip must be a whole multiple of this high. With 16 of them the last arrowhead starts at 487
 * and the first of the next strip at 512 + 7 = 519, again 32 further on.
 */
const PITCH = 32;

/** Arrowheads that point down; strips of them join without a seam. */
const trail = (light: string, deep: string): Made => [
  20,
  16 * PITCH,
  (g, w, h) => {
    g.lineJoin = 'round';
    for (let y = 7; y < h; y += PITCH) {
      polygon(g, [2, y], [w / 2, y + 6], [w - 2, y], [w - 2, y + 8], [w / 2, y + 18], [2, y + 8]);
      // The outline goes first, so that the fill covers its inner half and keeps its full size.
      g.strokeStyle = clear(INK, 0.6);
      g.lineWidth = 2.5;
      g.stroke();
      // The gradient starts anew at each arrowhead's own y; one for the whole strip would show a
      // jump at every seam.
      g.fillStyle = fade(g, 18, [deep, light], 'y', y);
      g.fill();
    }
  },
];

/**
 * Each dart is 42 wide, so those at 12 and 46 overlap a little and together span 12 to 88, centred
 * in the box.
 */
const dart = (x: number) => shape('gold', `M${x} 18L${x + 42} 50L${x} 82L${x + 13} 50z`);
const hurry = all(dart(12), dart(46));
const turnBack = all(rod('paper', 'M36 34H58a22 22 0 0 1 0 44H30', 13), shape('paper', 'M42 10V58L8 34z'));
const tent = all(
  rod('wood', 'M50 26V6', 3),
  shape('red', 'M52 4L74 11L52 19z'),
  shape('paper', 'M50 22L92 56L88 88H12L8 56z'),
  shape('red', 'M50 22L92 56Q50 66 8 56z'),
  shape('ink', 'M50 62L63 88H37z'),
);

const onKnob = (size: number, tone: Tone, sign: Pictogram, lift = 0): Made => [
  size,
  size,
  knob(tone, (g, r) => {
    // Half the diagonal of the 100 box is about 70.7, so dividing by 72 keeps even the corners of
    // a sign without lift inside the radius. `lift` moves the sign up, in units of the box.
    g.scale(r / 72, r / 72);
    g.translate(-50, -50 - lift);
    g.lineJoin = 'round';
    g.lineCap = 'round';
    sign(g);
  }),
];

const plate =
  (alpha: number, corner: number, tone: Tone = TONES.ink): Draw =>
  (g, w, h) => {
    // The inset of 1 leaves room for the outer half of the rim, which would otherwise be cut at
    // the edge.
    rounded(g, 1, 1, w - 2, h - 2, corner);
    g.fillStyle = fade(g, h, [clear(tone.base, alpha), clear(tone.dark, alpha)]);
    g.fill();
    g.strokeStyle = clear(GOLD, 0.8);
    g.lineWidth = 1.5;
    g.stroke();
  };

const halo: Draw = (g, w) => {
  const r = w / 2;
  // At a width of 320 the broad band reaches from radius 127 to 157, and the two fine lines lie
  // exactly on its edges.
  for (const [radius, colour, width] of [
    [r - 18, clear(INK, 0.35), 30],
    [r - 3, clear(GOLD_LIGHT, 0.85), 2],
    [r - 33, clear(GOLD, 0.7), 1.5],
  ] as const) {
    disc(g, r, r, radius);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
  g.translate(r, r);
  for (let i = 0; i < 24; i++) {
    // The turns add up: 24 of them make a full circle of ticks.
    g.rotate(Math.PI / 12);
    line(g, clear(GOLD, 0.7), 2, [r - 23, 0], [r - 13, 0]);
  }
};

const handle: Draw = (g, w, h) => {
  plate(0.92, 8, TONES.red)(g, w, h);
  line(g, GOLD_LIGHT, 3, [w / 2 + 4, h / 2 - 9], [w / 2 - 5, h / 2], [w / 2 + 4, h / 2 + 9]);
};

/**
 * `march_button` passes a jade tone whose base is its light shade, so that `plate` fades from
 * light to dark there.
 */
export default {
  frames: {
    march: {
      march_line_1: trail('#d8ffb0', '#3fcf4a'),
      march_line_2: trail('#ffb090', '#e8301c'),
      march_line_3: trail('#c8ecff', '#2f94f0'),
      march_ring: [320, 320, halo],
      march_army: onKnob(90, TONES.jade, helmet, 8),
      march_hurry: onKnob(90, TONES.jade, hurry, 8),
      march_recall: onKnob(90, TONES.red, turnBack, 8),
      march_more: [30, 30, knob(TONES.red, (g, r) => line(g, GOLD_LIGHT, 2.5, [-2, -r / 2], [r / 3, 0], [-2, r / 2]))],
      march_plate: [60, 60, plate(0.86, 10)],
      march_head: [60, 38, plate(0.95, 8, TONES.red)],
      march_button: [62, 46, plate(1, 8, { ...TONES.jade, base: TONES.jade.light })],
      march_handle: [30, 43, handle],
      march_tab: onKnob(64, TONES.red, put(banner('军'), 0, 1.1)),
    },
    warMap: {
      warMap_stateIcon_2: onKnob(44, TONES.red, swords),
      warMap_stateIcon_3: onKnob(44, TONES.jade, tent),
    },
  },
} satisfies Pictures;
