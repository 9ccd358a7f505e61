/*
 * Paints the faces of the two month cards, the banner of the cheaper one and an item icon. Both
 * faces come from one function that varies name, tone and emblem, so a change of layout there
 * reaches both.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT, quality, type Tone } from '../../brush/colours';
import { clear, cloud, fret, glow, lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { all, crown, ingot, ingots, moon, type Pictogram, put } from '../../pictures/pictograms';
import { eventBanner } from '../events/banners';
import { thing } from '../sweep/vista';

const face = (name: string, tone: Tone, emblem: Pictogram): Made => [
  274,
  170,
  (g, w, h) => {
    lacquer(g, w, h, tone, 14);
    // One colour at both ends, fading from two thirds opaque to clear, so that the light shows no
    // edge.
    g.fillStyle = glow(g, w / 2, 66, 70, ['#fff0c0aa', '#fff0c000']);
    g.fillRect(6, 6, w - 12, h - 12);
    fret(g, 22, 12, w - 44, 10, clear(GOLD_LIGHT, 0.5));
    cloud(g, 22, 76, 26, clear(GOLD_LIGHT, 0.6));
    cloud(g, w - 74, 76, 26, clear(GOLD_LIGHT, 0.6));
    write(g, name, w / 2, h - 32, 40, { edge: '#20120a' });
    // Centres the emblem of 96, which starts at x 89 on a card of 274. The shift is not undone, so
    // further painting has to go before it.
    g.translate(w / 2 - 48, 20);
    thing(emblem)(g, 96, 96);
  },
];

export default {
  frames: {
    monthCard: {
      monthCard_face: face('超值月卡', quality(3), all(put(moon, 0, 0.9, 0, -4), put(ingot, 0, 0.5, 22, 26))),
      monthCard_seniorFace: face('至尊月卡', quality(4), all(put(ingots, 0, 0.76, 0, 14), put(crown, 0, 0.6, 0, -22))),
    },
  },
  addresses: [
    [
      /image\/pay\/monthCardBg$/,
      () => [620, 220, eventBanner({ name: '超值月卡', slogan: '一次购买 连领三十天', hero: 3011 })],
    ],
    ...itemIcons({ 100014: crown }),
  ],
} satisfies Pictures;
