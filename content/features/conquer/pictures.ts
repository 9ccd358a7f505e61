/*
 * Paints the conquest of the mountain: the tall background with its three roads, the forts in
 * their two states, buttons, tags, cards and the head of the shop. The mountain is painted from
 * the sky forwards and depends on the canvas state being set and put back between its steps. The
 * at helper stands pictograms on the ground by their foot, for the pines as well as for the
 * buttons. Star tags are made by pattern and the two backgrounds by address.
 */
import { Path2D } from '@napi-rs/canvas';
import { type Draw, dice, type Made, type Pen } from '../../brush/canvas';
import { GOLD, quality, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, fade, glow, hills, inkPaper, lacquer, write } from '../../brush/shapes';
import { sized } from '../../city/kit/iso';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { coffer, spirit } from '../../pictures/items/things';
import {
  all,
  banner,
  box,
  line,
  list,
  oval,
  type Paint,
  type Pictogram,
  put,
  rod,
  shape,
  shop,
  sword,
} from '../../pictures/pictograms';
import { keeper, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { thing } from '../sweep/vista';
import { walledTown } from '../warmap/art/towns';

/**
 * Three roads, with the outer two bending in towards the stronghold at the top. They start at y
 * 1150, just below the picture's lower end at 1136, so their ends are out of sight.
 */
const ROADS = 'M139 1150V330Q139 290 250 296M312 1150V300M482 1150V330Q482 290 374 296';
/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 140;

/**
 * The banner comes first, so that the walls and roof hide the foot of its pole. The flag's paint
 * also colours the roof, which shows at a glance who holds the fort.
 */
const fort = (flag: Paint, sign: string) =>
  all(
    put(banner(sign, flag), 0, 0.46, 30, -26),
    shape('iron', 'M8 94l5-42h9v6h8v-6h40v6h8v-6h9l5 42z'),
    line('M13 70h74M11 82h78', '#343e4a88', 1.5),
    shape('wood', box(33, 34, 34, 18)),
    shape(flag, 'M20 34q14 0 20-16h20q6 16 20 16l-5 6h-50z'),
    shape('ink', 'M40 94V76a10 10 0 0 1 20 0v18z'),
  );

/**
 * Here (x, y) is the middle of the lower edge, so things of different sizes stand on the same
 * line.
 */
function at(g: Pen, what: Pictogram, x: number, y: number, size: number): void {
  g.save();
  g.translate(x - size / 2, y - size);
  thing(what)(g, size, size);
  g.restore();
}

const stronghold = sized(
  1.15,
  walledTown({ half: 86, wall: 30, tiles: TILES.gold, floors: 3, flag: ['#b5402c', '征'], brick: '#c0705a' }),
);

const mountain: Draw = (g, w, whole) => {
  // The origin moves down by SPARE, which lets all other places be given as on a short phone. Of
  // the 1276 pixels in height, y then runs from -140 to 1136, and the sky has to start at -SPARE
  // to fill the top.
  const h = whole - SPARE;
  g.translate(0, SPARE);
  g.fillStyle = fade(g, 300 + SPARE, ['#140d26', '#1c1230', '#6a2c42', '#e0904e'], 'y', -SPARE);
  g.fillRect(0, -SPARE, w, whole);
  g.fillStyle = glow(g, w / 2, 150, 230, ['#fff0c0cc', '#ffd88a33', '#ffd88a00']);
  g.fillRect(0, -SPARE, w, 400 + SPARE);
  hills(g, w, 270, 130, '#54304a', 'conquest far', 7);
  g.fillStyle = fade(g, h - 250, ['#4a4a38', '#2c3c30', '#16221e'], 'y', 250);
  // The ground's edge is a curve that rises from y 300 at the sides to 265 in the middle, where
  // the stronghold stands.
  g.fill(new Path2D(`M0 300Q${w / 2} 230 ${w} 300V${h}H0z`));
  for (const y of [470, 640, 810, 980]) hills(g, w, y, 60, '#0c161426', `conquest ${y}`, 6);
  // The same path is stroked three times. The dark line of 42 leaves an edge of 4 on both sides of
  // the light one of 34, and the dashes then lay narrow bars across the road.
  g.lineCap = 'round';
  line(ROADS, '#1c1812', 42)(g);
  line(ROADS, '#8a7652', 34)(g);
  // With round caps each dash would grow by 17 at both ends and close the gaps of 13, so the caps
  // go back to butt before the dashes.
  g.lineCap = 'butt';
  g.setLineDash([3, 13]);
  line(ROADS, '#54462e', 34)(g);
  // Without this reset the lines drawn later, such as those of the stronghold, could come out
  // dashed.
  g.setLineDash([]);
  g.save();
  g.translate(w / 2, 250);
  stronghold(g);
  g.restore();
  const roll = dice('conquest pines');
  const pine = all(
    shape('wood', box(46, 76, 8, 20)),
    shape('jade', 'M50 4l20 30h-10l20 24h-12l20 22h-76l20-22h-12l20-24h-10z'),
  );
  g.globalAlpha = 0.4;
  // Eight rows of four pines, in columns that lie beside and between the roads at 139, 312 and
  // 482. Each pine takes three rolls in turn: up to 12 pixels sideways, up to 50 down, and a size
  // from 36 to 58. An extra roll would move every pine after it.
  for (let y = 370; y < 1080; y += 92) {
    for (const x of [34, 226, 398, 590]) at(g, pine, x + roll() * 24 - 12, y + roll() * 50, 36 + roll() * 22);
  }
  // The pines are faint, but the clouds bring their own alpha in their colours, so full strength
  // must return first.
  g.globalAlpha = 1;
  cloud(g, 500, 210, 34, '#ffe0c040');
  // This cloud lies in the upper spare strip and shows only on tall screens.
  cloud(g, 60, -60, 44, '#ffe0c028');
};

/**
 * The sign fills the upper 80 pixels, and the words are centred at y 87, over the foot of the
 * frame.
 */
const button = (what: Pictogram, text: string): Made => [
  104,
  102,
  (g, w, h) => {
    at(g, what, w / 2, 80, 80);
    write(g, text, w / 2, h - 15, 22, { font: 'Song', fill: '#fbeab8', edge: '#14100d' });
  },
];

const tag = (text: string, tone: Tone): Made => [
  52,
  26,
  (g, w, h) => {
    lacquer(g, w, h, tone, 4);
    write(g, text, w / 2, h / 2, 17, { font: 'Song', fill: '#fff6d8' });
  },
];

const halo: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffe9a0dd', '#ffc04a66', '#ffc04a00']);
  g.fillRect(0, 0, w, h);
};

/**
 * A glow behind the upper part marks the place of the contents, and a strong outer frame with a
 * faint inner one closes the card.
 */
const card: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#3a1c4c', '#20142e', '#14100d']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, 116, 110, ['#e0a8ffaa', '#a862d000']);
  g.fillRect(0, 0, w, h);
  g.strokeStyle = GOLD;
  g.lineWidth = 3;
  g.strokeRect(1.5, 1.5, w - 3, h - 3);
  g.strokeStyle = clear(GOLD, 0.35);
  g.lineWidth = 1;
  g.strokeRect(7, 7, w - 14, h - 14);
};

/**
 * Both forts have the same size, so one can take the other's place without a shift. The pattern
 * admits 1 to 6 stars, which gives the qualities 2 to 7. The mountain's height adds SPARE twice,
 * once for each end.
 */
export default {
  frames: {
    conquer: {
      conquer_fort: [114, 108, thing(fort('blue', '敌'))],
      conquer_fort_taken: [114, 108, thing(fort('red', '胜'))],
      conquer_card: [180, 326, card],
      conquer_halo: [160, 160, halo],
      conquer_soul: [46, 46, thing(spirit(sword, 'purple'))],
      conquer_tick: [34, 34, thing(all(shape('jade', oval(50, 50, 42)), rod('paper', 'M28 52l16 18l30-36', 9)))],
      conquer_plaque: [70, 28, (g, w, h) => lacquer(g, w, h, TONES.ink, 5)],
      conquer_board: [204, 148, (g, w, h) => inkPaper(g, w, h)],
      conquer_row: [558, 122, (g, w, h) => inkPaper(g, w, h)],
      conquer_choice: [624, 600, (g, w, h) => inkPaper(g, w, h)],
      conquer_btn_conditions: button(list, '通关条件'),
      conquer_btn_bag: button(spirit(sword, 'purple'), '魂器'),
      conquer_btn_awards: button(coffer('red'), '层数奖励'),
      conquer_btn_shop: button(shop, '征服商店'),
    },
    thousandFloorsTower: { first_pass: tag('首通', TONES.red) },
  },
  families: [[/^conquer\.deffcult_([1-6])$/, ([, n]) => tag(`${n}星`, quality(Number(n) + 1))]],
  addresses: [
    [/adventure\/conquerBg$/, () => [624, 996 + 2 * SPARE, mountain]],
    [
      /adventure\/conquerShopBg$/,
      () =>
        headed(
          [624, 200],
          PLUM,
          ['以战养战', ''],
          [
            [keeper(4006), 534, 200, 198],
            [thing(coffer('purple')), 400, 192, 92],
          ],
        ),
    ],
  ],
} satisfies Pictures;
