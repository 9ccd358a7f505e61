// The weapons and their forms, upright, each in a square of 300.
import { all, around, box, line, oval, type Pictogram, put, rod, shape } from '../../pictures/pictograms';

/** Drawn three times as large as a pictogram, so that its outlines stay fine on a model. */
export const fine =
  (...parts: Pictogram[]): Pictogram =>
  (g) => {
    // Brings the square of 300 down to the 100 of a pictogram. Line widths shrink with it: a
    // stroke of 3 ends up 1 wide.
    g.save();
    g.scale(1 / 3, 1 / 3);
    all(...parts)(g);
    g.restore();
  };

/** The part and its mirror image. */
export const paired =
  (part: Pictogram): Pictogram =>
  (g) => {
    part(g);
    g.save();
    // Moving by 300 and flipping sends x to 300 - x, so 102 lands on 198. The part must therefore
    // be drawn in the square of 300 and not in that of a pictogram.
    g.translate(300, 0);
    g.scale(-1, 1);
    part(g);
    g.restore();
  };

/**
 * Slanted threads 9 apart across a grip centred on x = 150: from 224 with 5 turns, they start at
 * 224, 233, 242, 251 and 260.
 */
const wrap = (from: number, turns: number) =>
  line(Array.from({ length: turns }, (_, i) => `M144 ${from + 9 * i}l12 5`).join(''), '#f5c03a', 2);

/**
 * Parts are painted in the order given. The guard comes after the blade and the grip, so that it
 * hides where they meet, and the jade sits on top of it.
 */
const dragonSabre = fine(
  shape('red', 'M150 288q-30 4-44-22q22 10 44 12z'),
  shape('ink', box(143, 214, 14, 62)),
  wrap(224, 5),
  rod('gold', oval(150, 286, 10), 5),
  shape('steel', 'M134 200Q138 120 118 62Q130 20 176 0q-6 22 2 40l-10 8l12 14l-9 8l9 14q-2 60-14 116z'),
  line('M140 190Q144 120 126 64Q134 34 160 14', '#ffffff', 3),
  line('M154 184q-12-18 2-34t0-34t2-34q-2-12-12-14', '#1c9070', 5),
  shape('gold', 'M118 196l16 6l4-22l10 12l10-16l6 22l20-6q0 28-34 30q-30-2-32-26z'),
  shape('jade', oval(150, 208, 7)),
);

/**
 * Half of the guard is drawn and mirrored; the purple stone comes later and covers the seam at x =
 * 150.
 */
const heavenSword = fine(
  shape('blue', box(144, 220, 12, 58)),
  wrap(230, 5),
  shape('steel', 'M150 0l17 30l-4 40l3 136h-32l3-136l-4-40z'),
  line('M150 22V200', '#5a7cc0', 3),
  line('M144 150l12 8l-12 8l12 8l-12 8', '#4aa0d8', 2),
  paired(shape('gold', 'M150 226q-30 0-48-32q18 10 30 6l6-10l12 8z')),
  shape('purple', 'M150 198l10 13l-10 14l-10-14z'),
  shape('gold', 'M150 274l14 12l-14 14l-14-14z'),
);

/**
 * The side blade and its two bars are drawn on the left alone and mirrored together, so they stay
 * joined on both sides.
 */
const skyHalberd = fine(
  rod('red', 'M150 70V288', 8),
  wrap(190, 6),
  paired(all(rod('gold', 'M150 62h-30M150 92h-30', 5), shape('steel', 'M100 24q52 52 0 106q18-52 0-106z'))),
  shape('steel', 'M150 0l13 40l-8 20h-10l-8-20z'),
  shape('red', 'M150 112q28 14 22 50l-12-14l-10 22l-10-22l-12 14q-6-36 22-50z'),
  shape('gold', `${oval(150, 77, 11)}${box(141, 104, 18, 12)}M143 280h14l-7 20z`),
);

/**
 * The upper half of the bow, which ends level at y = 150 so that its reflection meets it there.
 */
const LIMB = 'M118 150Q96 96 140 56Q176 30 166 4q24 30-16 62Q116 100 136 150z';
const quakeBow = fine(
  line('M170 26L226 150L170 274', '#fff2b0', 2.5),
  shape('gold', LIMB),
  (g) => {
    g.save();
    // Turns y into 300 - y and leaves x alone, giving the lower limb. The ink grip, painted later
    // from 130 to 170, covers the join.
    g.transform(1, 0, 0, -1, 0, 300);
    shape('gold', LIMB)(g);
    g.restore();
  },
  shape('red', 'M116 104l-26-22l6 32l-14 2l32 18zM116 196l-26 22l6-32l-14-2l32-18z'),
  shape('ink', box(115, 130, 24, 40)),
  rod('wood', 'M60 150H228', 4),
  shape('steel', 'M28 150l42-13l-8 13l8 13z'),
  shape('paper', 'M196 150l14-14h28l-12 14l12 14h-28z'),
);

/**
 * Its quill end lies at (150, 214), the pivot that `fanned` turns it about; the two must change
 * together.
 */
const plume = all(shape('red', 'M150 214Q104 90 150 14Q196 90 150 214z'), shape('gold', oval(150, 72, 10, 17)));
const fanned =
  (degrees: number): Pictogram =>
  (g) => {
    g.save();
    g.translate(150, 214);
    g.rotate((degrees * Math.PI) / 180);
    // Shortens a feather along its own length the further it leans: 48 degrees gives about 0.82,
    // while the upright one keeps its full length. Scaling after the rotation call is what makes
    // it follow the feather's axis.
    g.scale(1, 1 - Math.abs(degrees) / 260);
    g.translate(-150, -214);
    plume(g);
    line('M150 200V100', '#ffd080', 2)(g);
    g.restore();
  };
/**
 * The feathers go from the outermost pairs inwards, so the upright one lies on top. The handle and
 * the gold mount follow and hide the pivot where they all meet.
 */
const phoenixFan = fine(
  ...[-48, 48, -32, 32, -16, 16, 0].map(fanned),
  shape('ink', box(143, 214, 14, 70)),
  wrap(238, 4),
  shape('gold', `M108 186l24 6l18-22l18 22l24-6q-8 42-42 44q-34-2-42-44z${oval(150, 288, 10)}`),
  shape('jade', oval(150, 206, 9)),
);

/**
 * The shaft comes first and runs up behind the head; the blue blade, the side barbs and the steel
 * collar then cover its upper end.
 */
const iceSpear = fine(
  rod('steel', 'M150 100V286', 7),
  line('M142 150q22 12 0 26q22 12 0 26q22 12 0 26', '#4aa0d8', 4),
  paired(shape('blue', 'M148 126l-44-50l8 32l-18-2l32 26z')),
  shape('blue', 'M150 0l22 66l-14 20l8 20l-16 22l-16-22l8-20l-14-20z'),
  line('M150 14V116M134 66l16 10l16-10', '#ffffff', 2.5),
  shape('steel', oval(150, 130, 14, 9)),
  shape('blue', 'M150 272l9 12l-9 16l-9-16z'),
);

/**
 * The head is a purple block from x = 100 to 200 with an iron cap mirrored on each side. The
 * lightning is painted last, or the block would hide it.
 */
const thunderHammer = fine(
  rod('ink', 'M150 110V280', 11),
  wrap(200, 8),
  shape('gold', 'M150 4l14 34h-28z'),
  shape('purple', box(100, 40, 100, 80)),
  paired(shape('iron', 'M100 30H84L68 48v64l16 18h16z')),
  paired(line('M102 38v84', '#f5c03a', 5)),
  shape('gold', `M158 48l-26 36h16l-8 28l30-40h-17zM132 120h36l-10 24h-16z${oval(150, 286, 12)}`),
);

/** By the id of a weapon or a form: pointing up and to the left, and the colour of its aura. */
export const LOOKS: Readonly<Record<number, readonly [Pictogram, string]>> = {
  1: [put(dragonSabre, -40, 1.15), '#38c890'],
  2: [put(heavenSword, -40, 1.15), '#6a8cff'],
  3: [put(skyHalberd, -40, 1.15), '#ff6a2a'],
  4: [put(quakeBow, 30), '#ffc83c'],
  101: [put(phoenixFan, -24), '#ff4a3a'],
  102: [put(iceSpear, -40, 1.15), '#58d0ff'],
  103: [put(thunderHammer, -36), '#b070ff'],
};

/**
 * Drawn directly in a pictogram's square of 100, with its middle at 50, and so not passed through
 * `fine`.
 */
export const sunburst = around(8, shape('gold', 'M50 2l7 24h-14z'));
