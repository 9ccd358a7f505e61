// The small things that tell what a place is for.
import { fade, glow, write } from '../../brush/shapes';
import {
  at,
  box,
  dim,
  each,
  flat,
  group,
  inked,
  LINE,
  lines,
  lit,
  onLeft,
  oval,
  patch,
  rods,
  round,
  run,
  seen,
  shadow,
  shape,
  spaced,
  spot,
  type Thing,
  times,
  up,
} from './iso';
import { boards, LACQUER, PLANK, post, STONE, TIMBER } from './masonry';
import { roof } from './roof';

const STEEL = '#dfe4e2';
const BRONZE = '#5f7d68';

/**
 * Hangs centred on its origin, with a cord from 10 above to 10 below. The faint halo goes first so
 * that the body covers it.
 */
export const lantern: Thing = (g) => {
  oval(g, 0, 0, 9, 9, '#ffb45a30');
  lines(g, [run(0, -10, 0, 10)], '#e8c46e', 1.2);
  oval(g, 0, 0, 4.8, 5.6, '#dc3f28', LINE);
  oval(g, -1, -0.5, 2, 3.4, '#ff9f5c');
};

export const lampPost = group(spot(6), post(44, '#6a3424', 2.4), (g) => {
  rods(g, [run(-9, -41, 9, -41)], '#6a3424', 1.6);
  // Opposite steps along the two ground axes move a lantern purely sideways on the canvas, to -8
  // and 8. Raised 31, its cord of 10 ends at 41, the height of the crossbar.
  for (const x of [-8, 8]) at(x / 2, -x / 2, up(31, lantern))(g);
});

/**
 * Nested lifts add up. The cap starts at 19, one below the top of the light box at 13 + 7, which
 * closes the joint. The ball's centre is at 19 + 2.5 + 5 = 26.5, so with a radius of 2.4 it rests
 * on the slab that ends at 24.
 */
export const stoneLamp = group(
  spot(8),
  box(4, 4, 3, STONE),
  up(3, box(2, 2, 10, STONE)),
  up(13, box(3.5, 3.5, 7, '#f5d488')),
  up(
    19,
    box(5.5, 5.5, 2.5, STONE),
    up(
      2.5,
      box(3, 3, 2.5, STONE),
      up(5, (g) => oval(g, 0, 0, 2, 2.4, STONE, LINE)),
    ),
  ),
);

export const banner = (colour: string, text = '', h = 74): Thing =>
  group(spot(5), post(h, '#5a3a26', 2), (g) => {
    const y = -h + 4;
    g.beginPath();
    g.moveTo(1, y);
    g.bezierCurveTo(10, y - 5, 18, y + 5, 29, y);
    // The free edge zigzags: even steps are drawn in to 24, odd ones reach 29. The path then
    // returns along the lower hem to the pole, 28 below where it began.
    for (const [i, down] of spaced(3, 28, 3.5).entries()) g.lineTo(i % 2 ? 29 : 24, y + down);
    g.bezierCurveTo(18, y + 33, 10, y + 23, 1, y + 28);
    g.closePath();
    inked(g, fade(g, 29, [colour, lit(colour, 0.2), dim(colour, 0.15), colour], 'x'));
    if (text) write(g, text, 13, y + 14, 17, { fill: '#fff2cc' });
    shape(g, run(-2, -h, 0, -h - 8, 2, -h), '#f0cb6c');
  });

export const tent =
  (r: number, trim: string, cloth = '#eee2c2'): Thing =>
  (g) => {
    const h = r * 0.62;
    spot(r * 1.1)(g);
    round(r, h, cloth)(g);
    shape(g, run(-r * 0.62, r * 0.39, -r * 0.42, -h * 0.3, -r * 0.12, r * 0.49), '#3a2620');
    const rim = (turn: number) => [Math.cos(turn) * r * 1.1, -h + Math.sin(turn) * r * 0.55] as const;
    const top = [0, -h - r * 0.95] as const;
    // Panels go round the near side of the rim, from right to left. A panel spans 0.44 but the
    // step is 0.43, so neighbours overlap a little and no seam shows. Those facing right are
    // darkened by up to 0.3.
    for (const turn of spaced(-0.6, Math.PI + 0.17, 0.43)) {
      const [p, q] = [rim(turn), rim(turn + 0.44)];
      const dark = Math.max(0, Math.cos(turn)) * 0.3;
      // The hanging trim stops short of both ends, where the rim turns away to the back.
      if (turn > -0.3 && turn < 3) shape(g, [p, q, [q[0], q[1] + 5], [p[0], p[1] + 5]], dim(trim, dark));
      shape(g, [top, p, q], dim(cloth, dark), '#2e241c66');
    }
    rods(g, [run(...top, 0, top[1] - 12)], TIMBER, 1);
    shape(g, run(0, top[1] - 12, 13, top[1] - 9, 0, top[1] - 5), trim);
  };

export const weaponRack = group(
  spot(16),
  onLeft(0, (g) => {
    for (const [i, x] of spaced(-12, 12, 6).entries()) {
      rods(g, [run(x, 0, x, -30)], PLANK, 1);
      shape(g, i % 2 ? run(x - 1, -28, x, -41, x + 5, -33) : run(x - 2, -31, x, -41, x + 2, -31), STEEL);
      oval(g, x, -29, 1.8, 2, LACQUER);
    }
    rods(g, [run(-17, 0, -17, -24), run(17, 0, 17, -24), run(-17, -20, 17, -20), run(-17, -6, 17, -6)], '#8a3524', 2);
  }),
);

export const target = group(spot(10), (g) => {
  rods(g, [run(-7, 1, 0, -24, 7, 3)], TIMBER, 2);
  // Rings go from large to small, as each covers the middle of the one before. The 0.85 below
  // narrows them, so the disc looks turned a little aside.
  for (const [r, colour] of [
    [12, '#d9bd78'],
    [9, '#f6eeda'],
    [6, LACQUER],
    [2.4, '#f6eeda'],
  ] as const) {
    oval(g, 0, -22, r * 0.85, r, colour, r > 10 ? LINE : null);
  }
  lines(g, [run(1, -23, -10, -19)], '#33241a');
});

export const dummy = group(spot(7), post(26, TIMBER, 2.4), (g) => {
  rods(g, [run(-10, -23, 10, -19)], TIMBER, 2);
  oval(g, 0, -17, 5, 8, '#d9b860', LINE);
  oval(g, 0, -29, 3.8, 4, '#e4c97c', LINE);
  lines(g, [run(-4, -15, 4, -14)], LACQUER, 1.8);
});

export const shield: Thing = (g) => {
  oval(g, 0, -9, 7, 9, LACQUER, LINE);
  oval(g, 0, -9, 2.6, 3.2, '#f0cb6c', LINE);
};

export const drum = group(spot(13), (g) => {
  rods(g, [run(-9, 0, 7, -16), run(10, 2, -6, -16)], TIMBER, 2.5);
  // Body and skin are two ovals 7 apart; the strip of body left in view reads as the drum's depth.
  oval(g, 4, -24, 12, 12, LACQUER, LINE);
  oval(g, -3, -22, 9, 12, '#f0dfb4', LINE);
  oval(g, -3, -22, 3, 4, '#c2553a');
});

export const fire: Thing = (g) => {
  // The patch just holds the glow: a radius of 18 about (0, -6) spans -18 to 18 across and -24 to
  // 12 down. A larger radius needs a larger patch, or the light is cut off square.
  patch(g, -18, -24, 36, 36, glow(g, 0, -6, 18, ['#ffb84aaa', '#ff8a2a00']));
  shape(g, run(-6, 0, -6, -8, -3, -6, 0, -17, 3, -8, 6, -11, 6, 0), '#ee6a26', null);
  shape(g, run(-3, 0, 0, -10, 3, 0), '#ffe18a', null);
};

/**
 * The heights chain: a post of 15, a bowl 4 deep on it, and the fire at 19. Change one and the
 * lifts after it must follow.
 */
export const brazier = group(
  spot(7),
  post(15, '#3d3a38', 2.5),
  up(15, round(7, 4, '#4d4640', '#a33c1c')),
  up(19, fire),
);

export const cauldron = group(spot(14), (g) => {
  rods(g, [run(-8, 0, -7, -9), run(8, 0, 7, -9), run(0, 4, 0, -9)], dim(BRONZE), 3);
  rods(g, [run(-12, -19, -13, -28, -9, -28), run(12, -19, 13, -28, 9, -28)], BRONZE, 2);
  oval(g, 0, -14, 13, 9, BRONZE, LINE);
  oval(g, 0, -20, 11, 4.5, '#33291f', '#d9b46c');
  lines(g, [run(0, -22, -3, -30, 2, -38, -2, -46, 1, -53)], '#ffffff88', 3);
});

export const lion = group(spot(8), box(5, 6, 7, STONE), (g) => {
  oval(g, 2, -14, 6, 7, '#b0ab9a', LINE);
  rods(g, [run(-4, -7, -3, -16)], '#d3cdba', 2.6);
  oval(g, -2, -22, 5.5, 5.2, '#d3cdba', LINE);
  oval(g, -4, -20, 2, 1.2, '#5a5348');
});

export const jar = (colour = '#7a4a30'): Thing =>
  group(spot(7), (g) => {
    oval(g, 0, -7, 7, 8, colour, LINE);
    oval(g, -2.5, -9, 1.8, 3, lit(colour, 0.4));
    oval(g, 0, -15, 4, 2.4, '#c9402c', LINE);
  });

const sack: Thing = (g) => {
  oval(g, 0, -4, 9, 5.5, '#e2cd9a', LINE);
  lines(g, [run(5, -8, 6, -1)], '#8a6a3c');
};
export const sacks = group(spot(18), each(run(-8, 0, 4, -2, -4, 10, 8, 8), sack), up(7, each(run(-3, 2, 4, 5), sack)));

export const crate = group(shadow(7, 7, 10), box(7, 7, 13, PLANK, boards));
/**
 * Boxes take half sides, so a crate is 14 across and a step of 16 leaves a gap of 2. The lift of
 * 13 is the crate's height.
 */
export const crates = group(each(run(0, 0, 16, 2, 2, 16), crate), up(13, at(3, 1, crate)));

export const logs = (half: number, rows = 3): Thing =>
  group(
    shadow(rows * 4, half, 12),
    ...times(rows, (row) =>
      group(
        ...times(
          rows - row,
          (i): Thing =>
            (g) => {
              // A row holds one log fewer than the row below and is centred on 0, so its logs sit
              // over the gaps. With rows = 3, u is -9, 0, 9 at height 4, then -4.5, 4.5 at 11.5,
              // then 0 at 19.
              const [u, z] = [(i - (rows - row - 1) / 2) * 9, 4 + row * 7.5];
              rods(g, [[seen(u, -half, z), seen(u, half, z)]], dim('#96673d', (i % 2) * 0.15), 8);
              oval(g, ...seen(u, half, z), 4.2, 4.6, '#ecd09a', LINE);
              oval(g, ...seen(u, half, z), 1.5, 1.7, '#c09a5e');
            },
        ),
      ),
    ),
  );

export const haystack = group(spot(16), (g) => {
  g.beginPath();
  g.moveTo(-15, 0);
  g.bezierCurveTo(-17, -18, -5, -24, 0, -30);
  g.bezierCurveTo(5, -24, 17, -18, 15, 0);
  g.quadraticCurveTo(0, 9, -15, 0);
  inked(g, fade(g, 30, ['#f0d583', '#dcb85c', '#a07c3a'], 'x', -15));
  const straws = spaced(-12, 12, 4).map((x) => run(x * 0.3, -23, x * 0.9, -11, x, 0));
  lines(g, straws, '#7a5a2655');
});

export const table = group(spot(11), post(9, TIMBER, 5), up(9, round(11, 2, PLANK)), (g) => {
  for (const x of [-4, 4]) oval(g, x, -12 + x / 4, 2.4, 1.6, '#f6f0e0', LINE);
});

/**
 * Painted from back to front, ending with the awning. The rear posts are 38 high and the front
 * ones 32, to suit cloth that falls from 40 to 33.
 */
export const stall = (cloth: string, goods: string): Thing =>
  group(
    shadow(20, 14, 22),
    each(run(-19, -13, 19, -13), post(38, TIMBER, 1.8)),
    at(0, 6, box(17, 8, 10, PLANK, boards)),
    up(
      12,
      each(
        spaced(-12, 12, 6).flatMap((u) => run(u, 4, u, 10)),
        (g) => oval(g, 0, 0, 3.2, 2.6, goods, LINE),
      ),
    ),
    each(run(-19, 14, 19, 14), post(32, TIMBER, 1.8)),
    (g) => {
      for (const [i, u] of spaced(-22, 15.7, 6.3).entries()) {
        const colour = i % 2 ? '#f6ecd2' : cloth;
        // The hem runs right to left so that it can close the strip, whose back edge runs left to
        // right, and then begin the pointed flap beneath. Strips are as wide as the step, 6.3, so
        // they join.
        const hem = [seen(u + 6.3, 15, 33), seen(u, 15, 33)];
        shape(g, [seen(u, -15, 40), seen(u + 6.3, -15, 40), ...hem], colour, '#2e241c55');
        shape(g, [...hem, seen(u, 15, 29), seen(u + 3, 15, 27), seen(u + 6.3, 15, 29)], dim(colour, 0.15), '#2e241c55');
      }
    },
  );

export const cart = (load: Thing): Thing =>
  group(
    spot(20),
    (g) =>
      rods(
        g,
        [-7, 7].map((v) => [seen(0, v, 10), seen(-34, v, 3)]),
        TIMBER,
        1.8,
      ),
    up(8, box(16, 9, 6, PLANK, boards), up(5, load)),
    onLeft(11, (g) => {
      g.beginPath();
      g.arc(0, -9, 9, 0, Math.PI * 2);
      // The fill is fully transparent, so the cart's side shows between the spokes.
      inked(g, '#00000000', '#42291a', 2.4);
      lines(g, [run(-9, -9, 9, -9), run(-4, -17, 4, -1), run(4, -17, -4, -1)], '#42291a', 1.2);
    }),
  );

export const well = group(spot(13), round(11, 9, STONE, '#35504f'), (g) =>
  rods(g, [run(-12, -3, -12, -26, 12, -26, 12, -3), run(0, -26, 0, -14)], TIMBER, 1.8),
);

/** A horse, or with antlers a deer, that looks to the left. */
export const beast = (coat: string, antlers = false): Thing =>
  group(spot(16), (g) => {
    // The far legs, in a darker coat, come first, then the near pair; the body then hides the tops
    // of both.
    rods(g, [run(-7, -15, -6, -1), run(8, -16, 7, -8, 8, -2)], dim(coat), 2);
    rods(g, [run(-10, -15, -11, 1), run(11, -17, 13, -8, 12, 0)], coat, 2.2);
    shape(
      g,
      run(
        14,
        -21,
        10,
        -25,
        1,
        -23,
        -7,
        -25,
        -14,
        -35,
        -18,
        -35,
        -25,
        -27,
        -23,
        -25,
        -17,
        -28,
        -13,
        -17,
        -8,
        -13,
        3,
        -13,
        13,
        -15,
      ),
      coat,
    );
    lines(g, [run(-16, -35, -15, -38)], dim(coat, 0.5), 1.6);
    if (antlers) {
      lines(
        g,
        [run(-16, -36, -12, -43, -6, -47), run(-12, -43, -14, -49), run(-18, -36, -21, -45, -18, -49)],
        '#5a3d26',
        1.3,
      );
      for (const [x, y] of run(-4, -20, 1, -18, 5, -21, 9, -19)) oval(g, x, y, 1.1, 1, '#fff6dc');
      // A deer ends here: the mane, tail and back cloth that follow belong to the horse.
      return;
    }
    lines(g, [run(-14, -35, -7, -26), run(14, -22, 18, -17, 18, -8)], '#2a1e18', 2.6);
    shape(g, run(-4, -25, 5, -24, 5, -16, -4, -16), LACQUER, '#e8c46e');
  });

export const crane = group(spot(7), (g) => {
  lines(g, [run(0, 0, 0, -13), run(4, 0, 2, -13), run(-7, -33, -13, -31)], '#33302c');
  shape(g, run(6, -19, 13, -12, 5, -14), '#2a2826');
  oval(g, 1, -17, 8, 4.5, '#fdfaf0', LINE);
  rods(g, [run(-5, -19, -7, -24, -4, -29, -6, -33)], '#fdfaf0', 1.6);
  oval(g, -6, -34, 1.6, 1.3, '#d8322a');
});

/** A boat that lies along v, with or without a sail. */
export const junk =
  (sail: boolean): Thing =>
  (g) => {
    // One edge of the hull, for t from -1 to 1 along a length of 104. The cubic term keeps it
    // broad amidships and narrows the ends: an out of 15 becomes 15 * 0.3 = 4.5 there.
    const side = (out: number, z: (t: number) => number) =>
      spaced(-1, 1, 0.2).map((t) => seen(out * (1 - Math.abs(t) ** 3 * 0.7), t * 52, z(t)));
    const sheer = (t: number) => 9 + t * t * 9;
    oval(g, 4, 3, 56, 16, '#2a555522');
    // Reversing the second edge joins the pair into one closed outline; without it the shape would
    // cross itself.
    shape(g, [...side(15, sheer), ...side(11, (t) => t ** 4 * 9 - 2).reverse()], '#5e3b24');
    shape(g, [...side(15, sheer), ...side(-15, sheer).reverse()], '#c49a62');
    lines(g, [side(15, sheer)], LACQUER, 2.2);
    at(
      0,
      -20,
      up(
        10,
        box(9, 15, 10, TIMBER, boards),
        up(10, roof({ a: 12, b: 18, h: 10, tiles: '#c9a65e', gable: 1, lift: 0 })),
      ),
    )(g);
    if (!sail) return;
    const [x, y] = seen(0, 12, 10);
    rods(g, [run(x, y, x, y - 104)], TIMBER, 2.2);
    // Each batten runs from the sail's left edge to its right. The right edge bulges furthest, to
    // 42, at z = 44 and draws in to about 23 at the top. The sail's outline is then the left ends
    // upwards and the right ends back down.
    const battens = spaced(24, 90, 13).map((z) =>
      run(x - 16 + z * 0.05, y - z + 6, x + 42 - (z - 44) ** 2 / 110, y - z * 1.08 - 6),
    );
    shape(
      g,
      [...battens.map(([p]) => p), ...battens.map(([, q]) => q).reverse()],
      fade(g, 60, ['#f3e2b8', '#d3ad74'], 'x', x - 16),
    );
    lines(g, battens, '#6a4428', 1.3);
  };

export const hoist = (h: number, load: Thing): Thing =>
  group(spot(10), (g) => {
    rods(g, [run(-8, 3, 0, -h, 9, 2), run(16, -h + 14, -36, -h - 12)], TIMBER, 3);
    lines(g, [run(-34, -h - 11, -34, -h + 22), run(16, -h + 14, 18, 0)], '#4a3826');
    // Steps of -17 and 17 put the load 34 to the left, under the rope. The rope ends at height h -
    // 22 and the load's foot is at h - 32, so a load about 10 high meets it; h must exceed 32 to
    // keep the load off the ground.
    at(-17, 17, up(h - 32, load))(g);
  });

/** Trodden earth or a carpet under what stands on it. */
export const mat = (a: number, b: number, colour: string, hem?: string): Thing =>
  flat((g) => {
    g.beginPath();
    g.roundRect(-a, -b, a * 2, b * 2, 4);
    inked(g, colour, hem ?? null, 2);
  });
