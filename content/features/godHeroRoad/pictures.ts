/*
 * Paints a road of battles in two chapters: small buildings for the stages, boxes, arrows and
 * round buttons as named frames, and a tall landscape for each chapter. The landscape takes its
 * road, its clearings and the gaps in its woods from NODE_PLACES, so they move together when a
 * place moves. A Land supplies the colours and trees, and `stand` sets a building or plant down on
 * a point. Paint goes on from the sky to the foreground, since later layers cover earlier ones.
 */
import { NODE_PLACES } from '#pve/godHeroRoad/places';
import { type Draw, dice, type Made, type Pen } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { disc, fade, glow, hills, inkPaper, rounded } from '../../brush/shapes';
import { at, group, oval, sized, type Thing } from '../../city/kit/iso';
import { archway, pagoda, pavilion, watchtower } from '../../city/kit/masonry';
import { crag, type Plant, plant } from '../../city/kit/plants';
import { banner, tent } from '../../city/kit/props';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { coffer, halberd, horse, lamp } from '../../pictures/items/things';
import { arrow, badge, DARK_STAR, GOLD_STAR, star, tick } from '../../pictures/marks';
import { book, gift, ranks, scroll, shop } from '../../pictures/pictograms';
import { keeper, PINE } from '../recharge/stall';
import { DUSK, thing, vista } from '../sweep/vista';
import { medallion } from './medallion';

/**
 * `sky` needs at least two colours: the first also tints the near hills and seeds the dice, the
 * second tints the far hills and begins the ground.
 */
interface Land {
  readonly sky: readonly string[];
  readonly ground: readonly string[];
  readonly trees: readonly Plant[];
}

/**
 * In the order of the chapters. A tree named twice is picked twice as often, as the maple is in
 * the second land.
 */
const LANDS: readonly Land[] = [
  { sky: PINE, ground: ['#7f9c6a', '#93ab68', '#6f8f50'], trees: ['pine', 'camphor', 'elm', 'peach', 'bamboo'] },
  { sky: DUSK, ground: ['#a8804e', '#bfa060', '#96803f'], trees: ['maple', 'ginkgo', 'pine', 'maple', 'rocks'] },
];
/** Stands out against both the spring and the autumn woods. */
const POINTER = { light: '#ffffff', base: '#9ff0ff', dark: '#2fa0d8' };
/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 130;
/**
 * 330 from the top of a painting that is 790 + 2 * 130 = 1050 high.
 */
const HORIZON = 200 + SPARE;
/** The places are counted from this far below the painting's top. */
const PLACES_TOP = 20 + SPARE;

/**
 * Moves the origin to the point before scaling, so a thing grows or shrinks about its foot and not
 * about the picture's corner.
 */
function stand(g: Pen, x: number, y: number, scale: number, what: Thing): void {
  g.save();
  g.translate(x, y);
  sized(scale, what)(g);
  g.restore();
}

const landscape =
  ({ sky, ground, trees }: Land): Draw =>
  (g, w, h) => {
    // The patches and the plants take their numbers from this one roll in turn, so one more call
    // early on would rearrange all that comes after it.
    const roll = dice(sky[0]);
    // Shifts the places by 150 into the painting's own coordinates; everything below uses these.
    const places = NODE_PLACES.map(({ x, y }) => ({ x, y: y + PLACES_TOP }));
    // The fade starts at 65, half the spare strip, and runs for 285, ending 20 below the horizon.
    g.fillStyle = fade(g, HORIZON + 20 - SPARE / 2, sky, 'y', SPARE / 2);
    g.fillRect(0, 0, w, h);
    hills(g, w, HORIZON, 110, sky[1], 'road far', 7);
    hills(g, w, HORIZON + 10, 60, sky[0], 'road near', 5);
    // Starts 40 above the horizon in the colour of the far hills, which softens the change from
    // hills to ground.
    g.fillStyle = fade(g, h - HORIZON, [sky[1], ...ground], 'y', HORIZON - 40);
    g.fillRect(0, HORIZON, w, h);
    for (let patch = 0; patch < 60; patch++) {
      const r = 20 + roll() * 50;
      // A third as high as wide, as if seen at a slant. Some patches fall below the painting,
      // where the canvas cuts them off.
      oval(g, roll() * w, HORIZON + 30 + roll() * h, r, r / 3, patch % 2 ? '#ffffff10' : '#20301012');
    }
    g.lineJoin = g.lineCap = 'round';
    // The same path is stroked twice: the 32 wide stroke over the 40 wide one leaves a darker edge
    // of 4 on each side.
    for (const [colour, width] of [
      ['#5a4a2a44', 40],
      ['#d9c28ecc', 32],
    ] as const) {
      g.beginPath();
      // Starts at x = -20 so that the round cap, 20 in radius, stays outside the left edge and the
      // road seems to come from beyond it.
      for (const { x, y } of [{ x: -20, y: places[0].y + 50 }, ...places]) g.lineTo(x, y);
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.stroke();
    }
    for (const { x, y } of places) oval(g, x, y, 50, 24, '#d9c28e');
    // Adds the point halfway along each stretch, so the woods keep clear of the road between
    // places too. The first place has none before it and is paired with itself, which merely
    // repeats it.
    const way = places.flatMap((to, n) => {
      const from = places[n - 1] ?? to;
      return [to, { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }];
    });
    // Of 230 random spots, those within about 70 of the road's points are dropped. The points are
    // taken 14 lower, because a plant rises from its foot and would hide what lies above it.
    // Sorting by y paints the nearer plants over the farther ones.
    const spots = Array.from({ length: 230 }, () => ({ x: roll() * w, y: HORIZON + 14 + roll() * (h - HORIZON) }))
      .filter(({ x, y }) => way.every((place) => Math.hypot(place.x - x, (place.y + 14 - y) * 1.15) > 70))
      .sort((a, b) => a.y - b.y);
    for (const [n, { x, y }] of spots.entries()) {
      // Plants grow towards the viewer: the scale is about 0.5 at y = 330 and 0.77 at y = 1050.
      // Every ninth spot, from the first on, gets a crag in place of a plant.
      stand(
        g,
        x,
        y,
        0.42 + (y - SPARE) / 2600,
        n % 9 ? plant(trees[n % trees.length], n % 3) : crag(60, 70, undefined, `${n}`),
      );
    }
  };

/**
 * The foot stands in the middle of the width and 24 above the lower edge. Tall buildings pass a
 * smaller scale to fit the 116 of height.
 */
const node = (scale: number, ...things: Thing[]): Made => [130, 116, (g) => stand(g, 65, 92, scale, group(...things))];
const flag = (text: string) => at(-26, 26, banner('#b5342a', text));

const footsteps: Draw = (g, w, h) => {
  // Dots at 10, 30 and so on up to 150 fill a width of 160 with eight, with equal margins at both
  // ends.
  for (let x = 10; x < w; x += 20) {
    disc(g, x, h / 2, 4.5);
    g.fillStyle = glow(g, x, h / 2, 5, ['#e8553a', '#8f211a']);
    g.fill();
  }
};

const plate: Draw = (g, w, h) => {
  rounded(g, 0, 0, w, h, h / 2);
  g.fillStyle = '#1a100cd8';
  g.fill();
};

/**
 * The pattern for the landscapes admits chapters 1 and 2 alone, so the position in LANDS stays
 * within its two entries. A third land needs a wider pattern as well.
 */
export default {
  frames: {
    god_hero_road: {
      node_1: node(1, flag('营'), tent(30, '#b5342a')),
      node_2: node(0.68, at(-30, 30, tent(20, '#2c4f7b')), watchtower(60, TILES.slate)),
      node_3: node(0.9, flag('驿'), pavilion(22, TILES.slate)),
      node_4: node(0.8, archway(36, 52, TILES.slate, '关')),
      node_5: node(0.62, at(-42, 42, banner('#b5342a', '帅')), pagoda(30, 3, TILES.gold)),
      chapter_1: vista(564, 186, PINE, 'road 1', [
        [keeper(2002), 470, 186, 182],
        [thing(horse('red')), 350, 116, 90],
      ]),
      chapter_2: vista(564, 186, DUSK, 'road 2', [
        [keeper(2010), 470, 186, 182],
        [thing(halberd), 350, 116, 90],
      ]),
      box_1: [64, 64, thing(coffer('wood'))],
      box_2: [64, 64, thing(coffer('blue'))],
      box_3: [64, 64, thing(coffer('red'))],
      road_star: [44, 44, star(GOLD_STAR)],
      road_star_dark: [44, 44, star(DARK_STAR)],
      road_tick: [38, 34, tick()],
      road_path: [160, 16, footsteps],
      road_plate: [122, 30, plate],
      road_boss: [56, 34, badge('首领', TONES.red)],
      road_pointer: [40, 40, arrow(POINTER, 'down')],
      road_left: [48, 56, arrow(TONES.gold, 'left')],
      road_right: [48, 56, arrow(TONES.gold, 'right')],
      road_toSearch: medallion(scroll('关'), '关卡'),
      road_toAward: medallion(gift('red'), '每日奖励'),
      road_toRank: medallion(ranks, '排行'),
      road_toBook: medallion(book('神'), '图鉴', TONES.red),
      road_toShop: medallion(shop, '商店', TONES.red),
      road_toPray: medallion(lamp, '祈愿', TONES.red),
    },
  },
  addresses: [
    [
      /adventure\/roadBg\/chapter_([12])$/,
      ([, chapter]) => [624, 790 + 2 * SPARE, landscape(LANDS[Number(chapter) - 1])],
    ],
    [/adventure\/roadPanel$/, () => [624, 206, (g, w, h) => inkPaper(g, w, h, { corner: 0 })]],
  ],
} satisfies Pictures;
