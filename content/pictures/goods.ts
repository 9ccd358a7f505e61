/*
 * Builds drawing functions for goods, chests, banners and lettered tiles. Solid objects are laid
 * out on a square of 100 units that hundred centres and scales, then painted back to front, with
 * outlined giving the current path its edge and fill. Tiles, seals and emblems work from the real
 * width and height instead. Number lookups turn a camp or nation into a name and a tone. The
 * currency table is filled while the module loads, so the constants it uses have to stand above
 * it.
 */
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, QUALITIES, TONES, type Tone } from '../brush/colours';
import { clear, disc, fade, glow, lacquer, notched, polygon, rounded, write } from '../brush/shapes';

/** Lets a drawing use coordinates from 0 to 100, whatever the picture's size. */
export const hundred =
  (draw: (g: Pen) => void): Draw =>
  (g, w, h) => {
    // The shorter side decides the scale, so nothing is stretched: a picture of 56 by 64 gets a
    // scale of 0.56 and moves down by 4. The shift and scale are not undone here, so whoever draws
    // more with the same pen has to save and restore around the call.
    const size = Math.min(w, h) / 100;
    g.translate((w - size * 100) / 2, (h - size * 100) / 2);
    g.scale(size, size);
    g.lineJoin = 'round';
    g.lineCap = 'round';
    draw(g);
  };

/**
 * Strokes the current path first and fills it second, so an opaque fill hides the inner half of
 * the line: the default width of 5 shows as about 2.5 units outside the shape. The path stays
 * current afterwards, and so do the stroke and fill settings.
 */
export const outlined = (g: Pen, fill: string | CanvasGradient, edge = '#20120a', width = 5) => {
  g.strokeStyle = edge;
  g.lineWidth = width;
  g.stroke();
  g.fillStyle = fill;
  g.fill();
};

/** The boat-shaped ingot. */
const ingot = (metal: readonly string[]): Draw =>
  hundred((g) => {
    g.beginPath();
    g.moveTo(6, 38);
    g.quadraticCurveTo(18, 46, 30, 46);
    g.lineTo(70, 46);
    g.quadraticCurveTo(82, 46, 94, 38);
    g.quadraticCurveTo(92, 74, 70, 84);
    g.lineTo(30, 84);
    g.quadraticCurveTo(8, 74, 6, 38);
    g.closePath();
    outlined(g, fade(g, 50, metal, 'y', 36));
    g.beginPath();
    g.ellipse(50, 42, 27, 23, 0, Math.PI, 0);
    g.quadraticCurveTo(50, 62, 23, 42);
    // Leaves out the darkest colour, so YELLOW gives '#fff2b0' and '#f5c03a'. The spread makes a
    // copy first, because reverse changes an array in place and the body's gradient needs the list
    // intact at the next drawing.
    outlined(g, fade(g, 40, [...metal].reverse().slice(1).reverse(), 'y', 16), '#20120a', 4);
    g.beginPath();
    g.ellipse(41, 30, 9, 5, -0.5, 0, Math.PI * 2);
    g.fillStyle = '#ffffffaa';
    g.fill();
  });

const BRONZE = ['#f0b888', '#b46a38', '#6a3414'];
const copper = hundred((g) => {
  disc(g, 50, 50, 42);
  outlined(g, fade(g, 84, BRONZE, 'y', 8));
  disc(g, 50, 50, 35);
  g.strokeStyle = '#00000055';
  g.lineWidth = 3;
  g.stroke();
  g.beginPath();
  g.rect(37, 37, 26, 26);
  outlined(g, '#20120a', clear('#20120a', 1), 3);
  g.strokeStyle = '#ffffff66';
  g.lineWidth = 2;
  g.strokeRect(34, 34, 32, 32);
});

const logs = hundred((g) => {
  // The upper log comes last because it overlaps the two below.
  for (const [x, y] of [
    [30, 66],
    [70, 66],
    [50, 36],
  ] as const) {
    g.beginPath();
    g.ellipse(x, y, 21, 19, 0, 0, Math.PI * 2);
    outlined(g, '#8a5426');
    for (const [r, colour] of [
      [16, '#e8bd7c'],
      [11, '#c68f4c'],
      [7, '#e8bd7c'],
      [3, '#a86c30'],
    ] as const) {
      disc(g, x, y, r);
      g.fillStyle = colour;
      g.fill();
    }
  }
});

const grain = hundred((g) => {
  g.beginPath();
  g.moveTo(34, 30);
  g.bezierCurveTo(0, 60, 12, 92, 50, 92);
  g.bezierCurveTo(88, 92, 100, 60, 66, 30);
  g.closePath();
  outlined(g, fade(g, 62, ['#e9cf98', '#c79a55', '#8a6129'], 'y', 30));
  polygon(g, [30, 12], [42, 18], [50, 10], [58, 18], [70, 12], [66, 32], [34, 32]);
  outlined(g, '#d8b674', '#20120a', 4);
  g.beginPath();
  g.moveTo(32, 32);
  g.lineTo(68, 32);
  g.strokeStyle = '#a8281c';
  g.lineWidth = 7;
  g.stroke();
  write(g, '米', 50, 64, 42, { fill: '#4a2a10' });
});

const ore = (colours: readonly string[]): Draw =>
  hundred((g) => {
    polygon(g, [12, 62], [26, 30], [52, 16], [78, 34], [90, 66], [70, 86], [30, 86]);
    outlined(g, fade(g, 70, colours, 'y', 16));
    // Translucent white and black over the same gradient make the facets, so one list of colours
    // serves for the whole stone. The six numbers are three corners as x, y pairs, and the four
    // triangles meet at (48, 50).
    for (const [points, colour] of [
      [[26, 30, 52, 16, 48, 50], '#ffffff55'],
      [[52, 16, 78, 34, 48, 50], '#ffffff2a'],
      [[48, 50, 70, 86, 30, 86], '#00000033'],
      [[78, 34, 90, 66, 48, 50], '#00000022'],
    ] as const) {
      polygon(g, [points[0], points[1]], [points[2], points[3]], [points[4], points[5]]);
      g.fillStyle = colour;
      g.fill();
    }
  });

/** A cut stone: red, yellow or blue, and the larger the higher its level. */
export const jewel = (kind: number, level: number): Draw => {
  // The remainder picks the row: kind 1 is red, 2 is orange, and 3 comes round to the blue of row
  // 0.
  const [light = '', base = '', dark = ''] = CUT[kind % CUT.length] ?? [];
  return hundred((g) => {
    // With the origin in the middle the stone grows evenly to both sides. Level 1 gives a scale of
    // 0.73 and level 5 gives 1.01; the side corners still lie inside the square at level 6, but no
    // longer at level 7 (44 × 1.15 = 50.6).
    g.translate(50, 50);
    g.scale(0.66 + level * 0.07, 0.66 + level * 0.07);
    polygon(g, [-24, -38], [24, -38], [44, -12], [0, 42], [-44, -12]);
    outlined(g, fade(g, 80, [light, base, dark], 'y', -38));
    for (const [points, colour] of [
      [[-24, -38, 0, -12, -44, -12], '#ffffff88'],
      [[24, -38, 0, -12, -24, -38], '#ffffff44'],
      [[24, -38, 44, -12, 0, -12], '#ffffff22'],
      [[0, -12, 44, -12, 0, 42], '#00000044'],
    ] as const) {
      polygon(g, [points[0], points[1]], [points[2], points[3]], [points[4], points[5]]);
      g.fillStyle = colour;
      g.fill();
    }
  });
};

/**
 * Read when jewel is called, not while the module loads, which is why it may stand below it.
 */
const CUT = [
  ['#b8e4ff', '#2f9bd0', '#0c4a7a'],
  ['#ffb0a0', '#d4261c', '#6a0a0a'],
  ['#fff0b0', '#ff9523', '#9a4a08'],
];

const token = (text: string, tone: Tone): Draw =>
  hundred((g) => {
    notched(g, 14, 8, 72, 84, 12);
    outlined(g, fade(g, 84, [tone.light, tone.base, tone.dark], 'y', 8));
    notched(g, 20, 14, 60, 72, 10);
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    write(g, text, 50, 50, 54, { edge: tone.dark });
  });

const YELLOW = ['#fff2b0', '#f5c03a', '#b0700f'];

/** The currencies that are no coins, by the numbers of their icons. */
export const MONEY: Readonly<Record<number, Draw>> = {
  2: ingot(YELLOW),
  4: copper,
  7: logs,
  8: grain,
  9: ore(['#c5d4e0', '#7690a4', '#3b5062']),
  19: token('攻', QUALITIES[4]),
  20: token('令', TONES.red),
  34: ore(['#e8c4ff', '#a05ac8', '#4e1f70']),
  36: ore(['#c8ffd8', '#4db880', '#14603a']),
  39: ore(['#ffe8a0', '#e0942c', '#7a3e08']),
};

/** One brush character on a tile: the icon of everything that has no drawing of its own. */
export const tile =
  (text: string, tone: Tone): Draw =>
  (g, w, h) => {
    const size = Math.min(w, h);
    rounded(g, 1, 1, w - 2, h - 2, size / 9);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.dark]);
    g.fill();
    // The tile's path is still current after the fill and becomes the clip for the light.
    // Restoring lifts the clip again, so that the gold border is not cut by it.
    g.save();
    g.clip();
    g.fillStyle = glow(g, w * 0.4, h * 0.3, size * 0.7, ['#ffffff40', '#ffffff00']);
    g.fillRect(0, 0, w, h);
    g.restore();
    rounded(g, 2, 2, w - 4, h - 4, size / 10);
    g.strokeStyle = fade(g, h, [GOLD_LIGHT, GOLD, '#7a5522']);
    g.lineWidth = Math.max(1.5, size / 28);
    g.stroke();
    write(g, text, w / 2, h / 2, text.length > 1 ? size * 0.5 : size * 0.74, { edge: tone.dark, within: w * 0.84 });
  };

/** An item's icon: its character on a soft light. The colour comes from the item's cell. */
export const item =
  (text: string): Draw =>
  (g, w, h) => {
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#fff3cf70', '#fff3cf20', '#fff3cf00']);
    g.fillRect(0, 0, w, h);
    write(g, text, w / 2, h / 2, h * 0.78, {
      fill: fade(g, h, ['#fffbe8', '#ffe9ae', '#e0ad58']),
      edge: '#23130a',
      edgeWidth: h / 11,
      within: w * 0.9,
    });
  };

/** Round picture for the bars of the main screen: a seal in a ring, with its name below when it has one. */
export const seal =
  (text: string, tone: Tone, caption = ''): Draw =>
  (g, w, h) => {
    // With a caption the disc may take no more than 80% of the height: 80 by 100 gives a radius of
    // 39 around y = 40, and the caption is centred at 88. Without one the same radius sits around
    // y = 50.
    const r = (caption ? Math.min(w, h * 0.8) : Math.min(w, h)) / 2 - 1;
    const y = caption ? r + 1 : h / 2;
    disc(g, w / 2, y, r);
    g.fillStyle = '#130d09';
    g.fill();
    disc(g, w / 2, y, r - 2);
    g.fillStyle = glow(g, w / 2, y - r * 0.4, r * 1.5, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = fade(g, r * 2, [GOLD_LIGHT, GOLD, '#7a5522', GOLD], 'y', y - r);
    g.lineWidth = Math.max(2, r / 11);
    g.stroke();
    write(g, text, w / 2, y, r * (text.length > 1 ? 0.86 : 1.2), { edge: tone.dark, within: r * 1.6 });
    if (!caption) return;
    // The brush font can't be read at this size.
    write(g, caption, w / 2, h - h * 0.12, h * 0.22, { font: 'Song', edge: '#1a0d06', edgeWidth: h * 0.05, within: w });
  };

/** The gold bands that run over a chest's lid or body. */
const bands = (g: Pen, top: number, bottom: number, lean = 0) => {
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 5;
  g.beginPath();
  for (const x of [26, 74]) {
    // The sign points towards the middle from either side, so a lean of 3 moves the upper ends
    // from 26 and 74 to 29 and 71.
    g.moveTo(x + Math.sign(50 - x) * lean, top);
    g.lineTo(x, bottom);
  }
  g.stroke();
};

export const chest = (tone: Tone, open = false): Draw =>
  hundred((g) => {
    if (open) {
      openChest(g, tone, true);
      return;
    }
    // The body comes first and the lid over its upper edge; the bands then cross both, and the
    // lock hides part of the seam at 46.
    notched(g, 10, 44, 80, 44, 5);
    outlined(g, fade(g, 44, [tone.base, tone.dark], 'y', 44));
    g.beginPath();
    g.moveTo(10, 46);
    g.quadraticCurveTo(10, 16, 30, 16);
    g.lineTo(70, 16);
    g.quadraticCurveTo(90, 16, 90, 46);
    g.closePath();
    outlined(g, fade(g, 34, [tone.light, tone.base], 'y', 12));
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 5;
    g.beginPath();
    g.moveTo(10, 46);
    g.lineTo(90, 46);
    g.stroke();
    bands(g, 20, 86);
    rounded(g, 41, 38, 18, 22, 4);
    outlined(g, GOLD_LIGHT, '#20120a', 3);
  });

/** What is left of a chest when its gifts are taken. */
export const emptyChest = (tone: Tone): Draw => hundred((g) => openChest(g, tone, false));

/** The lid stands up behind the opening. */
function openChest(g: Pen, tone: Tone, isFull: boolean): void {
  g.beginPath();
  g.moveTo(10, 44);
  g.lineTo(16, 14);
  g.quadraticCurveTo(18, 6, 28, 6);
  g.lineTo(72, 6);
  g.quadraticCurveTo(82, 6, 84, 14);
  g.lineTo(90, 44);
  g.closePath();
  outlined(g, fade(g, 38, [tone.base, tone.dark], 'y', 6));
  bands(g, 9, 34, 3);
  g.beginPath();
  g.moveTo(16, 34);
  g.lineTo(84, 34);
  g.lineTo(90, 52);
  g.lineTo(10, 52);
  g.closePath();
  outlined(g, isFull ? '#ffe28a' : '#120c08', '#20120a', 4);
  notched(g, 10, 50, 80, 40, 5);
  outlined(g, fade(g, 40, [tone.light, tone.dark], 'y', 50));
  bands(g, 53, 87);
  g.fillStyle = GOLD_LIGHT;
  g.fillRect(12, 50, 76, 5);
  rounded(g, 41, 50, 18, 18, 4);
  outlined(g, GOLD_LIGHT, '#20120a', 3);
  if (!isFull) return;
  // The glow has a radius of 44 around y = 40 but the rectangle ends at 50, so it lights lid and
  // opening and leaves the front of the chest as it is.
  g.fillStyle = glow(g, 50, 40, 44, ['#fff6c8', '#ffd75a99', '#ffd75a00']);
  g.fillRect(0, 0, 100, 50);
}

export const flag = (text: string, tone: Tone): Draw =>
  hundred((g) => {
    g.strokeStyle = '#20120a';
    g.lineWidth = 9;
    g.beginPath();
    g.moveTo(22, 6);
    g.lineTo(22, 96);
    g.stroke();
    g.strokeStyle = GOLD;
    g.lineWidth = 4;
    g.stroke();
    g.beginPath();
    g.moveTo(24, 12);
    g.bezierCurveTo(44, 4, 66, 22, 94, 12);
    g.lineTo(86, 38);
    g.lineTo(94, 66);
    g.bezierCurveTo(66, 76, 44, 58, 24, 68);
    g.closePath();
    outlined(g, fade(g, 70, [tone.light, tone.base, tone.dark], 'x', 24), '#20120a', 4);
    write(g, text, 56, 39, 42, { edge: tone.dark });
  });

/**
 * The index is the camp's number. The name 群 stands at 0 and at 4, told apart by the tone, so a
 * name alone does not identify a camp.
 */
export const CAMPS: readonly { readonly name: string; readonly tone: Tone }[] = [
  { name: '群', tone: TONES.grey },
  { name: '魏', tone: { light: '#5fa8e0', base: '#23639c', dark: '#0e3054' } },
  { name: '蜀', tone: { light: '#74c063', base: '#2f7d30', dark: '#124015' } },
  { name: '吴', tone: { light: '#ef6d58', base: '#b0281f', dark: '#5c0c0b' } },
  { name: '群', tone: { light: '#ffd873', base: '#c48a1c', dark: '#6e4606' } },
];
/**
 * Goes by the last digit of the number: 203 gives 3, which is 吴. A digit without an entry, such as
 * the 7 of 417, falls back to the first camp.
 */
export const camp = (n: number) => CAMPS[(n % 100) % 10] ?? CAMPS[0]!;

/** The players' nations are numbered 魏, 吴, 蜀, unlike the heroes' camps. */
export const nation = (n: number) => camp([0, 1, 3, 2][n] ?? n);

export const emblem =
  (n: number): Draw =>
  (g, w, h) => {
    // The lookup swaps 2 and 3, so emblem 2 shows 吴 and emblem 3 shows 蜀.
    const { name, tone } = nation(n);
    const size = Math.min(w, h);
    g.translate((w - size) / 2, (h - size) / 2);
    lacquer(g, size, size, tone, size / 6);
    write(g, name, size / 2, size / 2, size * 0.72, { edge: tone.dark });
  };
