// What the windows that introduce a part of the game are illustrated with.
import type { Draw, Made } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { cart, granary } from '../../pictures/items/things';
import { banner, ingots, swords } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { halfFigure, personOf } from '../hero/people/views';
import { DUSK, type Prop, thing, vista } from '../sweep/vista';
import { village } from '../warmap/art/places';

const MORNING = ['#123038', '#2e7070', '#f0d08c'];
const [HUANG_ZHONG, SUN_SHANGXIANG] = [2006, 3005];
const [WIDTH, HEIGHT] = [540, 200];

/**
 * The picture's own width and height are not used. Scaling the canvas first is what makes the
 * village a quarter larger, so its entries in the scenes can give a size of 0.
 */
const hamlet: Draw = (g) => {
  g.scale(1.25, 1.25);
  village(g);
};
/**
 * The y is the scene's full height, so the cut end of a half figure falls on the lower edge
 * instead of hanging in the air.
 */
const person = (id: number, x: number): Prop => [halfFigure(personOf(id)), x, HEIGHT, 196];
const scene = (name: string, sky: readonly string[], props: readonly Prop[]): Made =>
  vista(WIDTH, HEIGHT, sky, name, props);

/**
 * Each key becomes the end of an address below. It goes into a regular expression unescaped, so it
 * should hold plain characters only.
 */
const SCENES: Readonly<Record<string, readonly [sky: readonly string[], props: readonly Prop[]]>> = {
  village_1: [MORNING, [[hamlet, 170, 140, 0], [thing(swords), 300, 186, 84], person(SUN_SHANGXIANG, 430)]],
  village_2: [
    DUSK,
    [[house(HOUSES.camp), 130, 196, 180], [thing(banner('守')), 282, 188, 110], person(HUANG_ZHONG, 430)],
  ],
  village_3: [
    MORNING,
    [
      [hamlet, 150, 140, 0],
      [thing(granary), 330, 186, 110],
      [thing(cart(ingots)), 450, 190, 120],
    ],
  ],
};

/**
 * The closing $ keeps the rule for village_1 from matching village_10. A scene is put together
 * inside the function, when its picture is asked for, not when the module loads.
 */
export default {
  addresses: Object.entries(SCENES).map(([name, [sky, props]]) => [
    new RegExp(`/introductionBg/${name}$`),
    () => scene(name, sky, props),
  ]),
} satisfies Pictures;
