/*
 * Paints three cards for meals and a bright outline of the same size, 200 by 600. `card` builds a
 * scene from back to front, sky, sun, hills, table and dish, in the upper part of the paper, and
 * then writes the name. The first colour of the sky also serves for the hills and the edge of the
 * letters, which ties them to the hour.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, disc, fade, glow, hills, inkPaper, notched, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { basket, wine } from '../../pictures/items/things';
import { all, bowl, dumpling, type Pictogram, put } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

/** A dish before the sky of its hour; `sun` is where the sun or the moon stands. */
const card = (name: string, sky: readonly string[], sun: readonly [x: number, y: number], dish: Pictogram): Made => [
  200,
  600,
  (g, w, h) => {
    inkPaper(g, w, h);
    // The clip ends the scene at 276 and keeps it 6 inside the paper's edges, though sky and table
    // are filled across the full width. It lasts until the restore.
    g.save();
    g.beginPath();
    g.rect(6, 6, w - 12, 270);
    g.clip();
    g.fillStyle = fade(g, 230, sky);
    g.fillRect(0, 0, w, 280);
    g.fillStyle = glow(g, ...sun, 30, ['#fffbe8', '#ffe8a8']);
    disc(g, ...sun, 24);
    g.fill();
    hills(g, w, 250, 110, sky[0], name);
    // The table starts at 222 and covers the foot of the hills.
    g.fillStyle = fade(g, 56, ['#8a5428', '#3a1e0e'], 'y', 222);
    g.fillRect(0, 222, w, 56);
    thingAt(g, dish, w / 2, 194, 150);
    g.restore();
    write(g, name, w / 2, 46, 46, { edge: sky[0] });
  },
];

const now: Draw = (g, w, h) => {
  // The wide faint stroke lies under the narrow full one, so the line seems to glow.
  for (const [width, alpha] of [
    [10, 0.25],
    [3, 1],
  ]) {
    notched(g, 3, 3, w - 6, h - 6, 6);
    g.lineWidth = width;
    g.strokeStyle = clear(GOLD_LIGHT, alpha);
    g.stroke();
  }
};

export default {
  frames: {
    meals: {
      meals_card_1: card('早膳', ['#4a2c4c', '#d8808a', '#ffe0a8'], [40, 132], basket(dumpling)),
      meals_card_2: card('午膳', ['#1c4c60', '#4aa0c0', '#e8f0d0'], [156, 100], bowl),
      meals_card_3: card(
        '晚膳',
        ['#0c1230', '#2c3c78', '#b07870'],
        [44, 104],
        all(put(wine('red'), 0, 0.8, 18, -8), put(bowl, 0, 0.6, -22, 20)),
      ),
      meals_now: [200, 600, now],
    },
  },
} satisfies Pictures;
