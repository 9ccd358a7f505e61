/*
 * Paints the red packet screens and offers them by frame name or by address. Each address pairs a
 * pattern with a function, so those pictures are built only when the function is called, while the
 * money icon stands ready as a width, a height and a painter. One envelope painter serves the
 * money icon and the list row, at whatever size inBox gives it.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, goldRim, mirrored, notched, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { ingots, lantern, purse, shop } from '../../pictures/pictograms';
import { sign } from '../heroParty/scenes';
import { gilded, inBox, motes, shine, sunburst } from '../heroParty/splendour';
import { Keeper, keeper, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

const FEAST = ['#5a0c14', '#b02a20', '#f0a050'];

/** A red envelope, with the round seal on its flap. */
const envelope: Draw = (g, w, h) => {
  // A stroke lies half on each side of its path, so with this inset of 3 the rim of width 2 ends 2
  // pixels from the edge.
  rounded(g, 3, 3, w - 6, h - 6, 7);
  g.fillStyle = fade(g, h, ['#f8503c', '#c42018', '#8c0c14']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
  // A quadratic curve goes only half-way to its control point. At the row's height of 60 the flap
  // dips to 2.5 + 18.6, about 21, and the seal painted next, whose top is near 15, covers its tip.
  g.beginPath();
  g.moveTo(4, 5);
  g.quadraticCurveTo(w / 2, h * 0.62, w - 4, 5);
  g.strokeStyle = clear(GOLD_LIGHT, 0.7);
  g.stroke();
  disc(g, w / 2, h * 0.42, w * 0.22);
  g.fillStyle = glow(g, w / 2, h * 0.38, w * 0.3, ['#fff6c8', '#f0b83c', '#b07018']);
  g.fill();
  write(g, '福', w / 2, h * 0.42, w * 0.26, { fill: '#a01810' });
};

/** Filled up to its corners, since the picture can't have transparent ones. */
const row: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, ['#b8281c', '#8c1418', '#5c0c14'], 'x');
  g.fillRect(0, 0, w, h);
  notched(g, 2, 2, w - 4, h - 4, 8);
  g.strokeStyle = clear(GOLD, 0.8);
  g.lineWidth = 1.5;
  g.stroke();
  inBox(g, envelope, 20, 8, 46, h - 16);
};

function slip(g: Pen, x: number, y: number, w: number, h: number): void {
  notched(g, x, y, w, h, 14);
  g.fillStyle = clear('#3a060c', 0.62);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2.5;
  g.stroke();
}

/** The large envelope that fills the screen. */
const hall: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#e03a28', '#b01c1c', '#6a0c18']);
  g.fillRect(0, 0, w, h);
  sunburst(g, w / 2, 170, 420, '#ffd070', 0.5);
  shine(g, w / 2, 170, 260, '#ffe0a0', 0.9);
  mirrored(g, w, () => {
    cloud(g, 60, 268, 46, clear(GOLD_LIGHT, 0.45));
    cloud(g, 30, 960, 60, clear(GOLD, 0.3));
  });
  // Both lanterns keep the same margin: at w = 640 the right one runs from 512 to 616, which is 24
  // from the edge.
  for (const x of [24, w - 128]) inBox(g, thing(lantern('福')), x, 84, 104, 104);
  inBox(g, keeper(Keeper.XIAO_QIAO), w / 2 - 118, 58, 236, 236);
  motes(g, w, 300, 50);
  // The keeper is cut off square at 58 + 236 = 294. This band, darkest at 280, hides the cut, so
  // it has to come after her and before the title written on it.
  g.fillStyle = fade(g, 200, [clear('#8c1018', 0), clear('#8c1018', 0.95), clear('#8c1018', 0)], 'y', 180);
  g.fillRect(0, 180, w, 200);
  inBox(g, thing(ingots), 56, 196, 100, 100);
  gilded(g, '红包贺新服', w / 2, 254, 56);
  slip(g, 28, 326, w - 56, 540);
  fret(g, 30, h - 34, w - 60, 12, clear(GOLD, 0.5));
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 5;
  g.strokeRect(3, 3, w - 6, h - 6);
};

export default {
  frames: { moneyIcon: { moneyIcon_48: [44, 44, (g, w, h) => inBox(g, envelope, 7, 1, w - 14, h - 2)] } },
  addresses: [
    [/activity\/redBagBg$/, () => [640, 1085, hall]],
    [/activity\/redPacketItemBg$/, () => [552, 76, row]],
    [/activity\/redPacketIcon$/, () => [100, 104, sign(thing(shop), '红包商店')]],
    [
      /activity\/redPacketBg$/,
      () =>
        stall(624, 200, FEAST, Keeper.DIAO_CHAN, [
          [thing(purse('福')), 408, 190, 104],
          [thing(coffer('red')), 326, 192, 72],
        ]),
    ],
  ],
} satisfies Pictures;
