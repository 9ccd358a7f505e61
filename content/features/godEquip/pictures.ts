// God equipment lies on pedestals under the night sky that it fell from.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, quality, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, hills, line, mirrored, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import * as thing from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as icon from '../../pictures/pictograms';
import { ESSENCE, HEAVEN_FIRE, PIECES, STAR_IRON } from './suits';

/**
 * One full turn in radians, the end angle that closes an ellipse.
 */
const TURN = Math.PI * 2;
/**
 * Ordered by slot number, so slot 1 finds the bracer at index 0. SLOTS in suits.ts must keep the
 * same order, or names and pictures part ways.
 */
const THINGS = [thing.bracer, thing.necklace, thing.earrings, thing.bangle];
/**
 * Ordered by suit id: suit 3 takes index 2 and gets red gems.
 */
const GEMS = ['blue', 'jade', 'red'] as const;

/** Draws a piece smaller than its cell, since the cell has a mark or a text in each corner. */
const amidMarks = (what: icon.Pictogram) => icon.put(what, 0, 0.62, -8, 1);

/**
 * Fills a disc whose glow fades to full transparency at the rim, so no edge shows against the sky.
 */
function light(g: Pen, x: number, y: number, r: number, alpha: number): void {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, [clear(GOLD_LIGHT, alpha), clear(GOLD_LIGHT, 0)]);
  g.fill();
}

const sky: Draw = (g, w, h) => {
  const roll = dice('fallen stars');
  g.fillStyle = fade(g, h, ['#121630', '#2c2650', '#4c2c44']);
  g.fillRect(0, 0, w, h);
  // The number of stars follows the area: 570 by 246 gives 140220 / 1400, a little over 100, and
  // so 101 stars.
  for (let i = 0; i < (w * h) / 1400; i++) {
    disc(g, roll() * w, roll() * h, 0.5 + roll());
    g.fillStyle = clear(GOLD_LIGHT, 0.2 + roll() * 0.6);
    g.fill();
  }
  // The trail ends at the very point where the next line sets its light. Both are measured from
  // the right edge and must move together.
  line(g, '#fbeab860', 2, [w - 30, 14], [w - 96, 50]);
  light(g, w - 96, 50, 12, 1);
  hills(g, w, h, 70, '#1c142690', 'under the stars', 5);
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 3;
  // The inset of 1.5 is half the line width, which keeps the whole border inside the picture.
  g.strokeRect(1.5, 1.5, w - 3, h - 3);
};

/**
 * With left 88 and pitch 144 on a width of 608, x takes 88, 232, 376 and 520, one pedestal for
 * each slot; 664 is past the edge and ends the loop.
 */
const pedestals =
  (left: number, pitch: number, y: number): Draw =>
  (g, w, h) => {
    sky(g, w, h);
    for (let x = left; x < w; x += pitch) {
      // Painted before the stone, so that the pedestal covers the lower part of the light.
      light(g, x, y - 50, 84, 0.3);
      // The dark ellipse comes first and 10 lower; the bright one then covers most of it, and what
      // remains looks like the pedestal's thickness.
      for (const [drop, fill] of [
        [10, '#3a1410'],
        [0, '#8c2a1c'],
      ] as const) {
        g.beginPath();
        g.ellipse(x, y + drop, 58, 11, 0, 0, TURN);
        g.fillStyle = fill;
        g.fill();
        g.strokeStyle = GOLD;
        g.lineWidth = 2;
        g.stroke();
      }
    }
  };

const anvilCard: Draw = (g, w, h) => {
  panel.card()(g, w, h);
  // Both stops share one red and differ in alpha alone, so the strip fades out to the right
  // without changing hue.
  g.fillStyle = fade(g, w, ['#7a1c14c0', '#7a1c1400'], 'x');
  g.fillRect(10, 6, w - 20, 38);
  line(g, GOLD_DARK, 1.5, [10, 45], [w - 10, 45]);
};

const fullBar: Draw = (g, w, h) => {
  // The radius is half the inner height, which makes the ends half circles: a height of 30 leaves
  // 28 inside and a radius of 14.
  rounded(g, 1, 1, w - 2, h - 2, h / 2 - 1);
  g.fillStyle = fade(g, h, ['#ff9a5c', '#c8381c', '#7a1408']);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
};

const glory: Draw = (g, w, h) => {
  sky(g, w, h);
  light(g, w / 2, 300, 420, 0.45);
  mirrored(g, w, () => {
    for (const y of [170, 380, 590]) cloud(g, 30, y, 30, '#fbeab870');
  });
  // The two frets share their margins of 40 and lie above and below the writing at 780.
  fret(g, 40, 712, w - 80, 14, GOLD_DARK);
  write(g, '神装大成', w / 2, 780, 60);
  fret(g, 40, 836, w - 80, 14, GOLD_DARK);
};

const banner =
  (colour: number): Draw =>
  (g, w, h) => {
    const { base } = quality(colour);
    // Fades to nothing at the foot, so whatever lies behind the banner shows through there.
    g.fillStyle = fade(g, h, [clear(base, 0.3), clear(base, 0)]);
    g.fillRect(0, 0, w, h);
    cloud(g, w - 130, 96, 24, '#fbeab830');
  };

/**
 * Each picture is a width, a height and what draws it. In an address, the captured digits arrive
 * as text after the whole match, so tipBanner/5 hands '5' to Number before `banner` looks up its
 * quality.
 */
export default {
  frames: {
    godEquip: {
      altar: [608, 210, pedestals(88, 144, 170)],
      wearItemBg: [552, 145, panel.card({ lit: true, rim: GOLD })],
      option: [176, 52, panel.card({ lit: true, rim: GOLD })],
      fullBar: [220, 30, fullBar],
      new: [44, 26, mark.badge('新', TONES.red)],
    },
  },
  addresses: [
    [/\/godEquip\/godWearBg$/, () => [570, 246, sky]],
    [/\/godEquip\/rebuild_bg_1$/, () => [552, 244, anvilCard]],
    [/\/godEquip\/upgrade_star_max$/, () => [560, 910, glory]],
    [/\/equip\/tipBanner\/(\d+)$/, ([, colour]) => [438, 130, banner(Number(colour))]],
    ...itemIcons({
      ...Object.fromEntries(PIECES.map(({ tid, suit, slot }) => [tid, amidMarks(THINGS[slot - 1](GEMS[suit.id - 1]))])),
      [ESSENCE]: thing.crystal('purple'),
      [STAR_IRON]: thing.bars('iron'),
      [HEAVEN_FIRE]: thing.spirit(icon.star, 'orange'),
    }),
  ],
} satisfies Pictures;
