// What lies over the world map: its buttons, the mark of the selected tile, borders and held ground.
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, fade, line, polygon, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { all, gate, oval, type Pictogram, put, rise, rod, shape, line as trace } from '../../pictures/pictograms';

const CAMPS = ['#e1c143', '#2a9fe0', '#e03a2a', '#3fbf52'];
const NIGHT: Tone = { light: '#4d5c60', base: '#26343a', dark: '#131c20' };

const pin = all(
  shape('gold', 'M50 94C30 66 20 54 20 36a30 30 0 0 1 60 0c0 18-10 30-30 58z'),
  shape('red', oval(50, 36, 11)),
);
const lens = all(
  rod('wood', 'M62 62L88 88', 12),
  shape('gold', oval(40, 40, 33)),
  shape('blue', oval(40, 40, 22)),
  trace('M26 38a15 15 0 0 1 13-13', '#ffffff', 5),
);

/** A round button with a thing on it, and perhaps a word across its foot. */
const medallion =
  (what: Pictogram, word = '', size = 1.3, lift = word ? 0.1 : 0): Draw =>
  (g, w, h) => {
    const inner = (pen: Pen, r: number) => {
      pen.translate((-r * size) / 2, (-r * size) / 2 - r * lift);
      pen.scale((r * size) / 100, (r * size) / 100);
      what(pen);
    };
    g.save();
    knob(NIGHT, inner)(g, w, w);
    g.restore();
    if (word) write(g, word, w / 2, h - 13, 20, { font: 'Song', fill: GOLD_LIGHT, edge: INK, edgeWidth: 5 });
  };

/**
 * A needle that turns around the disc with the city. Its picture is as large as the whole circle, so that the client
 * can turn it about its middle.
 */
const needle: Draw = (g, w) => {
  polygon(g, [w / 2, 2], [w / 2 + 14, 23], [w / 2, 18], [w / 2 - 14, 23]);
  g.strokeStyle = INK;
  g.lineWidth = 4;
  g.stroke();
  g.fillStyle = fade(g, 23, ['#fff2b0', '#f5a02a']);
  g.fill();
};

const diamond = (g: Pen, w: number, h: number, inset: number) =>
  polygon(g, [w / 2, inset], [w - 2 * inset, h / 2], [w / 2, h - inset], [2 * inset, h / 2]);

const selection: Draw = (g, w, h) => {
  diamond(g, w, h, 4);
  g.fillStyle = clear(GOLD_LIGHT, 0.16);
  g.fill();
  for (const [colour, width] of [
    [clear(INK, 0.45), 7],
    [GOLD_LIGHT, 3],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
};

const block =
  (colour: string): Draw =>
  (g, w, h) => {
    diamond(g, w, h, 1);
    g.fillStyle = clear(colour, 0.3);
    g.fill();
    g.strokeStyle = clear(colour, 0.6);
    g.lineWidth = 2;
    g.stroke();
  };

/** A border looks the same all along, since one picture is stretched over a whole side of an area. */
const border: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [clear(GOLD, 0), clear('#8a2a1a', 0.75), clear(GOLD, 0)], 'x');
  g.fillRect(0, 0, w, h);
  line(g, GOLD_LIGHT, 4, [w / 2, 0], [w / 2, h]);
};

export default {
  frames: {
    warMap: {
      warMap_movePointIcon: [52, 52, medallion(pin)],
      warMap_searchIcon: [72, 80, medallion(lens, '搜索')],
      city_buff_button: [72, 80, medallion(all(put(gate, 0, 0.9, -6, 2), put(rise, 0, 0.5, 32, -20)), '增益')],
      warMap_arrowMini: [60, 60, medallion(gate, '', 1, 0.32)],
      warMap_arrow: [96, 96, needle],
    },
    mapScene: {
      tile_select: [200, 100, selection],
      area_border: [18, 256, border],
      ground_block_1: [200, 100, block(CAMPS[1])],
      ground_block_2: [200, 100, block(CAMPS[2])],
      ground_block_3: [200, 100, block(CAMPS[3])],
    },
  },
} satisfies Pictures;
