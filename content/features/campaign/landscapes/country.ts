// What the regions' landscapes share: sky and ranges, a strip of country, the road, and what grows before it. A
// landscape passes by and repeats mirrored, so it must contain no writing.
import { LANDSCAPE, ROAD } from '#pve/campaign/map/mapParts';
import { dice, type Pen } from '../../../brush/canvas';
import { clear, fade } from '../../../brush/shapes';
import { dim, lines, lit, mix, oval, patch, run, shape, spaced, type Thing, times } from '../../../city/kit/iso';
import { type Plant, plant } from '../../../city/kit/plants';
import { peak, put } from '../../fightField/backgrounds/land';

export const { width: W, height: H } = LANDSCAPE;
/**
 * Sky and ground meet here. `sky` paints 10 pixels further down, because the ground's wavy edge
 * can dip up to 6 pixels below its `top`.
 */
export const HORIZON = 570;

export type Placed = readonly [what: Thing | Plant, x: number, y: number, size: number];

/** Draws the nearer things over the farther ones. */
export function scatter(g: Pen, things: readonly Placed[]): void {
  // The list is copied because `sort` works in place and the caller's list is readonly. Things at
  // equal heights keep their order in the list, so the later one lies on top.
  for (const [what, x, y, size] of [...things].sort((a, b) => a[2] - b[2])) {
    put(g, x, y, size, typeof what === 'string' ? plant(what, Math.round(x)) : what);
  }
}

/** `count` plants of these kinds, spread between the heights `top` and `bottom`. */
export function strewn(kinds: readonly Plant[], count: number, top: number, bottom: number, size: number): Placed[] {
  // The dice are named after the kinds and the top height alone: two calls that agree in both
  // share a name, even if count or size differ.
  const roll = dice(`${kinds} ${top}`);
  // Each plant has its own slot of the width and a random spot within it, so there are no large
  // gaps: the third of five lies between 2/5 and 3/5 of `W`. The size varies from 0.8 to 1.2 times
  // the given one.
  return times(count, (i) => [
    kinds[i % kinds.length],
    ((i + roll()) * W) / count,
    top + roll() * (bottom - top),
    size * (0.8 + roll() * 0.4),
  ]);
}

/**
 * `cloud` is both the clouds' colour and the name of their dice, so another colour also moves the
 * clouds. Each bank is made of twelve faint flat ovals that thicken where they overlap.
 */
export function sky(g: Pen, colours: readonly string[], cloud: string): void {
  const roll = dice(cloud);
  patch(g, 0, 0, W, HORIZON + 10, fade(g, HORIZON - 100, colours, 'y', 60));
  for (let bank = 0; bank < 22; bank++) {
    const [x, y] = [roll() * W, 80 + roll() * 380];
    for (let puff = 0; puff < 12; puff++)
      oval(g, x + roll() * 170 - 85, y + roll() * 18, 30 + roll() * 70, 3 + roll() * 8, clear(cloud, 0.13));
  }
}

export function range(g: Pen, foot: number, height: number, gap: number, top: string, haze: string): void {
  const roll = dice(top);
  // Each peak strays up to 0.3 of the gap to either side and has between half and the whole of
  // `height`.
  const peaks = spaced(0, W, gap).map((x) => [x + (roll() - 0.5) * gap * 0.6, height * (0.5 + roll() * 0.5)]);
  // Highest first, so that the lower peaks stand in front and don't vanish behind it.
  for (const [x, h] of peaks.sort((a, b) => b[1] - a[1])) peak(g, x, foot, gap * (0.7 + roll() * 0.3), h, top, haze);
  // Haze thickens from 70 pixels above the foot to 10 below it and softens the line where the
  // range meets the land.
  patch(g, 0, foot - 70, W, 80, fade(g, 70, [clear(haze, 0), clear(haze, 0.7)], 'y', foot - 70));
}

export function river(g: Pen, top: number, depth: number, colours: readonly string[]): void {
  const roll = dice('river');
  patch(g, 0, top, W, depth, fade(g, depth, colours, 'y', top));
  for (let i = 0; i < 600; i++) {
    const [x, y] = [roll() * W, top + roll() * depth];
    // Pale and dark streaks take turns, each 10 to 24 pixels long.
    lines(g, [run(x - 4 - roll() * 14, y, x + 6, y)], i % 2 ? '#fff8e0aa' : '#2a4a5c2a', 1.1);
  }
}

interface Soil {
  readonly far: string;
  readonly near: string;
  readonly road: string;
  readonly tuft: string;
  readonly specks: readonly string[];
}

/** A curve that is level at both ends, where the picture meets its mirror image. */
const wave = (x: number, turns: number) => Math.cos((x / W) * Math.PI * turns);
/**
 * Samples a curve in steps of 8 pixels, beginning just outside the picture so that no end shows at
 * the edge.
 */
const across = (yAt: (x: number) => number) => spaced(-4, W + 4, 8).map((x) => [x, yAt(x)] as const);

/**
 * Paints in layers, each over the last: field, road, mottling, ruts, pebbles, tufts and specks.
 * All of them share one run of dice, so a throw added early moves everything that follows.
 */
export function ground(g: Pen, top: number, { far, near, road, tuft, specks }: Soil): void {
  const roll = dice(far);
  const depth = H - top;
  const edge = across((x) => top + wave(x, 9) * 4 + wave(x, 23) * 2);
  shape(g, [...edge, [W, H], [0, H]], fade(g, depth, [far, mix(far, near, 0.6), near, dim(near, 0.2)], 'y', top), null);
  const upper = (x: number) => ROAD.top + 14 + wave(x, 6) * 9 + wave(x, 17) * 4;
  const lower = (x: number) => ROAD.bottom + wave(x, 5) * 16 + wave(x, 13) * 7;
  shape(
    g,
    [...across(upper), ...across(lower).reverse()],
    fade(g, 420, [lit(road, 0.12), road, dim(road, 0.06)], 'y', ROAD.top),
    null,
  );

  // `down` is 0 at the top and nears 1 at the bottom; the power draws spots towards the top, where
  // things are smaller (a throw of 0.5 gives about 0.44). `onRoad` is the distance to the nearer
  // edge of the road: 20 pixels inside gives 20, 5 pixels outside gives -5.
  const strew = (count: number, draw: (x: number, y: number, size: number, onRoad: number) => void) => {
    for (let i = 0; i < count; i++) {
      const [x, down] = [roll() * W, roll() ** 1.2];
      const y = top + 14 + down * depth;
      draw(x, y, 0.5 + down * 1.3, Math.min(y - upper(x), lower(x) - y));
    }
  };
  strew(6500, (x, y, size, onRoad) => {
    // The throw shifts the border by -30 to +20 pixels times the size, so road and field run into
    // each other. At `onRoad` 10 and size 1, a throw of 0.2 gives -10 and the spot takes the
    // field's colour.
    const colour = onRoad + (roll() - 0.6) * 50 * size > 0 ? road : mix(far, near, Math.min(1, (y - top) / 420));
    const shade = roll() < 0.5 ? lit(colour, 0.2) : dim(colour, 0.1);
    oval(g, x, y, (8 + roll() * 34) * size, (2 + roll() * 5) * size, clear(shade, 0.24));
  });
  for (const [y, wide] of [
    [790, 4],
    [826, 4.5],
    [950, 6],
    [998, 7],
  ]) {
    // Each rut is a dark line with a thinner light one just below it, which makes it look pressed
    // in.
    const rut = (down: number) => across((x) => y + down + wave(x, 4) * 9 + wave(x, 11) * 2.5);
    lines(g, [rut(0)], clear(dim(road, 0.5), 0.14), wide);
    lines(g, [rut(wide * 0.8)], clear(lit(road, 0.7), 0.22), wide / 2);
  }
  strew(260, (x, y, size, onRoad) => {
    if (onRoad < 0) return;
    // The cube keeps most pebbles small: a throw of 0.5 adds only about 0.6 to the 1.5, though the
    // largest come near 6.5 before scaling.
    const r = (1.5 + roll() ** 3 * 5) * size;
    oval(g, x + 1, y + 1.5, r * 1.25, r * 0.55, clear(dim(road, 0.6), 0.3));
    oval(g, x, y, r, r * 0.6, lit(road, 0.25));
  });
  strew(3600, (x, y, size, onRoad) => {
    // More than 10 pixels inside the road, all but about 3.5 in 100 tufts are dropped; near its
    // edge they all stay and overgrow the border.
    if (onRoad > 10 && roll() < 0.965) return;
    const blades = times(4, (i) => run(x + i * 2 * size, y, x + (i * 4 - 3) * size, y - (4 + roll() * 7) * size));
    lines(g, blades, clear(roll() < 0.4 ? lit(tuft, 0.4) : tuft, 0.6), size);
  });
  strew(2200, (x, y, size, onRoad) => {
    if (onRoad < 0 || roll() < 0.06) oval(g, x, y, 2 * size, 1.3 * size, specks[Math.floor(roll() * specks.length)]);
  });
}

/** Darkens the ends, where the buttons lie. */
export function shadeEnds(g: Pen, colour: string): void {
  patch(g, 0, 0, W, 460, fade(g, 460, [clear(colour, 0.35), clear(colour, 0.15), clear(colour, 0)]));
  patch(g, 0, H - 300, W, 300, fade(g, 300, [clear(colour, 0), clear(colour, 0.5)], 'y', H - 300));
}
