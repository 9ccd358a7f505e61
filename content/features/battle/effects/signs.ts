// The small effects: plain blows, blessings, and what shows a state.
import type { Pen } from '../../../brush/canvas';
import { fade, line, polygon } from '../../../brush/shapes';
import { HUES, seal } from './elements';
import {
  arrow,
  at,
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
  waning,
} from './strokes';

const STEEL: Hues = ['#ffffff', '#fff0b8', '#e88a24'];
const JADE: Hues = ['#f6ffe8', '#8cf59a', '#169a4a'];
const CRIMSON: Hues = ['#fff0c0', '#ff9a3c', '#d8281c'];
const VIOLET: Hues = ['#ffffff', '#e0a8ff', '#8a2ad0'];
/** The distance from a striker to the squad before him. */
const REACH = 170;

/**
 * Two cuts cross at the target, the second 0.2 later. Each moves from 130 to 190, past the squad
 * at 170.
 */
export const slash: Painter = (g, p) => {
  [-0.5, 0.5].forEach((turn, i) => {
    during(g, p, i * 0.2, i * 0.2 + 0.7, (q) => {
      g.globalAlpha *= waning(q);
      at(g, REACH - 40 + out(q) * 60, 0, () => crescent(g, 92, 22 * (1 - q) + 3, STEEL), turn);
    });
  });
  during(g, p, 0.15, 1, (q) => at(g, REACH, 0, () => impact(g, q, 70, STEEL)));
};

export const thrust: Painter = (g, p) => {
  // The middle lance comes last and so lies over the outer two. All of them drive through the
  // target, from 120 to 220.
  [-42, 42, 0].forEach((y, i) => {
    during(g, p, i * 0.1, i * 0.1 + 0.7, (q) => {
      g.globalAlpha *= waning(q);
      at(g, REACH - 50 + out(q) * 100, y, () => lance(g, 150, STEEL), 0, 0.8);
    });
  });
  during(g, p, 0.2, 1, (q) => at(g, REACH + 10, 0, () => impact(g, q, 70, STEEL)));
};

/** The wind-up of archers and sages: a spark gathers, and shoots up towards the enemy. */
export const windUp: Painter = (g, p) => {
  g.globalAlpha *= waning(p);
  at(g, 10, -26, () => star(g, 14 * (1 - p), '#fff6cf'));
  // The path rises by 70 over a width of 44, an angle of about 1 radian, which matches the
  // rotation below: the arrow flies where it points.
  g.translate(12 + p * 44, -30 - p * 70);
  g.rotate(-1);
  g.scale(0.7, 0.7);
  if (p < 0.9) arrow(g, 30, 20);
};

function lotus(g: Pen, open: number): void {
  // The outer petals come first and the upright one last, in front. With `open` at 0 they all
  // stand upright on top of each other; at 1 the outermost lean by 1.25.
  for (const turn of [-1.25, 1.25, -0.65, 0.65, 0]) {
    at(
      g,
      0,
      0,
      () => {
        g.beginPath();
        g.moveTo(0, 0);
        g.bezierCurveTo(-22, -14, -14, -38, 0, -50);
        g.bezierCurveTo(14, -38, 22, -14, 0, 0);
        g.fillStyle = fade(g, 50, ['#ff8ab8', '#ffe0ec', '#ffffff'], 'y', -50);
        g.fill();
        g.strokeStyle = '#d8508a';
        g.lineWidth = 1.2;
        g.stroke();
      },
      turn * open,
    );
  }
}

export const heal: Painter = (g, p) => {
  g.translate(0, 24);
  g.globalAlpha *= waning(p);
  shockwave(g, p, 90, JADE);
  // The added 6 keeps a thin column at the start, when `swell` is still 0.
  pillar(g, 120 * swell(p) + 6, 200, JADE);
  at(g, 0, -30 - p * 20, () => lotus(g, out(p)), 0, 0.4 + 0.6 * out(p));
  rising(g, p, 10, 130, () => star(g, 9, JADE[0]));
};

function chevron(g: Pen, size: number): void {
  // The dark colour is drawn for both arrows before the light one, so the thinner light strokes
  // lie on top and keep a dark border.
  for (const [colour, width] of [
    [CRIMSON[2], 0.7],
    [CRIMSON[0], 0.32],
  ] as const) {
    for (const y of [0, size * 0.9])
      line(g, colour, size * width, [-size, y + size * 0.7], [0, y], [size, y + size * 0.7]);
  }
}

export const rally: Painter = (g, p) => {
  g.translate(0, 24);
  g.globalAlpha *= waning(p);
  seal(g, -p, 46 + 34 * out(p), CRIMSON);
  pillar(g, 120 * swell(p) + 6, 170, CRIMSON);
  rising(g, p, 6, 130, () => chevron(g, 13));
};

/** Light that gathers around a fighter who is about to use his skill. */
export const rage: Painter = (g, p) => {
  g.translate(0, 20);
  g.globalAlpha *= waning(p);
  halo(g, 96, '#ffb02c', 0.6 * swell(p), 0.55);
  // The moment runs backwards from 1 to 0.1, so the ring closes in. It begins unseen, because
  // `shockwave` has no strength at 1.
  shockwave(g, 1 - p * 0.9, 92, HUES.light);
  rising(g, p, 12, 140, () => {
    polygon(g, [0, -26], [2.6, 0], [0, 14], [-2.6, 0]);
    g.fillStyle = '#fff3b8';
    g.fill();
  });
};

/** A thorny guard springs up, and throws the blow back. */
export const rebound: Painter = (g, p) => {
  g.globalAlpha *= waning(p);
  at(g, 52 + out(p) * 26, -24, () => {
    for (let i = -2; i <= 2; i++) {
      // The spikes further from the middle sit further back, at -6 and -24, which bends the row
      // like the crescent painted over it.
      const x = -i * i * 6;
      polygon(g, [x - 6, i * 26 - 9], [x + 34 * out(p), i * 33], [x - 6, i * 26 + 9]);
      g.fillStyle = VIOLET[2];
      g.fill();
    }
    crescent(g, 78, 20, VIOLET);
  });
};

/** Beads of light circle the squad and leave it. */
export const transfer: Painter = (g, p) => {
  g.globalAlpha *= waning(p);
  for (let bead = 0; bead < 3; bead++) {
    // Counting down paints the end of the tail first and the bead itself last. The star grows from
    // 2 to 11 on the way, so a longer tail would need other radii to keep them above 0.
    for (let tail = 9; tail >= 0; tail--) {
      // A distance of 2.1 is about a third of a turn, which spreads the three beads evenly.
      const turn = p * 8 + bead * 2.1 - tail * 0.13;
      const r = 40 + 44 * p;
      at(g, Math.cos(turn) * r, Math.sin(turn) * r * 0.5 - 20 - p * 30, () => {
        halo(g, 17 - tail, VIOLET[2], 0.8);
        star(g, 11 - tail, VIOLET[0], 4, 0.5);
      });
    }
  }
};

export const entrance: Painter = (g, p) => {
  g.translate(0, 26);
  dust(g, p, 70, '#ead7ac');
  shockwave(g, p, 94, HUES.light);
  g.globalAlpha *= waning(p);
  // The column shrinks from 130 to nothing as the fighter appears.
  pillar(g, 130 * (1 - p), 260, HUES.light);
};

/**
 * Played as a loop, so it must not fade with `p`; `rising` lets each chevron fade in and out on
 * its own.
 */
export const rallied: Painter = (g, p) => rising(g, p, 2, 60, () => chevron(g, 7));

export const burning: Painter = (g, p) => {
  for (const [i, [x, y]] of [
    [-34, -26],
    [22, 50],
    [-26, 58],
  ].entries()) {
    // One full turn per loop, and the height uses twice that, so both are back at their first
    // value when the clip starts again. A factor that is not whole would make the flames jump. The
    // height swings between 28 and 40.
    const turn = p * Math.PI * 2 + i * 2;
    at(g, x, y, () => flame(g, 17, 34 + Math.sin(turn * 2) * 6, Math.sin(turn) * 6, HUES.fire));
  }
};
