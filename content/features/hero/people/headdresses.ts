// Hair and what is worn on it, in the face's coordinates.
import type { Pen } from '../../../brush/canvas';
import type { Headdress, Look } from '../looks';
import { AXIS } from './face';
import {
  along,
  blossom,
  type Curve,
  cord,
  darker,
  flat,
  folds,
  gem,
  INK,
  IVORY,
  leaf,
  lighter,
  lock,
  metal,
  moved,
  oval,
  paint,
  paired,
  RUBY,
  ribbon,
  scales,
  sheen,
  strands,
  trace,
} from './ink';

/**
 * One painting step. Parts share nothing but the pen, so what covers what depends purely on the
 * order in which they are called.
 */
type Part = (g: Pen, look: Look) => void;

/**
 * hairBehind paints the back and headdress the front. A headdress with nothing hanging behind it
 * leaves out the back, which hairBehind then skips.
 */
interface Layers {
  /** The part behind the shoulders. */
  readonly back?: Part;
  /** The part over the face. */
  readonly front: Part;
}

const BLACK_SILK = '#2e2a3a';
const JADE = '#58c8a0';

/**
 * Each shine curve becomes a thin pointed streak. The streaks are drawn as the inside of the
 * outline, so a curve may run past the edge and is trimmed there. Gloss is well below the usual
 * 0.14, so the streaks carry the light.
 */
const mass = (g: Pen, outline: string, { hair }: Look, ...shine: Curve[]) =>
  paint(g, outline, hair, { gloss: 0.06, inside: () => folds(g, sheen(hair), 2.4, ...shine) });

/**
 * The cap of hair that most other parts build on. Its top is at y -68 and its lower edge frames
 * the forehead, so whatever should seem to grow out of the hair has its root inside this shape and
 * is painted first.
 */
const combed: Part = (g, look) => {
  mass(
    g,
    'M-39 -4C-52 -44 -30 -68 2 -68C38 -68 56 -40 46 -4L39 -4L35 16L31 -12Q26 -22 25 -33Q8 -40 -8 -33Q-20 -39 -32 -33Q-37 -20 -39 -4z',
    look,
    [-30, -37, -30, -50, -20, -60, -8, -64],
    [-14, -39, -15, -50, -10, -58, -2, -64],
    [4, -40, 8, -50, 8, -58, 5, -64],
    [22, -39, 26, -50, 20, -60, 12, -64],
    [36, -18, 44, -36, 36, -54, 22, -62],
  );
};

/**
 * Paints over the cap, so it has to follow combed. The name hair here is the colour taken from the
 * look, not the part of that name below.
 */
const fringe: Part = (g, { hair, face, marks }) => {
  // Tested before the face, because loose side strands go with any face while the forelocks below
  // are for the young one alone.
  if (marks.includes('loose'))
    strands(g, hair, 7, [-37, -30, -46, -6, -40, 14, -47, 44], [33, -28, 36, 0, 32, 20, 38, 50]);
  if (face !== 'young') return;
  strands(
    g,
    hair,
    12,
    [2, -46, 20, -42, 30, -24, 29, 0],
    [-10, -46, -30, -46, -44, -24, -42, 8],
    [-2, -46, 8, -38, 12, -30, 12, -19],
    [-6, -47, -20, -40, -22, -24, -15, -8],
  );
};

const hair: Part = (g, look) => {
  combed(g, look);
  fringe(g, look);
};

/**
 * The spikes start well inside the cap, for instance at 14 -52, and run outwards past it.
 */
const wild: Part = (g, look) => {
  strands(
    g,
    look.hair,
    24,
    [30, -30, 48, -34, 58, -26, 70, -28],
    [-28, -36, -44, -42, -52, -40, -62, -46],
    [24, -46, 42, -56, 54, -54, 68, -60],
    [-20, -48, -32, -60, -38, -66, -42, -80],
    [14, -52, 28, -70, 40, -74, 52, -84],
    [-6, -52, -12, -70, -10, -80, -4, -94],
    [4, -52, 8, -72, 18, -82, 28, -94],
  );
  // Painted last so that the cap hides the blunt roots of the spikes. In the other order they
  // would lie on top of the hair like separate pieces.
  hair(g, look);
};

const parted: Part = (g, look) => {
  // This strand goes under the parted mass, which hides its root, while the pair after the mass
  // falls over it.
  strands(g, look.hair, 9, [-37, -16, -46, 14, -36, 44, -44, 88]);
  mass(
    g,
    'M-39 12C-58 -36 -34 -68 2 -68C42 -68 60 -36 47 2L37 6C33 -14 10 -18 -9 -41C-18 -24 -36 -18 -39 12z',
    look,
    [-12, -52, -28, -46, -40, -32, -43, -12],
    [-6, -52, 10, -36, 30, -32, 41, -10],
    [-2, -58, 18, -52, 38, -44, 46, -22],
    [-14, -60, -28, -56, -38, -46, -43, -34],
  );
  strands(g, look.hair, 8, [30, -22, 38, 6, 26, 40, 36, 92], [-7, -42, 4, -34, 10, -26, 20, -17]);
  if (!look.marks.includes('flower')) return;
  // The two blossoms overlap, so the smaller one comes first and the larger lies on top.
  blossom(g, [50, -26], 10, IVORY);
  blossom(g, [38, -44], 16, '#f4789c');
};

/**
 * Reaches from y -92 down to -60, which is 8 below the top of the combed cap. Called before the
 * cap, its foot is hidden; called after, the whole oval shows.
 */
const topknot: Part = (g, look) => mass(g, oval(4, -76, 17, 16), look, [-8, -70, -10, -82, -2, -88, 6, -88]);

/**
 * Both ribbons leave from 30, y. The darker one is painted first and so reads as the farther of
 * the two. Only the height of the knot varies between headdresses.
 */
const streamers = (g: Pen, colour: string, y: number) => {
  paint(g, ribbon([30, y, 80, y - 6, 60, y + 60, 112, y + 84], 14), darker(colour, 0.15), { depth: 2, edge: 1.6 });
  paint(g, ribbon([30, y, 74, y - 30, 84, y + 26, 128, y + 16], 14), colour, { depth: 2, edge: 1.6 });
};

/**
 * The shaft drops 4 from left to right, and the gem sits on its right end: for y = -72 it runs
 * from -74 to -70, with the gem at 41 -70.
 */
const pin = (g: Pen, colour: string, y: number) => {
  cord(g, `M-30 ${y - 2}L40 ${y + 2}`, colour, 3);
  gem(g, 41, y + 2, 4, colour);
};

/**
 * Shared by the band and the feathers, which also traces it as its own border.
 */
const BROW_BAND = 'M-43 -20Q-10 -38 47 -18L48 -32Q-8 -53 -43 -33z';

const neckGuard: Part = (g, look) =>
  paint(g, 'M-44 -24Q-52 20 -66 52Q0 74 76 52Q58 20 50 -24z', darker(look.metal, 0.25), {
    // The scales fill a box larger than the guard and the clip trims them: at size 9 the rows are
    // 7.2 apart, so a height of 84 gives 12 rows, from y -20 to 59.2. The hem follows the lower
    // edge itself, so only the inner half of its 12 is seen.
    inside: () => {
      scales(g, look.metal, [-70, -20], [150, 84], 9);
      trace(g, 'M-66 52Q0 74 76 52', look.main, 12);
    },
  });

/**
 * All three tails start near 2 -90, on the spike of the dome. They must be painted before the
 * dome, so that the metal covers their roots.
 */
const horsehair: Part = (g, { accent }) =>
  strands(
    g,
    accent,
    17,
    [2, -88, 30, -100, 54, -76, 70, -34],
    [2, -90, 34, -112, 66, -96, 92, -52],
    [2, -90, 22, -122, 66, -116, 98, -88],
  );

/**
 * The helmet is built from the inside outwards: forelocks, spike, shell, cheek pieces, band, rim.
 * The rim covers the joints of the pieces before it. What sits on the brow is left to the caller,
 * since crest, disc and lion mask take the same place.
 */
const dome: Part = (g, look) => {
  if (look.face === 'young')
    strands(
      g,
      look.hair,
      10,
      [-22, -34, -32, -24, -38, -12, -37, 6],
      [20, -32, 28, -22, 30, -12, 29, 2],
      [-4, -34, -10, -26, -12, -20, -9, -11],
    );
  // The foot of the spike, at y -72, lies below the top of the shell at -78, so the shell has to
  // follow it.
  metal(g, 'M-4 -72L-2 -90L2 -102L6 -90L9 -72z', look.metal);
  // The depth given here replaces the 3 that metal sets by itself, because metal spreads the
  // caller's finish last. The broad shadow makes the shell look round.
  metal(g, 'M-45 -24C-50 -62 -22 -78 2 -78C30 -78 56 -60 51 -20Q0 -40 -45 -24z', look.metal, {
    depth: 11,
    inside: () => {
      trace(g, 'M0 -78Q-28 -64 -30 -28M2 -78Q28 -64 28 -28', darker(look.metal, 0.55), 1.4);
      folds(g, '#ffffffc0', 5, [-38, -40, -36, -56, -26, -66, -14, -71]);
    },
  });
  // The right cheek piece is 17 wide at the top and the left one 8, because the head is turned and
  // its left side lies farther away.
  metal(g, 'M35 -22L52 -22Q56 10 48 30L33 42Q40 12 35 -22z', look.metal);
  metal(g, 'M-38 -24L-46 -24Q-51 8 -44 28L-37 36Q-42 8 -38 -24z', look.metal);
  paint(g, 'M-45 -28Q-10 -46 51 -26L50 -38Q-8 -58 -45 -39z', look.main, { depth: 2, edge: 1.4 });
  metal(g, 'M-48 -20Q-28 -32 -8 -21Q18 -34 54 -17L53 -27Q20 -42 -8 -33Q-28 -40 -48 -29z', lighter(look.metal, 0.15));
  gem(g, 45, -6, 3.4, look.accent);
};

const crest: Part = (g, look) => {
  metal(g, 'M-8 -24L-21 -42L-14 -46L-8 -68L-1 -46L7 -42z', lighter(look.metal, 0.2));
  gem(g, AXIS, -40, 4.6);
};

/**
 * Draws the right wing only; the caller mirrors it with paired. The last handle lies 6 to the left
 * of the tip and 20 below it, so each feather turns upwards at its end: the tip 78 -34 has its
 * handle at 72 -14.
 */
const wing = (g: Pen, colour: string) => {
  for (const [x, y] of [
    [78, -34],
    [80, -58],
    [70, -84],
  ] as const)
    metal(g, leaf([46, -14, 60, -22, x - 6, y + 20, x, y], 14), lighter(colour, 0.3));
  gem(g, 50, -22, 5.5, colour);
};

/**
 * Brings its own topknot but no cap, so the caller paints the hair first. The crown covers the
 * middle of the pin from about -24 to 29 and leaves both ends showing.
 */
const coronet: Part = (g, look) => {
  topknot(g, look);
  pin(g, look.metal, -72);
  metal(g, 'M-18 -58L-24 -84L-10 -77L1 -99L13 -77L29 -83L24 -57Q3 -65 -18 -58z', look.metal);
  gem(g, 2, -72, 5);
};

function pheasant(g: Pen, curve: Curve): void {
  paint(g, lock(curve, 13), '#d8452c', {
    depth: 2,
    edge: 1.5,
    inside: () => {
      // Makes 13 bars, from t = 0.1 to 0.94. The light oval is smaller than the dark one and sits
      // slightly nearer the tip, which leaves a dark crescent on the root side. Towards the tip
      // the feather grows narrower than the ovals, and the clip trims them.
      for (let t = 0.1; t < 1; t += 0.07) {
        flat(g, oval(...along(curve, t), 6), '#3a1820');
        flat(g, oval(...along(curve, t + 0.016), 5), '#f6cf78');
      }
    },
  });
}

/**
 * Two chains hang 6 apart from the given point, 30 and 20 long, each with a gem on its lower end.
 */
const dangling = (g: Pen, look: Look, x: number, y: number) => {
  for (const [dx, length] of [
    [0, 30],
    [6, 20],
  ] as const) {
    trace(g, `M${x + dx} ${y}v${length}`, look.metal, 1.4);
    gem(g, x + dx, y + length, 2.6, look.accent);
  }
};

const tiara: Part = (g, look) => {
  cord(g, 'M-52 -66L-24 -58M30 -64L60 -72', look.metal, 2.4);
  dangling(g, look, -54, -66);
  dangling(g, look, 56, -70);
  // The petals turn about a common foot, outer pairs first, so the upright one ends on top. The
  // gem afterwards covers the point where they meet.
  for (const turn of [-64, 64, -32, 32, 0])
    moved(g, [-3, -54], () => metal(g, 'M0 0Q-9 -13 0 -25Q9 -13 0 0z', look.metal, { edge: 1.2, depth: 2 }), turn);
  gem(g, -3, -57, 4.6);
};

/**
 * The record type makes the compiler ask for an entry for every Headdress. Parts named directly,
 * such as neckGuard, are read while the module loads and must stand above this table; beast may
 * stand below, being a hoisted function that is called only when painting.
 */
const HEADDRESSES: Record<Headdress, Layers> = {
  helmet: {
    back: neckGuard,
    front(g, look) {
      horsehair(g, look);
      dome(g, look);
      crest(g, look);
    },
  },
  winged: {
    back: neckGuard,
    front(g, look) {
      horsehair(g, look);
      dome(g, look);
      // Wings go on after the dome, since they are fixed to its outside. The factor 0.92 narrows
      // the left one, and paired paints that side first.
      paired(g, 0, () => wing(g, look.metal), 0.92);
      paired(g, AXIS, () => metal(g, leaf([0, -32, 14, -40, 24, -48, 30, -68], 10), lighter(look.metal, 0.3)), 0.8);
      crest(g, look);
    },
  },
  horned: {
    back: neckGuard,
    front(g, look) {
      // The horns are painted before the dome, which hides their roots. The grooves are drawn as
      // the inside of each horn, so they stop at its edge.
      paired(
        g,
        2,
        () =>
          paint(g, lock([34, -44, 74, -46, 82, -72, 62, -104], 24), '#eadcbc', {
            inside: () => trace(g, 'M52 -60l6 26M62 -62l16 14M62 -72l22 2', '#8a7450'),
          }),
        0.92,
      );
      dome(g, look);
      metal(g, oval(AXIS, -42, 12), look.metal);
      gem(g, AXIS, -42, 6, look.accent);
    },
  },
  lion: {
    back(g, look) {
      // An exact comparison of strings: the ivory mane appears only while the look spells its main
      // colour precisely like this, and any other spelling gives the accent colour.
      const mane = look.main === '#f1eee6' ? IVORY : look.accent;
      paired(
        g,
        3,
        () =>
          strands(
            g,
            mane,
            28,
            [36, -10, 62, 10, 56, 44, 76, 70],
            [36, -34, 68, -24, 68, 10, 86, 28],
            [26, -56, 60, -62, 72, -36, 88, -24],
            [6, -66, 28, -92, 56, -76, 74, -76],
            [0, -66, 2, -90, 20, -98, 38, -100],
          ),
        0.9,
      );
    },
    front(g, look) {
      dome(g, look);
      // Stretched more in width than in height to cover the front of the dome: the points of the
      // mask at 24 land 40.8 to either side of -4.
      moved(g, [-4, -50], () => beast(g, look.metal), 0, 1.7, 1.35);
    },
  },
  plumes: {
    back(g, look) {
      pheasant(g, [-6, -64, -50, -130, -128, -110, -98, 30]);
      pheasant(g, [12, -64, 60, -140, 170, -120, 150, 60]);
      strands(g, look.hair, 28, [30, -20, 60, 10, 56, 50, 84, 80]);
    },
    front(g, look) {
      hair(g, look);
      coronet(g, look);
      paired(g, AXIS, () => metal(g, 'M0 -27L22 -38L44 -36L62 -60L40 -49L20 -50L12 -62L0 -48z', look.metal), 0.74);
      gem(g, AXIS, -40, 5.5);
      gem(g, -20, -66, 7);
      gem(g, 26, -66, 7);
    },
  },
  crown: {
    back: (g, look) => streamers(g, look.accent, -40),
    front(g, look) {
      // Only the combed cap, without fringe, so neither forelocks nor loose strands get in the way
      // of the bead strings.
      combed(g, look);
      paint(g, 'M-33 -44L-28 -80H34L41 -42Q2 -56 -33 -44z', BLACK_SILK);
      metal(g, 'M-36 -38Q0 -52 44 -35L43 -48Q0 -64 -35 -50z', look.metal);
      metal(g, 'M-17 -46L-19 -66L-6 -76L7 -66L5 -46z', look.metal);
      gem(g, -6, -59, 5);
      paint(g, 'M-62 -80L-44 -94L70 -90L60 -77z', BLACK_SILK, { depth: 2 });
      cord(g, 'M-62 -80L60 -77', look.metal, 3.6);
      // Six strings of five beads, three on each side, leave the middle of the face open. The
      // beads are 7 apart, from y -72 to -44, and odd ones are ruby, so each string starts and
      // ends in light metal.
      for (const x of [-58, -48, -38, 36, 46, 56])
        for (let i = 0; i < 5; i++) gem(g, x, -72 + i * 7, 2.7, i % 2 ? RUBY : lighter(look.metal));
    },
  },
  coronet: {
    back: (g, look) => streamers(g, look.accent, -62),
    front(g, look) {
      hair(g, look);
      coronet(g, look);
    },
  },
  official: {
    front(g, look) {
      hair(g, look);
      // The side panel comes first and in a darker silk, so the front panel overlaps it.
      paint(g, 'M14 -50L22 -98Q40 -102 50 -88L48 -30z', darker(BLACK_SILK, 0.2));
      paint(g, 'M-30 -44L-36 -86Q-8 -102 24 -90L30 -44z', BLACK_SILK, {
        gloss: 0.2,
        inside: () => trace(g, 'M-18 -46L-24 -96M-4 -46L-7 -98M10 -46L10 -96', look.metal, 2.2),
      });
      paint(g, 'M-43 -26Q-8 -42 48 -22L47 -44Q-6 -64 -41 -45z', darker(look.main, 0.2));
      cord(g, 'M-43 -27Q-8 -43 48 -23', look.metal, 2.6);
      metal(g, 'M-17 -36V-54L-8 -63L2 -54V-36z', look.metal);
      gem(g, AXIS, -47, 4, JADE);
    },
  },
  scholar: {
    back: (g, look) => streamers(g, look.accent, -36),
    front(g, look) {
      hair(g, look);
      paint(g, 'M-41 -32L-44 -72Q-38 -98 -4 -99Q40 -100 50 -72L47 -28z', look.accent, {
        depth: 10,
        // The stripes run up to or past the top edge and are cut off there, so they need not
        // follow its curve.
        inside: () =>
          trace(
            g,
            'M-30 -36Q-38 -80 -24 -98M-16 -40Q-20 -80 -12 -100M0 -40Q0 -80 4 -100M16 -38Q22 -80 18 -100M32 -34Q40 -76 30 -98',
            lighter(look.accent, 0.55),
            1.8,
          ),
      });
      paint(g, 'M-43 -25Q-10 -43 48 -22L48 -35Q-8 -57 -43 -38z', look.main, { depth: 2 });
      metal(g, 'M-8 -52L2 -41L-8 -30L-17 -41z', look.metal);
      gem(g, AXIS, -41, 3.6, JADE);
    },
  },
  hood: {
    back: (g, look) =>
      paint(g, 'M-40 -36Q-56 10 -60 70L86 84Q62 30 50 -36z', darker(look.main, 0.18), {
        inside: () => folds(g, darker(look.main, 0.5), 4, [48, -10, 52, 20, 58, 50, 68, 80]),
      }),
    front(g, look) {
      combed(g, look);
      // Both ends of the knot spring from 22 -74. Knot, cap and cord then follow in that order,
      // each covering the foot of the one before.
      paint(g, leaf([22, -74, 44, -96, 58, -78, 76, -88], 15), look.main, { depth: 3 });
      paint(g, leaf([22, -74, 48, -76, 54, -54, 78, -54], 15), look.main, { depth: 3 });
      paint(g, 'M-14 -68L-19 -90Q4 -104 28 -92L29 -66z', look.main, {
        inside: () => trace(g, 'M-4 -72L-7 -92M14 -74L15 -94', darker(look.main), 2),
      });
      paint(g, 'M-44 -18C-54 -56 -26 -76 4 -76C40 -76 60 -50 50 -10Q22 -30 -8 -29Q-28 -30 -44 -18z', look.main, {
        depth: 9,
        inside: () =>
          folds(
            g,
            darker(look.main, 0.45),
            3,
            [-42, -32, -24, -46, 20, -50, 50, -24],
            [-34, -46, -26, -60, -14, -68, -4, -72],
            [42, -40, 36, -56, 26, -66, 16, -72],
          ),
      });
      cord(g, 'M-13 -73Q8 -80 28 -71', look.metal, 3.4);
      // On armour the border matches the metal, on other dress the accent. A width of 4 is just
      // too narrow for the highlight that cord adds above 4.
      cord(g, 'M-44 -20Q-28 -32 -8 -31Q22 -32 50 -13', look.dress === 'armour' ? look.metal : look.accent, 4);
      metal(g, 'M-8 -31C-28 -34 -24 -52 -15 -48Q-8 -64 0 -48C12 -52 14 -34 -8 -31z', look.metal);
      gem(g, AXIS, -42, 4.4);
    },
  },
  band: {
    back: (g, look) => streamers(g, look.accent, -24),
    front(g, look) {
      wild(g, look);
      paint(g, BROW_BAND, look.accent, {
        depth: 3,
        inside: () => folds(g, darker(look.accent), 2, [4, -35, 20, -34, 34, -30, 48, -24]),
      });
      metal(g, 'M-19 -41L3 -42L5 -32L-8 -25L-20 -31z', look.metal);
    },
  },
  straw: {
    // The underside of the brim. As it belongs to the back layer, the head comes between it and
    // the cone of the front.
    back: (g) => paint(g, oval(2, -30, 82, 20), '#7c5c30'),
    front(g, look) {
      hair(g, look);
      paint(g, 'M-82 -30Q-34 -56 2 -88Q40 -56 86 -28Q0 -46 -82 -30z', '#d8b468', {
        inside: () => {
          // Eleven straws fan out from the tip of the hat, to x -70 up to 70. The brim curves
          // upwards in the middle, and the clip cuts off what would hang below it.
          for (let x = -70; x < 80; x += 14) trace(g, `M2 -88L${x} -30`, '#8a6630', 1);
          trace(g, 'M-36 -58Q0 -66 42 -57', look.accent, 6);
        },
      });
      strands(g, look.accent, 9, [2, -86, 14, -98, 28, -88, 36, -70]);
      gem(g, 2, -87, 4.5, look.metal);
    },
  },
  feathers: {
    back(g, look) {
      const quill: Curve = [0, 0, -8, -24, -6, -50, 10, -76];
      // Works in the coordinates of a single upright feather. It runs while moved still has its
      // turn in force, so the eye follows each feather.
      const inside = () => {
        folds(g, darker(look.accent, 0.5), 1.6, quill);
        flat(g, oval(0, -50, 7, 10), '#2a9c94');
        flat(g, oval(0, -49, 3.4, 5), '#20285c');
      };
      // Each feather turns clockwise about its root at 32 -40. The one leaning farthest comes
      // first and the steepest ends on top.
      for (const turn of [72, 40, 10])
        moved(g, [32, -40], () => paint(g, leaf(quill, 23), look.accent, { depth: 3, edge: 1.6, inside }), turn);
    },
    front(g, look) {
      (look.face === 'lady' ? parted : wild)(g, look);
      // Lifts the band and all that is fixed to it by 5 together, so the mask at -42 really lands
      // at -47. The ring further down stays outside this shift.
      moved(g, [0, -5], () => {
        paired(
          g,
          AXIS,
          () => paint(g, lock([12, -42, 28, -48, 30, -60, 24, -76], 11), IVORY, { depth: 2, edge: 1.5 }),
          0.85,
        );
        // Tracing the band's own outline inside its clip leaves a border half as wide as the line,
        // 2.5 of 5.
        paint(g, BROW_BAND, look.main, { depth: 3, inside: () => trace(g, BROW_BAND, look.metal, 5) });
        moved(g, [AXIS, -42], () => beast(g, look.metal), 0, 0.62);
      });
      cord(g, oval(42, 29, 8, 9), look.metal, 2.4);
    },
  },
  lotus: {
    back: (g, look) => streamers(g, look.main, -62),
    front(g, look) {
      hair(g, look);
      pin(g, JADE, -66);
      for (const turn of [-58, 58, -28, 28, 0])
        moved(g, [3, -58], () => metal(g, 'M0 0C-18 -10 -10 -30 0 -40C10 -30 18 -10 0 0z', look.metal), turn);
      gem(g, 3, -72, 5, JADE);
    },
  },
  knot: {
    back: (g, look) => streamers(g, look.accent, -66),
    front(g, look) {
      // Topknot before hair, unlike the coronet, so that the cap covers its foot; the wrap then
      // hides the joint and the pin crosses over both.
      topknot(g, look);
      hair(g, look);
      paint(g, 'M-14 -60Q4 -67 23 -59L21 -71Q4 -78 -12 -72z', look.accent, { depth: 2 });
      pin(g, look.metal, -80);
    },
  },
  buns: {
    back: (g, look) =>
      paired(g, 2, () =>
        paint(g, ribbon([46, -46, 84, -20, 46, 20, 78, 66], 11), look.accent, { depth: 2, edge: 1.4 }),
      ),
    front(g, look) {
      // The buns and their cords come before the parted hair, which covers the inner ends. The
      // forelocks have to wait until after it.
      paired(g, 2, () => {
        mass(g, oval(38, -60, 21), look, [26, -72, 38, -82, 54, -72, 53, -56], [32, -62, 38, -72, 46, -66, 46, -56]);
        cord(g, 'M18 -64Q36 -62 50 -40', look.main, 6);
      });
      parted(g, look);
      strands(g, look.hair, 11, [-10, -46, -20, -38, -25, -26, -25, -14], [-7, -46, -10, -36, -10, -26, -7, -15]);
      blossom(g, [-36, -48], 11, look.main);
    },
  },
  loops: {
    front(g, look) {
      paired(g, 2, () => {
        // One path stroked three times, each time narrower. Ink of 15 under hair of 12 leaves an
        // outline of 1.5 on each side.
        const loop = 'M6 -62C-2 -104 50 -110 44 -80Q40 -66 18 -60';
        trace(g, loop, INK, 15);
        trace(g, loop, look.hair, 12);
        trace(g, loop, sheen(look.hair), 1.6);
      });
      parted(g, look);
      tiara(g, look);
    },
  },
  chignon: {
    front(g, look) {
      mass(
        g,
        'M-26 -56C-48 -84 -14 -104 12 -96C48 -104 62 -66 36 -52z',
        look,
        [-24, -70, -24, -88, -2, -94, 14, -88],
        [8, -76, 22, -96, 46, -86, 42, -66],
      );
      parted(g, look);
      tiara(g, look);
    },
  },
  ponytail: {
    back(g, look) {
      strands(g, look.hair, 30, [14, -70, 70, -100, 52, 20, 84, 110], [14, -72, 80, -124, 70, -10, 116, 56]);
      streamers(g, look.accent, -70);
    },
    front(g, look) {
      // Only the hair depends on the face; the metal piece and the cord fit over either style.
      (look.face === 'lady' ? parted : hair)(g, look);
      metal(g, 'M-2 -62L0 -84L11 -78L24 -88L27 -75L38 -72L28 -56Q14 -66 -2 -62z', look.metal);
      gem(g, 16, -71, 4.4);
      cord(g, 'M-42 -36Q-4 -66 47 -30', look.accent, 4);
    },
  },
};

/** The lion's mask of helmets, shoulders and buckles, about 44 wide. */
export function beast(g: Pen, colour: string): void {
  // The fangs go first, so the mask hides their roots and only the tips below its chin are seen.
  paired(g, 0, () => flat(g, 'M6 12L9 24L13 11z', IVORY, 1.1));
  metal(
    g,
    'M0 -20L7 -15L19 -22L18 -11L24 -4L19 3L20 12Q10 18 0 12Q-10 18 -20 12L-19 3L-24 -4L-18 -11L-19 -22L-7 -15z',
    colour,
    { edge: 1.4 },
  );
  // Drawn for the right half and mirrored, with no narrowing. The nose afterwards straddles the
  // axis and is drawn once.
  paired(g, 0, () => {
    flat(g, 'M4 -3L16 -8Q14 1 4 -3z', RUBY, 1);
    trace(g, 'M2 -6Q8 -14 17 -11M0 8Q8 14 14 6', darker(colour, 0.7), 1.3);
  });
  flat(g, 'M-5 2H5L0 8z', darker(colour, 0.7));
}

/**
 * Needs to run before the face and before headdress, which covers its upper parts. Long hair goes
 * down first, then the headdress's back, so streamers and neck guards lie over the hair.
 */
export const hairBehind: Part = (g, look) => {
  // A lady never gets the loose strands here, even when marked loose: she has one smooth fall
  // instead, or none with buns or a ponytail, which gather the hair elsewhere.
  if (look.face !== 'lady' && look.marks.includes('loose')) {
    strands(
      g,
      look.hair,
      26,
      [-26, -20, -40, 10, -38, 50, -58, 84],
      [24, 0, 40, 40, 50, 70, 70, 110],
      [34, -30, 56, 10, 54, 50, 96, 80],
    );
  } else if (look.face === 'lady' && !['buns', 'ponytail'].includes(look.headdress)) {
    // mass takes its colour from the look, so a copy with darker hair is handed over and the look
    // itself stays unchanged.
    mass(
      g,
      'M-40 -30C-58 20 -50 70 -72 120H92C60 80 66 20 48 -30z',
      { ...look, hair: darker(look.hair, 0.12) },
      [48, 10, 56, 50, 60, 90, 80, 136],
      [-45, 20, -48, 50, -50, 80, -60, 120],
    );
  }
  HEADDRESSES[look.headdress].back?.(g, look);
  // A dark patch behind the neck, last in this layer so that it covers the roots of everything
  // above.
  flat(g, 'M-30 -30H48Q52 20 30 44H-10z', darker(look.hair, 0.2), 1.6);
};

export const headdress: Part = (g, look) => HEADDRESSES[look.headdress].front(g, look);
