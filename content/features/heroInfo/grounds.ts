// What a hero stands before in his window.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, quality } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, hills, line, polygon } from '../../brush/shapes';

function orb(g: Pen, x: number, y: number, r: number, colour: string): void {
  // The halo reaches 2.1 radii and ends fully clear, while the rectangle reaches 3, so no straight
  // edge shows. The bright disc goes on top.
  g.fillStyle = glow(g, x, y, r * 2.1, [clear(colour, 0.75), clear(colour, 0.25), clear(colour, 0)]);
  g.fillRect(x - r * 3, y - r * 3, r * 6, r * 6);
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, ['#fffbe8cc', clear(GOLD_LIGHT, 0.55)]);
  g.fill();
}

/**
 * Three rows of hills from far to near, each starting lower and covering the one before. The seed
 * gets a suffix for each row, so that the rows are not given the same one.
 */
function ranges(g: Pen, w: number, h: number, [far, middle, near]: readonly string[], seed: string): void {
  hills(g, w, h * 0.7, h * 0.42, far, `${seed} far`, 7);
  hills(g, w, h * 0.8, h * 0.3, middle, `${seed} middle`, 5);
  hills(g, w, h * 0.92, h * 0.2, near, `${seed} near`, 4);
  // Covers the last quarter: the near colour rises from clear at 0.74 of the height and is full
  // halfway to the bottom, so feet and text stand on even ground.
  g.fillStyle = fade(g, h * 0.26, [clear(near, 0), near, near], 'y', h * 0.74);
  g.fillRect(0, h * 0.74, w, h);
}

/** Mountains under a sky in the colour of his quality. */
export const mountains =
  (rank: number): Draw =>
  (g, w, h) => {
    const { light, base, dark } = quality(rank);
    // A neutral sky comes first and the colours of the quality are laid over it half clear. This
    // way ranks differ in tint but keep the same light and shade.
    g.fillStyle = fade(g, h, ['#2c3038', '#6a6660', '#b8a582', '#4a4034']);
    g.fillRect(0, 0, w, h);
    g.fillStyle = fade(g, h, [clear(dark, 0.75), clear(base, 0.45), clear(light, 0.3), clear(dark, 0.5)]);
    g.fillRect(0, 0, w, h);
    // The sun is painted after the washes, which would dull it, and before the ranges.
    orb(g, w / 2, h * 0.33, h * 0.24, light);
    for (const [x, y, size] of [
      [0.27, 0.42, 34],
      [0.72, 0.14, 28],
      [0.76, 0.46, 38],
    ]) {
      cloud(g, w * x, h * y, size, clear(GOLD_LIGHT, 0.35));
    }
    ranges(g, w, h, ['#3a3a40', '#26262a', '#171412'], 'hero');
  };

function flag(g: Pen, x: number, top: number, foot: number, side: number): void {
  // side is 1 or -1 and turns the width negative for a flag that flies to the left. The cloth
  // hangs down 0.52 of the pole: with top 100 and foot 300 it is 104 long.
  const [wide, long] = [40 * side, (foot - top) * 0.52];
  line(g, '#1a100a', 4, [x, top - 14], [x, foot]);
  line(g, '#1a100a', 3, [x, top], [x + wide * 1.15, top]);
  polygon(
    g,
    [x, top],
    [x + wide, top],
    [x + wide * 1.1, top + long],
    [x + wide / 2, top + long * 0.84],
    [x, top + long],
  );
  g.fillStyle = '#8a281c';
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
}

/** The drill ground at sunrise. */
export const camp: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#27404a', '#7a7a66', '#e0a862', '#6a4428']);
  g.fillRect(0, 0, w, h);
  orb(g, w / 2, h * 0.4, h * 0.2, '#ffc060');
  ranges(g, w, h, ['#5a5446', '#3c382e', '#221a12'], 'camp');
  // Both halves of the camp come from the same numbers, mirrored about the middle, which stays
  // open for the hero.
  for (const side of [-1, 1]) {
    for (const [out, size] of [
      [0.24, 46],
      [0.41, 66],
    ]) {
      // y is the foot of the tent. The larger tent stands farther out and lower by the difference
      // in size, 20, which makes it look nearer.
      const [x, y] = [w * (0.5 + side * out), h * 0.72 + size];
      polygon(
        g,
        [x, y - size * 1.15],
        [x + size * 0.8, y - size * 0.55],
        [x + size * 0.9, y],
        [x - size * 0.9, y],
        [x - size * 0.8, y - size * 0.55],
      );
      g.fillStyle = fade(g, size, ['#b49a6c', '#5a4830'], 'y', y - size);
      g.fill();
      // The dark triangle is the entrance and shares its foot with the tent.
      polygon(g, [x, y - size * 0.6], [x + size * 0.22, y], [x - size * 0.22, y]);
      g.fillStyle = '#1c130c';
      g.fill();
    }
    // At 0.32 the pole stands between the two tents at 0.24 and 0.41, and being painted after them
    // it is in front.
    flag(g, w * (0.5 + side * 0.32), h * 0.46, h * 0.88, side);
  }
};

/** The night in which his star rises. */
export const night: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#0c1230', '#22306a', '#4a5494', '#20203c']);
  g.fillRect(0, 0, w, h);
  // The glow lies behind the stars, centred a little above the rings.
  g.fillStyle = glow(g, w / 2, h * 0.4, h * 0.6, ['#b8c8ff88', '#8090e033', '#8090e000']);
  g.fillRect(0, 0, w, h);
  const roll = dice('stars of the night');
  for (let n = 0; n < 150; n++) {
    // The fourth power keeps most stars small: a roll of 0.5 gives a radius of about 0.73, and one
    // near 1 about 2.6. The factor 0.7 holds them to the upper part of the sky.
    disc(g, roll() * w, roll() * h * 0.7, 0.6 + roll() ** 4 * 2);
    g.fillStyle = clear(GOLD_LIGHT, 0.35 + roll() * 0.6);
    g.fill();
  }
  // Two thin rings close together, measured by the height so that they stay round in a window of
  // any width.
  for (const r of [0.36, 0.39]) {
    disc(g, w / 2, h * 0.43, h * r);
    g.strokeStyle = clear(GOLD, 0.35);
    g.lineWidth = 1.5;
    g.stroke();
  }
  // The ranges come last so that they hide the stars and the parts of the rings that reach behind
  // the hills.
  ranges(g, w, h, ['#262c56', '#191c3a', '#100f1e'], 'night');
};
