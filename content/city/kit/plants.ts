// Trees and rocks, dabbed as a brush would. Each is about 100 high at its natural size.
import { dice, type Pen } from '../../brush/canvas';
import { fade } from '../../brush/shapes';
import type { Point } from '../layout';
import { dim, lines, lit, mix, oval, run, SHADOW, shape, spaced, type Thing, times } from './iso';

type Roll = () => number;
/**
 * A plant is drawn about an origin at its foot, with y negative upwards. Chances come from roll in
 * sequence, so an added or reordered call changes the look of what follows it.
 */
type Grow = (g: Pen, roll: Roll) => void;

const BARK = '#4d382a';

/** Small leaves strewn over an oval. */
function dabs(g: Pen, roll: Roll, [x, y]: Point, [rx, ry]: Point, count: number, size: number, colour: string): void {
  g.fillStyle = colour;
  for (let i = 0; i < count; i++) {
    // The square root spreads leaves evenly by area; without it they would crowd the middle. A
    // roll of 0.25 lands half way out. Leaf radii run from 0.65 to 1.25 times size.
    const [turn, far, r] = [roll() * Math.PI * 2, Math.sqrt(roll()), size * (0.65 + roll() * 0.6)];
    g.beginPath();
    g.ellipse(x + Math.cos(turn) * far * rx, y + Math.sin(turn) * far * ry, r, r * 0.68, roll() - 0.5, 0, Math.PI * 2);
    g.fill();
  }
}

/**
 * A quadratic curve from the first point to the last, pulled towards the middle one. Steps of an
 * eighth give points 0 to 8, and pine, bamboo and reeds pick points by those indices.
 */
const bow = ([x0, y0]: Point, [x1, y1]: Point, [x2, y2]: Point): Point[] =>
  spaced(0, 1, 0.125).map((t) => [
    (1 - t) ** 2 * x0 + 2 * t * (1 - t) * x1 + t * t * x2,
    (1 - t) ** 2 * y0 + 2 * t * (1 - t) * y1 + t * t * y2,
  ]);

/**
 * The outline goes up the left edge and back down the right, hence the reverse. With nine points a
 * width of 8 narrows to 8 * (1 - 5.6 / 9), about 3, at the tip.
 */
function limb(g: Pen, way: readonly Point[], width: number, colour = BARK): void {
  const edge = (side: number) =>
    way.map(([x, y], i): Point => [x + (side * width * (1 - (0.7 * i) / way.length)) / 2, y]);
  shape(g, [...edge(-1), ...edge(1).reverse()], colour, '#241a12aa');
}

function shade(g: Pen, r: number): void {
  for (const part of [1, 0.8, 0.55]) oval(g, r * 0.4, 1, r * part, r * part * 0.36, `${SHADOW}17`);
}

const leafy =
  (leaf: string, deep = dim(leaf, 0.42)): Grow =>
  (g, roll) => {
    shade(g, 42);
    const lean = roll() * 14 - 7;
    const clumps = run(0, -88, -20, -74, 21, -75, 0, -66, -31, -53, 31, -54, -10, -47, 13, -49).map(
      ([x, y]): Point => [x + lean + roll() * 12 - 6, y + roll() * 10 - 5],
    );
    limb(g, bow([0, 1], [-lean, -25], [lean, -60]), 8);
    // Clumps 4 and 5 are the outermost pair, left and right; reordering the list above would send
    // these branches elsewhere.
    for (const end of clumps.slice(4, 6)) limb(g, bow([0, -20], [end[0] * 0.3, -36], end), 4);
    for (const place of clumps) dabs(g, roll, place, [17, 12], 26, 5, deep);
    for (const [x, y] of clumps) {
      // Clumps right of 12 lean towards the deep colour, as they are on the shaded side. The three
      // layers then climb up and to the left, from shadow to highlight.
      const own = x > 12 ? mix(leaf, deep, 0.3) : leaf;
      dabs(g, roll, [x, y + 3], [16, 9], 14, 4, mix(own, deep, 0.55));
      dabs(g, roll, [x - 2, y - 3], [15, 9], 30, 3.8, own);
      dabs(g, roll, [x - 5, y - 7], [11, 5], 15, 2.6, lit(own, 0.34));
    }
  };

const blossom =
  (petal: string, deep: string): Grow =>
  (g, roll) => {
    shade(g, 36);
    dabs(g, roll, [4, 2], [34, 11], 26, 1.6, `${petal}cc`);
    const fork: Point = [roll() * 12 - 6, -26];
    const ends = run(-34, -48, -20, -70, 2, -80, 23, -68, 36, -47, 0, -54).map(
      ([x, y]): Point => [x + roll() * 10 - 5, y + roll() * 12 - 6],
    );
    for (const end of ends) dabs(g, roll, end, [15, 11], 22, 4.6, `${deep}bb`);
    // The branches go between the deep mass, already painted, and the pale petals to come, so they
    // stay partly in view.
    limb(g, bow([0, 1], [-fork[0], -14], fork), 8, '#3d2a24');
    for (const end of ends) limb(g, bow(fork, [end[0] * 0.8, -36], end), 4, '#3d2a24');
    for (const [x, y] of ends) {
      dabs(g, roll, [x - 1, y - 2], [17, 11], 34, 3, petal);
      dabs(g, roll, [x - 4, y - 5], [14, 8], 20, 2.2, lit(petal, 0.65));
      dabs(g, roll, [x, y], [16, 10], 6, 1.1, dim(deep, 0.15));
    }
  };

const pine: Grow = (g, roll) => {
  shade(g, 38);
  const lean = roll() * 30 - 15;
  // The middle pulls one way and the tip the other: with lean 10 the trunk is 6 to the right half
  // way along and ends 4 to the left.
  const trunk = bow([0, 1], [lean * 1.4, -50], [-lean * 0.4, -104]);
  limb(g, trunk, 9, '#6b4530');
  // Pairs of a trunk point and a sideways reach, from the lowest tier up, so upper pads overlap
  // lower ones. Pads narrow as they rise: 25 - 3 * 1.2 gives 21.4 at tier 3, and tier 8 gets 15.4.
  for (const [tier, out] of run(3, 27, 4, -27, 5, 20, 6, -16, 7, 9, 8, -2)) {
    const from = trunk[tier];
    const [x, y, r] = [from[0] + out + roll() * 6 - 3, from[1] - 3, 25 - tier * 1.2];
    lines(g, [bow(from, [x, y + 8], [x, y])], BARK, 2.4);
    dabs(g, roll, [x, y], [r, 4.5], 30, 4.5, '#25453d');
    dabs(g, roll, [x - 1, y - 4], [r * 0.85, 4], 28, 3.8, '#3e6b55');
    const needles = times(22, () => {
      const dx = (roll() * 2 - 1) * r * 0.9;
      const foot = y - 3 - roll() * 4;
      return run(x + dx, foot, x + dx * 1.18, foot - 4);
    });
    lines(g, needles, '#7fa676', 1);
  }
};

const willow: Grow = (g, roll) => {
  shade(g, 42);
  const lean = roll() * 20 - 10;
  const crowns = run(0, -94, -22, -80, 22, -82, -4, -72).map(([x, y]): Point => [x + lean + roll() * 8 - 4, y]);
  // Strands bow outwards and fall by half to all of length. The lowest crown is at -72, so a
  // length of 64 leaves the tips at least 8 above the ground.
  const strands = (colour: string, count: number, width: number, length: number) => {
    const all = crowns.flatMap(([x, y]) =>
      times(count, () => {
        const out = (roll() * 2 - 1) * 25;
        return bow(
          [x + out * 0.15, y + roll() * 8],
          [x + out * 1.1, y - 12],
          [x + out + 3, y + length * (0.5 + roll() * 0.5)],
        );
      }),
    );
    for (const strand of all) lines(g, [strand], colour, width);
  };
  // The dark strands go behind the trunk, the two lighter sets in front of it.
  strands('#557a48cc', 9, 3.4, 64);
  limb(g, bow([0, 1], [-lean, -34], [lean, -72]), 10);
  strands('#86a856dd', 11, 2, 58);
  strands('#bfd27c', 8, 1.2, 44);
};

const bamboo: Grow = (g, roll) => {
  shade(g, 32);
  for (const colour of ['#3b6349', '#5b8a55', '#8fb468']) {
    for (let i = 0; i < 4; i++) {
      const x = roll() * 40 - 20;
      const stalk = bow([x, roll() * 8 - 4], [x * 1.1, -55], [x * 1.7 + roll() * 14 - 7, -80 - roll() * 32]);
      lines(g, [stalk], dim(colour, 0.12), 1.9);
      g.fillStyle = colour;
      // Leaves start at the fourth point, so the foot of the stalk stays bare. Turns from -0.3 to
      // 3.5 point mostly downwards, as y grows down the canvas.
      for (const [px, py] of stalk.slice(3)) {
        for (let leaf = 0; leaf < 4; leaf++) {
          const turn = roll() * 3.8 - 0.3;
          g.beginPath();
          g.ellipse(px + Math.cos(turn) * 8, py + Math.sin(turn) * 5, 6.5, 1.5, turn, 0, Math.PI * 2);
          g.fill();
        }
      }
    }
  }
};

const bush =
  (flower?: string): Grow =>
  (g, roll) => {
    shade(g, 20);
    dabs(g, roll, [0, -7], [17, 6], 24, 4.4, '#43633f');
    dabs(g, roll, [-2, -11], [14, 6], 24, 3.4, '#6f934f');
    dabs(g, roll, [-3, -13], [13, 6], 14, 2, flower ?? '#a9c073');
  };

const reeds: Grow = (g, roll) => {
  for (const colour of ['#55703f', '#8fa457']) {
    const blades = times(9, () => {
      const x = roll() * 26 - 13;
      return bow([x, roll() * 4], [x, -14], [x * 1.5 + 4, -16 - roll() * 16]);
    });
    lines(g, blades, colour, 1.2);
    // Three of the nine blades carry a head, set on point 8, the tip of the curve.
    for (const blade of blades.slice(6)) oval(g, ...blade[8], 1.6, 3.5, '#eadfb8');
  }
};

const lotus: Grow = (g, roll) => {
  for (let i = 0; i < 8; i++) {
    const [x, y, r] = [roll() * 60 - 30, roll() * 22 - 16, 5 + roll() * 4];
    oval(g, x, y, r, r / 2, mix('#4f8a5c', '#93b96e', roll()), '#2c523c88');
    if (i > 5) dabs(g, roll, [x, y - 4], [2, 2], 5, 2.6, '#f3a9b8');
  }
};

/** A boulder; `w` is half its width. */
export const crag =
  (w: number, h: number, colour = '#a3a596', seed = ''): Thing =>
  (g) => {
    const roll = dice(`crag ${w} ${h} ${seed}`);
    const outline = run(-1, 0, -0.92, -0.42, -0.6, -0.62, -0.42, -0.93, 0.08, -1, 0.5, -0.8, 0.68, -0.46, 1, -0.05).map(
      ([x, y]): Point => [(x + roll() * 0.16 - 0.08) * w, y * h * (0.9 + roll() * 0.1)],
    );
    const foot = run(w * 0.55, w * 0.2, w * 0.05, w * 0.3, -w * 0.6, w * 0.2);
    // The knee and outline point 5 belong to both the dark side and the lit top, so the two faces
    // meet along one edge with no gap.
    const knee: Point = [w * (roll() * 0.2 - 0.05), -h * 0.6];
    oval(g, w * 0.2, w * 0.08, w * 1.05, w * 0.36, `${SHADOW}30`);
    shape(g, [...outline, ...foot], fade(g, h, [lit(colour, 0.2), colour, dim(colour, 0.12)], 'y', -h));
    shape(g, [knee, ...outline.slice(5), ...foot.slice(0, 2), [w * 0.2, -h * 0.25]], dim(colour, 0.33), null);
    shape(g, [...outline.slice(2, 6), knee], lit(colour, 0.4), '#2e241c55');
    const cracks = times(Math.ceil(w / 6), () => {
      const [x, y] = [(roll() * 1.3 - 0.7) * w, -h * (0.2 + roll() * 0.3)];
      return run(x, y, x - 2, y + h * 0.12, x + 1, y + h * 0.24);
    });
    lines(g, cracks, '#2e241c55');
    dabs(g, roll, [-w * 0.2, w * 0.14], [w * 0.7, 3], 7, 2.4, '#5d7d48');
  };

const rocks: Grow = (g, roll) => {
  crag(20, 18 + roll() * 16, undefined, `${roll()}`)(g);
  // This shift is undone by hand at the end, so nothing in between may return early.
  g.translate(20, 7);
  // The size of this stone is fixed, so the extra roll in its seed is what varies it.
  crag(10, 11, undefined, `${roll()}`)(g);
  g.translate(-20, -7);
};

const PLANTS = {
  elm: leafy('#76994f'),
  camphor: leafy('#54866a'),
  maple: leafy('#d97b3e', '#8f3a28'),
  ginkgo: leafy('#ddbb4c', '#96762c'),
  peach: blossom('#f3b1bd', '#d4718a'),
  plum: blossom('#fbeee6', '#d9b0b0'),
  bush: bush(),
  azalea: bush('#f08fa4'),
  pine,
  willow,
  bamboo,
  reeds,
  lotus,
  rocks,
};

export type Plant = keyof typeof PLANTS;

/**
 * The dice are made anew from kind and variant on each draw, so no rolls carry over from one plant
 * to another.
 */
export const plant =
  (kind: Plant, variant = 0): Thing =>
  (g) =>
    PLANTS[kind](g, dice(`${kind} ${variant}`));
