// The long paintings at the head of the campaign's windows: dark on the left, where the words stand.
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { clear, fade, glow, hills } from '../../brush/shapes';
import { hundred } from '../../pictures/goods';
import type { Pictogram } from '../../pictures/pictograms';

/**
 * From top to bottom. The first colour also paints the near hills and the second the far ones, so
 * a sky needs at least two.
 */
export const DUSK = ['#3a1a1c', '#8c3a26', '#e09a50'] as const;
export const NIGHT = ['#101a2c', '#28405a', '#6f8a8c'] as const;

/** Something that stands in a painting, by the middle of its foot. */
export type Prop = readonly [draw: Draw, x: number, foot: number, size: number];

export const thing = (pictogram: Pictogram): Draw => hundred(pictogram);

/**
 * Turns the middle of the foot into the top left corner: x 435, foot 252 and size 100 start at
 * 385, 152. Restoring keeps one prop's shift from adding to the next.
 */
function stand(g: Pen, [draw, x, foot, size]: Prop): void {
  g.save();
  g.translate(x - size / 2, foot - size);
  draw(g, size, size);
  g.restore();
}

/**
 * Returns the size with a painter that works from back to front.
 */
export const vista = (w: number, h: number, sky: readonly string[], seed: string, props: readonly Prop[]): Made => [
  w,
  h,
  (g) => {
    g.fillStyle = fade(g, h * 0.75, sky);
    g.fillRect(0, 0, w, h);
    g.fillStyle = glow(g, w * 0.76, h * 0.45, h * 0.9, ['#fff0c0cc', '#ffd88a44', '#ffd88a00']);
    g.fillRect(0, 0, w, h);
    // Far hills go before the near ones, which overlap them.
    hills(g, w, h * 0.78, h * 0.45, sky[1], `${seed} far`, 7);
    hills(g, w, h * 0.92, h * 0.34, sky[0], `${seed} near`, 5);
    g.fillStyle = fade(g, h * 0.36, ['#1a100c00', '#1a100ce0', '#1a100c'], 'y', h * 0.64);
    g.fillRect(0, 0, w, h);
    // The shade for the words fades out at 60% of the width. It lies under the props, so they keep
    // their full colours.
    g.fillStyle = fade(g, w * 0.6, [clear('#140c0a', 0.7), clear('#140c0a', 0)], 'x');
    g.fillRect(0, 0, w, h);
    for (const prop of props) stand(g, prop);
    // Drawn last, so that a prop reaching over the edge does not cover the frame.
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    g.strokeRect(1, 1, w - 2, h - 2);
  },
];
