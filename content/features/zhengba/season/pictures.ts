/*
 * Draws the pictures of the contest's season screen: its background, its round door buttons, the
 * seals and result marks, and the banner of its shop. The bronze cauldron is drawn by one
 * function, large in the background and at an eighth of its size on the plate. Signs and banners
 * go through a helper that places a square drawing by its top centre and leaves the pen as it was.
 */
import { MoneyId } from '#core/money/MoneyId';
import type { Draw, Made, Pen } from '../../../brush/canvas';
import { GOLD, TONES } from '../../../brush/colours';
import { disc, fade, fret, glow, hills, inkPaper, mirrored, write } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { MONEY } from '../../../pictures/goods';
import { COINS } from '../../../pictures/items/coins';
import { coffer } from '../../../pictures/items/things';
import { seal } from '../../../pictures/marks';
import { banner, friends, gift, type Pictogram, ranks, scroll, shop } from '../../../pictures/pictograms';
import { lost, won } from '../../pvp/verdicts';
import { Keeper, keeper } from '../../recharge/stall';
import { headed } from '../../stage/pictures';
import { DUSK, thing } from '../../sweep/vista';

/**
 * Dark at both ends and bright in the middle, which makes flat shapes look round.
 */
const BRONZE = ['#2c2410', '#8a7030', '#d8bc68', '#7a6228', '#241c0c'];

/**
 * Here x is the middle of the drawing and y its top.
 */
function stand(g: Pen, draw: Draw, x: number, y: number, size: number): void {
  g.save();
  g.translate(x - size / 2, y);
  draw(g, size, size);
  g.restore();
}

/** The bronze cauldron that stands for the realm; 200 wide, its rim at y. */
function cauldron(g: Pen, w: number, y: number): void {
  const middle = w / 2;
  // Works on the path set just before. The shading spans the part's own width, so legs, handles
  // and body look round one by one. Filling after the stroke covers the inner half of the outline.
  const cast = (from: number, width: number) => {
    g.fillStyle = fade(g, width, BRONZE, 'x', from);
    g.strokeStyle = '#14100d';
    g.lineWidth = 3;
    g.stroke();
    g.fill();
  };
  // Legs and handles come first because the body and the rim then cover where they join: the legs
  // start at y + 104, while the body reaches y + 126.
  mirrored(g, w, () => {
    g.beginPath();
    g.roundRect(middle - 84, y + 104, 30, 84, [0, 0, 10, 10]);
    cast(middle - 84, 30);
    g.beginPath();
    g.roundRect(middle - 92, y - 44, 36, 50, [10, 10, 0, 0]);
    cast(middle - 92, 36);
    g.fillStyle = '#5a2410';
    g.fillRect(middle - 81, y - 32, 14, 28);
  });
  g.beginPath();
  g.roundRect(middle - 100, y + 10, 200, 116, [0, 0, 34, 34]);
  cast(middle - 100, 200);
  g.beginPath();
  g.roundRect(middle - 112, y - 4, 224, 18, 4);
  cast(middle - 112, 224);
  fret(g, middle - 92, y + 22, 184, 16, '#2c2410');
  write(g, '鼎', middle, y + 80, 64, { edge: '#2c2410' });
}

const plate: Draw = (g, w, h) => {
  inkPaper(g, w, h);
  g.translate(34, 12);
  // The cauldron's rim is 224 wide, so it becomes 28 wide and starts at x 34. Its handles rise
  // above y 0, which the shift by 12 makes room for.
  g.scale(0.125, 0.125);
  cauldron(g, 224, 0);
};

/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 130;

const realm: Draw = (g, w, h) => {
  // Moves the origin below the spare strip, so y counts from the top of the part that is never cut
  // off. Fills that must reach the upper edge start at -SPARE.
  g.translate(0, SPARE);
  g.fillStyle = fade(g, 548 + SPARE, ['#14080e', '#1c0c14', '#5a1c1a', '#c8642c', '#3a1810'], 'y', -SPARE);
  g.fillRect(0, -SPARE, w, h);
  g.fillStyle = glow(g, w / 2, 270, 270, ['#fff0b0e0', '#ffb85a55', '#ffb85a00']);
  g.fillRect(0, 0, w, h);
  hills(g, w, 430, 190, '#6a2a1c', 'contest far', 7);
  hills(g, w, 500, 130, '#2a120e', 'contest near', 5);
  // Runs from clear at 400 to solid at 510, so the foot of the hills sinks into the ground colour,
  // which goes on to the bottom.
  g.fillStyle = fade(g, 110, ['#1c131000', '#1c1310'], 'y', 400);
  g.fillRect(0, 400, w, h);
  stand(g, thing(banner('魏', 'blue')), 110, 250, 150);
  stand(g, thing(banner('吴', 'red')), w - 84, 250, 150);
  stand(g, thing(banner('蜀', 'jade')), w / 2 + 30, 104, 130);
  // The upper step is 260 wide, the lower one 320.
  for (let step = 0; step < 2; step++) {
    g.fillStyle = fade(g, 16, ['#8a8070', '#3a342c'], 'y', 410 + 16 * step);
    g.fillRect(w / 2 - 130 - 30 * step, 410 + 16 * step, 260 + 60 * step, 16);
  }
  // It has to come after the steps: the legs end at 224 + 188 = 412, just on the upper step at
  // 410.
  cauldron(g, w, 224);
};

/**
 * The sign is 58 high from y 13, so its middle is at 42, the centre of the disc.
 */
const door = (sign: Pictogram): Made => [
  84,
  84,
  (g, w) => {
    disc(g, w / 2, w / 2, 39);
    g.fillStyle = fade(g, w, [TONES.red.light, TONES.red.dark]);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    stand(g, thing(sign), w / 2, 13, 58);
  },
];

/**
 * The background is 624 by 1256: 996 that is meant to be seen, with a spare strip above and below.
 */
export default {
  frames: {
    zhengba: {
      signed_up: [190, 112, seal('已报名', '#8fe06a')],
      ended: [190, 112, seal('已休战', '#ff7a5a')],
      win: [64, 64, won],
      lose: [64, 64, lost],
      income_icon_100002: [44, 44, MONEY[2]],
      income_icon_100004: [44, 44, MONEY[4]],
      income_icon_100008: [44, 44, MONEY[8]],
      season_box: [150, 150, thing(coffer('gold'))],
      season_plate: [170, 66, plate],
      season_door_rank: door(ranks),
      season_door_award: door(gift('jade')),
      season_door_shop: door(shop),
      season_door_members: door(friends),
      season_door_log: door(scroll('战')),
    },
  },
  addresses: [
    [/zhengba\/season_bg$/, () => [624, 996 + 2 * SPARE, realm]],
    [/zhengba\/season_middle_bg$/, () => [592, 330, (g, w, h) => inkPaper(g, w, h)]],
    [
      /zhengba\/shop_banner$/,
      () =>
        headed(
          [612, 200],
          DUSK,
          ['犒赏三军', '以争鼎币换取军资与名将'],
          [
            [keeper(Keeper.SUN_SHANGXIANG), 510, 200, 196],
            [thing(COINS[MoneyId.ZHENGBA_COIN]), 390, 186, 84],
          ],
        ),
    ],
  ],
} satisfies Pictures;
