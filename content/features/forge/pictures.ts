/*
 * Supplies the forge's pictures: tabs, arrows, hammers and cell frames by name, and backdrops and
 * material icons by address. Most small pictures are drawn on a square of 100 units and fitted to
 * their size by `hundred`, whereas the backdrops come from the painters in `smithy`. Treasure
 * names and material ids are taken from the catalogue, so a change there reaches the pictures as
 * well.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { lacquer, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { emptyCell } from '../../pictures/emptyCell';
import { hundred } from '../../pictures/goods';
import { thingNamed } from '../../pictures/items/byName';
import { itemIcons } from '../../pictures/items/itemIcons';
import { bars, crystal, jadeDisc, placard } from '../../pictures/items/things';
import { all, type Paint, put, rod, shape } from '../../pictures/pictograms';
import { materialId, SUITS } from './catalogue';
import { jewelBench, jewelDish, smithy } from './smithy';

/**
 * The position is the quality in the frame's name, `hammer_0` being iron and `hammer_7` gold, so
 * the order must stay.
 */
const BY_QUALITY: readonly Paint[] = ['iron', 'steel', 'jade', 'blue', 'purple', 'orange', 'red', 'gold'];

/**
 * The shape points right and turns clockwise: 90 is down, 180 left and -90 up.
 */
const arrow = (degrees: number, size: number): Made => [
  size,
  size,
  hundred(put(shape('gold', 'M8 38h44V16l42 34l-42 34V62H8z'), degrees, 0.9)),
];

/**
 * The head follows the handle and covers its upper end; both are tilted together.
 */
const hammer = (paint: Paint): Made => [
  52,
  52,
  hundred(put(all(rod('wood', 'M50 40V96', 9), shape(paint, 'M20 8h60l5 7v22l-5 7h-60l-5-7v-22z')), 35, 0.88)),
];

const outline: Draw = (g, w, h) => {
  // The inset of 2 keeps the stroke of 3 whole, as its outer half needs only 1.5.
  notched(g, 2, 2, w - 4, h - 4, 6);
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 3;
  g.stroke();
};

/** An empty cell shows the silhouette of the first suit's treasure of that kind. */
const EMPTY_CELLS = SUITS[0].things.map((name, i): [string, Made] => [
  `treasure_type1_${i + 1}`,
  [80, 80, emptyCell(thingNamed(name)!)],
]);

/**
 * The material paints and jades below are listed from the lowest grade up, because their position
 * goes into `materialId`: gold bars, at 2, get 118103 and the plain jade disc gets 118113.
 */
export default {
  frames: {
    treasureCompound: {
      left_suit_normal: [148, 72, (g, w, h) => lacquer(g, w, h, TONES.ink)],
      left_suit_select: [148, 72, (g, w, h) => lacquer(g, w, h, TONES.red)],
      arrow_right: arrow(0, 56),
      arrow_left: arrow(180, 56),
      arrow_up: arrow(-90, 48),
      arrow_down: arrow(90, 48),
      pair_frame: [192, 142, outline],
      ...Object.fromEntries(BY_QUALITY.map((paint, quality) => [`hammer_${quality}`, hammer(paint)])),
    },
    equipCompose: { equipSelect: [86, 86, outline] },
    treasure: { equipped: [36, 36, hundred(placard('佩'))], ...Object.fromEntries(EMPTY_CELLS) },
  },
  addresses: [
    [/equip\/compoundBg$/, () => [632, 545, smithy(320, 165)]],
    [/equip\/treasureBg$/, () => [632, 230, smithy(158, 105)]],
    [/equip\/composeBg$/, () => [632, 480, smithy(330, 135, false)]],
    [/jewel\/compound_bg_1$/, () => [632, 545, jewelBench]],
    [/jewel\/compound_bg_3$/, () => [460, 460, jewelDish]],
    ...itemIcons(
      Object.fromEntries([
        ...(['bronze', 'steel', 'gold', 'purple'] as const).map((paint, grade) => [materialId(0, grade), bars(paint)]),
        ...[crystal('paper'), crystal('blue'), jadeDisc('jade'), jadeDisc('purple')].map((jade, grade) => [
          materialId(1, grade),
          jade,
        ]),
      ]),
    ),
  ],
} satisfies Pictures;
