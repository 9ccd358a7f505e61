// The windows about a tile.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, fade, glow, hills, mirrored, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { currency, heap } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import { all, box, line, type Paint, put, shape } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

/**
 * Each list is spread evenly over the height, from the top of the picture to its foot, with the
 * warm light in the middle.
 */
const MEADOW = ['#24404a', '#6d8a80', '#d8c48c', '#6c7a40', '#33401f'];
const WASTE = ['#2c1618', '#8c3a26', '#e09a50', '#6a4c2c', '#2e2014'];

/** Open country on the left, where the thing stands, and dark on the right for the words. */
const country =
  (tones: readonly string[], far: string, near: string): Draw =>
  (g, w, h) => {
    // The outline serves as a clip, so that hills and washes stay within the notched corners.
    notched(g, 1, 1, w - 2, h - 2, 10);
    g.save();
    g.clip();
    g.fillStyle = fade(g, h, tones);
    g.fillRect(0, 0, w, h);
    hills(g, w, h * 0.56, h * 0.4, far, 'far country', 7);
    hills(g, w, h * 0.62, h * 0.2, near, 'near country', 5);
    // The shade begins at 32 percent of the width and is full at 52 percent: from about 175 to 284
    // in a picture of 546. Beyond its ends a gradient keeps its last colour, so the right side
    // stays dark.
    g.fillStyle = fade(g, w * 0.2, [clear('#140e0a', 0), clear('#140e0a', 0.8)], 'x', w * 0.32);
    g.fillRect(0, 0, w, h);
    g.restore();
    // The path is laid again because the hills may have replaced it, and only after the clip is
    // lifted, which would cut off the outer half of the line.
    notched(g, 1, 1, w - 2, h - 2, 10);
    g.strokeStyle = '#8a6a3c';
    g.lineWidth = 2;
    g.stroke();
  };

/**
 * The place in the list gives the number in the name, from 1 to 6, one for each level of treasure
 * box in TOP_LEVELS.
 */
const BOXES: readonly (readonly [name: string, paint: Paint])[] = [
  ['木宝箱', 'wood'],
  ['铜宝箱', 'bronze'],
  ['银宝箱', 'steel'],
  ['金宝箱', 'gold'],
  ['玉宝箱', 'jade'],
  ['龙纹宝箱', 'red'],
];
const COPPER = 4;

const openBox =
  (paint: Paint): Draw =>
  (g, w, h) => {
    // The glow is clear by the time it reaches the sides, half the width from the centre, so the
    // filled square shows no edge.
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, [clear(GOLD_LIGHT, 0.95), clear(GOLD, 0.45), clear(GOLD, 0)]);
    g.fillRect(0, 0, w, h);
    // Listed from back to front: lid, dark inside, coins, front, bands and lock. The front has to
    // follow the coins, or they would lie before the box instead of rising out of it.
    const open = all(
      shape(paint, 'M18 52L12 22Q50 4 88 22L82 52z'),
      shape('ink', 'M24 50L20 27Q50 14 80 27L76 50z'),
      put(heap(currency(COPPER)), 0, 0.6, 0, -8),
      shape(paint, box(14, 54, 72, 34)),
      line('M16 63h68M28 56v31M72 56v31', '#f5c03a', 3),
      shape('gold', 'M43 56h14v13l-7 6l-7-6z'),
    );
    thing(put(open, 0, 0.76))(g, w, h);
  };

/**
 * Applies one maker to every box, so titles and open boxes are numbered alike.
 */
const ofBoxes = (name: string, make: (box: (typeof BOXES)[number]) => Made) =>
  Object.fromEntries(BOXES.map((kind, at) => [`${name}${at + 1}`, make(kind)]));

export default {
  frames: {
    mapPanel: {
      mapPanel_scenery: [546, 194, country(MEADOW, '#476a66', '#3d5436')],
      mapPanel_lair: [546, 260, country(WASTE, '#6a2c22', '#3e2418')],
      mapPanel_heading: [530, 18, (g, w, h) => mirrored(g, w, () => panel.flourish(g, w / 2 - 92, h))],
      mapPanel_firstKill: [76, 76, mark.seal('首杀')],
      mapPanel_starOn: [46, 46, mark.star(mark.GOLD_STAR)],
      mapPanel_starOff: [46, 46, mark.star(mark.DARK_STAR, GOLD)],
    },
    mapTreasureBox: {
      ...ofBoxes('mapTreasureBoxTitle', ([name]) => [300, 60, mark.title(name)]),
      ...ofBoxes('mapTreasureBoxOpen', ([, paint]) => [290, 290, openBox(paint)]),
    },
  },
} satisfies Pictures;
