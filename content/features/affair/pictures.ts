/*
 * Supplies the pictures of the affairs: the desk's icon, the background of an item, the banner and
 * one item icon. The small pictures are put together from shared pictograms, while `memorial`
 * paints its background straight onto the canvas. The banner sets the main city's building and a
 * half figure in a dusk landscape.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Draw } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { cloud, fade } from '../../brush/shapes';
import { CIVIL } from '../../city/buildings/civil';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { inkStick, sealed, slips } from '../../pictures/items/things';
import { all, put, stamp } from '../../pictures/pictograms';
import { onGround } from '../altar/onGround';
import { halfFigure, personOf } from '../hero/people/views';
import { DUSK, thing, vista } from '../sweep/vista';

const XUN_YU = 1010;

/** A memorial between its two rollers. */
const memorial: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#463526', '#2c2018']);
  g.fillRect(0, 0, w, h);
  cloud(g, w * 0.62, h * 0.78, 34, '#d9b46c18');
  // The rollers are 12 wide and stand at both ends, at 0 and 588 in a picture 600 wide. The
  // gradient has to start at the same x as its roller, or the second would show only the end
  // colour.
  for (const x of [0, w - 12]) {
    g.fillStyle = fade(g, 12, ['#5a1812', '#b5342a', '#5a1812'], 'x', x);
    g.fillRect(x, 0, 12, h);
  }
  g.strokeStyle = GOLD;
  g.strokeRect(0.5, 0.5, w - 1, h - 1);
};

export default {
  frames: {
    affair: {
      affair_desk: [
        180,
        180,
        thing(all(put(slips, 0, 0.8, -6, -4), put(stamp, 0, 0.4, 28, 26), put(inkStick, 0, 0.4, -30, 28))),
      ],
    },
  },
  addresses: [
    [/mainCity\/affairItemBg$/, () => [600, 108, memorial]],
    [
      /mainCity\/affairBanner$/,
      () =>
        vista(600, 300, DUSK, 'affair', [
          [onGround(CIVIL[MainCityMapId.MAINCITY]), 210, 215, 76],
          [halfFigure(personOf(XUN_YU)), 455, 300, 300],
        ]),
    ],
    ...itemIcons({ 110231: sealed(slips, '政') }),
  ],
} satisfies Pictures;
