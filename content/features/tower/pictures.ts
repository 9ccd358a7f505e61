/*
 * Paints the tower in pieces that stack. The spire and the storeys share one width and centre
 * line, so they line up when placed above one another, and both are roofed by the same tiled
 * eaves. A picture is a function given a pen and a size. The table at the end ties it to a frame
 * name or to a pattern for its address, and for the middle storeys the pattern also decides
 * whether they are lit.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, hills, inkPaper, lacquer, line, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { seal } from '../../pictures/marks';
import { ingots, lantern } from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { NIGHT, thing } from '../sweep/vista';

const WIDTH = 624;
const MIDDLE = WIDTH / 2;
const HALF = 168;
const OUTLINE = '#120c0a';

/** Glazed tiles between two heights, with corners that turn up. */
function eaves(g: Pen, top: number, bottom: number, topHalf: number, half: number): void {
  const height = bottom - top;
  g.beginPath();
  g.moveTo(MIDDLE - half, bottom - 22);
  g.quadraticCurveTo(MIDDLE - (half + topHalf) / 2, bottom - height * 0.25, MIDDLE - topHalf, top);
  g.lineTo(MIDDLE + topHalf, top);
  g.quadraticCurveTo(MIDDLE + (half + topHalf) / 2, bottom - height * 0.25, MIDDLE + half, bottom - 22);
  g.quadraticCurveTo(MIDDLE + half - 24, bottom, MIDDLE + half - 70, bottom);
  g.lineTo(MIDDLE - half + 70, bottom);
  g.quadraticCurveTo(MIDDLE - half + 24, bottom, MIDDLE - half, bottom - 22);
  g.fillStyle = fade(g, height, ['#16302f', '#3a6b66', '#5f948a'], 'y', top);
  g.fill();
  // The clip keeps the ribs and the gold edge, which is drawn across the full width, inside the
  // roof outline. Without the restore, whatever is drawn next would be cut to the roof too.
  g.save();
  g.clip();
  for (let rib = -16; rib <= 16; rib++) {
    // The ribs fan out from the narrow top to the wide eave. The outermost one aims at 16/15 of
    // the half width, past the corner, and the clip trims it.
    line(g, '#0d2020a0', 2, [MIDDLE + (rib * topHalf) / 16, top], [MIDDLE + (rib * half) / 15, bottom]);
  }
  line(g, GOLD, 5, [0, bottom - 1], [WIDTH, bottom - 1]);
  g.restore();
}

/**
 * Draws one lantern on the left and lets mirrored repeat it on the right. The glow goes first so
 * that the lantern hangs in front of it.
 */
function hangLanterns(g: Pen, y: number): void {
  mirrored(g, WIDTH, () => {
    g.fillStyle = glow(g, 112, y + 26, 46, ['#ffb04a88', '#ffb04a00']);
    g.fillRect(60, y - 24, 104, 104);
    g.save();
    g.translate(90, y);
    thing(lantern(''))(g, 44, 44);
    g.restore();
  });
}

/**
 * Gives the picture of one floor, painted from back to front: wall, windows and pillars, door,
 * then steps or a railing. The eaves come last because they cover the upper edge of the wall and
 * the tops of the lanterns.
 */
const storey =
  (isLit: boolean, isGround = false): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h, isLit ? ['#5a1a10', '#b4452a'] : ['#2c100c', '#6a2418']);
    g.fillRect(MIDDLE - HALF, 0, 2 * HALF, h);
    mirrored(g, w, () => {
      const [left, top, width, height] = [MIDDLE - 146, 76, 60, 62];
      g.fillStyle = isLit ? glow(g, left + 30, top + 34, 50, ['#fff3c0', '#f2a63c']) : '#6a4c28';
      g.fillRect(left, top, width, height);
      // Five bars each way cut the 60 by 62 window into sixteen panes: 4 * 15 = 60 and 4 * 15.5 =
      // 62.
      for (let bar = 0; bar <= 4; bar++) {
        line(g, '#2a120a', 2, [left + bar * 15, top], [left + bar * 15, top + height]);
        line(g, '#2a120a', 2, [left, top + bar * 15.5], [left + width, top + bar * 15.5]);
      }
      for (const x of [MIDDLE - HALF - 6, MIDDLE - 78]) {
        g.fillStyle = fade(g, 14, ['#c8452e', '#7a1a12'], 'x', x);
        g.fillRect(x, 40, 14, h);
      }
    });
    g.beginPath();
    g.roundRect(MIDDLE - 52, 80, 104, h, [40, 40, 0, 0]);
    g.fillStyle = isLit ? glow(g, MIDDLE, 150, 90, ['#fff6d0', '#e88a2a']) : '#1a0d0a';
    g.fill();
    if (isGround) {
      g.fillStyle = fade(g, 20, ['#a59d8c', '#4f4a42'], 'y', h - 20);
      // Each lower step is 35 wider on either side. They start at 70, 35 and 0, so the last spans
      // the full width.
      for (let step = 0; step < 3; step++) g.fillRect(70 - step * 35, h - 20 + step * 7, w - 140 + step * 70, 6);
    } else {
      for (let x = MIDDLE - HALF - 18; x <= MIDDLE + HALF + 18; x += 15.5) line(g, '#3a140c', 3, [x, h - 20], [x, h]);
      for (const y of [h - 20, h - 2]) line(g, '#c98a3c', 4, [MIDDLE - HALF - 22, y], [MIDDLE + HALF + 22, y]);
    }
    // A shadow that fades out from 56 to 82 lies over wall, windows and door, so the roof seems to
    // stand out from them.
    g.fillStyle = fade(g, 26, [clear(OUTLINE, 0.7), clear(OUTLINE, 0)], 'y', 56);
    g.fillRect(MIDDLE - HALF - 6, 56, 2 * HALF + 12, 26);
    if (isLit) hangLanterns(g, 52);
    eaves(g, 0, 58, HALF, 244);
  };

const spire: Draw = (g, _w, h) => {
  // A half width of only 12 at the top turns the shared eaves into a pointed roof, and the rod
  // above overlaps its tip by 4.
  eaves(g, 74, h, 12, 226);
  line(g, GOLD, 5, [MIDDLE, 10], [MIDDLE, 78]);
  for (const [y, r] of [
    [70, 17],
    [46, 12],
    [28, 8],
  ]) {
    disc(g, MIDDLE, y, r);
    g.fillStyle = glow(g, MIDDLE - r / 3, y - r / 3, r * 1.4, [GOLD_LIGHT, TONES.gold.base, TONES.gold.dark]);
    g.fill();
  }
};

const sky: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#080e1e', '#16264a', '#3a4c6c', '#8a7a78']);
  g.fillRect(0, 0, w, h);
  const roll = dice('tower stars');
  for (let star = 0; star < 140; star++) {
    // The power pushes the stars upwards: a roll of 0.5 becomes about 0.33 and lands near a
    // quarter of the height instead of three eighths.
    disc(g, roll() * w, roll() ** 1.6 * h * 0.75, 0.5 + roll() * 1.1);
    g.fillStyle = clear('#fff6d8', 0.3 + roll() * 0.6);
    g.fill();
  }
  for (const [x, y, size] of [
    [10, 330, 40],
    [500, 470, 34],
    [-10, 610, 46],
  ]) {
    cloud(g, x, y, size, '#c8d4f030');
  }
  hills(g, w, h * 0.92, h * 0.24, '#2c3a56', 'tower far', 6);
  hills(g, w, h, h * 0.16, '#141c2e', 'tower near', 5);
};

const moon: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#fff4d0aa', '#cfe0ff33', '#cfe0ff00']);
  g.fillRect(0, 0, w, h);
  disc(g, w / 2, h / 2, w * 0.2);
  g.fillStyle = glow(g, w * 0.45, h * 0.45, w * 0.3, ['#fffdf0', '#f0e0b0']);
  g.fill();
};

/**
 * The middle floor's optional suffix picks its light. An address ending in _2 fills the captured
 * group and gives the lit storey with lanterns; without it the group is undefined and the storey
 * stays dark.
 */
export default {
  frames: {
    tower: {
      tower_board: [262, 150, (g, w, h) => inkPaper(g, w, h)],
      tower_foot: [624, 90, (g, w, h) => inkPaper(g, w, h, { corner: 0 })],
      tower_plaque: [128, 40, (g, w, h) => lacquer(g, w, h, TONES.ink)],
      tower_passed: [104, 56, seal('已通关', '#8fe06a')],
    },
  },
  addresses: [
    [/adventure\/towerBg$/, () => [WIDTH, 972, sky]],
    [/adventure\/moonLight$/, () => [260, 260, moon]],
    [/towerPanel\/top_floor$/, () => [WIDTH, 180, spire]],
    [/towerPanel\/bottom_floor$/, () => [WIDTH, 170, storey(true, true)]],
    [/towerPanel\/middle_floor(_2)?$/, ([, lit]) => [WIDTH, 170, storey(!!lit)]],
    [
      /adventure\/towerBanner$/,
      () =>
        headed(
          [564, 170],
          NIGHT,
          ['更上一层楼', '每登五层，另有厚赏'],
          [
            [keeper(2010), 480, 170, 168],
            [thing(coffer('purple')), 370, 164, 84],
            [thing(ingots), 312, 166, 56],
          ],
        ),
    ],
  ],
} satisfies Pictures;
