/*
 * Draws the buff banner, a building by night, and the icons of four items. The icons share two
 * pictures, so items 110241 and 110242 look alike, as do 110243 and 110244.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import { CIVIL } from '../../city/buildings/civil';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { basket, currency, horse, sealed } from '../../pictures/items/things';
import { onGround } from '../altar/onGround';
import { NIGHT, vista } from '../sweep/vista';

const HARVEST = sealed(basket(currency(8)), '丰');
const HASTE = sealed(horse('orange'), '疾');

export default {
  addresses: [
    [
      /mainCity\/buffBanner$/,
      () => vista(600, 250, NIGHT, 'buff', [[onGround(CIVIL[MainCityMapId.MAINCITY]), 450, 180, 62]]),
    ],
    ...itemIcons({ 110241: HARVEST, 110242: HARVEST, 110243: HASTE, 110244: HASTE }),
  ],
} satisfies Pictures;
