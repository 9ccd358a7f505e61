// Each element as it lands on a squad, and as it flies at one.
import { dice, type Pen } from '../../../brush/canvas';
import { clear, disc, fade, line } from '../../../brush/shapes';
import type { Element } from '../../hero/roster';
import {
  arrow,
  at,
  bolt,
  crescent,
  during,
  dust,
  flame,
  type Hues,
  halo,
  impact,
  lance,
  out,
  type Painter,
  pillar,
  rising,
  shockwave,
  star,
  swell,
  TURN,
  waning,
} from './strokes';

/**
 * The order within a triple matters, since painters also pick by index: `HUES.fire[i % 2]`
 * alternates between core and body, and `[2]` is the edge. The small signs borrow the fire and
 * light colours from here too.
 */
export const HUES: Readonly<Record<Element, Hues>> = {
  blade: ['#ffffff', '#8ff0ff', '#1668d8'],
  charge: ['#fffbe6', '#ffc93c', '#e8601a'],
  arrows: ['#ffffff', '#ffe08a', '#f08a24'],
  fire: ['#fff3a8', '#ffa41c', '#e2340e'],
  thunder: ['#ffffff', '#c9a8ff', '#5a24e0'],
  water: ['#f2fdff', '#56c4f5', '#1560c4'],
  wind: ['#ffffff', '#b6f7e2', '#169a86'],
  light: ['#ffffff', '#ffe470', '#f0a020'],
};
const DUST = '#ead7ac';
/** How far the middle of a squad lies above its place on the field. */
const CHEST = -28;

/**
 * Three cuts start at 0, 0.17 and 0.34 and overlap, as each lasts 0.55. The blow opens at 0.25,
 * while they are still running.
 */
const blade: Painter = (g, p) => {
  [0.75, 2.4, 4.7].forEach((turn, i) => {
    during(g, p, i * 0.17, i * 0.17 + 0.55, (q) => {
      // Multiplying keeps the fading that a caller has already set, and `during` restores the pen,
      // so one cut does not dim the next.
      g.globalAlpha *= waning(q);
      g.translate(0, CHEST);
      g.rotate(turn);
      // Coming after the rotation, this slides the cut along its own direction, from -22 to 22.
      g.translate(-22 + out(q) * 44, 0);
      crescent(g, 60 + out(q) * 38, 24 * (1 - q) + 3, HUES.blade);
    });
  });
  during(g, p, 0.25, 1, (q) => at(g, 0, CHEST, () => impact(g, q, 88, HUES.blade)));
};

/**
 * The cracked ground is painted first, then the lances, then the flash over both.
 */
const charge: Painter = (g, p) => {
  during(g, p, 0.2, 1, (q) => {
    g.translate(0, 18);
    g.globalAlpha *= waning(q);
    for (let i = 0; i < 7; i++) {
      // Seven cracks 0.9 apart make 6.3, about a full turn. The halved height lays them flat on
      // the ground, and the changing bend makes them jagged.
      const crack = (far: number, bend: number) =>
        [Math.cos(i * 0.9 + bend) * far, Math.sin(i * 0.9 + bend) * far * 0.5] as const;
      line(g, '#4a2a10', 3, [0, 0], crack(30, 0.2), crack(52, -0.1), crack(78, 0.12));
    }
    shockwave(g, q, 96, HUES.charge);
    dust(g, q, 72, DUST);
  });
  [-0.42, 0.42, 0].forEach((lean, i) => {
    during(g, p, i * 0.08, i * 0.08 + 0.62, (q) => {
      g.globalAlpha *= waning(q) * Math.min(1, 0.4 + q * 4);
      g.translate(lean * -30, 14);
      g.rotate(Math.PI / 2 + lean);
      // The lance comes from 90 behind and stands still from a third of its time on. The first one
      // arrives at about 0.21, just as the ground breaks at 0.2.
      g.translate(-90 * Math.max(0, 1 - q * 3), 0);
      lance(g, 160, HUES.charge);
    });
  });
  during(g, p, 0.22, 0.85, (q) => impact(g, q, 80, HUES.charge));
};

/** Arrows that fall steeply, since either side may shoot them, and stick in the ground for a moment. */
export const arrowRain =
  (count: number, trail: number): Painter =>
  (g, p, roll) => {
    for (let i = 0; i < count; i++) {
      // Both rolls are taken before `during`, even for an arrow that is not visible yet. Inside
      // it, the number of rolls would depend on the moment, and the arrows would jump about from
      // frame to frame.
      const [x, y, lean] = [Math.sin(i * 2.4) * 52, (roll() - 0.55) * 100, (roll() - 0.5) * 0.36];
      // As `i / count` stays below 1, the last arrow is done before the end: with 16 arrows it
      // starts at 0.39 and ends at 0.97.
      const from = (i / count) * 0.42;
      during(g, p, from, from + 0.58, (q) => {
        // The share of the way still to fly: 1 at the start, 0.5 at a q of 0.2, and 0 from 0.4 on.
        // At 0 the arrow has landed, so the impact begins and the trail is dropped.
        const left = Math.max(0, 1 - q / 0.4);
        g.globalAlpha *= waning(q) * Math.min(1, 0.4 + q * 6);
        g.translate(x, y);
        if (!left) impact(g, (q - 0.4) / 0.6, 22, HUES.arrows);
        g.rotate(Math.PI / 2 + lean);
        g.translate(-left * 120, 0);
        arrow(g, 44, left && trail);
      });
    }
  };

// biome-ignore format: from the back to the front
const HEARTHS = [[-34, -34, 0.75], [30, -30, 0.85], [-2, 4, 1.25], [-50, 22, 0.7], [50, 26, 0.75], [-18, 52, 0.6], [22, 56, 0.55]];

const fire: Painter = (g, p) => {
  halo(g, 98, '#ff5a14', 0.7 * swell(p), 0.75);
  during(g, p, 0.45, 1, (q) => at(g, 0, -70 - q * 70, () => dust(g, q, 46, '#3a2c28')));
  HEARTHS.forEach(([x, y, size], i) => {
    // The hearths end at 0.88, 0.94 or 1, so the fire does not go out all at once.
    during(g, p, (i % 3) * 0.06, 0.88 + (i % 3) * 0.06, (q) => {
      g.globalAlpha *= waning(q);
      // `swell` begins at 0, and the 0.15 keeps a low flame even then. The sine makes the tip
      // flicker by up to 16 before scaling.
      const height = (112 + Math.sin(p * 22 + i * 2) * 16) * size * (0.15 + swell(q));
      at(g, x, y, () => flame(g, 46 * size * (0.5 + swell(q) / 2), height, Math.sin(p * 17 + i) * 14, HUES.fire));
    });
  });
  // This comes after the flames, which have faded by themselves, and so dims the sparks alone. It
  // also stays on the pen: painters rely on their caller to save and restore, as `at` and `during`
  // do.
  g.globalAlpha *= waning(p);
  rising(g, p, 12, 170, (i) => star(g, 4 + (i % 3), HUES.fire[i % 2], 4, 0.45));
};

const thunder: Painter = (g, p) => {
  halo(g, 96, HUES.thunder[2], 0.65 * waning(p), 0.7);
  during(g, p, 0.08, 0.9, (q) => at(g, 0, 12, () => shockwave(g, q, 94, HUES.thunder)));
  // The seed contains the moment, so the lightning has a new shape in each frame, yet the same
  // frame looks the same whenever it is drawn.
  const flicker = dice(`thunder ${p}`);
  during(g, p, 0, 0.62, (q) => {
    // A bolt runs to the right, and a quarter turn back makes it stand upright, from the ground up
    // into the clouds that are painted over its end.
    at(g, 0, 0, () => bolt(g, 232, 7 - 4 * q + 2 * Math.sin(q * 14), flicker, HUES.thunder), -Math.PI / 2);
    impact(g, q, 82, HUES.thunder);
  });
  during(g, p, 0.35, 1, (q) => {
    g.globalAlpha *= waning(q);
    for (let i = 0; i < 3; i++) at(g, 0, -10, () => bolt(g, 170, 5, flicker, HUES.thunder), flicker() * TURN, 0.45);
  });
  g.globalAlpha *= waning(p);
  for (const [x, y, r] of [
    [-46, -222, 18],
    [46, -222, 18],
    [-22, -230, 25],
    [20, -232, 26],
    [0, -218, 20],
  ]) {
    disc(g, x, y, r);
    // The gradient covers -254 to -198, and -198 is where the lowest cloud ends. Moving the clouds
    // means moving this as well.
    g.fillStyle = fade(g, 56, ['#2c2448', '#4a3a7c', '#b49cf0'], 'y', -254);
    g.fill();
  }
};

/** A breaker that curls to the right, with foam on its crest. */
function wave(g: Pen, height: number): void {
  const [core, body, edge] = HUES.water;
  // Every point of the outline is a share of the height, with the foot at 0 and the crest at -h,
  // so a growing wave keeps its shape.
  const h = height;
  g.beginPath();
  g.moveTo(-h * 0.62, 0);
  g.bezierCurveTo(-h * 0.4, -h * 0.3, -h * 0.42, -h, h * 0.08, -h);
  g.bezierCurveTo(h * 0.42, -h, h * 0.5, -h * 0.62, h * 0.26, -h * 0.58);
  g.bezierCurveTo(h * 0.2, -h * 0.8, -h * 0.12, -h * 0.62, h * 0.02, -h * 0.3);
  g.quadraticCurveTo(h * 0.12, -h * 0.08, h * 0.4, 0);
  g.quadraticCurveTo(-h * 0.1, h * 0.16, -h * 0.62, 0);
  g.fillStyle = fade(g, h * 1.1, [body, edge, clear(body, 0.7)], 'y', -h);
  g.fill();
  g.strokeStyle = core;
  g.lineWidth = 2;
  for (const inset of [0.12, 0.26]) {
    g.beginPath();
    g.moveTo(-h * (0.58 - inset), -2);
    g.bezierCurveTo(
      -h * (0.42 - inset * 0.7),
      -h * 0.3,
      -h * (0.42 - inset * 0.7),
      -h * (0.9 - inset),
      0,
      -h * (0.95 - inset * 0.7),
    );
    g.stroke();
  }
  g.fillStyle = core;
  for (let i = 0; i < 9; i++) {
    // The foam follows an arc from -2.5 to 0.7 around the curl, with small and large bubbles in
    // turn.
    const turn = -2.5 + i * 0.4;
    disc(g, h * (0.08 + Math.cos(turn) * 0.3), h * (-0.75 + Math.sin(turn) * 0.24), h * (0.05 + (i % 2) * 0.025));
    g.fill();
  }
}

const water: Painter = (g, p) => {
  at(g, 0, 22, () => {
    halo(g, 98, HUES.water[2], 0.75 * swell(p), 0.55);
    shockwave(g, p, 96, HUES.water);
  });
  // The waves go from the farthest to the nearest, so the low one in front is painted last. They
  // end at 0.8, 0.9 and 1.
  for (const [side, y, height, from] of [
    [1, 6, 128, 0],
    [-1, 32, 108, 0.1],
    [1, 58, 70, 0.2],
  ]) {
    during(g, p, from, from + 0.8, (q) => {
      g.globalAlpha *= waning(q) * 0.92;
      // A side of -1 mirrors the pen, so the same movement from -34 to 28 runs to the left, with
      // the curl ahead.
      g.scale(side, 1);
      at(g, -34 + q * 62, y, () => wave(g, height * (0.2 + 0.8 * swell(q))));
    });
  }
  during(g, p, 0.3, 1, (q) => {
    for (let i = 0; i < 16; i++) {
      // The drops follow a throw: the linear part lifts them, the square pulls them back. With `i
      // % 4` at 0 a drop climbs from -70 to about -100 at a q of 0.3 and falls to 60, shrinking to
      // nothing.
      disc(
        g,
        Math.sin(i * 2.4) * 88 * q,
        -70 - (200 + (i % 4) * 60) * q + 330 * q * q,
        (3 + (i % 3) * 1.6) * waning(q),
      );
      g.fillStyle = HUES.water[i % 2];
      g.fill();
    }
  });
};

/** A whirlwind that stands on the origin. */
function funnel(g: Pen, p: number, height: number): void {
  const [core, body, edge] = HUES.wind;
  g.lineCap = 'round';
  for (let i = 0; i < 11; i++) {
    // The rings widen from 16 at the foot to 72 at the top, and each is a little out of step with
    // the one below, which makes the funnel sway.
    const [x, y, r] = [Math.sin(p * 9 + i * 0.55) * 10, (-height * i) / 10, 16 + i * 5.6];
    const turn = p * 21 + i * 1.9;
    g.beginPath();
    g.ellipse(x, y, r, r * 0.3, 0, 0, TURN);
    g.fillStyle = clear(body, 0.26);
    g.fill();
    for (const [colour, width] of [
      [clear(edge, 0.8), 7],
      [core, 3.5],
    ] as const) {
      g.beginPath();
      g.ellipse(x, y, r, r * 0.3, 0, turn, turn + 3.9);
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.stroke();
    }
    g.beginPath();
    g.ellipse(x + Math.cos(turn) * (r + 8), y + Math.sin(turn) * r * 0.4, 6, 2.6, turn, 0, TURN);
    g.fillStyle = i % 2 ? '#2f7a2a' : '#e8b83c';
    g.fill();
  }
}

const wind: Painter = (g, p) => {
  g.translate(0, 36);
  // Dust fades by itself, so it is painted before the pen is dimmed.
  dust(g, p, 64, DUST);
  g.globalAlpha *= waning(p);
  // The funnel is full-grown at half time. Without the `Math.min`, `out` would pass 1 and reach 2
  // at the end, blowing it up to 1.65 times its size.
  at(g, 0, 0, () => funnel(g, p, 190), 0, 0.35 + 0.65 * out(Math.min(1, p * 2)));
};

/** The eight trigrams, lying on the ground. */
export function seal(g: Pen, turn: number, r: number, [core, , edge]: Hues): void {
  g.save();
  // Flattening must come before the rotation. The other way round, the flat ring itself would tilt
  // as the signs turn.
  g.scale(1, 0.52);
  g.rotate(turn);
  for (const [colour, width] of [
    [edge, 6],
    [core, 3],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    for (const ring of [r, r * 0.5]) {
      disc(g, 0, 0, ring);
      g.stroke();
    }
    for (let sign = 0; sign < 8; sign++) {
      // Eight of these steps make a full turn, so the second, thinner pass falls exactly on the
      // first.
      g.rotate(TURN / 8);
      for (let bar = 0; bar < 3; bar++) {
        const y = r * (0.62 + bar * 0.125);
        // The bits of the sign choose its bars, and a set bit breaks one. Sign 5 is 101 in binary,
        // so bars 0 and 2 have a gap while the halves of bar 1 meet in the middle.
        const gap = (sign >> bar) % 2 ? r * 0.04 : 0;
        for (const side of [-1, 1]) line(g, colour, width, [side * gap, y], [side * r * 0.18, y]);
      }
    }
  }
  g.restore();
}

const light: Painter = (g, p) => {
  g.translate(0, 20);
  g.globalAlpha *= waning(p);
  seal(g, p * 1.4, 50 + 38 * out(p), HUES.light);
  pillar(g, 130 * swell(p) + 6, 270, HUES.light);
  rising(g, p, 9, 170, () => star(g, 10, '#ffffff'));
};

export const LANDINGS: Readonly<Record<Element, Painter>> = {
  blade,
  charge,
  arrows: arrowRain(16, 26),
  fire,
  thunder,
  water,
  wind,
  light,
};

/** Missiles fly to the right. Those of the defenders are turned half round, so all look the same above and below. */
const MISSILES: Readonly<Record<Element, (g: Pen, p: number) => void>> = {
  blade: (g) => {
    // Counting down paints the smaller, trailing cuts first and the full-sized one in front last.
    for (const i of [2, 1, 0]) at(g, -i * 34, 0, () => crescent(g, 96, 26, HUES.blade), 0, 1 - i * 0.22);
  },
  charge: (g) => {
    for (const y of [-46, 46, 0]) at(g, -Math.abs(y) * 0.8, y, () => lance(g, 150, HUES.charge), 0, y ? 0.75 : 1.1);
  },
  arrows: (g) => {
    // A wedge of nine with every second arrow set back by 24. A negative odd `i` gives -1, which
    // also counts as true, so both wings match: for 3 and -3 the place is -66.
    for (let i = -4; i <= 4; i++) at(g, -Math.abs(i) * 14 - (i % 2 ? 24 : 0), i * 16, () => arrow(g, 52, 40));
  },
  fire: (g, p) => {
    for (const y of [-38, 38, 0]) {
      at(
        g,
        -20 - Math.abs(y) * 0.7,
        y,
        () => flame(g, 58, 135, Math.sin(p * 30 + y) * 14, HUES.fire),
        -Math.PI / 2,
        y ? 0.65 : 1,
      );
    }
  },
  thunder: (g, p) => {
    at(g, 0, 0, () => bolt(g, 160, 7, dice(`bolt ${p}`), HUES.thunder), Math.PI);
    impact(g, 0.1, 50, HUES.thunder);
  },
  water: (g) => {
    for (const side of [-1, 1]) {
      g.scale(1, side);
      at(g, -36, 0, () => wave(g, 86));
    }
  },
  wind: (g, p) => at(g, 10, 0, () => funnel(g, p, 150), -Math.PI / 2),
  light: (g) => {
    // What stands upright is laid down by this quarter turn with its top to the left, so it trails
    // behind the flight. Fire and wind do the same.
    at(g, -20, 0, () => pillar(g, 90, 140, HUES.light), -Math.PI / 2);
    star(g, 46, '#ffffff');
  },
};

/** A flying element. It starts behind the origin, hits at the origin, and flies on. */
export const flight =
  (element: Element): Painter =>
  (g, p) => {
    during(g, p, 0, 0.8, (q) => {
      g.globalAlpha *= waning(q) * Math.min(1, 0.3 + q * 5);
      // The missile moves from -70 to 100, quickly at first, and grows from 0.7 to full size. Its
      // own flicker runs on `p`, the moment of the whole clip.
      at(g, -70 + out(q) * 170, 0, () => MISSILES[element](g, p), 0, 0.7 + 0.3 * out(q));
    });
    during(g, p, 0.2, 1, (q) => impact(g, q, 104, HUES[element]));
  };
