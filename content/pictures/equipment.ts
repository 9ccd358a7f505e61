// Equipment, in the metal of its quality.
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, quality, type Tone } from '../brush/colours';
import { disc, fade, polygon, rounded } from '../brush/shapes';
import { hundred, outlined } from './goods';

/**
 * The gradient spans y 4 to 96 of the picture rather than the single part, so pieces of different
 * height are lit alike.
 */
const metal = (g: Pen, { light, base, dark }: Tone) => fade(g, 92, ['#ffffff', light, base, dark], 'y', 4);

const sword = (tone: Tone): Draw =>
  hundred((g) => {
    // The sword is laid out upright around the origin and turned to point up and right: the tip at
    // (0, -62) lands near (94, 6).
    g.translate(50, 50);
    g.rotate(Math.PI / 4);
    polygon(g, [0, -62], [9, -50], [9, 18], [-9, 18], [-9, -50]);
    outlined(g, fade(g, 18, ['#ffffff', tone.light, tone.base], 'x', -9));
    polygon(g, [0, -60], [2, -50], [2, 18], [-2, 18], [-2, -50]);
    g.fillStyle = '#ffffff99';
    g.fill();
    rounded(g, -5, 20, 10, 28, 3);
    outlined(g, '#5a2418', undefined, 4);
    // The guard follows the blade and the grip because it covers the gap between them, from y 18
    // to 20.
    rounded(g, -20, 14, 40, 10, 5);
    outlined(g, fade(g, 10, [GOLD_LIGHT, GOLD], 'y', 14), undefined, 4);
    disc(g, 0, 52, 7);
    outlined(g, tone.base, undefined, 4);
  });

const helmet = (tone: Tone): Draw =>
  hundred((g) => {
    // The neck guard comes first, so that the dome and the band hide its upper edge.
    polygon(g, [20, 54], [80, 54], [88, 90], [66, 94], [62, 66], [38, 66], [34, 94], [12, 90]);
    outlined(g, fade(g, 42, [tone.base, tone.dark], 'y', 54));
    g.beginPath();
    g.moveTo(18, 58);
    g.bezierCurveTo(18, 14, 82, 14, 82, 58);
    g.closePath();
    outlined(g, metal(g, tone));
    rounded(g, 13, 52, 74, 11, 5);
    outlined(g, fade(g, 11, [GOLD_LIGHT, GOLD], 'y', 52), undefined, 4);
    polygon(g, [50, 2], [58, 16], [50, 30], [42, 16]);
    outlined(g, '#c2412f', undefined, 4);
  });

const armour = (tone: Tone): Draw =>
  hundred((g) => {
    polygon(
      g,
      [30, 10],
      [42, 20],
      [58, 20],
      [70, 10],
      [94, 26],
      [86, 48],
      [76, 44],
      [80, 92],
      [20, 92],
      [24, 44],
      [14, 48],
      [6, 26],
    );
    outlined(g, metal(g, tone));
    g.strokeStyle = '#00000055';
    g.lineWidth = 3;
    // Lower halves of circles, 12 apart and 10 down a row, fill x 26 to 74 and end at y 78, just
    // above the belt at 80.
    for (let row = 0; row < 4; row++) {
      for (let x = 0; x < 4; x++) {
        g.beginPath();
        g.arc(32 + x * 12, 42 + row * 10, 6, 0, Math.PI);
        g.stroke();
      }
    }
    rounded(g, 21, 80, 58, 9, 3);
    outlined(g, fade(g, 9, [GOLD_LIGHT, GOLD], 'y', 80), undefined, 3);
    disc(g, 50, 32, 7);
    outlined(g, GOLD_LIGHT, undefined, 3);
  });

const ring = (tone: Tone): Draw =>
  hundred((g) => {
    // From wide to narrow, so each colour leaves a rim of the one before. The band is gold for
    // every quality; the tone shows in the stone, which is drawn last over the top of the band.
    for (const [colour, width] of [
      ['#20120a', 19],
      [GOLD, 12],
      [GOLD_LIGHT, 4],
    ] as const) {
      g.beginPath();
      g.arc(50, 62, 27, 0, Math.PI * 2);
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.stroke();
    }
    polygon(g, [36, 8], [64, 8], [74, 24], [50, 46], [26, 24]);
    outlined(g, metal(g, tone));
  });

/**
 * The order is the numbering of the slots: slot 3 takes index 2, the armour. Numbers outside 1 to
 * 4 fall back to the ring.
 */
const SLOTS = [sword, helmet, armour, ring];

/** By the slot, from 1, and the quality. */
export const equipment = (slot: number, grade: number): Draw => (SLOTS[slot - 1] ?? ring)(quality(grade));
