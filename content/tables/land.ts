/*
 * Places the middle of each land on the scene, numbered from 1.
 */
import { LANDS, toScene } from '../city/layout';

export default Object.fromEntries(
  LANDS.map(({ middle, mainCityLv }, i) => [i + 1, { posArr: toScene(middle).map(Math.round), mainCityLv }]),
);
