/*
 * Paints the storehouse banner at dusk; the building stands between 152 and 252 of the 415 in
 * height, well away from both edges that may be cut.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import { CIVIL } from '../../city/buildings/civil';
import type { Pictures } from '../../features';
import { onGround } from '../altar/onGround';
import { DUSK, vista } from '../sweep/vista';

export default {
  addresses: [
    [
      // Short phones cut off the picture's top and bottom.
      /mainCity\/storehouseBanner$/,
      () => vista(600, 415, DUSK, 'storehouse', [[onGround(CIVIL[MainCityMapId.STORE]), 435, 252, 100]]),
    ],
  ],
} satisfies Pictures;
