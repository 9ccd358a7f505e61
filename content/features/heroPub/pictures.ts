/*
 * Paints the tavern pictures: the taproom scene, its counter panel, an owned mark and two
 * lacquered buttons, each listed with width, height and painter. The scene is laid from back to
 * front, so each step covers the ones before it. Pictograms and the hostess paint from the origin,
 * so the canvas is moved to their place first and restored afterwards.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, INK, TONES } from '../../brush/colours';
import { clear, fade, glow, inkPaper, lacquer, line, notched, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { all, box, lantern, type Pictogram, shape, sign } from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';

const DA_QIAO = 3009;

const jar = all(
  shape('wood', 'M36 16h28v10C98 36 92 80 70 98H30C8 80 2 36 36 26z'),
  shape('red', box(32, 6, 36, 14)),
  shape('red', 'M50 36l24 25l-24 25l-24-25z'),
  sign('酒', 50, 60, 28),
);

function stand(g: Pen, thing: Pictogram, x: number, y: number, size: number): void {
  g.save();
  g.translate(x, y);
  hundred(thing)(g, size, size);
  g.restore();
}

/** The hostess behind her counter, before a lit lattice. The left is dim, for what is written there. */
const taproom: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w * 0.78, h * 0.4, w * 0.75, ['#e0a050', '#7a4020', '#24140c']);
  g.fillRect(0, 0, w, h);
  // Every fifth upright is a thick post: x runs 12, 44, 76, 108, 140, 172, and 172 % 160 is 12
  // again.
  for (let x = 12; x < w; x += 32) line(g, '#2a160caa', x % 160 === 12 ? 12 : 3, [x, 0], [x, h]);
  for (let y = 34; y < h; y += 32) line(g, '#2a160caa', 3, [0, y], [w, y]);
  // The dimming follows the lattice but precedes the lantern, hostess and jar, which therefore
  // keep their full brightness.
  g.fillStyle = fade(g, w * 0.75, [clear(INK, 0.8), clear(INK, 0.6), clear(INK, 0)], 'x');
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(g, 20, [TONES.red.base, TONES.red.dark]);
  g.fillRect(0, 0, w, 20);
  stand(g, lantern('酒'), 352, 14, 84);
  g.save();
  // The figure's box ends at 198, below the picture's 182, and the counter painted last covers it
  // from 168 down.
  g.translate(414, -14);
  halfFigure(personOf(DA_QIAO))(g, 196, 212);
  g.restore();
  stand(g, jar, 572, 108, 64);
  g.fillStyle = fade(g, 14, ['#9a6434', '#3c2210'], 'y', h - 14);
  g.fillRect(0, h - 14, w, 14);
};

const owned: Draw = (g, w, h) => {
  notched(g, 0.5, 0.5, w - 1, h - 1, 4);
  g.fillStyle = clear(TONES.jade.dark, 0.92);
  g.fill();
  g.strokeStyle = GOLD;
  g.stroke();
  write(g, '已拥有', w / 2, h / 2, 19, { font: 'Song' });
};

export default {
  frames: {
    heroPub: {
      pub_taproom: [640, 182, taproom],
      pub_counter: [596, 92, (g, w, h) => inkPaper(g, w, h, { corner: 8, lit: true })],
      pub_owned: [80, 28, owned],
      pub_buy: [188, 50, (g, w, h) => lacquer(g, w, h, TONES.red)],
      pub_recruit: [188, 50, (g, w, h) => lacquer(g, w, h, TONES.gold)],
    },
  },
} satisfies Pictures;
