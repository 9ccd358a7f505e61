// Small things drawn in a square of 100: what the icons of functions show.
import { Path2D } from '@napi-rs/canvas';
import type { Pen } from '../brush/canvas';
import { fade, write } from '../brush/shapes';

/**
 * Paints straight onto the pen in coordinates from 0 to 100, so the caller has to set position and
 * scale. Colours and widths are set by each part, but line caps and joins stay as the pen has
 * them.
 */
export type Pictogram = (g: Pen) => void;

const EDGE = '#20120a';
/**
 * Three tones each, from the light top to the dark foot. shape fades through all three, while rod
 * takes only the middle one, so that one must also work as a flat colour.
 */
const PAINTS = {
  gold: ['#fff2b0', '#f5c03a', '#b0700f'],
  red: ['#ff8a68', '#dc3522', '#961410'],
  jade: ['#b8f0b0', '#4db870', '#1c7040'],
  blue: ['#b8e4ff', '#4aa0d8', '#1c5a90'],
  steel: ['#ffffff', '#cfd9e2', '#8896a4'],
  paper: ['#fffaea', '#f3e2b8', '#d8b880'],
  wood: ['#d89a58', '#a06430', '#6a3c18'],
  pink: ['#fff0f0', '#ffb0c0', '#f0708c'],
  orange: ['#ffd080', '#f58a20', '#b8500c'],
  purple: ['#ecc8ff', '#a862d0', '#5c2884'],
  bronze: ['#f0b888', '#b46a38', '#6a3414'],
  iron: ['#aab4c0', '#667482', '#343e4a'],
  ink: ['#5a4a40', '#352a24', '#1c1410'],
};
/**
 * Taken from the table, so a new entry there can be used as a paint at once.
 */
export type Paint = keyof typeof PAINTS;

/** A surface with its outline. */
export const shape =
  (paint: Paint, outline: string): Pictogram =>
  (g) => {
    const path = new Path2D(outline);
    // The bounds come as left, top, right and bottom. They span the whole outline, so several
    // forms in one string share a single fade and the lower ones turn out darker.
    const [, top, , bottom] = path.getBounds();
    // Stroked before the fill, so of the width of 6 only the outer 3 remain visible.
    g.strokeStyle = EDGE;
    g.lineWidth = 6;
    g.stroke(path);
    g.fillStyle = fade(g, bottom - top, PAINTS[paint], 'y', top);
    g.fill(path);
  };

/**
 * A bare stroke without a dark rim, for details that lie on a shape. Use rod where the stroke has
 * to stand on its own.
 */
export const line =
  (outline: string, colour = '#5a3414', width = 3.5): Pictogram =>
  (g) => {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke(new Path2D(outline));
  };

/**
 * Paints in the order given, so the order of the parts is their depth: what comes later covers
 * what came before.
 */
export const all =
  (...parts: Pictogram[]): Pictogram =>
  (g) => {
    for (const part of parts) part(g);
  };

/**
 * The same path twice, first in the edge colour and 6 wider, which leaves a rim of 3 on each side.
 * At the default width that is 12 under 6.
 */
export const rod = (paint: Paint, outline: string, width = 6) =>
  all(line(outline, EDGE, width + 6), line(outline, PAINTS[paint][1], width));

/**
 * The edge has the colour of the text, so it makes the strokes a little bolder instead of
 * outlining them.
 */
export const sign =
  (text: string, x: number, y: number, size: number, fill = '#fff2b0'): Pictogram =>
  (g) =>
    write(g, text, x, y, size, { fill, edge: fill, edgeWidth: 1 });

/** Turned and scaled about the middle, then moved. */
export const put =
  (what: Pictogram, degrees: number, scale = 1, dx = 0, dy = 0): Pictogram =>
  (g) => {
    // The moves apply from the last to the first: middle to zero, scale, turn, then to the new
    // place. The shift is therefore not scaled: with 0.66 and dy -20 the middle lands on (50, 30).
    // Outlines shrink too, from 6 to about 4.
    g.save();
    g.translate(50 + dx, 50 + dy);
    g.rotate((degrees * Math.PI) / 180);
    g.scale(scale, scale);
    g.translate(-50, -50);
    what(g);
    g.restore();
  };

/**
 * Copies at equal angles about (50, 50), the first one unturned: with a count of 8 they stand 45
 * degrees apart. Where copies overlap, the later one is on top.
 */
export const around = (count: number, what: Pictogram) =>
  all(...Array.from({ length: count }, (_, i) => put(what, (360 * i) / count)));
/**
 * Gives path text, not a pictogram, so it can be joined with other outlines in one string. It
 * takes two half arcs, because a single arc that ends where it starts draws nothing.
 */
export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;
/**
 * Path text as well, closed at the end: box(46, 74, 8, 20) gives M46 74h8v20h-8z.
 */
export const box = (x: number, y: number, w: number, h: number) => `M${x} ${y}h${w}v${h}h${-w}z`;

/**
 * Upright, the tip at -4 and the pommel stick out of the square, so it is meant to be turned. At
 * 40 degrees the tip comes to about (85, 9), inside again. Guard and pommel are painted last to
 * cover both ends of the grip.
 */
export const blade = all(
  shape('steel', 'M50 -4l8 14v58h-16v-58z'),
  line('M50 12v54', '#8896a4', 2),
  shape('red', box(46, 74, 8, 20)),
  shape('gold', `M33 66q17 5 34 0l-4 10h-26z${oval(50, 97, 6)}`),
);
export const sword = put(blade, 40);
export const swords = all(put(blade, -42), put(blade, 42));
/**
 * The handle goes behind the head, and the gold band then wraps over both.
 */
export const hammer = all(
  shape('wood', box(45, 30, 10, 66)),
  shape('steel', 'M22 10h56l4 5v22l-4 5h-56l-4-5v-22z'),
  shape('gold', box(43, 7, 14, 38)),
);
/**
 * The rod shows only above and below the gold box, as cord and tassel. The red oval covers the box
 * from 18 to 76 and leaves a gold cap of 6 at each end.
 */
export const lantern = (text: string) =>
  all(
    rod('gold', 'M50 2v92', 4),
    shape('gold', box(35, 12, 30, 70)),
    shape('red', oval(50, 47, 41, 29)),
    line('M32 23q-20 24 0 48M68 23q20 24 0 48', '#ffd766', 2.5),
    sign(text, 50, 47, 38),
  );
/**
 * Two diamonds with the same middle, reaching 48 and 38 from it, so a gold border of 10 is left at
 * the corners.
 */
export const lucky = (text: string) =>
  all(shape('gold', 'M50 2l48 48l-48 48l-48-48z'), shape('red', 'M50 12l38 38l-38 38l-38-38z'), sign(text, 50, 49, 46));
/**
 * The bow lies behind the box. The lid is 7 wider on each side, and the ribbon is painted after
 * both so that it runs over the joint.
 */
export const gift = (paint: Paint) =>
  all(
    shape('gold', 'M50 32C20 -4 10 32 50 32C80 -4 90 32 50 32z'),
    shape(paint, box(18, 46, 64, 42)),
    shape(paint, box(11, 32, 78, 17)),
    shape('gold', box(43, 32, 14, 56)),
  );
export const purse = (text: string) =>
  all(
    shape('red', 'M28 8l12 6l10-8l10 8l12-6l-7 22C102 58 92 92 50 92S-2 58 35 30z'),
    rod('gold', 'M33 30h34', 5),
    sign(text, 50, 61, 44),
  );
/**
 * The round hump comes first, and the boat hides its lower part.
 */
export const ingot = all(
  shape('gold', oval(50, 42, 25, 22)),
  shape('gold', 'M4 36Q50 68 96 36Q92 72 70 82h-40Q8 72 4 36z'),
  line('M38 32q5-6 12-6', '#ffffff', 4),
);
/**
 * The upper ingot is painted first, so the two in front overlap it and make a pile.
 */
export const ingots = all(put(ingot, 0, 0.66, 0, -20), put(ingot, -8, 0.6, -22, 14), put(ingot, 8, 0.6, 22, 14));
/**
 * The red jewels are one outline and share a fade, so the one on the band is darker than those on
 * the points.
 */
export const crown = all(
  shape('gold', 'M16 76L6 28l25 20L50 14l19 34l25-20L84 76z'),
  shape('gold', box(15, 72, 70, 12)),
  shape('red', `${oval(50, 56, 7, 9)}${oval(50, 12, 6)}${oval(7, 26, 5)}${oval(93, 26, 5)}`),
);
export const cup = all(
  rod('gold', 'M28 22C0 18 6 52 34 52M72 22C100 18 94 52 66 52', 5),
  shape('gold', 'M24 10h52C78 44 68 58 56 62v14l16 6v8h-44v-8l16-6v-14C32 58 22 44 24 10z'),
  sign('冠', 50, 33, 32, '#961410'),
);
export const scroll = (text: string) =>
  all(shape('paper', box(22, 16, 56, 68)), rod('red', 'M14 14h72M14 86h72', 9), sign(text, 50, 50, 48, '#4a2a10'));
/**
 * Same sheet and rods as scroll. The rows are 17 apart, and lines and ticks have to move together.
 */
export const list = all(
  shape('paper', box(22, 16, 56, 68)),
  rod('wood', 'M14 14h72M14 86h72', 9),
  line('M50 34h20M50 51h20M50 68h20'),
  line('M29 33l5 5l8-10M29 50l5 5l8-10M29 67l5 5l8-10', '#c42314', 4),
);
/**
 * The pages are as large as the cover but sit 6 to the right and 7 lower, so they show only along
 * the right and lower edge.
 */
export const book = (text: string) =>
  all(
    shape('paper', box(22, 16, 62, 74)),
    shape('blue', box(16, 9, 62, 74)),
    line('M26 9v74M16 26h10M16 46h10M16 66h10', '#fffaea', 2.5),
    sign(text, 52, 46, 44, '#fffaea'),
  );
export const tally = (text: string) =>
  all(
    shape('gold', 'M50 2l30 20l-6 72h-48l-6-72z'),
    shape('red', 'M50 15l20 13l-5 57h-30l-5-57z'),
    sign(text, 50, 52, 38),
  );
/**
 * The pole is painted first and the cloth starts at its side, covering part of the rim.
 */
export const banner = (text: string, paint: Paint = 'red') =>
  all(
    rod('gold', 'M16 4v92', 5),
    shape(paint, 'M20 12C44 2 66 24 96 12L86 42L96 72C66 82 44 62 20 72z'),
    sign(text, 54, 42, 44),
  );
export const shield = (text: string) =>
  all(
    shape('gold', 'M50 4Q68 16 88 16C90 60 76 84 50 96C24 84 10 60 12 16Q32 16 50 4z'),
    shape('red', 'M50 16Q64 24 78 25C78 58 68 75 50 85C32 75 22 58 22 25Q36 24 50 16z'),
    sign(text, 50, 48, 42),
  );
/**
 * Built from back to front: plume, neck guard, dark opening for the face, dome. The gold brim
 * comes last and hides the seam between dome and opening.
 */
export const helmet = all(
  shape('red', 'M48 22C44 0 70 -2 84 14C70 10 60 12 55 24z'),
  shape('wood', 'M20 52L8 88l24 2h36l24-2L80 52z'),
  shape('ink', box(34, 52, 32, 38)),
  shape('steel', 'M20 56C18 10 82 10 80 56z'),
  shape('gold', 'M8 38Q24 52 40 46L50 30L60 46Q76 52 92 38Q86 62 58 60L50 70L42 60Q14 62 8 38z'),
);
export const gate = all(
  shape('steel', box(12, 62, 76, 28)),
  shape('red', box(27, 40, 46, 22)),
  line('M42 46v16M58 46v16'),
  shape('gold', 'M4 36Q24 34 32 14h36Q76 34 96 36L86 46h-72z'),
  shape('ink', 'M40 90v-10a10 10 0 0 1 20 0v10z'),
);
/**
 * The ingot, shrunk to 0.46 and moved down by 16, stands in the dark window. The awning follows
 * after it and covers the upper edge of the wall.
 */
export const shop = all(
  shape('wood', box(16, 40, 68, 48)),
  shape('ink', box(25, 48, 50, 24)),
  put(ingot, 0, 0.46, 0, 16),
  shape('red', 'M18 12h64l14 26q-11 16-23 0q-11 16-23 0q-11 16-23 0q-11 16-23 0z'),
  line('M35 14l-8 22M50 14v22M65 14l8 22', '#fff2b0', 4),
);
/**
 * Shoulders, topknot, face, then the hair, which has to come after the face to form the hairline.
 */
const bust = (paint: Paint) =>
  all(
    shape(paint, 'M16 90C16 46 84 46 84 90z'),
    shape('ink', oval(50, 13, 8)),
    shape('paper', oval(50, 38, 19)),
    shape('ink', 'M32 33C34 13 66 13 68 33Q50 24 32 33z'),
  );
/**
 * The blue one is smaller and painted first, so it seems to stand behind the red one.
 */
export const friends = all(put(bust('blue'), 0, 0.82, 19, -5), put(bust('red'), 0, 0.92, -15, 2));
export const rise = all(
  shape('gold', 'M50 4l38 42h-22v22h-32v-22h-22z'),
  shape('orange', `${box(34, 76, 32, 5)}${box(34, 89, 32, 3)}`),
);
export const stamp = all(
  shape('jade', 'M32 52C14 20 38 4 54 10C78 6 82 30 68 52z'),
  line('M42 36c-6-14 16-18 18-6c0 6-8 8-9 2', '#14603a'),
  shape('jade', box(16, 50, 68, 28)),
  shape('gold', box(12, 76, 76, 11)),
);
/**
 * The body is a thick rod with a thin line along it, and the head is painted afterwards to cover
 * its upper end. The red eye is so small that the dark edge of 3 makes up most of it.
 */
export const dragon = all(
  rod('gold', 'M56 26C10 26 14 54 50 56S84 92 22 84', 15),
  line('M48 27C12 30 16 54 50 56S84 92 22 84', '#c2601a', 3),
  rod('paper', 'M58 16L44 4M66 14L60 1', 3),
  shape('gold', 'M50 16q16-8 26 2l18 2v9l-16 2l12 7l-4 6l-32-6z'),
  shape('red', `${oval(68, 22, 1.5)}M26 83l-16-11l3 12l-7 9z`),
);
/**
 * The dark half is one arc of radius 31 closed by two of 15.5, which give the S-shaped border. The
 * ink dot has a radius of only 1.5, but its edge adds 3, so it looks nearly as large as the pale
 * one.
 */
export const formation = all(
  shape('paper', oval(50, 50, 31)),
  shape('ink', 'M50 19a31 31 0 0 1 0 62a15.5 15.5 0 0 1 0-31a15.5 15.5 0 0 0 0-31z'),
  shape('paper', oval(50, 66, 5)),
  shape('ink', oval(50, 34, 1.5)),
  around(8, rod('gold', 'M40 6h20', 5)),
);
export const medal = (text: string) =>
  all(
    shape('red', 'M32 56L18 94l16-5l10 9l6-30l6 30l10-9l16 5L68 56z'),
    shape('gold', oval(50, 40, 35)),
    line(oval(50, 40, 29), '#b0700f', 2.5),
    sign(text, 50, 40, 42, '#7a1810'),
  );
export const talk = (text: string) =>
  all(shape('paper', 'M30 72C-10 56 4 10 50 10S108 74 50 76L24 92z'), sign(text, 50, 43, 46, '#b5241a'));
export const envelope = all(
  shape('red', box(20, 6, 60, 86)),
  line('M20 26Q50 54 80 26', '#ffd766'),
  shape('gold', oval(50, 44, 13)),
  shape('ink', box(48, 42, 4, 4)),
);
/**
 * The sand goes over the glass, and the two bars last: with their rims they cover 4 to 18 and 82
 * to 96, where the glass ends.
 */
export const hourglass = all(
  shape('blue', 'M26 14h48C74 38 56 42 55 50C56 58 74 62 74 86h-48C26 62 44 58 45 50C44 42 26 38 26 14z'),
  shape('gold', 'M38 30h24l-12 13zM32 84l18-17l18 17z'),
  rod('gold', 'M20 11h60M20 89h60', 8),
);
export const calendar = (text: string) =>
  all(
    shape('paper', box(14, 16, 72, 72)),
    shape('red', box(14, 16, 72, 18)),
    rod('gold', 'M32 8v14M68 8v14', 5),
    sign(text, 50, 61, 48, '#b5241a'),
  );
/**
 * The middle block comes after its neighbours and overlaps each by 2, so no gap shows. The crown
 * at 0.42 ends at about 34, clear of the block that starts at 42.
 */
export const ranks = all(
  shape('steel', box(6, 56, 30, 32)),
  shape('orange', box(64, 66, 30, 22)),
  shape('gold', box(34, 42, 32, 46)),
  put(crown, 0, 0.42, 0, -30),
  sign('壹', 50, 63, 28, '#7a1810'),
);
export const share = all(
  rod('paper', 'M74 20L24 50L74 80', 6),
  shape('gold', `${oval(24, 50, 17)}${oval(74, 20, 14)}${oval(74, 80, 14)}`),
);
const bend = shape('gold', 'M12 46C14 14 50 4 72 22l9-10l5 34l-34-3l10-10C48 22 28 28 26 46z');
/**
 * The arrow is repeated at 0 and 180 degrees to close the circle, and the thing to be swapped
 * shrinks to 0.42 to fit inside.
 */
export const swap = (what: Pictogram) => all(around(2, put(bend, 0, 1.08, 0, -2)), put(what, 0, 0.42));
export const star = shape('gold', 'M50 4l14 30l33 4l-24 23l6 33l-29-16l-29 16l6-33l-24-23l33-4z');
/**
 * The skin is painted over the open top of the body, and the sticks last, so that they rest on it.
 */
export const drum = all(
  shape('red', 'M14 36Q2 60 16 80Q50 98 84 80Q98 60 86 36z'),
  line('M18 54Q50 70 82 54M20 74Q50 88 80 74', '#ffd766', 3),
  shape('paper', oval(50, 36, 36, 15)),
  rod('wood', 'M14 4l26 28M86 4l-26 28', 5),
);
/**
 * All petals are finished before the first vein; in a single round, each petal could cover the
 * vein of its neighbour.
 */
export const flower = all(
  around(5, shape('pink', 'M50 50C22 30 34 2 50 6C66 2 78 30 50 50z')),
  around(5, line('M50 50v-20', '#c42350', 2.5)),
  shape('gold', oval(50, 50, 7)),
);
/**
 * The outer petals come first and the upright one last, on top. The lean sets all three moves: 1
 * turns by 58 degrees, 22 to the right and 10 down, while 0.5 gives 29 degrees, 11 and 2.5.
 */
export const lotus = all(
  shape('jade', oval(50, 78, 42, 11)),
  ...[-1, 1, -0.5, 0.5, 0].map((lean) =>
    put(
      shape('pink', 'M50 78C28 60 34 32 50 14C66 32 72 60 50 78z'),
      lean * 58,
      0.95,
      lean * 22,
      Math.abs(lean) ** 2 * 10,
    ),
  ),
);
export const heart = shape('pink', 'M50 90C-20 44 20 -10 50 28C80 -10 120 44 50 90z');
/**
 * The cloud is painted second and hides the lower part of the moon.
 */
export const moon = all(
  shape('gold', oval(52, 44, 38)),
  shape('steel', 'M8 84C-2 70 14 60 24 66C26 48 52 50 52 66C66 60 76 72 70 84z'),
);
export const snow = around(6, all(rod('steel', 'M50 44V6M37 14l13 13l13-13', 5)));
export const fir = all(
  shape('wood', box(44, 76, 12, 18)),
  shape('jade', 'M50 12l22 26h-10l20 22h-12l20 22h-80l20-22h-12l20-22h-10z'),
  shape('red', `${oval(42, 48, 3)}${oval(60, 66, 3)}${oval(34, 72, 3)}`),
  put(star, 0, 0.26, 0, -39),
);
export const pumpkin = all(
  rod('jade', 'M50 26q-2-12 8-18', 7),
  shape('orange', 'M50 26C-8 6 -8 102 50 88C108 102 108 6 50 26z'),
  shape('ink', 'M28 50l7-9l6 9zM59 50l6-9l7 9zM30 66l11 4l9-4l9 4l11-4Q50 86 30 66z'),
);
export const dumpling = all(
  shape('jade', 'M50 8Q84 44 92 80Q50 96 8 80Q16 44 50 8z'),
  line('M50 10Q46 56 14 80M38 58Q60 66 88 78', '#14603a', 3),
  rod('red', 'M22 52Q50 66 78 52', 4),
);
/**
 * The middle dumpling follows the outer two and overlaps both. The bowl starts at 50 and hides the
 * lower part of all three, which reach down to 58.
 */
export const bowl = all(
  line('M34 22q-8-8 0-16M52 20q-8-8 0-16M70 22q-8-8 0-16', '#fffaea', 4),
  ...[28, 72, 50].map((x) => shape('paper', oval(x, 44, 14))),
  shape('blue', 'M6 50h88Q90 76 66 84v7h-32v-7Q10 76 6 50z'),
  line('M18 62h64', '#fffaea', 3),
);
/**
 * The rays are 45 degrees apart, and the ring of sparks is turned by half of that, so each spark
 * falls between two rays.
 */
export const fireworks = all(
  around(8, rod('gold', 'M50 32V8', 5)),
  put(around(8, shape('red', oval(50, 16, 4))), 22.5),
  shape('paper', oval(50, 50, 7)),
);
