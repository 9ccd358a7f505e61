// The royal battle's field, its lobby, and the paintings at the head of its windows.
import { type Draw, dice, type Made, type Pen } from '../../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../../brush/colours';
import { clear, disc, fade, glow, goldRim, inkPaper, lacquer, line, write } from '../../../brush/shapes';
import type { Thing } from '../../../city/kit/iso';
import { TILES } from '../../../city/kit/roof';
import type { Pictures } from '../../../features';
import { coffer, signet } from '../../../pictures/items/things';
import * as icon from '../../../pictures/pictograms';
import { thing, vista } from '../../sweep/vista';
import { tree } from '../../warmap/art/stage';
import { walledTown } from '../../warmap/art/towns';

export const ROYAL_SKY = ['#2a1230', '#6c2840', '#e0905a'];
/** The middles of the three passes and of the royal city. */
const PASSES = [
  [302, 238],
  [473, 776],
  [131, 776],
] as const;
/**
 * Half-way across the field's 604. Like the passes, it is measured from below the upper strip of
 * MORE, not from the top of the canvas.
 */
const CAPITAL = [302, 530] as const;
/**
 * Height added both above and below the 960 on which the cities are laid out: 960 + 2 * 115 =
 * 1190. The field subtracts the same amount to get back to 960.
 */
const MORE = 115;

/**
 * Translates before scaling, so x and y stay in the caller's pixels and only the thing itself
 * shrinks or grows.
 */
function drawAt(g: Pen, x: number, y: number, scale: number, what: Thing): void {
  g.save();
  g.translate(x, y);
  g.scale(scale, scale);
  what(g);
  g.restore();
}

/**
 * Draws around the origin and ignores the size it is given, so the caller has to place it, as
 * royalBattle_palace does at 273, the middle of 546.
 */
export const palace =
  (scale: number): Draw =>
  (g) =>
    drawAt(
      g,
      0,
      0,
      scale,
      walledTown({
        tiles: TILES.gold,
        brick: '#c0705a',
        flag: ['#d9a028', '汉'],
        half: 190,
        wall: 44,
        floors: 3,
        hasPagoda: true,
      }),
    );

/** The field with the cities. Tall phones show more of it, above and below the cities. */
const field: Draw = (g, w, height) => {
  // The spots and the trees roll the same dice in turn, so one more roll among the spots would
  // change every tree after them.
  const lot = dice('royal field');
  const h = height - 2 * MORE;
  // From here on y = 0 is the top of the 960 layout. Whatever must cover the whole canvas
  // therefore starts at -MORE.
  g.translate(0, MORE);
  g.fillStyle = glow(g, w / 2, CAPITAL[1], h * 0.62, ['#c4bc80', '#8c9c62', '#3c5040']);
  g.fillRect(0, -MORE, w, height);
  for (let n = 0; n < 110; n++) {
    const [x, y] = [lot() * w, lot() * height - MORE];
    // Light and dark spots alternate. Each fades to nothing at radius 46, so the 92 pixel square
    // it is filled through doesn't show.
    g.fillStyle = glow(g, x, y, 46, n % 2 ? ['#e0d8a022', '#e0d8a000'] : ['#2c482c22', '#2c482c00']);
    g.fillRect(x - 46, y - 46, 92, 92);
  }
  g.lineCap = 'round';
  // The colours form the outer loop so that all dark edges lie beneath all light roads, and no
  // edge cuts across a junction. The edge shows (34 - 24) / 2 = 5 pixels on each side.
  for (const [colour, width] of [
    ['#6c5c3844', 34],
    ['#d8c49499', 24],
  ] as const) {
    PASSES.forEach((pass, at) => {
      line(g, colour, width, pass, CAPITAL);
      // The remainder leads the last pass back to the first, which closes the ring of narrower
      // roads.
      line(g, colour, width * 0.6, pass, PASSES[(at + 1) % PASSES.length]);
    });
  }
  // Going downwards lets nearer trees overlap those behind. The gap from 690 to 930 keeps the two
  // lower passes, at y = 776, free of trees.
  for (let y = 14; y < 1090; y += 16) {
    if (y > 690 && y < 930) continue;
    // How far the woods come in from either side: about 181 at y = 14, 47 at 686 just above the
    // gap, then from 82 at 942 out to 226 at 1086.
    const reach = y < 930 ? 130 - (y - 270) / 5 : y - 860;
    for (const x of [lot() * reach, w - lot() * reach]) drawAt(g, x, y, 1, tree(lot() < 0.8 ? 'pine' : 'maple', 0.5));
  }
};

const fieldShade: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#140c0af0', '#140c0ad0', '#140c0ab0', '#140c0a00']);
  g.fillRect(0, 0, w, h);
};

const rim: Draw = (g, w, h) => {
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.strokeRect(1, 1, w - 2, h - 2);
};

/**
 * Both signs are placed from the right edge, at 404 and 492 for a width of 604, so the left stays
 * free at either width in use.
 */
const heading = (w: number, seed: string, left: icon.Pictogram, right: icon.Pictogram): Made =>
  vista(w, 170, ROYAL_SKY, seed, [
    [thing(left), w - 200, 154, 78],
    [thing(right), w - 112, 158, 126],
  ]);

const door = (what: icon.Pictogram, name: string): Made => [
  176,
  168,
  (g, w, h) => {
    inkPaper(g, w, h, { lit: true, rim: GOLD });
    g.fillStyle = glow(g, w / 2, 66, 64, ['#c8502ccc', '#c8502c00']);
    g.fillRect(4, 4, w - 8, h - 8);
    // Centred across, since 38 + 100 + 38 = 176, and down on y = 66, where the glow has its
    // middle.
    drawAt(g, 38, 16, 1, () => thing(what)(g, 100, 100));
    write(g, name, w / 2, 138, 26, { font: 'Song', fill: GOLD_LIGHT, edge: INK });
  },
];

export const roundButton = (what: icon.Pictogram, name: string): Made => [
  92,
  100,
  (g, w) => {
    // With its rim the disc reaches from y = 1 to 83, so the name at 84 lies across its lower
    // edge.
    disc(g, w / 2, 42, 39);
    g.fillStyle = glow(g, w / 2, 36, 44, ['#b8402c', '#3a1410']);
    g.fill();
    g.strokeStyle = goldRim(g, 84);
    g.lineWidth = 4;
    g.stroke();
    drawAt(g, 16, 10, 1, () => thing(what)(g, 60, 60));
    write(g, name, w / 2, 84, 22, { font: 'Song', fill: GOLD_LIGHT, edge: INK, edgeWidth: 5 });
  },
];

const own: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red);
  write(g, '我', w / 2, 23, 24, { fill: GOLD_LIGHT, edge: clear(INK, 0.8) });
  write(g, '方', w / 2, 50, 24, { fill: GOLD_LIGHT, edge: clear(INK, 0.8) });
};

/**
 * Made for the palace picture of 546 by 390 alone: it darkens the lowest 130 pixels and doesn't
 * look at the size passed in.
 */
const shade: Draw = (g) => {
  g.fillStyle = fade(g, 130, ['#140c0a00', '#140c0ae0', '#140c0af0'], 'y', 260);
  g.fillRect(0, 260, 546, 130);
};

export default {
  frames: {
    royalBattle: {
      royalBattle_own: [44, 74, own],
      royalBattle_shade: [604, 140, fieldShade],
      royalBattle_rim: [20, 20, rim],
      royalBattle_lobby: roundButton(icon.crown, '皇城'),
      royalBattle_reach: roundButton(coffer('gold'), '目标奖励'),
      royalBattle_door_award: door(icon.gift('red'), '每日俸禄'),
      royalBattle_door_rank: door(icon.ranks, '杀敌排行'),
      royalBattle_door_store: door(icon.shop, '皇城商店'),
      royalBattle_palace: vista(546, 390, ROYAL_SKY, 'palace', [
        [palace(0.58), 273, 200, 0],
        [shade, 0, 0, 0],
      ]),
    },
  },
  addresses: [
    [/image\/arena\/royalBg$/, () => [604, 960 + 2 * MORE, field]],
    [/image\/arena\/royalRankBg$/, () => heading(604, 'rank', icon.swords, icon.cup)],
    [/image\/arena\/royalReachBg$/, () => heading(604, 'reach', icon.drum, coffer('gold'))],
    [/image\/arena\/royalDayBg$/, () => heading(546, 'day', signet('jade'), icon.crown)],
    [/image\/arena\/royalStoreBg$/, () => heading(546, 'store', icon.ingots, coffer('red'))],
  ],
} satisfies Pictures;
