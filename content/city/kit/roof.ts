// Tiled roofs: hollow slopes, lifted corners, ridges with their ornaments.
import type { Pen } from '../../brush/canvas';
import type { Point } from '../layout';
import { dim, LINE, lines, lit, mix, oval, rods, run, seen, shape, spaced, type Thing, times } from './iso';

export const TILES = {
  gold: '#dfa537',
  slate: '#5f7180',
  ink: '#484d57',
  jade: '#41897a',
  blue: '#3d68a3',
  red: '#b5523a',
  plum: '#a8607f',
  moss: '#66844c',
  brown: '#8a6446',
  thatch: '#c9a65e',
};

export interface Roof {
  /** Half its sides at the eaves. */
  readonly a: number;
  readonly b: number;
  readonly h: number;
  /**
   * Two values change more than the tint: TILES.thatch gives close straw lines and no horns,
   * TILES.gold its own ridge colour. The test is on the exact string.
   */
  readonly tiles: string;
  /** The share of the slope's depth, from the ridge down, over which its ends are upright gables. */
  readonly gable?: number;
  /** For a skirt of tiles around a storey: half the storey's sides. */
  readonly around?: Point;
  /** The number of corners of a roof that ends in a point. */
  readonly corners?: number;
  readonly lift?: number;
}

const GILT = '#f0cb6c';
const DEPTHS = spaced(0, 1, 0.1);
const ACROSS = spaced(-1, 1, 0.125);

/** The roof's corners at a depth between its top (0) and its eaves (1). */
function ringOf({ a, b, gable = 0, around, corners }: Roof, t: number): Point[] {
  if (corners) {
    const r = (around?.[0] ?? 0) * (1 - t) + a * t;
    return times(corners, (i) => {
      const turn = ((i + 0.5) / corners) * Math.PI * 2 + Math.PI / 4;
      return [r * Math.cos(turn), r * Math.sin(turn)];
    });
  }
  const [long, short] = [Math.max(a, b), Math.min(a, b)];
  // How far the ends of a free roof draw in. With a = 40, b = 20 and no gable, half the ridge is
  // 40 - 20 * 0.85 = 23; a square roof uses the factor 1 and comes to a point. Down to the gable's
  // depth the value is constant, which keeps the ends upright.
  const hipped = short * (1 - Math.max(t, gable)) * (a === b ? 1 : 0.85);
  const free = a >= b ? [long - hipped, short * t] : [short * t, long - hipped];
  const [u, v] = around ? [around[0] + (a - around[0]) * t, around[1] + (b - around[1]) * t] : free;
  return run(-u, -v, u, -v, u, v, -u, v);
}

function slopeOf(roof: Roof, side: number) {
  const { h, a, b, lift = Math.min(13, Math.min(a, b) * 0.24) } = roof;
  const edge = (t: number) => {
    const ring = ringOf(roof, t);
    return [ring[side], ring[(side + 1) % ring.length]];
  };
  const [p, q] = edge(1);
  const [mu, mv] = [(p[0] + q[0]) / 2, (p[1] + q[1]) / 2];
  const far = Math.hypot(mu, mv);
  // The direction in looks points outwards from the centre. Sides 1 and 3 face along u and are the
  // ends when a >= b; otherwise sides 0 and 2 are.
  return {
    looks: [mu / far, mv / far],
    isEnd: !roof.corners && side % 2 === (a >= b ? 1 : 0),
    half(t: number) {
      const [p, q] = edge(t);
      return Math.hypot(q[0] - p[0], q[1] - p[1]) / 2;
    },
    point(s: number, t: number): Point {
      const [p, q] = edge(t);
      // A straight and a squared fall mixed make the slope hollow: half way down it is at about
      // 0.34 h, not 0.5 h. The lift grows with t and with the distance from the middle, so the
      // ridge and the middle of the eaves stay put.
      const z = h * (0.35 * (1 - t) + 0.65 * (1 - t) ** 2) + lift * t ** 3 * Math.abs(s) ** 3.5;
      return seen(p[0] + ((q[0] - p[0]) * (s + 1)) / 2, p[1] + ((q[1] - p[1]) * (s + 1)) / 2, z);
    },
  };
}

type Slope = ReturnType<typeof slopeOf>;

const moved = (points: readonly Point[], dx: number, dy: number) => points.map(([x, y]): Point => [x + dx, y + dy]);

function paintSlope(g: Pen, { tiles, gable = 0, h, corners = 0 }: Roof, slope: Slope): void {
  const { point, half, looks, isEnd } = slope;
  // Light comes from the left: a side that looks along -u gets 0.75, along +v 0.3, and along +u
  // -0.75, which darkens it.
  const sun = looks[1] * 0.3 - looks[0] * 0.75;
  const colour = sun > 0 ? lit(tiles, sun * 0.2) : dim(tiles, -sun * 0.42);
  const eave = ACROSS.map((s) => point(s, 1));
  const sides = (depths: number[]) => [...depths.map((t) => point(1, t)).reverse(), ...depths.map((t) => point(-1, t))];
  const tiled = isEnd && gable ? spaced(gable, 1, 0.1) : DEPTHS;
  if (isEnd && gable) {
    shape(g, sides(spaced(0, gable, 0.1)), gable < 1 ? '#7d2f24' : looks[1] > 0 ? '#e9dfc6' : '#aba79f');
    const [x, y] = point(0, gable * 0.5);
    oval(g, x, y, 2, 3, gable < 1 ? GILT : '#4a3a30');
    // With gable 1 the whole end is wall, so there are no tiles to lay.
    if (gable === 1) return;
  }
  if (looks[0] + looks[1] > -0.1)
    shape(g, [...eave, ...moved(eave, 0, 4).reverse()], mix(dim(tiles, 0.5), '#5a2016', 0.5));
  const sheen = g.createLinearGradient(0, -h, 0, point(0, 1)[1] + 20);
  sheen.addColorStop(0, dim(colour, 0.16));
  sheen.addColorStop(0.55, colour);
  sheen.addColorStop(1, lit(colour, 0.2));
  shape(g, [...sides(tiled), ...eave], sheen, corners > 8 ? null : LINE);
  const straw = tiles === TILES.thatch;
  // A row keeps a fixed distance d from the side's middle, so rows run parallel and stop at the
  // hip. With d = 10 and a half side of 20 at the eaves, s is 0.5 there and 1 where the half side
  // is 10. The filter also keeps a pointed top from dividing by zero.
  const rows = spaced(-half(1), half(1), straw ? 3.5 : 6.5).map((d) =>
    spaced(tiled[0], 1, 0.06)
      .filter((t) => half(t) >= Math.abs(d) && half(t) > 0)
      .map((t) => point(d / half(t), t)),
  );
  lines(g, rows, `${dim(colour, 0.55)}${straw ? '44' : '99'}`, 1.3);
  if (straw) return;
  const crests = rows.map((row) => moved(row, -1.7, 0));
  lines(g, crests, `${lit(colour, 0.5)}88`, 1.1);
  lines(g, [eave], lit(colour, 0.4), 1.6);
}

function paintTop(g: Pen, roof: Roof, colour: string): void {
  const ring = ringOf(roof, 0);
  const [p, q] = [seen(...ring[0], roof.h + 1), seen(...ring[2], roof.h + 1)];
  const size = Math.min(1.25, Math.min(roof.a, roof.b) / 42);
  // Opposite corners that coincide mean a roof with a point, which gets a knob instead of a ridge.
  if (Math.abs(p[0] - q[0]) < 2) {
    rods(g, [run(0, -roof.h, 0, -roof.h - 18 * size)], GILT, 1.5);
    oval(g, 0, -roof.h - 1, 6 * size, 4 * size, colour, LINE);
    oval(g, 0, -roof.h - 8 * size, 4.5 * size, 5 * size, GILT, LINE);
    return;
  }
  const horn = ([x, y]: Point, out: number) =>
    run(x, y, x + out * 3 * size, y - 6 * size, x + out * size, y - 11 * size, x - out * 3 * size, y - 11 * size);
  // The ridge may run either way across the canvas; the sign keeps both horns turned outwards.
  const out = Math.sign(p[0] - q[0]);
  rods(g, [[p, q]], colour, 3 + size * 2);
  lines(g, [moved([p, q], 0, -1.5)], lit(colour, 0.45), 1.2);
  if (roof.tiles !== TILES.thatch) rods(g, [horn(p, out), horn(q, -out)], size > 1 ? GILT : colour, 3 * size);
}

/** A tiled roof. Its eaves are at the height where the roof is put. */
export const roof =
  (of: Roof): Thing =>
  (g) => {
    const slopes = times(of.corners ?? 4, (side) => slopeOf(of, side));
    // Far sides first: u + v grows towards the viewer, so nearer slopes paint over those behind.
    slopes.sort((p, q) => p.looks[0] + p.looks[1] - q.looks[0] - q.looks[1]);
    const ridge = of.tiles === TILES.gold ? '#c4801f' : dim(of.tiles, 0.22);
    for (const slope of slopes) {
      paintSlope(g, of, slope);
      // With more than 8 corners the sides pass for a round cone, so the hips are left out.
      if ((of.corners ?? 0) > 8) continue;
      const hips = [-1, 1].map((s) => DEPTHS.map((t) => slope.point(s, t)));
      rods(g, hips, ridge, 2.6);
      const gleams = hips.map((hip) => moved(hip, -0.4, -0.8));
      lines(g, gleams, lit(of.tiles, 0.45), 0.9);
    }
    // A skirt has no top of its own, as its inner edge lies against the storey.
    if (!of.around) paintTop(g, of, ridge);
  };
