// A face turned a little to the left. The origin lies at the height of the eyes, the chin at 56, the crown at -58.
import type { Pen } from '../../../brush/canvas';
import { glow } from '../../../brush/shapes';
import type { Beard, Eyes, Face, Look } from '../looks';
import {
  darker,
  flat,
  folds,
  gem,
  INK,
  leaf,
  lock,
  mix,
  moved,
  oval,
  paint,
  paired,
  sheen,
  skinShade,
  strands,
  trace,
} from './ink';

/** The x of the line on which nose, mouth and crest lie. */
export const AXIS = -8;

/**
 * Each entry continues the outline that `face` starts at (-37, -30): down the left cheek, round
 * the chin and up to the right cheek at about (38, 16). It has to begin with a curve command and
 * end there, because the skull is joined on with a straight line.
 */
const JAWS: Record<Face, string> = {
  lady: 'C-39 -8 -38 0 -38 10C-37 27 -22 43 -12 50Q-8 52.500 -3 50.500C14 45 31 35 37 17',
  young: 'C-40 -10 -37 -4 -38 8C-37 24 -28 41 -15 54Q-9 58 -2 55C10 50 26 42 32 32Q36 25 38 16',
  lean: 'C-41 -10 -36 -4 -39 10C-35 22 -31 42 -17 57Q-9 61 0 58C12 52 27 44 32 34Q36 25 38 16',
  square: 'C-42 -10 -38 -4 -41 10C-39 22 -37 34 -32 42L-19 57Q-8 61 5 58L32 43Q38 32 39 16',
  heavy: 'C-42 -10 -39 -4 -43 10C-50 34 -36 60 -10 62C20 64 46 48 42 16',
};

interface Gaze {
  /**
   * A control height, so the lid itself stays lower: 10 for round eyes opens them to about 8 in
   * the middle.
   */
  readonly upper: number;
  readonly lower: number;
  /** How much higher the outer corner lies. */
  readonly slant: number;
  /**
   * The iris can be larger than the opening, with 4.4 against lids of 3.4 and 3.2 for narrow eyes.
   * That is why `eye` draws it inside the white.
   */
  readonly iris: number;
  /** Heights of the brow at the nose, in the middle and at the temple. */
  readonly brow: readonly [number, number, number];
}

/**
 * Heights of the brow are negative because y grows downwards. A negative slant, as for kind eyes,
 * lets the outer corner sink.
 */
const GAZES: Record<Eyes, Gaze> = {
  calm: { upper: 6.5, lower: 4.5, slant: 1.5, iris: 5.2, brow: [-11, -16, -13] },
  keen: { upper: 7, lower: 4.5, slant: 4, iris: 5.2, brow: [-8, -14, -17] },
  narrow: { upper: 3.4, lower: 3.2, slant: 5.5, iris: 4.4, brow: [-7, -17, -17] },
  fierce: { upper: 5.5, lower: 5, slant: 6, iris: 4.3, brow: [-3, -12, -20] },
  round: { upper: 10, lower: 7.5, slant: 3, iris: 4.2, brow: [-5, -17, -20] },
  kind: { upper: 6.5, lower: 2.8, slant: -0.5, iris: 5.2, brow: [-14, -18, -10] },
};

const isLady = ({ face }: Look) => face === 'lady';
const isRough = ({ face }: Look) => face === 'heavy' || face === 'square';

/** An eye with the nose on its left. The other eye is mirrored, and `glance` keeps both looking at the viewer. */
function eye(g: Pen, look: Look, glance: number): void {
  const lady = isLady(look);
  const gaze = GAZES[look.eyes];
  // A lady's eyes are all large, yet keep some of their character: 3.4 becomes 7.9 and 10 becomes
  // 11.5.
  const upper = lady ? gaze.upper * 0.55 + 6 : gaze.upper;
  const lower = lady ? gaze.lower * 0.5 + 4 : gaze.lower;
  const iris = lady ? 7 : gaze.iris;
  // The y of the outer corner, -5 for fierce eyes and 1.5 for kind ones.
  const corner = 1 - gaze.slant;
  // A curve as start, two control points and end. The white, the lash line, the crease and both
  // shadows are all built on it, so they keep together when a gaze changes.
  const lid = [-11, 3, -7, -upper, 5, -upper - gaze.slant * 0.4, 12, corner] as const;
  // `slice(2)` drops the starting point, which the move command has already given. The second
  // curve returns along the lower lid.
  const white = `M-11 3C${lid.slice(2).join(' ')}C8 ${lower + 1} -4 ${lower + 3} -11 3z`;
  // This one hair colour is replaced by a brown before mixing. The comparison is by exact text, so
  // another spelling of the same colour wouldn't match.
  const tint = mix(look.hair === '#262230' ? '#8a4a22' : look.hair, look.accent, lady ? 0.55 : 0.25);
  // Laid down before the white and 3 higher, so that its upper part remains visible above the eye.
  moved(g, [1, -3], () => flat(g, leaf(lid, lady ? 8 : 7), lady ? '#e8687866' : `${skinShade(look.skin)}b0`));
  paint(g, white, '#fffaf4', {
    depth: 0,
    edge: 0,
    shade: '#ffffff',
    inside: () => {
      flat(g, oval(glance, 0, iris, iris * 1.1), darker(tint, 0.4), 1);
      flat(g, oval(glance, iris * 0.5, iris * 0.7, iris * 0.48), tint);
      flat(g, oval(glance, -0.4, iris * 0.48, iris * 0.55), INK);
      // The lid's shadow falls on iris and pupil but has to come before the highlight, which would
      // be dulled by it.
      moved(g, [0, 1.6], () => flat(g, leaf(lid, 3.6), '#30183048'));
      // The offset runs against `glance`, whose sign differs between the eyes. After the
      // mirroring, both highlights lie to the left of their pupils, as from a single light.
      flat(g, oval(glance - Math.sign(glance) * iris * 0.4, -iris * 0.25, iris * 0.27), '#ffffff');
    },
  });
  flat(g, leaf(lid, lady ? 3.4 : 2.8), INK);
  flat(
    g,
    lock(
      [7, corner - upper * 0.42, 10, corner - 1, 13, corner, lady ? 18 : 15, corner - (lady ? 5 : 1.5)],
      lady ? 4 : 2.8,
    ),
    INK,
  );
  folds(g, '#4a2626', 1.1, [12, corner, 9, lower, 2, lower + 2, -5, lower + 0.8]);
  moved(g, [0, -3.4], () => flat(g, leaf(lid, 0.8), '#7a403a'));
}

function brow(g: Pen, look: Look): void {
  const [inner, middle, outer] = GAZES[look.eyes].brow;
  const colour = darker(look.hair, 0.2);
  if (isLady(look)) {
    // Halving the heights of both ends keeps a lady's brows mild: an inner end of -3 becomes -10.5
    // and one of -14 becomes -16.
    folds(g, darker(look.hair, 0.4), 2, [-11, inner * 0.5 - 9, -3, middle - 3, 7, middle - 5, 16, outer * 0.5 - 8]);
    return;
  }
  // Old men in robes with long beards get brows whose ends hang beside the eye, at (24, 4) instead
  // of the temple.
  const droops = look.marks.includes('old') && look.beard === 'long' && look.dress === 'robe';
  const width = isRough(look) || droops ? 7 : look.face === 'young' ? 4.2 : 5;
  const [x, y] = droops ? [24, 4] : [18, outer];
  flat(g, lock([-13, inner, -4, (inner + middle) / 2 - 1, 8, middle - 2, x, y], width), colour, 0.8);
}

function nose(g: Pen, look: Look): void {
  const shade = skinShade(look.skin);
  const line = mix(shade, INK, 0.5);
  if (isLady(look)) {
    folds(g, shade, 2.2, [-10, 8, -11, 14, -15, 19, -12, 22]);
    folds(g, line, 1.3, [-14, 20, -13, 23, -10, 23, -7, 22]);
    return;
  }
  // Added on both sides, so a rough face gets broader nostrils while the bridge stays where it is.
  const wide = isRough(look) ? 3 : 0;
  flat(g, `M-8 -4Q-9 10 ${-1 + wide} 21L-10 26L-16 22L-9 20Q-12 8 -8 -4z`, `${shade}b8`);
  folds(
    g,
    line,
    1.7,
    [-12, -1, -12, 9, -19 - wide, 19, -16 - wide / 2, 22],
    [-18 - wide / 2, 20, -15, 25, -11, 25, -8, 24],
  );
  folds(g, line, 2, [-7, 23.5, -5, 21.5, -3, 22, -1 + wide, 23.5]);
}

function mouth(g: Pen, look: Look): void {
  if (isLady(look)) {
    flat(g, 'M-16 33Q-12 30 -9 31.800Q-6 30 0 32.500Q-3 38.500 -9 38.400Q-14 38 -16 33z', '#dc4a58');
    folds(g, '#7c1c2c', 1.3, [-17.5, 32.4, -12, 35, -5, 35, 2, 31.6]);
    flat(g, oval(-10, 36, 2.2, 0.8), '#ffffff90');
  } else if (look.eyes === 'round') {
    // The open mouth. Teeth and tongue are larger than the opening and are drawn inside it. A lady
    // with round eyes has already taken the branch above.
    paint(g, 'M-22 36Q-8 31 9 35Q8 49 -7 49Q-20 49 -22 36z', '#6c1820', {
      depth: 0,
      edge: 1.6,
      inside: () => {
        flat(g, 'M-24 30H12V38.500Q-8 37 -24 40z', '#fffaf0');
        flat(g, oval(-6, 50, 9, 5), '#d05a58');
      },
    });
  } else {
    // Round eyes were handled above, so five entries are enough.
    const smile = { calm: 1.5, keen: 1, narrow: 2, fierce: -1.5, kind: 4 }[look.eyes];
    // A smile raises the corners and lowers the middle. With 4 the corners lie at 35 and 33 and
    // the middle is pulled to 39; with -1.5 the bend turns over.
    folds(g, '#54201e', 2.1, [-20, 37 - smile / 2, -13, 37 + smile / 2, -3, 37.5 + smile / 2, 6, 37 - smile]);
    folds(g, skinShade(look.skin), 3, [-15, 42, -11, 44, -6, 44, -1, 42]);
  }
}

/**
 * `face` calls this while filling the skin, before eyes, nose and beard, which therefore lie over
 * the marks.
 */
function marks(g: Pen, look: Look): void {
  const has = (mark: Look['marks'][number]) => look.marks.includes(mark);
  const crease = mix(skinShade(look.skin), INK, 0.25);
  if (isLady(look)) {
    // The glow fades to full transparency at the oval's own radius of 14, so the blush has no
    // visible rim.
    for (const x of [-29, 18]) flat(g, oval(x, 19, 14), glow(g, x, 19, 14, ['#f8687860', '#f8687800']));
  } else if (look.face !== 'young') {
    folds(g, `${skinShade(look.skin)}c0`, 5, [32, 10, 26, 18, 22, 24, 21, 36]);
  }
  if (look.eyes === 'fierce' && !isLady(look)) folds(g, crease, 1.3, [-6, -16, -7, -12, -7, -9, -5, -5]);
  if (has('old')) {
    folds(
      g,
      crease,
      1.3,
      [-26, -24, -14, -28, 4, -28, 20, -24],
      [3, 10, 10, 14, 17, 13, 24, 7],
      [-19, 10, -24, 13, -29, 12, -33, 8],
      [2, 20, 8, 24, 11, 29, 12, 35],
    );
  }
  if (has('scar')) {
    folds(g, '#a8443c', 3, [26, -24, 22, -4, 20, 12, 13, 30]);
    trace(g, 'M14 14l9 3M12 21l8 3', '#a8443c', 1.3);
  }
  if (has('paint')) {
    paired(
      g,
      AXIS,
      () =>
        folds(
          g,
          isRough(look) ? '#f4ead8' : '#c8322c',
          3.4,
          [14, 15, 22, 15, 30, 13, 38, 9],
          [17, 22, 24, 22, 30, 20, 36, 17],
        ),
      0.76,
    );
  }
  if (has('dot'))
    flat(g, 'M-8 -27q4 5 0 10q-4 -5 0 -10zM-9 -18q-5 0 -6 -5q4 1 6 5zM-7 -18q5 0 7 -5q-5 1 -7 5z', '#d8303c');
}

export function face(g: Pen, look: Look): void {
  const shade = skinShade(look.skin);
  const lady = isLady(look);
  paint(g, `M-37 -30${JAWS[look.face]}L42 -30C36 -62 -32 -62 -37 -30z`, look.skin, {
    depth: lady ? 4 : 8,
    shade: lady ? mix(look.skin, shade, 0.6) : shade,
    edge: lady ? 1.5 : 1.9,
    inside: () => {
      flat(g, 'M-44 -60H46V-8Q26 -30 -8 -29Q-30 -29 -44 -14z', `${shade}90`);
      marks(g, look);
    },
  });
  // The y at which the earlobe ends. The control points depend on it too, so a long lobe also
  // grows wider.
  const lobe = look.marks.includes('ears') ? 36 : 20;
  paint(g, `M37 0C42 -11 52 -6 49 6C47 12 ${38 + lobe / 3} ${lobe + 4} 37 ${lobe}`, look.skin, {
    shade,
    depth: 3,
    edge: 1.6,
  });
  folds(g, mix(shade, INK, 0.3), 1.8, [40, 3, 46, -6, 47, 6, 41, 13]);
  if (lady) {
    trace(g, 'M40 20v14', look.metal, 1.5);
    gem(g, 40, 36, 3.4, look.accent);
  }
  // The left eye is mirrored by the negative width. It is also narrower and nearer to the axis, 17
  // against 20, since that side is turned away.
  for (const [x, width] of [
    [-25, -0.8],
    [12, 1.04],
  ] as const) {
    moved(
      g,
      [x, lady ? 4 : 1],
      () => {
        // Mirroring turns -1.6 into -1.6 * -0.8 = 1.28, close to 1.2 * 1.04 = 1.25 on the other
        // side. Both irises so shift to the right by the same amount.
        eye(g, look, width < 0 ? -1.6 : 1.2);
        brow(g, look);
      },
      0,
      width,
      1,
    );
  }
  // Drawn after the eyes, as it has to cover the one on the right.
  if (look.marks.includes('patch')) {
    trace(g, 'M-34 -30L10 -4L40 6', INK, 3.4);
    paint(g, 'M-1 -8Q14 -10 27 -4Q27 13 13 14Q0 12 -1 -8z', '#35303c', { depth: 3 });
    gem(g, 13, 2, 2.4, look.metal);
  }
  nose(g, look);
  // The mouth is drawn from in here, because it has to lie between the beard and the moustache.
  beard(g, look);
}

/**
 * The inner edge shared by two beards. It leads from the right cheek back to (-40, 12), where both
 * outlines start.
 */
const CHEEKS = 'L35 8C32 26 22 34 10 33Q-8 26 -25 33C-33 30 -37 22 -40 12z';

const BEARDS: Partial<Record<Beard, string>> = {
  short:
    'M-40 14C-41 38 -30 58 -20 65L-10 73L0 67C20 62 40 44 41 8L36 8C33 30 22 42 8 47L-2 48L-8 43L-13 48C-27 45 -36 30 -40 14z',
  full: `M-40 12C-50 34 -46 54 -38 68L-35 62Q-32 78 -22 86L-20 80Q-16 92 -8 98Q2 92 6 82L9 88Q22 80 26 66L30 72C44 56 48 32 41 8${CHEEKS}`,
  bristle: `M-40 12L-56 16L-47 25L-62 35L-48 40L-59 56L-43 54L-48 74L-32 67L-31 88L-19 76L-10 96L0 78L14 92L17 73L35 82L33 63L53 66L45 50L64 46L49 35L63 23L47 20L41 6${CHEEKS}`,
  long: 'M-39 20C-42 50 -38 80 -34 112L-30 102C-30 140 -18 170 -2 196C-4 176 8 160 12 130L16 138C26 100 42 60 40 12L36 12C32 32 20 42 8 46Q-8 41 -22 46C-30 42 -36 32 -39 20z',
};

function beard(g: Pen, look: Look): void {
  const { beard: kind, hair } = look;
  const outline = BEARDS[kind];
  // The depth to which the strands reach, with 88 for kinds that aren't listed. The cast permits
  // the lookup of those.
  const end = { long: 170, short: 68 }[kind as string] ?? 88;
  if (outline) {
    paint(g, outline, hair, {
      gloss: 0.04,
      edge: 1.7,
      inside: () => {
        // Eight strands from -34 to 29. The odd step makes x alternate between even and odd, and
        // with it the dark and the light strands.
        for (let x = -34; x < 38; x += 9) {
          // Bristles spread, from -34 out to -51, while other beards gather towards the chin, from
          // -34 in to about -20.
          const tip = kind === 'bristle' ? x * 1.5 : x * 0.45 - 5;
          folds(g, x % 2 ? sheen(hair) : darker(hair, 0.4), 1.7, [
            x,
            56 - Math.abs(x + 8) * 0.5,
            x,
            60,
            x,
            end * 0.75,
            tip,
            end - Math.abs(x + 8) * 0.6,
          ]);
        }
      },
    });
  }
  // These outlines cover the place of the mouth, so a patch of skin is put back before the lips
  // are drawn.
  if (kind === 'full' || kind === 'bristle') flat(g, oval(-7, 39, 14, 7), look.skin);
  mouth(g, look);
  // Stops only after the mouth, which a shaven face needs as well.
  if (kind === 'none') return;
  if (kind === 'goatee') strands(g, hair, 10, [-3, 52, -2, 62, -4, 70, -6, 78], [-10, 48, -11, 60, -12, 74, -7, 90]);
  // Thickness of the moustache, how far its tips reach from the middle and the height at which
  // they end. A long beard decides this before the build does.
  const [width, reach, drop] =
    kind === 'long'
      ? [6, 26, 66]
      : isRough(look)
        ? [7, 28, kind === 'bristle' ? 30 : 43]
        : [3.6, 23, kind === 'goatee' ? 47 : 36];
  paired(g, -9, () => flat(g, lock([1, 29, 11, 28, reach - 6, 34, reach, drop], width), hair, 1.1), 0.8);
}
