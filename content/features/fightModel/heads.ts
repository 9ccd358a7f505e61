// A head of radius 10 around the origin, turned to the right.
import type { Pen } from '../../brush/canvas';
import type { Beard, Headdress, Look, Mark } from '../hero/looks';
import { darker, EDGE, lighter, oval, patch, rod, solid, thread } from './ink';

/**
 * One layer of a head. `sway` is a small shift, from -2 to 2 as the figure passes it, for whatever
 * hangs loose.
 */
type Part = (g: Pen, look: Look, sway: number) => void;

/**
 * Covers the back of the skull and ends in a fringe above the eyes, so the face can be painted
 * after it.
 */
const HAIR =
  'M-9.6 5C-14 -6 -7 -12 1 -11.5C8 -11.5 12 -7 10.6 -2C8 -3 5.5 -4.5 4 -6.500C2 -3.5 -2 -2.5 -5 -2.500L-6 4Z';
const DOME = 'M-11.4 -2C-12 -16 11.4 -16 11.2 -3C4 -5.4 -4 -5 -11.4 -2Z';

const helmet: Part = (g, { metal, main }) => {
  // The neck guard goes first and the dome then covers its upper edge.
  solid(g, 'M-11 -4L-13.5 8Q-9 10.5 -5.5 8L-4.5 -4Z', darker(main, 0.1));
  solid(g, DOME, metal);
  rod(g, 'M-11 -2.600Q0 -6 11 -3.6', lighter(metal), 1.4);
  thread(g, 'M-5 -8.500Q-3 -11 1 -11.2', '#ffffffb0', 1.3);
};

/**
 * The root stays at the top of the helmet and just the tip follows the sway, both sideways and in
 * height. The metal stem comes last and hides the root.
 */
const tassel: Part = (g, { accent, metal }, sway) => {
  solid(g, `M0 -15C0 -23 -8 -22 ${-11 + sway} ${-14 + sway}C-7 -16 -4 -13 0 -15Z`, accent);
  rod(g, 'M0 -13V-18', metal, 1.5);
};

const topknot: Part = (g, { hair }) => solid(g, oval(-1, -14, 4.2), hair);

const coronet: Part = (g, look) => {
  rod(g, 'M-8 -14H7', lighter(look.metal), 1);
  solid(g, 'M-4.5 -10.500L-5 -17L-2.5 -16L0 -20L2.5 -16L5 -17L4 -10.500Z', look.metal);
  patch(g, oval(0.5, -13.5, 1.4), '#d8362c');
};

const band: Part = (g, { accent }, sway) => {
  // In the upper tail the bend and the tip take the sway with opposite signs, so the ribbon
  // ripples instead of shifting as a whole.
  rod(g, `M-10 -4Q-15 ${-6 + sway} -19 ${-2 - sway}M-10 -4Q-13 0 -16 ${3 + sway}`, accent, 1.8);
  rod(g, 'M-10.4 -3.500Q0 -7.5 10.4 -5', accent, 2.6);
};

const pin: Part = (g, { metal, accent }) => {
  rod(g, 'M-9 -8L-14 -11', metal, 1);
  solid(g, oval(3, -11, 2.2, 1.6), metal);
  patch(g, oval(-14, -8, 1.2), accent);
};

/**
 * The parts of a headdress are painted in list order, from back to front. A horn or wing listed
 * before `helmet` is partly hidden by the dome and looks like the far one; its partner after
 * `helmet` lies on top. A part may also serve several headdresses, as `helmet`, `topknot` and
 * `pin` do.
 */
const HEADDRESSES: Record<Headdress, readonly Part[]> = {
  helmet: [helmet, tassel],
  winged: [
    (g, { metal }) => solid(g, 'M8 -6Q15 -10 14 -18Q10 -15 6 -11Z', metal),
    helmet,
    tassel,
    (g, { metal }) => solid(g, 'M-4 -2Q-15 -3 -18 -15L-13 -12L-14 -17Q-6 -11 -4 -2Z', lighter(metal)),
  ],
  horned: [
    (g) => solid(g, 'M7 -8Q17 -10 13 -21Q12 -13 5 -12Z', '#efe3c4'),
    helmet,
    (g) => solid(g, 'M-6 -6Q-19 -9 -13 -22Q-13 -12 -4 -11Z', '#efe3c4'),
  ],
  lion: [
    (g, { accent }, sway) =>
      solid(
        g,
        `M5 -13L1 -19L-3 -16L-9 -19L-10 -14L${-17 + sway} -13L-14 -8L${-19 + sway} -2L-14 0L-16 7L-8 4Z`,
        accent,
      ),
    helmet,
    (g, { metal }) => {
      solid(g, oval(5, -9, 5, 4), lighter(metal, 0.2));
      // Both eyes and the muzzle form one path, which takes a single fill.
      patch(g, `${oval(3.4, -10, 0.9)}${oval(7.4, -10, 0.9)}M3 -7.500H8L5.5 -5.500Z`, EDGE);
    },
  ],
  plumes: [
    (g, { accent }, sway) => {
      // The tips take twice the sway, so long plumes swing wider than a tassel.
      for (const way of [
        `M1 -16C2 -32 -10 -36 ${-20 + sway * 2} -27`,
        `M-1 -16C-6 -29 -20 -28 ${-25 + sway * 2} -14`,
      ]) {
        rod(g, way, accent, 1.6);
        // The dashes turn the light line into dots along the plume. They are a setting of the pen
        // and must be cleared again, or the coronet's outlines and later strokes would be broken
        // up too.
        g.setLineDash([1, 4]);
        thread(g, way, '#ffe9b8', 1.4);
        g.setLineDash([]);
      }
    },
    coronet,
  ],
  crown: [
    (g, { metal }, sway) => {
      solid(g, 'M-6 -9L-5 -17H5L6 -9Z', metal);
      solid(g, 'M-12 -20L12 -17.500L12 -15.500L-12 -18Z', '#2e2834');
      // The beads hang from the board, so lower ones swing further. With a sway of 2, the bead at
      // -14 moves by 0.33 and the one at -9 by 1.17.
      for (const x of [-11.5, -9, 9, 11.5])
        for (const y of [-14, -11.5, -9]) patch(g, oval(x + (sway * (y + 16)) / 12, y, 0.95), lighter(metal));
    },
  ],
  coronet: [coronet],
  official: [
    (g, { metal }) => {
      solid(g, 'M-10 -5L-9 -20Q-3 -23 0 -19L1 -14Q9 -14 10 -6Q0 -8.5 -10 -5Z', '#383142');
      thread(g, 'M-9.5 -6Q0 -9.5 9.5 -7M-5 -19V-9', metal, 1.2);
      solid(g, oval(5, -10, 1.7), metal);
    },
  ],
  scholar: [
    (g, { accent }, sway) => {
      // The ribbon goes first, so that the cap covers the end where it is fastened.
      rod(g, `M-8 -8Q-15 -2 ${-15 + sway} 9`, accent, 1.8);
      solid(g, 'M-9 -6L-8 -18Q0 -23 8 -18L9 -7Q0 -9.5 -9 -6Z', accent);
      thread(g, 'M-4 -19V-9M0.5 -20V-9.500M5 -19V-9', lighter(accent, 0.5), 0.9);
    },
  ],
  hood: [
    (g, { main, metal }, sway) => {
      solid(g, oval(-3, -14, 4.6, 4), main);
      solid(g, `M11 -3.500C11 -16 -12 -16 -12 -3L${-15 + sway} 10L-6 8L-4.5 -3.500Q3 -6 11 -3.500Z`, main);
      solid(g, oval(4.5, -8, 1.9), metal);
    },
  ],
  band: [topknot, band],
  straw: [
    (g, { accent }) => {
      solid(g, 'M-17 -3Q-6 -10 0 -18Q6 -10 17 -5Q0 -4 -17 -3Z', '#d9b869');
      thread(g, 'M0 -17L-8 -4.500M0 -17V-5M0 -17L8 -5.5', '#96742f', 0.6);
      solid(g, oval(0, -18, 1.8), accent);
    },
  ],
  feathers: [
    (g, { main, accent }, sway) => {
      // One formula makes a fan out of three numbers: -11 puts the root at -5.5 and the tip at
      // -14.3, while 3 gives 1.5 and 3.9, before sway. The middle feather has the odd index and
      // takes the main colour.
      [-11, -4, 3].forEach((x, i) => {
        solid(
          g,
          `M${x / 2} -8Q${x - 5} -16 ${x * 1.3 + sway} -25Q${x + 5} -17 ${x / 2 + 3} -8Z`,
          i % 2 ? main : accent,
        );
      });
    },
    (g, look, sway) => band(g, { ...look, accent: look.metal }, sway),
  ],
  lotus: [
    (g, { metal }) => {
      // The outer petals come first, and the lighter middle one covers the place where they meet.
      solid(g, 'M0 -10Q-9 -11 -8 -18Q-2 -17 0 -10Q2 -17 8 -18Q9 -11 0 -10Z', metal);
      solid(g, 'M0 -10Q-6 -15 0 -22Q6 -15 0 -10Z', lighter(metal));
    },
  ],
  knot: [topknot, (g, { accent }, sway) => rod(g, `M2.5 -11.500H-4Q-9 -14 -13 ${-10 + sway}`, accent, 1.7)],
  buns: [
    (g, { hair, accent }) => {
      for (const x of [-9, 7]) {
        solid(g, oval(x, -12, 4.4), hair);
        thread(g, `M${x - 3} -9.500Q${x} -8 ${x + 3} -9.5`, accent, 1.5);
      }
    },
  ],
  loops: [(g, { hair }) => rod(g, 'M-2 -11C-14 -18 -3 -27 -1 -12C0 -27 12 -19 1 -11', hair, 2.8), pin],
  chignon: [(g, { hair }) => solid(g, oval(-4, -13.5, 7, 5), hair), pin],
  ponytail: [
    (g, { hair, accent }, sway) => {
      // This is the long hair of the figure itself, which is why `longHair` leaves out anyone with
      // a ponytail.
      solid(g, `M-3 -11C-6 -22 -20 -17 ${-17 + sway * 1.5} 6C-12 0 -13 -10 -7 -9Z`, hair);
      rod(g, 'M-7 -10.500L-3.5 -13.5', accent, 2);
    },
  ],
};

/**
 * Goes over the chin's outline for each beard other than `none`, so the beards below describe the
 * chin alone.
 */
const MOUSTACHE = 'M4.5 4.400Q1.5 4 0 6.600Q3 6.4 4.5 5.400Q6 6.4 9 6.400Q7.5 4 4.5 4.400Z';
const BEARDS: Record<Beard, string> = {
  none: '',
  moustache: '',
  goatee: 'M2.5 8H6.500L4.8 14Z',
  short: 'M-5 3Q0 8.5 4 7.600Q8 8 9.8 4Q9 11.5 3 11.500Q-4 11 -5 3Z',
  full: 'M-5.5 2Q0 8 4 7.400Q8 7.5 10 3Q11 13 4 15Q-5 13 -5.5 2Z',
  bristle: 'M-5.5 2Q0 8 4 7.400Q8 7.5 10 3L13 7L10 8L11 12L7 11.500L5 15L2 12L-3 13.500L-3.5 10L-8 9Z',
  long: 'M-2 6Q4 9 9 6Q9 15 4 22Q-2 15 -2 6Z',
};

/**
 * Partial, because other marks are drawn elsewhere: `fur` and `bells` on the trunk, `loose` as
 * long hair. `head` passes over a mark that has no entry.
 */
const MARKS: Partial<Record<Mark, Part>> = {
  patch: (g) => {
    thread(g, 'M-5 3L9 -4', EDGE, 0.9);
    patch(g, oval(1, 1, 2.6), EDGE);
  },
  scar: (g) => thread(g, 'M-3 2L-0.5 6M-3.2 4.800L-0.5 3.4', '#9c4032', 0.8),
  paint: (g) => thread(g, 'M-3.5 3.600H0M-3 5.400H0', '#d8362c', 1),
  dot: (g) => patch(g, oval(4.3, -2.6, 0.9), '#d8362c'),
  flower: (g) => {
    // 1.257 radians is a fifth of a turn, which spaces the petals evenly around the centre.
    for (let i = 0; i < 5; i++)
      patch(g, oval(-7 + Math.cos(i * 1.257) * 2, -6 + Math.sin(i * 1.257) * 2, 1.6), '#ffc0d4');
    patch(g, oval(-7, -6, 1), '#ffe070');
  },
  ears: (g, { skin }) => solid(g, oval(-6, 3.5, 2, 3.8), skin),
};

/**
 * `out` replaces the whole face with two crossed eyes and returns before cheeks, brows and mouth.
 */
function face(g: Pen, { eyes, hair, face: shape }: Look, mood: 'calm' | 'shouting' | 'out') {
  if (mood === 'out') {
    thread(g, 'M-0.5 -0.500L2.5 2.500M2.5 -0.500L-0.5 2.500M6 -0.500L8.6 2.500M8.6 -0.500L6 2.5', EDGE, 1);
    return;
  }
  // Half the height of an eye. It also decides on the glint below: `narrow`, at 1.1, is too flat
  // for one, while `kind`, at 1.6, has it.
  const tall = { narrow: 1.1, kind: 1.6, calm: 1.9, keen: 1.9, fierce: 1.7, round: 2.3 }[eyes];
  const stern = mood === 'shouting' || eyes === 'fierce' || eyes === 'keen' || eyes === 'round';
  // The last two digits of these colours are their opacity, so the skin shows through the cheeks.
  patch(g, `${oval(-1.5, 4.6, 2, 1.2)}${oval(8.4, 4.4, 1.2)}`, shape === 'lady' ? '#ff7f8c88' : '#f0705a44');
  // The eyes lie around x 4.2 instead of 0, which turns the face to the right.
  for (const x of [1.2, 7.2]) {
    patch(g, oval(x, 1.2, eyes === 'narrow' ? 1.6 : 1.3, tall), EDGE);
    if (tall > 1.5) patch(g, oval(x + 0.3, 0.4, 0.5), '#ffffff');
  }
  // The brows slope down towards each other. A lady goes without them even when shouting.
  if (stern && shape !== 'lady') thread(g, 'M-1 -2.400L2.8 -1M5.8 -1L9 -2.4', darker(hair, 0.2), 1.1);
  if (mood === 'shouting') patch(g, oval(4.5, 6.4, 1.7, 1.6), '#7c1f1c');
  else thread(g, 'M3.4 6Q4.5 6.8 5.6 6', shape === 'lady' ? '#d0364a' : '#8a4a34', 0.8);
}

/** Long hair down the back, which is drawn before the body. */
export function longHair(g: Pen, { hair, marks, face: shape, headdress }: Look, sway: number): void {
  // Either the `loose` mark or a lady's face is enough for hair down the back.
  if (headdress === 'ponytail' || !(marks.includes('loose') || shape === 'lady')) return;
  solid(g, `M-9 -6Q-14 6 ${-14 + sway} 17Q-6 18 -1 8Z`, hair);
}

/**
 * Order matters: the hair covers the skull, the beard covers the cheeks, and the headdress then
 * hides the crown of the hair. Marks come last, so that a flower or an eye patch is not buried.
 */
export function head(g: Pen, look: Look, sway: number, mood: 'calm' | 'shouting' | 'out'): void {
  const wide = { lady: 9.8, young: 10, lean: 9.8, square: 10.4, heavy: 11 }[look.face];
  solid(g, oval(0.3, 0, wide, 9.7), lighter(look.skin, 0.1));
  solid(g, HAIR, look.hair);
  face(g, look, mood);
  if (BEARDS[look.beard]) solid(g, BEARDS[look.beard], look.hair);
  if (look.beard !== 'none') patch(g, MOUSTACHE, look.hair);
  for (const part of HEADDRESSES[look.headdress]) part(g, look, sway);
  for (const mark of look.marks) MARKS[mark]?.(g, look, sway);
}
