/*
 * Paints the discount pages: their stage, cards, arrows and labels, and a numbered picture for
 * each pack. New player and weekly packs get a box with an emblem through boxes, and day packs get
 * a painted scene through stall. Both end in gifts, which names the pictures by their place, so
 * the order of the arguments decides which picture gets which number.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { flipped } from '../../brush/flipped';
import { clear, cloud, fret, glow, inkPaper, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as things from '../../pictures/items/things';
import { chevron, seal, title } from '../../pictures/marks';
import * as signs from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { rays } from '../events/banners';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { DUSK, NIGHT, type Prop, thing, vista } from '../sweep/vista';

const { all, gift, put } = signs;
const FAINT_GOLD = clear(GOLD_LIGHT, 0.4);

const BOXES = ['jade', 'blue', 'purple', 'orange', 'red'] as const;

/**
 * The first picture becomes gift_1, the second gift_2 and so on, in step with pack ids that also
 * count from 1.
 */
const gifts = (...pictures: readonly Made[]) =>
  Object.fromEntries(pictures.map((picture, i) => [`gift_${i + 1}`, picture]));

/** Gift boxes, each with what its pack is about. */
const boxes = (...emblems: readonly signs.Pictogram[]) =>
  gifts(
    ...emblems.map((emblem, i): Made => {
      // The remainder starts the colours over after the fifth box. It never points outside the
      // list, so the fallback to red only satisfies the type checker.
      const box = gift(BOXES[i % BOXES.length] ?? 'red');
      return [180, 180, thing(all(put(box, -6, 0.8, -10, -10), put(emblem, 6, 0.62, 18, 18)))];
    }),
  );

/** A painting of the hero who sells a pack, with his ware. */
const stall = (sky: readonly string[], heroId: number, ware: signs.Pictogram): Made => {
  const props: Prop[] = [
    [keeper(heroId), 370, 310, 300],
    [thing(ware), 140, 282, 180],
  ];
  // The name passed to the scene contains the hero's id, so the paintings of different heroes have
  // different names.
  return vista(520, 310, sky, `day ${heroId}`, props);
};

/**
 * The painter ignores the size it is handed and uses the outer width and height, which are the
 * same numbers the picture declares.
 */
const card = (w: number, h: number, { light, base, dark }: Tone, isOn: boolean): Made => [
  w,
  h,
  (g) => {
    // The tone is moved one step darker: its base serves as the light and its dark as the base.
    // The true light colour is kept for the glow in the middle.
    lacquer(g, w, h, { light: base, base: dark, dark: '#15100d' }, 14);
    if (isOn) rays(g, w / 2, h * 0.42, w * 0.48, GOLD_LIGHT);
    // The glow shares its middle with the rays, at 42 percent of the height, and ends fully
    // transparent, so the rectangle filled with it shows no edge of its own.
    g.fillStyle = glow(g, w / 2, h * 0.42, w * 0.44, [clear(light, 0.8), clear(light, 0)]);
    g.fillRect(6, 6, w - 12, h - 12);
    fret(g, 16, h - 20, w - 32, 8, FAINT_GOLD);
  },
];

/** A button that is a thing, with its name below. */
const sign = (what: signs.Pictogram, name: string): Made => [
  108,
  118,
  (g, w, h) => {
    g.fillStyle = glow(g, w / 2, 46, 52, ['#ffe9a8aa', '#ffe9a800']);
    g.fillRect(0, 0, w, h);
    thingAt(g, what, w / 2, 46, 92);
    // The title lays itself out from the origin in a strip 30 high, so moving down by 86 ends it
    // at 116 of 118. Nothing undoes the move, so this has to stay the last step.
    g.translate(0, 86);
    title(name)(g, w, 30);
  },
];

const stage: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 10 });
  // The places are shares of the width and height, so the clouds keep their layout if the stage
  // changes size.
  for (const [x, y] of [
    [0.08, 0.16],
    [0.9, 0.2],
    [0.5, 0.9],
  ] as const)
    cloud(g, w * x, h * y, 26, clear(GOLD_LIGHT, 0.16));
};

export default {
  frames: {
    discounts: {
      discounts_stage: [620, 314, stage],
      discounts_card: card(156, 218, TONES.ink, false),
      discounts_card_red: card(223, 278, TONES.red, true),
      discounts_card_jade: card(223, 278, TONES.jade, true),
      discounts_light: [
        401,
        401,
        (g, w, h) => {
          // The glow's radius is half the width and its last colour is fully transparent, so the
          // light dies out before the square's edges.
          g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffe9a8cc', '#ffd87066', '#ffd87000']);
          g.fillRect(0, 0, w, h);
        },
      ],
      discounts_zhe: [36, 36, title('折')],
      discounts_soldOut: [200, 120, seal('已售罄')],
      discounts_freeBox: sign(gift('red'), '免费礼包'),
      discounts_mall: sign(things.heap(things.crystal('purple')), '神石商店'),
      discounts_left: [40, 68, flipped(chevron)],
      discounts_right: [40, 68, chevron],
    },
    newPlayerDiscount: boxes(signs.ingots, signs.swords, signs.gate, things.placard('贤'), signs.helmet),
    weeklyDiscount: boxes(
      signs.book('兵'),
      things.order('行', 'blue'),
      things.heap(things.crystal('jade')),
      things.heap(things.crystal('purple')),
      signs.crown,
    ),
    dayDiscount: gifts(
      stall(PINE, 3011, things.cart(things.heap(things.coin('粮')))),
      stall(NIGHT, 2005, things.order('军')),
      stall(PLUM, 3009, things.coffer('purple')),
      stall(DUSK, 2010, signs.star),
    ),
  },
} satisfies Pictures;
