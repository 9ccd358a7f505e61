// What the battlefields share: sky and ranges above, bare ground for the armies, something near at the lower edge.
import { dice, type Pen } from '../../../brush/canvas';
import { clear, disc, fade, glow } from '../../../brush/shapes';
import { dim, lines, lit, mix, oval, patch, run, type Thing, times } from '../../../city/kit/iso';

/**
 * The size of a whole field picture. What must be seen on the shortest screen has to lie between y
 * 125 and 1261.
 */
export const [W, H] = [640, 1386];
/** Where the ground begins. The shortest screen cuts 125 pixels off each end of the picture. */
export const EDGE = 470;

/**
 * The thing is drawn about its own origin, which lands on x, y. A flip is a negative x scale, and
 * the restore keeps scale and line join from reaching the next thing.
 */
export function put(g: Pen, x: number, y: number, size: number, thing: Thing, flip = false): void {
  g.save();
  g.translate(x, y);
  g.scale(flip ? -size : size, size);
  g.lineJoin = 'round';
  thing(g);
  g.restore();
}

export function light(g: Pen, x: number, y: number, r: number, colour: string, strength: number): void {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, [clear(colour, strength), clear(colour, strength * 0.3), clear(colour, 0)]);
  g.fill();
}

export function sky(g: Pen, colours: readonly string[], cloud: string, seed: string): void {
  // The seed fixes the rolls, so the sky comes out the same each time. One roll more or less
  // shifts those that follow.
  const roll = dice(seed);
  // The last colour is reached at 430, and the patch runs on to 490, under the ground that is
  // painted later, so no gap opens at the edge.
  patch(g, 0, 0, W, EDGE + 20, fade(g, EDGE - 40, colours));
  for (let bank = 0; bank < 9; bank++) {
    const [x, y] = [roll() * W, 50 + roll() * 260];
    for (let puff = 0; puff < 9; puff++) {
      // A single puff is almost clear; a bank gets its body where its nine puffs overlap.
      oval(g, x + roll() * 130 - 65, y + roll() * 14, 30 + roll() * 60, 3 + roll() * 7, clear(cloud, 0.13));
    }
  }
}

/** A peak with folds down its flanks, whose foot is lost in haze. */
export function peak(g: Pen, x: number, foot: number, half: number, h: number, top: string, haze: string): void {
  // Only x and h make the seed, so two peaks that share both have the same ragged outline,
  // whatever their width.
  const roll = dice(`peak ${x} ${h}`);
  const outline = times(29, (i) => {
    // Runs from -1 at the left foot over 0 at the summit, i = 14, to 1 at the right foot. At i = 7
    // it is -0.5, and the slope below gives 1 - 0.5 ** 1.35, about 0.61 of the height before the
    // raggedness.
    const t = i / 14 - 1;
    const rise = (1 - Math.abs(t) ** 1.35) * (0.93 + Math.sin(t * 9 + x) * 0.06 + roll() * 0.04);
    return [x + t * half, foot - rise * h] as const;
  });
  g.save();
  g.beginPath();
  // On an empty path the first lineTo acts as a moveTo, and the fill closes the shape along the
  // foot.
  for (const [px, py] of outline) g.lineTo(px, py);
  g.fillStyle = fade(g, h, [top, mix(top, haze, 0.35), mix(top, haze, 0.8), haze], 'y', foot - h);
  g.fill();
  // Keeps the wide strokes of the folds inside the outline until the restore.
  g.clip();
  for (const [px, py] of outline.filter((_, i) => i % 2)) {
    // On the left flank out is negative and on the right positive, so the folds bend back under
    // the summit on both sides.
    const [out, long] = [(px - x) / half, 40 + roll() * h * 0.5];
    const fold = run(
      px,
      py,
      px - 5 - out * 8,
      py + long * 0.3,
      px + 4 - out * 10,
      py + long * 0.55,
      px - out * 22,
      py + long,
    );
    // The light comes from the left: folds right of the summit are darkened, the others lit.
    const shade = out > 0 ? dim(top, 0.4) : lit(top, 0.55);
    lines(g, [fold], fade(g, long, [clear(shade, 0.3), clear(shade, 0)], 'y', py), 9);
    lines(g, [fold], fade(g, long, [clear(dim(top, 0.5), 0.35), clear(top, 0)], 'y', py), 1.2);
  }
  g.restore();
}

/**
 * The band is centred on y and reaches h both up and down, fading out at both borders.
 */
export function mist(g: Pen, y: number, h: number, colour: string, strength: number): void {
  patch(
    g,
    0,
    y - h,
    W,
    h * 2,
    fade(g, h * 2, [clear(colour, 0), clear(colour, strength), clear(colour, 0)], 'y', y - h),
  );
}

interface Soil {
  readonly far: string;
  readonly near: string;
  /** The colour of the middle, where armies have marched before. */
  readonly trodden: string;
  readonly tuft: string;
  /**
   * Needs at least one colour, since one is picked by a roll times the length.
   */
  readonly specks: readonly string[];
}

export function ground(g: Pen, { far, near, trodden, tuft, specks }: Soil, seed: string): void {
  const roll = dice(seed);
  const depth = H - EDGE;
  patch(g, 0, EDGE, W, depth, fade(g, depth, [far, mix(far, near, 0.55), near, dim(near, 0.2)], 'y', EDGE));
  const strew = (count: number, draw: (x: number, y: number, size: number, inner: number) => void) => {
    for (let i = 0; i < count; i++) {
      // The power crowds the marks towards the horizon: a roll of 0.5 becomes about 0.41 of the
      // way down.
      const [x, down] = [roll() * W, roll() ** 1.3];
      // Measures the trodden oval: 1 at its middle, 0 on its rim, negative outside. Its middle is
      // at 38% of the depth, and it widens towards the viewer. There, at the picture's left side,
      // it is 1 - 320 / 406, about 0.21.
      const inner = 1 - Math.hypot((x - W / 2) / (330 + down * 200), (down - 0.38) / 0.42);
      draw(x, EDGE + 6 + down * depth, 0.5 + down * 1.2, inner);
    }
  };
  strew(2600, (x, y, size, inner) => {
    // Above 0.28 a mark is sure to be trodden and below 0.04 sure not to be; in between the roll
    // decides, which frays the rim.
    const colour = inner + roll() * 0.24 > 0.28 ? trodden : near;
    const shade = roll() < 0.5 ? lit(colour, 0.2) : dim(colour, 0.08);
    oval(g, x, y, (10 + roll() * 38) * size, (2 + roll() * 6) * size, clear(shade, 0.2));
  });
  strew(900, (x, y, size, inner) => {
    // Inside the oval about one tuft in eight survives.
    if (inner > 0.15 && roll() < 0.88) return;
    const blades = times(4, (i) => run(x + i * 2 * size, y, x + (i * 4 - 3) * size, y - (4 + roll() * 6) * size));
    lines(g, blades, clear(roll() < 0.4 ? lit(tuft, 0.4) : tuft, 0.6), size);
  });
  strew(90, (x, y, size) => {
    const r = (1.5 + roll() * 2.5) * size;
    // The shadow goes first, a pixel right and down, so that the pebble covers most of it.
    oval(g, x + 1, y + 1, r * 1.2, r * 0.55, clear(dim(trodden, 0.6), 0.3));
    oval(g, x, y, r, r * 0.6, lit(trodden, 0.15));
  });
  strew(700, (x, y, size, inner) => {
    if (inner < 0.1) oval(g, x, y, 2 * size, 1.3 * size, specks[Math.floor(roll() * specks.length)]);
  });
}

/** Darkens the ends, where texts and buttons lie. */
export function vignette(g: Pen, colour: string): void {
  patch(g, 0, 0, W, 300, fade(g, 300, [clear(colour, 0.4), clear(colour, 0)]));
  patch(g, 0, H - 330, W, 330, fade(g, 330, [clear(colour, 0), clear(colour, 0.55)], 'y', H - 330));
}

export function geese(g: Pen, x: number, y: number, colour: string): void {
  // The fourth bird leads at the left; each place away from it falls 17 back, which makes a wedge
  // 42 high.
  const wings = times(7, (i) => {
    const [bx, by] = [x + Math.abs(i - 3) * 17 + i * 2, y + (i - 3) * 7];
    return run(bx - 6, by - 3, bx - 2, by - 2, bx, by, bx + 2, by - 3, bx + 6, by - 5);
  });
  lines(g, wings, colour, 1.3);
}
