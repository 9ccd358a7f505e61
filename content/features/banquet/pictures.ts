/*
 * Paints the pictures of the banquet and lists them by name or address with their sizes. Frame
 * painters get a pen and the frame's width and height, and build each piece from the back to the
 * front, so a later shape covers an earlier one. The small pictograms are turned into painters by
 * `thing`, while `feast` sets the hall together and lays the table with `cloth`. The list at the
 * end ties the names to the painters.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, goldRim, inkPaper, mirrored, notched, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { wine } from '../../pictures/items/things';
import {
  all,
  bowl,
  box,
  dumpling,
  lantern,
  line,
  oval,
  type Pictogram,
  put,
  rod,
  shape,
  sign,
} from '../../pictures/pictograms';
import { dusk, eaves, heavens, inBox, motes, shine, sunburst } from '../heroParty/splendour';
import { thing } from '../sweep/vista';

const HALL: Tone = { light: '#e0682c', base: '#98201c', dark: '#3c0810' };
/** Where the covered dishes stand. */
const TABLE = { x: 30, y: 184, w: 560, h: 546 };

const invitation = put(
  all(
    shape('red', box(14, 18, 72, 64)),
    line(box(21, 25, 58, 50), '#ffd766', 2.5),
    shape('gold', oval(50, 50, 20)),
    sign('宴', 50, 50, 26, '#8c1410'),
    rod('gold', 'M50 82v12', 4),
  ),
  -10,
);

const fish = all(
  shape('orange', 'M8 50Q30 18 66 40L92 24Q86 50 92 76L66 60Q30 82 8 50z'),
  line('M36 36q8 14 0 28M48 34q8 16 0 32M60 40q6 10 0 20', '#8c3410', 3),
  shape('ink', oval(24, 46, 3)),
);
const peaches = all(
  ...[
    [30, 60],
    [70, 60],
    [50, 32],
  ].map(([x, y]) =>
    all(
      shape(
        'pink',
        `M${x} ${y - 22}Q${x + 26} ${y - 8} ${x + 18} ${y + 12}Q${x} ${y + 28} ${x - 18} ${y + 12}Q${x - 26} ${y - 8} ${x} ${y - 22}z`,
      ),
      line(`M${x} ${y - 18}q-6 16 0 34`, '#c43a62', 2.5),
    ),
  ),
);
/**
 * Each tier is centred on 50 and stands on the one below: the tops lie at 66, 44 and 22, the
 * widths are 68, 48 and 28. The berry reaches down to 23 and so just touches the top tier.
 */
const cake = all(
  ...[0, 1, 2].map((tier) =>
    shape(tier % 2 ? 'gold' : 'paper', box(16 + tier * 10, 66 - tier * 22, 68 - tier * 20, 22)),
  ),
  shape('red', oval(50, 16, 7)),
);
/**
 * The place in this list becomes the number in the frame's name, so `banquet_dish_0` is the fish
 * and `banquet_dish_4` the cake. Reordering it changes the dish behind each name.
 */
const DISHES: readonly Pictogram[] = [fish, dumpling, peaches, bowl, cake];

const plate: Draw = (g, w, h) => {
  const [x, y, r] = [w / 2, h / 2, w / 2 - 3];
  // The shadow sets the limit for the radius: in a frame of 84 the radius is 39, and the shadow's
  // lowest point is 42 + 3 + 39 = 84, right at the edge.
  disc(g, x + 1, y + 3, r);
  g.fillStyle = clear('#000000', 0.4);
  g.fill();
  disc(g, x, y, r);
  g.fillStyle = glow(g, x - 8, y - 10, r * 1.3, ['#ffffff', '#f0ece0', '#b8b4a8']);
  g.fill();
  for (const [share, width] of [
    [0.92, 3],
    [0.74, 1.5],
  ] as const) {
    disc(g, x, y, r * share);
    g.strokeStyle = '#2c5ca0';
    g.lineWidth = width;
    g.stroke();
  }
};

/** A lid of red lacquer, seen from above. */
const cover: Draw = (g, w, h) => {
  // Each smaller disc leaves a ring of the one before it: 1 of ink, 4 of gold, then the lacquer.
  const [x, y, r] = [w / 2, h / 2, w / 2 - 1];
  disc(g, x, y, r);
  g.fillStyle = INK;
  g.fill();
  disc(g, x, y, r - 1);
  g.fillStyle = goldRim(g, h);
  g.fill();
  disc(g, x, y, r - 5);
  g.fillStyle = glow(g, x - 10, y - 14, r * 1.25, ['#f8705a', '#c42a20', '#6a0c14']);
  g.fill();
  disc(g, x, y, r - 12);
  g.strokeStyle = clear(GOLD_LIGHT, 0.7);
  g.lineWidth = 1.5;
  g.stroke();
  disc(g, x, y, 18);
  g.fillStyle = glow(g, x - 5, y - 6, 24, ['#fff6d0', '#f0c050', '#a86818']);
  g.fill();
  write(g, '福', x, y, 24, { fill: '#8c1410', edge: '#ffe9a8', edgeWidth: 1.5 });
};

const tray: Draw = (g, w, h) => {
  sunburst(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 0.9);
  shine(g, w / 2, h / 2, w / 2, '#ffd880', 0.8);
};

const choose: Draw = (g, w, h) => {
  notched(g, 8, 8, w - 16, h - 16, 12);
  g.fillStyle = fade(g, h, ['#b8342a', '#5c0c14']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
  g.fillStyle = GOLD_LIGHT;
  // The two bars form a plus sign. Both have their middle at a height of 46, so they must be moved
  // together.
  g.fillRect(w / 2 - 20, 42, 40, 8);
  g.fillRect(w / 2 - 4, 26, 8, 40);
  write(g, '选大奖', w / 2, h - 30, 22, { font: 'Song', fill: GOLD_LIGHT, edge: '#3a0810' });
};

/** The plaque on which the number of the floor is written. */
const plaque: Draw = (g, w, h) => {
  notched(g, 2, 2, w - 4, h - 4, 10);
  g.fillStyle = fade(g, h, ['#3a2418', '#1c100c']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
  fret(g, 14, h - 13, w - 28, 5, clear(GOLD, 0.4));
};

function cloth(g: Pen): void {
  const { x, y, w, h } = TABLE;
  g.save();
  // From here on the table's corner is the origin, and `restore` undoes this for whatever `feast`
  // paints next.
  g.translate(x, y);
  inkPaper(g, w, h, { corner: 18, lit: true, rim: GOLD });
  notched(g, 8, 8, w - 16, h - 16, 16);
  g.fillStyle = glow(g, w / 2, h / 2, w * 0.75, ['#8c4a24', '#5c2814', '#30100c']);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.6);
  g.lineWidth = 2;
  g.stroke();
  fret(g, 24, h - 16, w - 48, 8, clear(GOLD, 0.4));
  g.restore();
}

const feast: Draw = (g, w, h) => {
  const roll = dice('feast');
  heavens(g, w, h, 96, HALL);
  for (let x = 20; x < w; x += 64) {
    // The gradient starts at the pillar's own x, so every pillar is shaded alike across its 12
    // units.
    g.fillStyle = fade(g, 12, ['#3c0810', '#8c2418', '#3c0810'], 'x', x);
    g.fillRect(x, 0, 12, 190);
  }
  shine(g, w / 2, 96, 210, '#ffe0a0', 0.9);
  eaves(g, w);
  mirrored(g, w, () => {
    cloud(g, 70, 172, 30, clear(GOLD, 0.5));
    inBox(g, thing(wine('jade')), 174, 116, 62, 62);
  });
  // The lanterns bear different characters, so they are placed one by one. At a width of 620 they
  // stand at 166 and 390, which leaves 166 free on either side.
  for (const [text, x] of [
    ['福', 160],
    ['春', w - 236],
  ] as const)
    inBox(g, thing(lantern(text)), x + 6, 42, 64, 64);
  motes(g, w, 180, 40 + Math.floor(roll() * 6));
  cloth(g);
  // The cloth ends at 184 + 546 = 730, so the dusk has to come after it to lie over its lower
  // edge.
  dusk(g, w, 700, 760, h, '#1c0608');
};

export default {
  frames: {
    banquet: {
      banquet_plate: [84, 84, plate],
      banquet_cover: [84, 84, cover],
      banquet_plaque: [136, 62, plaque],
      banquet_tray: [148, 136, tray],
      banquet_choose: [112, 112, choose],
      ...Object.fromEntries(DISHES.map((dish, at) => [`banquet_dish_${at}`, [52, 52, thing(dish)] as const])),
    },
  },
  addresses: [[/activity\/operateBg\/banquet$/, () => [620, 846, feast]], ...itemIcons({ 110513: invitation })],
} satisfies Pictures;
