// Mountains in the blue and green manner, terraced hills, and the mist between them.
import { dice, type Pen } from '../../brush/canvas';
import { clear, fade, glow, polygon } from '../../brush/shapes';
import { dim, lines, lit, mix, oval, patch, run, shape, spaced, type Thing, times } from '../kit/iso';
import type { Point } from '../layout';
import { noise, ragged } from './marks';

/**
 * Draws far scenery around an origin: a massif of five peaks, a bank of mist and a hill of stepped
 * paddies. A massif hands one roll through its peaks from back to front, and each peak works out
 * its ridge first, since the spurs, the clip and the trees are all taken from those points. The
 * paddies read noise along a circle instead, so that their outlines close.
 */
const MIST = '#ece8d4';

function peak(g: Pen, roll: () => number, [x, foot]: Point, half: number, h: number, haze: number): void {
  const [seed, lean] = [roll() * 90, roll() * 0.5 - 0.25];
  // The bell is 1 at t = 0 and 0 at both ends, so the ridge begins and ends at the foot. With
  // `ragged` at its highest, the top reaches 0.74 + 0.42 = 1.16 times h.
  const ridge = spaced(-1, 1, 0.025).map((t): Point => {
    const bell = (0.5 + 0.5 * Math.cos(Math.abs(t) ** 1.15 * Math.PI)) ** 0.85;
    const height = bell * (0.74 + 0.42 * ragged(t * 2.6 + seed, seed));
    return [x + (t + lean * height) * half + (noise(t * 11, seed) - 0.5) * 12, foot - height * h];
  });
  // `mix` reads six digits and drops any alpha, so the haze goes in before `clear` sets the alpha.
  const wash = (...colours: (readonly [string, number])[]) =>
    fade(
      g,
      h,
      colours.map(([colour, alpha]) => clear(mix(colour, MIST, haze), alpha)),
      'y',
      foot - h,
    );
  shape(
    g,
    ridge,
    wash(['#2f6478', 1], ['#3f8583', 1], ['#6aa283', 1], ['#a5b98b', 1], ['#cfcba0', 0.95], [MIST, 0]),
    null,
  );

  // Spurs run down from the ridge; the side of each that looks away from the light is washed with ink.
  const ink = wash(['#16323c', 0.85], ['#1d3c3e', 0.7], ['#2c4a3c', 0.45], ['#4a5a3c', 0.14], ['#4a5a3c', 0]);
  const shade = wash(['#12303f', 0.3], ['#12303f', 0.24], ['#1d4038', 0.13], ['#1d4038', 0], ['#1d4038', 0]);
  const light = wash(['#b8e0c4', 0.26], ['#d6e8b0', 0.24], ['#f0e8b0', 0.14], ['#f0e8b0', 0]);
  // Spurs wander and their bands are wide. The clip holds them inside the ridge until the restore,
  // after which the ridge line and the trees may cross it.
  g.save();
  polygon(g, ...ridge);
  g.clip();
  for (const from of [18, 25, 31, 36, 41, 46, 53, 60]) {
    const [sx, sy] = ridge[from + Math.floor(roll() * 3)];
    const spur = spaced(0, 1, 0.06).map(
      (t): Point => [
        sx + (from - 42) * t * half * 0.011 + (ragged(t * 4, seed + from) - 0.5) * half * 0.5 * t ** 0.5,
        sy + (foot - sy) * t,
      ],
    );
    // The factor stays above 0 for all 18 points of a spur, so a band keeps to one side. It is
    // reversed so that the outline runs down the spur and back up.
    const beside = (out: number) =>
      spur.map(([px, py], i): Point => [px + out * (0.3 + Math.sin(i * 0.2)), py]).reverse();
    shape(g, [...spur, ...beside(half * 0.15)], shade, null);
    shape(g, [...spur, ...beside(-half * 0.08)], light, null);
    lines(g, [spur], ink, 1.2);
    const fibres = spur.slice(1, 11).map(([px, py]) => {
      const [dx, out] = [roll() * 26 - 6, (from - 40) * 0.35];
      return run(px + dx, py, px + dx + out * 0.3, py + 10, px + dx + out, py + 16 + roll() * 14);
    });
    lines(g, fibres, shade, 1.3);
  }
  g.restore();
  lines(g, [ridge], ink, 2.2);
  const moss = mix('#1f4038', MIST, haze);
  for (const [px, py] of ridge.slice(16, 66)) {
    // Noise stretched over 26 units is alike for neighbouring points, so trees stand in clumps
    // with bare ridge between.
    if (noise(px / 26, seed) < 0.56) continue;
    const tall = 7 + roll() * 9;
    const boughs = spaced(0.25, 1, 0.25).map((t) =>
      run(px - (1.15 - t) * 6, py - t * tall + 3, px, py - t * tall, px + (1.15 - t) * 6, py - t * tall + 3),
    );
    if (roll() < 0.5) lines(g, [run(px, py + 2, px, py - tall), ...boughs], moss, 1.6);
    else oval(g, px + roll() * 8 - 4, py + roll() * 22, 3.5, 2, `${moss}aa`);
  }
}

/**
 * Left, up, right and down. The first peak can reach 410 * 1.16 + 70, about 546, even before its
 * trees, so higher peaks need more room here.
 */
export const MASSIF = [470, 560, 470, 60] as const;

export const massif =
  (variant: number): Thing =>
  (g) => {
    const roll = dice(`massif ${variant}`);
    // Odd variants mirror the places of the even ones.
    const side = variant % 2 ? 1 : -1;
    peak(g, roll, [side * 190, -70], 220, 300 + roll() * 110, 0.26);
    peak(g, roll, [-side * 220, -50], 200, 230 + roll() * 90, 0.18);
    peak(g, roll, [-side * 20, -10], 250, 350 + roll() * 110, 0.06);
    peak(g, roll, [side * 200, 25], 200, 190 + roll() * 70, 0.03);
    peak(g, roll, [-side * 150, 50], 210, 140 + roll() * 70, 0);
  };

export const mist: Thing = (g) => {
  for (const [x, y] of run(-150, 8, 0, -12, 160, 10)) {
    g.save();
    g.translate(x, y);
    g.scale(1, 0.24);
    patch(g, -250, -250, 500, 500, glow(g, 0, 0, 250, ['#f7f4e6c0', '#f7f4e666', '#f7f4e600']));
    g.restore();
  }
};

const PADDIES = ['#a8c07c', '#b4cab0', '#bcc67e', '#98b674', '#cbc67e', '#a8c088'];

export const terraces =
  (variant: number): Thing =>
  (g) => {
    const roll = dice(`terraces ${variant}`);
    for (let level = 0; level < 9; level++) {
      const r = 300 - level * 31;
      const rim = (z: number) =>
        times(64, (i): Point => {
          const turn = (i / 32) * Math.PI;
          const far =
            r * (0.62 + 0.72 * noise(Math.cos(turn) * 1.2 + variant * 9 + 5, Math.sin(turn) * 1.2 + 5 + level * 0.09));
          return [Math.cos(turn) * far, Math.sin(turn) * far * 0.5 - z];
        });
      const colour = PADDIES[Math.floor(roll() * PADDIES.length)];
      for (const z of [0, 4]) shape(g, rim(level * 8 + z), z ? '#8f8c58' : '#6f7648', z ? null : '#3a402855');
      const top = rim(level * 8 + 8);
      shape(g, top, fade(g, r * 2, [lit(colour, 0.2), colour, dim(colour, 0.08)], 'x', -r), null);
      lines(g, [[...top, top[0]]], '#e2dca8', 2);
      for (const part of [0.95, 0.9]) {
        // Shoots shrink towards the middle of their own level, not towards the origin. On level 8
        // a point at y = -72 goes to -71.6, where plain scaling would drop it to -68.4.
        const shoots = top.map(([x, y]) =>
          run(x * part, (y + level * 8) * part - level * 8, x * part + 1, (y + level * 8) * part - level * 8 - 4),
        );
        lines(g, shoots, `${dim(colour, 0.4)}99`, 1.3);
      }
    }
  };
