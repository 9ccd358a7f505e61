/*
 * Paints the evening of wishes and the button that adds something. Sky, fireworks, hills, small
 * lanterns, the great lantern and the tray are laid over each other in that order. HORIZON ties
 * together where the sky's colours end, where the hills stand and where the dusk sets in, so these
 * move as one.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, fade, fret, goldRim, hills, inkPaper, notched, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knot, skyLantern } from '../../pictures/items/things';
import { fireworks } from '../../pictures/pictograms';
import { dusk, gilded, inBox, motes, shine, sunburst } from '../heroParty/splendour';
import { thing } from '../sweep/vista';

const SKY = ['#120a2c', '#3c1444', '#8c2c3c', '#e07838'] as const;
const HORIZON = 440;
/** Where the awards lie, and below them knots and button. */
const TRAY = { x: 12, y: 462, w: 596, h: 262 };
const SMALL_LANTERNS = 26;

const add: Draw = (g, w, h) => {
  rounded(g, 2, 2, w - 4, h - 4, 10);
  g.fillStyle = fade(g, h, ['#7c2420', '#3c0c14']);
  g.fill();
  g.strokeStyle = clear(GOLD_LIGHT, 0.7);
  g.lineWidth = 2;
  g.stroke();
  g.fillStyle = GOLD_LIGHT;
  // Two bars of 36 by 7 that cross in the middle of the button.
  g.fillRect(w / 2 - 18, h / 2 - 3.5, 36, 7);
  g.fillRect(w / 2 - 3.5, h / 2 - 18, 7, 36);
};

function lanternAt(g: Pen, x: number, y: number, size: number): void {
  shine(g, x, y, size * 0.95, '#ffb458', 0.7);
  inBox(g, thing(skyLantern), x - size / 2, y - size / 2, size, size);
}

const evening: Draw = (g, w, h) => {
  const roll = dice('new-year-wish');
  g.fillStyle = fade(g, HORIZON, SKY);
  g.fillRect(0, 0, w, h);
  motes(g, w, 300, 60);
  for (const [x, y, size] of [
    [78, 50, 116],
    [426, 44, 116],
  ]) {
    shine(g, x + size / 2, y + size / 2, size, '#ffd880', 0.35);
    inBox(g, thing(fireworks), x, y, size, size);
  }
  hills(g, w, HORIZON, 90, '#4c1830', 'wish-far');
  hills(g, w, HORIZON + 20, 50, '#280c1e', 'wish-near');
  // The farther up, the farther away.
  for (let i = 0; i < SMALL_LANTERNS; i++) {
    // Runs from 60 to about 387, and the size grows with it from about 19 to 47. Going downwards
    // paints the near, larger lanterns over the far ones.
    const y = 60 + (i / SMALL_LANTERNS) * 340;
    lanternAt(g, roll() * w, y, 14 + (y / 400) * 34);
  }
  sunburst(g, w / 2, 250, 250, GOLD_LIGHT, 0.55);
  shine(g, w / 2, 250, 220, '#ffc060', 0.9);
  inBox(g, thing(skyLantern), w / 2 - 150, 90, 300, 300);
  gilded(g, '愿', w / 2, 214, 104);
  // The knots follow the great lantern, whose box ends at 390, so that they hang in front of it.
  for (const x of [w / 2 - 34, w / 2 + 34]) inBox(g, thing(knot), x - 24, 350, 48, 72);
  dusk(g, w, HORIZON - 30, HORIZON + 30, h, '#1c0812');
  g.save();
  // Places count from the tray's corner until the restore, which is why only its width and height
  // appear below.
  g.translate(TRAY.x, TRAY.y);
  inkPaper(g, TRAY.w, TRAY.h, { corner: 16, lit: true, rim: GOLD });
  notched(g, 8, 8, TRAY.w - 16, TRAY.h - 16, 14);
  g.fillStyle = fade(g, TRAY.h, [clear('#7c1c20', 0.75), clear('#2c0810', 0.85)]);
  g.fill();
  g.strokeStyle = goldRim(g, TRAY.h);
  g.lineWidth = 1.5;
  g.stroke();
  fret(g, 24, TRAY.h - 18, TRAY.w - 48, 8, clear(GOLD, 0.4));
  g.restore();
};

export default {
  frames: { newYearWish: { wish_add: [96, 96, add] } },
  addresses: [[/activity\/operateBg\/newYearWish$/, () => [620, 846, evening]]],
} satisfies Pictures;
