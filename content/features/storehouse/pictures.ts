import { MainCityMapId } from '#core/const/MainCityMapId';
import { CIVIL } from '../../city/buildings/civil';
import type { Pictures } from '../../features';
import { onGround } from '../altar/onGround';
import { DUSK, vista } from '../sweep/vista';

export default {
  addresses: [
    [
      /mainCity\/storehouseBanner$/,
      () => vista(600, 290, DUSK, 'storehouse', [[onGround(CIVIL[MainCityMapId.STORE]), 435, 190, 100]]),
    ],
  ],
} satisfies Pictures;
