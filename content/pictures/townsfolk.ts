// Who goes about in the city, seen from above at a slant. All are drawn with their feet at (0, 0), going to the right.
import type { Pen } from '../brush/canvas';
import { CINNABAR, GOLD } from '../brush/colours';
import { line, polygon } from '../brush/shapes';
import type { Effect } from '../effects';

type Point = readonly [number, number];

/** Drawn twice as large as they are shown, since players zoom in on them. */
const SHARP = 2;
const TURN = Math.PI * 2;
const LINE = '#2a211b';
const SKIN = '#f0cfa6';
const WOOD = '#8a5f38';
const STRAW = '#d8b878';

/**
 * Where a place near a walker lies in the picture. It is given as the distance ahead of him, the distance towards the
 * viewer, and the height.
 */
const ground =
  (away: boolean) =>
  (ahead: number, near: number, up = 0): Point =>
    away
      ? [(ahead + near) * 0.894, (near - ahead) * 0.447 - up]
      : [(ahead - near) * 0.894, (near + ahead) * 0.447 - up];

/**
 * The outline goes on top of the fill here, so its whole width of 0.7 shows. The path must already
 * be laid.
 */
function paint(g: Pen, colour: string): void {
  g.fillStyle = colour;
  g.fill();
  g.strokeStyle = LINE;
  g.lineWidth = 0.7;
  g.stroke();
}

function shape(g: Pen, colour: string, ...points: Point[]): void {
  polygon(g, ...points);
  paint(g, colour);
}

function oval(g: Pen, colour: string, [x, y]: Point, w: number, h: number, turn = 0): void {
  g.beginPath();
  g.ellipse(x, y, w, h, turn, 0, TURN);
  paint(g, colour);
}

/**
 * The dark line is 1.3 wider and comes first, which leaves an edge of 0.65 on either side.
 */
function limb(g: Pen, colour: string, width: number, ...points: Point[]): void {
  line(g, LINE, width + 1.3, ...points);
  line(g, colour, width, ...points);
}

function shadow(g: Pen, w: number, h: number, turn = 0): void {
  g.beginPath();
  g.ellipse(0, 0, w, h, turn, 0, TURN);
  g.fillStyle = '#1d1a1238';
  g.fill();
}

/**
 * Whatever is drawn inside takes that point as its origin; position and styles are restored
 * afterwards.
 */
function at(g: Pen, [x, y]: Point, draw: () => void): void {
  g.save();
  g.translate(x, y);
  draw();
  g.restore();
}

/**
 * The clothes that tell one person from another; the body and the gait are the same for all of
 * them.
 */
interface Dress {
  readonly robe: string;
  readonly sash: string;
  /** How high above the ground the robe ends. */
  readonly hem: number;
  /**
   * Without it, the skirt takes the colour of the robe.
   */
  readonly skirt?: string;
  readonly hat: keyof typeof HATS;
}

/** Drawn around the middle of the head. */
const HATS = {
  knot(g: Pen) {
    oval(g, '#3d5a6c', [-0.5, -5.6], 2.4, 2.2);
    line(g, '#3d5a6c', 1, [-2, -5], [-5.5, -2.5]);
  },
  buns(g: Pen) {
    oval(g, LINE, [-1.5, -5.4], 3.4, 2.5);
    line(g, GOLD, 0.9, [-6, -7], [3, -4.5]);
    oval(g, '#e4667a', [2.2, -4], 1.3, 1.3);
  },
  straw(g: Pen) {
    oval(g, STRAW, [0, -2.6], 8.5, 3);
    shape(g, '#e6cb90', [-5.5, -3], [0, -8], [5.5, -3], [0, -1.6]);
  },
  helmet(g: Pen) {
    g.beginPath();
    g.arc(0, -1, 4.9, Math.PI, 0);
    g.closePath();
    paint(g, '#79818a');
    oval(g, CINNABAR, [-1, -7.4], 2.2, 1.7);
  },
};

/** `stride` runs from −1 to 1; `hand` is where the near hand holds something. */
function person(g: Pen, dress: Dress, away: boolean, stride: number, hand?: Point): void {
  const to = ground(away);
  const { robe, sash, hem, skirt = robe } = dress;
  shadow(g, 9, 4);
  // The far leg comes first, so the near one covers it. The factor `side` sends the two feet in
  // opposite directions.
  for (const side of [-1, 1]) {
    const [x, y] = to(stride * side * 5, side * 1.8, 1);
    limb(g, '#d9cfb8', 2.6, to(0, side * 1.8, 16), [x, y - 1]);
    oval(g, LINE, [x + 0.8, y], 2.2, 1.1);
  }
  // The body is 1 higher when the legs pass each other and sinks to 0 at full stride. The feet are
  // drawn outside this shift, so they stay on the ground.
  at(g, [0, Math.abs(stride) - 1], () => {
    // By default an arm swings against the leg on its own side. A given end replaces that swing,
    // as for a hand that holds something.
    const arm = (side: number, end = to(-stride * side * 4.5, side * 6, 19)) => {
      const shoulder = to(0, side * 4.2, 29);
      oval(g, SKIN, [end[0], end[1] + 1.4], 1.4, 1.4);
      limb(g, robe, 3.4, shoulder, [end[0], end[1] - 1]);
    };
    // The longer the robe, the wider it falls: 8.2 for a hem at 1.5, but 5.9 for one at 13.
    const flare = 8.5 - hem * 0.2;
    // The far arm goes behind the robe and the near one, further down, in front of it.
    arm(-1);
    shape(g, skirt, [-4.4, -22], [4.4, -22], [flare + stride, -hem - 1], [stride, 1 - hem], [stride - flare, -hem - 1]);
    line(g, '#00000030', 0.8, [-1, -20], [stride - 2.5, -hem - 1]);
    shape(g, robe, [-5.2, -30], [0, -32], [5.2, -30], [4.4, -21], [-4.4, -21]);
    if (!away) line(g, '#f3ead2', 1.1, [-1.6, -31], [2.4, -25.5], [3.4, -30.4]);
    line(g, sash, 2.2, [-3.8, -21.5], [0, -20.8], [3.8, -21.5]);
    arm(1, hand);
    at(g, [0.5, -35.5], () => {
      oval(g, LINE, [0, 0], 4.3, 4.4);
      if (away) oval(g, SKIN, [3.1, 1.4], 1.2, 2);
      else {
        oval(g, SKIN, [1, 1.1], 3.4, 3.3);
        g.fillStyle = LINE;
        for (const x of [0.6, 3]) g.fillRect(x, 0.6, 0.7, 1);
      }
      HATS[dress.hat](g);
    });
  });
}

const TOWNSMAN: Dress = { robe: '#4f7f9c', sash: '#2c3a48', hem: 7, hat: 'knot' };
const WOMAN: Dress = { robe: '#f2dcc0', skirt: '#cf5566', sash: '#3f8a78', hem: 1.5, hat: 'buns' };
const LABOURER: Dress = { robe: '#9a7a4c', sash: '#4a3624', hem: 13, hat: 'straw' };
const SOLDIER: Dress = { robe: '#606872', skirt: CINNABAR, sash: GOLD, hem: 11, hat: 'helmet' };

type Pose = (g: Pen, away: boolean, phase: number) => void;
const swing = (phase: number) => Math.sin(phase * TURN);

function spear(g: Pen, from: Point, to: Point): void {
  limb(g, WOOD, 0.8, from, to);
  at(g, to, () => {
    g.rotate(Math.atan2(to[1] - from[1], to[0] - from[0]));
    oval(g, CINNABAR, [-1, 0], 2, 1.5);
    shape(g, '#e4e8ea', [0.5, 0], [2.5, -1.4], [7, 0], [2.5, 1.4]);
  });
}

/**
 * A porter with two baskets on a pole, one ahead and one behind.
 */
const porter: Pose = (g, away, phase) => {
  const to = ground(away);
  // Two beats per cycle, one for each step. The load hangs lowest when the body is highest, so the
  // pole seems to spring.
  const sag = Math.cos(phase * TURN * 2);
  const basket = (ahead: number) => {
    const [x, y] = to(ahead, 3, 12 - sag);
    line(g, LINE, 0.5, [x - 4.5, y], to(ahead, 3, 29 - sag), [x + 4.5, y]);
    shape(g, '#b98f52', [x - 5.5, y], [x - 4, y + 6], [x, y + 7], [x + 4, y + 6], [x + 5.5, y]);
    oval(g, ahead > 0 ? '#7ba651' : '#e8c766', [x, y - 0.5], 5.5, 2.7);
  };
  // The basket farther from the viewer is drawn before the man and the nearer one after him. Going
  // away, the farther one is the one ahead.
  basket(away ? 16 : -16);
  person(g, LABOURER, away, swing(phase), to(7, 3, 29));
  limb(g, STRAW, 1, to(-17, 3, 29 - sag), to(0, 3, 31), to(17, 3, 29 - sag));
  basket(away ? -16 : 16);
};

const patrol: Pose = (g, away, phase) => {
  // Hand and spear share this point, so they must be moved together.
  const [x, y] = ground(away)(3, 7, 21);
  person(g, SOLDIER, away, swing(phase), [x, y]);
  spear(g, [x, y + 16], [x, y - 28 + Math.abs(swing(phase))]);
};

function ox(g: Pen, away: boolean, phase: number): void {
  const to = ground(away);
  const hide = '#8b6240';
  const slant = away ? -0.42 : 0.42;
  const head = () =>
    at(g, to(20, 0, 20 + swing(phase) * 0.8), () => {
      for (const side of [-1, 1]) limb(g, '#efe3c8', 1.2, [side * 2, -4], [side * 7, -6], [side * 6.5, -10]);
      oval(g, hide, [0, 0], 6.5, 4.8, away ? -0.2 : 0.9);
      if (away) return;
      oval(g, '#d9bb98', [3, 3.8], 3, 2.4);
      oval(g, LINE, [-1.2, -0.4], 0.5, 0.5);
    });
  shadow(g, 19, 8, slant);
  for (const side of [-1, 1]) {
    for (const end of [-1, 1]) {
      // The product of side and end makes diagonally opposite legs move together, as in a trot.
      const step = swing(phase) * side * end * 3.5;
      limb(g, side < 0 ? '#5e4029' : hide, 2.8, to(end * 10, side * 4, 15), to(end * 10 + step, side * 4, 1));
    }
  }
  // Going away, the head lies beyond the body and must be covered by it; coming closer, it is
  // drawn last.
  if (away) head();
  oval(g, hide, to(0, 0, 18), 17, 9.5, slant);
  line(g, '#a97e55', 3, to(-9, 0, 23), to(9, 0, 24));
  limb(g, CINNABAR, 1.6, to(11, -5, 25), to(11, 0, 27), to(11, 6, 19));
  if (!away) head();
}

function cart(g: Pen, away: boolean, phase: number): void {
  const to = ground(away);
  const wheel = (near: number) => {
    // The wheel stands upright along the way, with a radius of 10 and its middle at a height of
    // 10, so it just touches the ground.
    const rim = (turn: number) => to(Math.cos(turn * TURN) * 10, near, 10 + Math.sin(turn * TURN) * 10);
    // In one cycle the wheel turns by a single gap between spokes. As the eight look alike, the
    // last frame runs into the first without a jump.
    for (let i = 0; i < 8; i++) line(g, '#4a321e', 1, to(0, near, 10), rim((i - phase) / 8));
    limb(g, WOOD, 1.6, ...Array.from({ length: 21 }, (_, i) => rim(i / 20)));
  };
  // The end of the cart that faces the viewer: the front when it comes, the back when it goes. The
  // load is therefore drawn from -end to end, with the topmost piece last.
  const end = away ? -17 : 17;
  shadow(g, 24, 12, away ? -0.3 : 0.3);
  wheel(-13);
  shape(g, '#6e4a2b', to(-17, -11, 19), to(17, -11, 19), to(17, 11, 19), to(-17, 11, 19));
  for (const [ahead, near, up] of [
    [-end / 2, -5, 22],
    [-end / 2, 5, 22],
    [end / 2, -5, 22],
    [end / 2, 5, 22],
    [0, 0, 29],
  ]) {
    oval(g, up > 25 ? '#eadcb4' : '#d9c592', to(ahead, near, up), 8.5, 5.5, away ? -0.4 : 0.4);
  }
  shape(g, WOOD, to(end, -11, 19), to(end, 11, 19), to(end, 11, 12), to(end, -11, 12));
  shape(g, '#a67748', to(-17, 11, 19), to(17, 11, 19), to(17, 11, 12), to(-17, 11, 12));
  wheel(13);
}

const oxCart: Pose = (g, away, phase) => {
  const to = ground(away);
  // Listed from far to near for a cart that is coming. Going away, the ox is the farthest, so the
  // order is reversed.
  const parts = [
    () => at(g, to(-22, 0), () => cart(g, away, phase)),
    () => limb(g, WOOD, 1.2, to(-5, -9, 16), to(33, -6, 21)),
    () => at(g, to(22, 0), () => ox(g, away, phase)),
  ];
  for (const part of away ? parts.reverse() : parts) part();
  // The near shaft comes last in both directions, since it lies in front of cart and ox.
  limb(g, WOOD, 1.2, to(-5, 9, 16), to(33, 6, 20));
};

const boat: Pose = (g, away, phase) => {
  const to = ground(away);
  // Each wave ends the cycle where the next one began: the first goes from an age of 0 to 1/3, the
  // second starts at 1/3. The opacity is 0 at ages 0 and 1, so no wave appears or vanishes
  // suddenly.
  for (let i = 0; i < 3; i++) {
    const age = (i + phase) / 3;
    const colour = `rgba(240, 250, 245, ${0.7 * Math.sin(age * Math.PI)})`;
    for (const side of [-1, 1]) {
      line(g, colour, 1.1, to(24 - age * 56, side * (12 + age * 9)), to(8 - age * 56, side * (15 + age * 9)));
    }
  }
  shadow(g, 48, 14, away ? -0.46 : 0.46);
  const along = Array.from({ length: 13 }, (_, i) => i / 6 - 1);
  // The rim is 13 from the middle line amidships and 3 at the ends, while it rises from 6 to 13.
  const edge = (side: number) => along.map((t) => to(t * 50, side * (13 - 10 * t * t), 6 + 7 * t * t));
  const arch = (ahead: number) =>
    along.map((t) => to(ahead, Math.sin((t * Math.PI) / 2) * 12, 7 + Math.cos((t * Math.PI) / 2) * 17));
  const boatman = () =>
    at(g, to(-30, 0, 8), () => {
      const push = swing(phase);
      g.scale(0.9, 0.9);
      person(g, LABOURER, away, 0.3, to(4 + push * 2, 6, 24));
      limb(g, STRAW, 0.8, to(10 + push * 5, 2, 44), to(-8 - push * 5, 15, -10));
    });
  // Comes after the waves and the shadow, so that only the boat itself bobs.
  g.translate(0, swing(phase) * 0.6);
  // The hull follows the near rim forwards and the bottom backwards. Hence the -t; without it the
  // outline would cross itself.
  shape(g, '#5c3d24', ...edge(1), ...along.map((t) => to(-t * 43, 11 - 9 * t * t, 2 * t * t - 1)));
  shape(g, '#b98f5c', ...edge(1), ...edge(-1).reverse());
  // Turns a place along the boat into an index of the 13 rim points: -0.8 gives 1.2, so point 1,
  // and 0.5 gives point 9.
  for (const t of [-0.8, -0.6, -0.4, 0.5, 0.7])
    line(g, '#7a5532', 0.7, edge(1)[Math.round(t * 6 + 6)], edge(-1)[Math.round(t * 6 + 6)]);
  // He stands at the stern, behind the awning when the boat comes and in front of it when it goes.
  if (!away) boatman();
  // Hoop by hoop from the far end, so that each covers the one behind it.
  for (let i = 0; i <= 30; i++) {
    polygon(g, ...arch(away ? 18 - i : i - 12));
    // Every sixth hoop is dark, including the first and the last.
    g.fillStyle = i % 6 ? '#c9a868' : '#7d6234';
    g.fill();
  }
  shape(g, '#3a2a1c', ...arch(away ? -12 : 18));
  if (away) boatman();
};

/** The first half of the frames shows him coming towards us, the second going away. */
function walker(w: number, h: number, below: number, steps: number, pose: Pose): Effect {
  // With 8 steps there are 16 frames. A p of 0.625 is in the second half, so he goes away, at a
  // phase of 0.25 in his own cycle.
  return figures(w, h, below, steps * 2, (g, p) => pose(g, p >= 0.5, (p * 2) % 1));
}

/**
 * Sizes are given as shown on the screen and enlarged here. The origin is put in the middle,
 * `below` above the lower edge, which leaves room for what lies nearer than the feet.
 */
function figures(w: number, h: number, below: number, frames: number, draw: (g: Pen, phase: number) => void): Effect {
  return {
    frames,
    w: w * SHARP,
    h: h * SHARP,
    below: below * SHARP,
    sparse: true,
    draw: (p) => (g) => {
      g.scale(SHARP, SHARP);
      g.translate(w / 2, h - below);
      g.lineCap = g.lineJoin = 'round';
      draw(g, p);
    },
  };
}

/** How far the spears are thrust out, frame by frame. */
const THRUST = [0, 0, -0.3, 0.6, 1, 1, 1, 0.4];

const drill = figures(124, 92, 26, THRUST.length, (g, p) => {
  const to = ground(false);
  // Rounding gives back the frame's index: 0.375 times 8 is 3, so 0.6. The product must round to 7
  // at most, as there is no entry 8.
  const out = THRUST[Math.round(p * THRUST.length)];
  for (const ahead of [-16, 12]) {
    for (const near of [-24, 0, 24]) {
      at(g, to(ahead + out * 2, near), () => {
        person(g, SOLDIER, false, 0.4 + out * 0.6, to(3 + out * 6, 5, 22));
        // While it is thrust out, the spear also levels: at 1 the butt rises from 18 to 20 and the
        // tip sinks from 30 to 24.
        spear(g, to(out * 7 - 10, 5, 18 + out * 2), to(out * 7 + 23, 5, 30 - out * 6));
      });
    }
  }
});

export const TOWNSFOLK: Readonly<Record<string, Effect>> = {
  'walker/townsman': walker(26, 52, 6, 8, (g, away, p) => person(g, TOWNSMAN, away, swing(p))),
  'walker/woman': walker(26, 52, 6, 8, (g, away, p) => person(g, WOMAN, away, swing(p) * 0.6)),
  'walker/porter': walker(48, 52, 6, 8, porter),
  'walker/patrol': walker(28, 64, 6, 8, patrol),
  'walker/oxCart': walker(100, 80, 24, 6, oxCart),
  'walker/boat': walker(116, 100, 34, 6, boat),
  drill,
};
