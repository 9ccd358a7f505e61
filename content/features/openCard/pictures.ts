/*
 * Paints a game of turning cards: both sides of a card, the grand prize, a shelf and the table
 * they lie on. The two sides share one body and differ in colours, rim and emblem. The table's
 * picture has a strip added above and below, and its painter shifts the origin past the upper one
 * before placing anything on the table.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, goldRim, inkPaper, mirrored, notched, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { coffer } from '../../pictures/items/things';
import { all, dragon, lucky, type Pictogram, put, star } from '../../pictures/pictograms';
import { heavens, inBox, motes, shine, sunburst } from '../heroParty/splendour';

const FEAST: Tone = { light: '#d8582c', base: '#8c1c1c', dark: '#38080e' };
/**
 * Across, down from the table's top, and size. Just the left half is listed, as mirrored supplies
 * the other.
 */
const CLOUDS = [
  [40, 46, 40],
  [150, 30, 26],
  [52, 352, 40],
  [160, 366, 26],
] as const;
const TABLE = { x: 10, y: 120, w: 600, h: 398 };

/**
 * Lays three plates over each other instead of stroking lines: dark at an inset of 1, rim at 2 and
 * face at 6, which leaves a rim 4 wide.
 */
function card(g: Pen, w: number, h: number, colours: readonly string[], rim: string | CanvasGradient): void {
  rounded(g, 1, 1, w - 2, h - 2, 9);
  g.fillStyle = INK;
  g.fill();
  rounded(g, 2, 2, w - 4, h - 4, 8);
  g.fillStyle = rim;
  g.fill();
  rounded(g, 6, 6, w - 12, h - 12, 5);
  g.fillStyle = fade(g, h, colours);
  g.fill();
}

/**
 * On a card of 86 a margin of 21 leaves the emblem 44, a margin of 16 leaves it 54.
 */
const within = (g: Pen, what: Pictogram, w: number, h: number, margin: number) =>
  inBox(g, hundred(what), margin, margin, w - 2 * margin, h - 2 * margin);

const back: Draw = (g, w, h) => {
  card(g, w, h, ['#c8382a', '#8c1a1c', '#5c0c14'], goldRim(g, h));
  sunburst(g, w / 2, h / 2, w * 0.44, GOLD_LIGHT, 0.3);
  disc(g, w / 2, h / 2, w * 0.31);
  g.strokeStyle = clear(GOLD_LIGHT, 0.8);
  g.lineWidth = 1.5;
  g.stroke();
  within(g, dragon, w, h, 21);
  for (const [x, y] of [
    [14, 16],
    [w - 20, 16],
    [14, h - 13],
    [w - 20, h - 13],
  ])
    cloud(g, x - 2, y, 8, clear(GOLD, 0.8));
};

/** The front of a card. It is pale, so that the cards that can still be turned stand out. */
const face: Draw = (g, w, h) => {
  card(g, w, h, ['#6a5436', '#4a3822', '#33261a'], '#8a6c3c');
  // Set after the body, which stays solid while the emblem alone is thinned.
  g.globalAlpha = 0.55;
  within(g, lucky('福'), w, h, 16);
};

const grand: Draw = (g, w, h) => {
  shine(g, w / 2, h / 2, w / 2, '#ffd880', 0.9);
  sunburst(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 0.9);
  inBox(g, hundred(all(coffer('purple'), put(star, 0, 0.42, 0, 14))), 8, 8, w - 16, h - 16);
};

const MORE = 115;

/** Tall phones show all of it, others its middle. */
const feast: Draw = (g, w, h) => {
  // Renamed because w and h already stand for the whole picture.
  const { x, y, w: across, h: down } = TABLE;
  heavens(g, w, h, MORE + 60, FEAST);
  g.translate(0, MORE);
  motes(g, w, 130, 30);
  g.save();
  g.translate(x, y);
  inkPaper(g, across, down, { corner: 16, lit: true, rim: GOLD });
  notched(g, 10, 10, across - 20, down - 20, 16);
  g.fillStyle = fade(g, down, ['#1c4a3c', '#0e2c26']);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.5);
  g.lineWidth = 2;
  g.stroke();
  // Back to the shifted origin, so the ornament below has to add the table's y again: its middle
  // is at 120 + 199 = 319.
  g.restore();
  // An ornament that shows where few cards lie.
  disc(g, w / 2, y + down / 2, 168);
  g.strokeStyle = clear(GOLD, 0.3);
  g.lineWidth = 3;
  g.stroke();
  g.globalAlpha = 0.22;
  inBox(g, hundred(dragon), w / 2 - 150, y + down / 2 - 150, 300, 300);
  // Without this the clouds would be thinned to 0.22 as well.
  g.globalAlpha = 1;
  mirrored(g, w, () => {
    // This across is a cloud's place and hides the table's width of the same name.
    for (const [across, up, size] of CLOUDS) cloud(g, across, y + up, size, clear(GOLD, 0.3));
  });
};

/** Lies under the bar and its awards. */
const shelf: Draw = (g, w, h) => {
  rounded(g, 2, 2, w - 4, h - 4, 12);
  g.fillStyle = fade(g, h, [clear('#2a0810', 0.85), clear('#14060a', 0.85)]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
};

export default {
  frames: {
    openCard: { back: [86, 86, back], face: [86, 86, face], grand: [92, 92, grand], shelf: [600, 110, shelf] },
  },
  addresses: [[/activity\/openCardBg$/, () => [620, 626 + 2 * MORE, feast]]],
} satisfies Pictures;
