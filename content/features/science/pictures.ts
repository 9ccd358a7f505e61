/*
 * Paints the science window: its background, buttons, banner and the icon of each science. An
 * icon's address carries the science's id, from which the emblem is looked up by the whole number
 * and the ground by its first digit, and medallion joins the two. Both lookups have a fallback, so
 * an id that isn't listed still gets a picture.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, INK, TONES, type Tone } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { clear, cloud, disc, fade, hills, lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import * as thing from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as icon from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { medallion } from './medallion';

const ZHUGE_LIANG = 2004;
/**
 * The names take the currencies by position: 4, 7, 8, 9.
 */
const [COPPER, WOOD, FOOD, STONE] = [4, 7, 8, 9].map(thing.currency);

const EMBLEMS: Readonly<Record<string, icon.Pictogram>> = {
  101: FOOD,
  102: WOOD,
  103: thing.slips,
  104: STONE,
  105: COPPER,
  201: icon.sword,
  202: icon.helmet,
  203: icon.tally('兵'),
  204: thing.horse('orange'),
  205: thing.halberd,
  206: icon.all(icon.put(icon.book('略'), -10, 0.8, -12, 0), icon.put(icon.blade, 25, 0.9, 22, 0)),
  301: icon.banner('募'),
  302: icon.drum,
  303: icon.gate,
  304: icon.formation,
  305: icon.scroll('韬'),
};
/** By the first digit of an id, which is its category. */
const GROUNDS: Readonly<Record<string, Tone>> = {
  1: TONES.jade,
  2: { light: '#5c9ac8', base: '#28527c', dark: '#12263e' },
  3: TONES.red,
};

/** Shelves of rolled books, seen from their ends. */
function shelves(g: Pen, w: number, h: number): void {
  const roll = dice('shelves');
  for (let y = 0; y < h; y += 62) {
    for (let x = 0; x < w; x += 104) {
      g.fillStyle = '#1c1008';
      g.fillRect(x + 5, y + 5, 96, 55);
      // The dice are rolled again at each check, not once for the pile. The first row is certain,
      // a second comes with a chance of 2/3 and a third with 2/3 * 1/3 = 2/9; there is never a
      // fourth.
      for (let row = 0; row < 1 + Math.floor(roll() * 3); row++) {
        for (let i = 0; i < 5 - row; i++) {
          // Each higher row has one roll fewer and starts 9 further right, half the spacing of 18,
          // so its rolls rest in the hollows of the row below.
          disc(g, x + 17 + row * 9 + i * 18, y + 51 - row * 15, 8);
          g.fillStyle = ['#c8a868', '#a8844c', '#dcc490'][Math.floor(roll() * 3)];
          g.fill();
          disc(g, x + 17 + row * 9 + i * 18, y + 51 - row * 15, 2.5);
          g.fillStyle = '#5a3414';
          g.fill();
        }
      }
    }
  }
}

/** The master before a moon window. The left is dim, for what is written there. */
const study: Draw = (g, w, h) => {
  g.fillStyle = '#5c3a1c';
  g.fillRect(0, 0, w, h);
  shelves(g, w, h);
  // The dimming comes after the shelves but before the window, so that the window and the master
  // stay bright.
  g.fillStyle = fade(g, w, [clear(INK, 0.88), clear(INK, 0.75), clear(INK, 0.15)], 'x');
  g.fillRect(0, 0, w, h);
  g.save();
  disc(g, 490, 104, 112);
  g.strokeStyle = '#8a5a2c';
  g.lineWidth = 16;
  g.stroke();
  // Clips to the circle just stroked. The landscape then covers the inner 8 pixels of the frame
  // and leaves the outer 8. Without the restore below, the master and the desk would be cut to the
  // circle too.
  g.clip();
  g.fillStyle = fade(g, h, ['#8fb8b4', '#f0e0b0']);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.8, h * 0.55, '#6c9488', 'study far', 7);
  hills(g, w, h, h * 0.45, '#3c6458', 'study near', 5);
  g.restore();
  drawAt(g, halfFigure(personOf(ZHUGE_LIANG)), 392, -6, 200, 216);
  drawAt(g, hundred(thing.slips), 346, 128, 72);
  // The desk's edge comes last, over the lower end of the figure, which reaches y = 210 in a
  // picture 200 high.
  g.fillStyle = fade(g, 10, ['#9a6434', '#3c2210'], 'y', h - 10);
  g.fillRect(0, h - 10, w, 10);
};

const toggle =
  (ticked: boolean): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, TONES.ink);
    drawAt(g, mark.box, 14, 10, 28);
    if (ticked) drawAt(g, mark.tick(), 14, 8, 32, 28);
    write(g, '显示全部', 104, h / 2, 22, { font: 'Song' });
  };

const band: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [INK, '#3a2214', '#3a2214', INK], 'x');
  g.fillRect(0, 0, w, h);
  cloud(g, 56, h - 56, 44, clear(GOLD, 0.25));
  cloud(g, w - 70, 70, 44, clear(GOLD, 0.25));
  for (const y of [0, h - 8]) drawAt(g, panel.line(), 0, y, w, 8);
};

const success: Draw = (g, w, h) => {
  panel.strip('#9a241a', GOLD)(g, w, h);
  // Leaves 14% free above and below: at a height of 80 the title runs from 11.2 to 68.8.
  drawAt(g, mark.title('研究完成'), 0, h * 0.14, w, h * 0.72);
};

/**
 * In the icon's pattern the outer group is the id and the inner one its first digit. So 204 gives
 * the horse on blue, 306 would give the slips on red, and 401 the slips on ink.
 */
export default {
  frames: {
    skin_science: {
      skin_science_1: [168, 48, toggle(false)],
      skin_science_2: [168, 48, toggle(true)],
      skin_science_full: [128, 76, mark.seal('已满级')],
      skin_science_queue: [44, 44, hundred(icon.hourglass)],
      skin_science_band: [640, 256, band],
      skin_science_title1: [460, 80, success],
    },
  },
  addresses: [
    [/\/scienceBg$/, () => [626, 200, study]],
    [
      /\/scienceIcon\/((\d)\d+)$/,
      ([, id, type]) => [128, 128, medallion(EMBLEMS[id] ?? thing.slips, GROUNDS[type] ?? TONES.ink)],
    ],
  ],
} satisfies Pictures;
