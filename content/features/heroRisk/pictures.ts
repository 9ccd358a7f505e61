/*
 * Paints the risk board, its cells and medallion buttons, the health bars and the wide banners of
 * its dialogs. Small pictures sit in the frames by name; slabs and banners are found by address,
 * the slab by its number and the banner through PAINTINGS. Helpers that return a Made carry their
 * own size, the others are given one where they are listed.
 */
import { type Draw, dice, type Made, type Pen } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, inkPaper, line, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cart, charm, coffer, horse, order, pill, spirit } from '../../pictures/items/things';
import { seal } from '../../pictures/marks';
import { drum, gift, ingots, lantern, type Pictogram, ranks, shop, sword, swords } from '../../pictures/pictograms';
import { medallion } from '../godHeroRoad/medallion';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/**
 * A slab is 2 smaller than the pitch, so the grid lines of the floor show between neighbours.
 */
const SLAB = 122;
const PITCH = 124;
const BLESSING = spirit(sword, 'blue');

function speckle(g: Pen, w: number, h: number, seed: string, count: number): void {
  // The specks depend on the seed, so a seed of its own gives each slab a pattern of its own.
  // Light and dark specks alternate, which roughens the stone without shifting its overall tone
  // much.
  const roll = dice(seed);
  for (let speck = 0; speck < count; speck++) {
    disc(g, roll() * w, roll() * h, 1 + roll() * 5);
    g.fillStyle = speck % 2 ? '#ffffff0a' : '#00000014';
    g.fill();
  }
}

/** The nine slabs of the lower left quarter, which together bear the rings of the eight trigrams. */
const slab =
  (number: number): Draw =>
  (g, w, h) => {
    g.fillStyle = glow(g, w / 2, h / 2, w * 0.8, ['#587068', '#364843']);
    g.fillRect(0, 0, w, h);
    speckle(g, w, h, `slab ${number}`, 60);
    g.save();
    // Moves the origin to the common centre of the rings, which lies in the middle of slab 9.
    // Numbers run to the right and then upwards: slab 1 is two columns left and two rows down, so
    // its centre is at 61 + 248 = 309 across and 61 - 248 = -187 down, outside the slab. All nine
    // draw the same rings and show only their own part.
    g.translate(w / 2 + (2 - ((number - 1) % 3)) * PITCH, h / 2 - (2 - Math.floor((number - 1) / 3)) * PITCH);
    g.strokeStyle = clear(GOLD, 0.4);
    for (const r of [22, 44, 130, 138, 232, 240, 290]) {
      disc(g, 0, 0, r);
      g.lineWidth = 3;
      g.stroke();
    }
    // The eight signs lie between the rings of 138 and 232, an eighth of a turn apart.
    for (let side = 0; side < 8; side++) {
      for (const y of [164, 185, 206]) {
        // An odd sum breaks the bar, leaving 6 free on either side of the middle. Since 164 and
        // 206 are even and 185 is odd, even sides have only the middle bar broken and odd sides
        // have only the outer two broken.
        const gap = (side + y) % 2 ? 6 : 0;
        for (const sign of [-1, 1]) line(g, clear(GOLD, 0.4), 9, [sign * gap, y], [sign * 36, y]);
      }
      g.rotate(Math.PI / 4);
    }
    // Back at the slab's own corner, or the two border lines would be drawn around the shifted
    // centre.
    g.restore();
    g.lineWidth = 4;
    g.strokeStyle = '#16201e';
    g.strokeRect(0, 0, w, h);
    g.lineWidth = 2;
    g.strokeStyle = '#b8d0c038';
    g.strokeRect(4, 4, w - 8, h - 8);
  };

const floor: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w * 0.75, ['#a8824c', '#7a5632', '#4a301c']);
  g.fillRect(0, 0, w, h);
  speckle(g, w, h, 'risk floor', 900);
  // Lines fall at 2, 126 and so on up to 622, which makes five cells each way on the floor of 624.
  // One loop serves both directions because the floor is square.
  for (let at = 2; at < w; at += PITCH) {
    line(g, '#2a180c90', 3, [at, 0], [at, h]);
    line(g, '#2a180c90', 3, [0, at], [w, at]);
  }
};

const shining = (what: Pictogram, colour: string): Made => [
  100,
  100,
  (g, w, h) => {
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, [clear(colour, 0.9), clear(colour, 0.4), clear(colour, 0)]);
    g.fillRect(0, 0, w, h);
    // The thing takes 82 of 100, with 9 left on each side for the glow.
    g.translate(9, 9);
    thing(what)(g, 82, 82);
  },
];

const stairs: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#fff0b0', '#3a2410']);
  g.fillRect(4, 4, w - 8, h - 8);
  for (let step = 0; step < 5; step++) {
    // Steps start at 26, 40, 54, 68 and 82 and are 11 deep, so 3 of the dark ground show between
    // them. The inset shrinks from 28 to 8, so the lower steps look nearer.
    const [top, inset] = [26 + step * 14, 28 - step * 5];
    polygon(g, [inset, top], [w - inset, top], [w - inset + 4, top + 11], [inset - 4, top + 11]);
    g.fillStyle = fade(g, 11, ['#e0d2b0', '#6f6656'], 'y', top);
    g.fill();
  }
  g.lineWidth = 6;
  g.strokeStyle = goldRim(g, h);
  g.strokeRect(4, 4, w - 8, h - 8);
};

const bar = (...colours: string[]): Made => [
  92,
  10,
  (g, w, h) => {
    g.fillStyle = fade(g, h, colours);
    g.fillRect(0, 0, w, h);
  },
];

const ring: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, w / 2 - 4);
  g.lineWidth = 7;
  g.strokeStyle = '#2a0c08';
  g.stroke();
  // The path is still the same circle, so the gold of 4 runs along the middle of the dark 7 and
  // leaves a rim of 1.5 on both sides.
  g.lineWidth = 4;
  g.strokeStyle = goldRim(g, h);
  g.stroke();
};

const chosen: Draw = (g, w, h) => {
  rounded(g, 4, 4, w - 8, h - 8, 8);
  g.shadowColor = g.strokeStyle = '#fff0a8';
  g.shadowBlur = 6;
  g.lineWidth = 5;
  g.stroke();
};

const duel: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, ['#16302f', '#2c4f4b', '#1a100c', '#6a1c16', '#3a0d0c'], 'x');
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, h * 0.45, 110, ['#ffd88aaa', '#ffd88a00']);
  g.fillRect(0, 0, w, h);
  g.strokeStyle = GOLD;
  g.strokeRect(1, 1, w - 2, h - 2);
  // Half of the 120 that the swords take, so they stand in the middle of the glow.
  g.translate(w / 2 - 60, 56);
  thing(swords)(g, 120, 120);
};

const banner = (sky: readonly string[], words: [string, string], heroId: number, sign: Pictogram) =>
  headed([564, 170], sky, words, [
    [keeper(heroId), 480, 170, 168],
    [thing(sign), 366, 162, 84],
  ]);

/**
 * The keys match the names that the address pattern at the end lets through, so the lookup there
 * finds a painting each time. A new name has to be added in both places. Each entry is a function,
 * so a painting is put together only when it is asked for.
 */
const PAINTINGS: Readonly<Record<string, () => Made>> = {
  bg: () => [624, 624, floor],
  topBg: () => vista(624, 290, PINE, 'risk top', []),
  duelBg: () => [564, 260, duel],
  quickBg: () => banner(DUSK, ['一鼓作气', '全队出击，扫清守卫'], 2003, drum),
  awardBg: () => banner(PINE, ['斩将有赏', '每次历险重新累计'], 2004, coffer('red')),
  shopBg: () => banner(PLUM, ['险地货栈', '行商寄售，售完即止'], 3009, shop),
  peddlerBg: () =>
    vista(564, 220, NIGHT, 'risk peddler', [
      [keeper(2015), 464, 220, 216],
      [thing(cart(ingots)), 350, 214, 90],
    ]),
  dispatchBg: () =>
    headed(
      [624, 250],
      PINE,
      ['深入险境', '一步一格，单骑破阵'],
      [
        [keeper(2004), 490, 250, 244],
        [thing(horse('red')), 360, 200, 104],
      ],
    ),
};

export default {
  frames: {
    heroRisk: {
      box: shining(coffer('red'), '#ffe08a'),
      buff: shining(BLESSING, '#9fe0ff'),
      shop: shining(shop, '#c8ffa0'),
      nextFloor: [100, 100, stairs],
      dead: [90, 50, seal('阵亡', '#ff6a50')],
      risk_sold: [104, 56, seal('已售罄', '#ff6a50')],
      risk_bar: bar('#b8f080', '#3f9a2c'),
      risk_bar_foe: bar('#ff8a68', '#b3221c'),
      risk_ring: [96, 96, ring],
      risk_chosen: [114, 114, chosen],
      risk_stall: [184, 256, (g, w, h) => inkPaper(g, w, h)],
      risk_toRank: medallion(ranks, '排行'),
      risk_toAward: medallion(gift('red'), '阶段奖励'),
      risk_toAuto: medallion(swords, '快速战斗', TONES.red),
      risk_toRecovery: medallion(pill('red'), '还魂丹'),
      risk_toKill: medallion(charm('破'), '破阵符'),
      risk_toShopToken: medallion(order('行'), '行商令'),
      risk_toShop: medallion(lantern('市'), '商店'),
      risk_toBuff: medallion(BLESSING, '加持'),
    },
  },
  addresses: [
    [/image\/heroRisk\/grid\/grid_([1-9])$/, ([, number]) => [SLAB, SLAB, slab(Number(number))]],
    [/image\/heroRisk\/(bg|(?:top|duel|quick|award|shop|peddler|dispatch)Bg)$/, ([, name]) => PAINTINGS[name]()],
  ],
} satisfies Pictures;
