/*
 * Paints the screens of the weapons and their forms: a terrace as backdrop, a wide card for each,
 * labelled round buttons, and clips that hover or burst. LOOKS links them, since an id taken from
 * an address picks both the shape and the colour of its light for cards and clips. Icons reuse the
 * same shapes under the ids that `iconItem` gives. The names are looked up among the weapons first
 * and then among the forms, with an empty title if neither has the id.
 */
import { MoneyId } from '#core/money/MoneyId';
import { SIGNET_ITEM } from '#hero/godWeapon/constants';
import { type Draw, dice, type Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK } from '../../brush/colours';
import { clear, cloud, disc, fade, hills, line, mirrored, notched, polygon, write } from '../../brush/shapes';
import { coarser, type Effect } from '../../effects';
import type { Pictures } from '../../features';
import { nameOf } from '../../lookUp';
import { shadow } from '../../pictures/emptyCell';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { crystal, pill, signet } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import { all, type Pictogram, put, scroll, shape, swap, sword } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { medallion } from '../heroSkill/signs/signs';
import { iconItem } from './catalogue';
import { aura, hovering, TURN } from './hovering';
import { LOOKS, sunburst } from './shapes';

/** A stone terrace above the clouds, among the blades of those who came before. */
const terrace: Draw = (g, w, h) => {
  const roll = dice('terrace of blades');
  g.fillStyle = fade(g, h, ['#0c1028', '#26285a', '#6a4468', '#1a1420']);
  g.fillRect(0, 0, w, h);
  // The factor 0.6 keeps the stars in the upper part, above most of the peaks.
  for (let i = 0; i < 70; i++) aura(g, roll() * w, roll() * h * 0.6, 1.5 + roll() * 2, '#ffffff', 0.9);
  hills(g, w, 340, 150, '#34305a', 'far peaks', 7);
  hills(g, w, 372, 80, '#201c38', 'near peaks', 5);
  // Begins in the very colour of the near peaks, so that they run into the ground without a seam.
  g.fillStyle = fade(g, h - 366, ['#201c38', '#100c14'], 'y', 366);
  g.fillRect(0, 366, w, h);
  for (const r of [176, 164]) {
    disc(g, w / 2, 236, r);
    g.strokeStyle = clear(GOLD, 0.35);
    // Tells the rings apart by radius: the outer one is 3 wide, the inner one 1.
    g.lineWidth = r > 170 ? 3 : 1;
    g.stroke();
  }
  mirrored(g, w, () => {
    cloud(g, 96, 150, 24, '#c8b8f060');
    // `lean` shifts the hilt while the point stays put: the first blade has its hilt about x = 94
    // and its point about x = 108, so it tilts outwards.
    for (const [x, y, lean] of [
      [108, 322, -14],
      [142, 344, -6],
    ]) {
      polygon(g, [x + lean - 5, y], [x + lean + 5, y], [x + 4, 392], [x - 4, 392]);
      g.fillStyle = '#0e0c1c';
      g.fill();
      line(g, '#0e0c1c', 5, [x + lean - 14, y + 2], [x + lean + 14, y - 2]);
      // The grip goes on in the blade's direction, hence the slightly larger lean at its upper
      // end.
      line(g, '#0e0c1c', 5, [x + lean, y], [x + lean * 1.3, y - 22]);
    }
  });
  // From the lowest to the highest, as each covers part of the one before. The dark ellipses are
  // the sides of the two steps and the lighter ones their tops.
  for (const [y, reach, fill] of [
    [408, 200, '#1c1a28'],
    [396, 200, '#44405a'],
    [388, 150, '#262438'],
    [378, 150, '#5c587a'],
  ] as const) {
    g.beginPath();
    g.ellipse(w / 2, y, reach, reach / 7, 0, 0, TURN);
    g.fillStyle = fill;
    g.fill();
    g.strokeStyle = GOLD_DARK;
    g.lineWidth = 2;
    g.stroke();
  }
  // The last 60 rows fade into a flat colour, so the picture has no hard lower edge over a ground
  // of that colour.
  g.fillStyle = fade(g, 60, ['#100c1400', '#100c14'], 'y', h - 60);
  g.fillRect(0, h - 60, w, 60);
};

const rim =
  (colour: string, width: number): Draw =>
  (g, w, h) => {
    // Inset by half the line width, so that the full stroke lies inside the picture.
    notched(g, width / 2, width / 2, w - width, h - width, 10);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  };

const card =
  (id: number): Draw =>
  (g, w, h) => {
    // The id must be a key of LOOKS, since a missing entry cannot be taken apart here.
    const [what, colour] = LOOKS[id];
    g.save();
    // The clip cuts the light, the hills and the clouds to the card's notched outline. It is
    // lifted by the restore below, before the rim is drawn, or it could shave the rim.
    notched(g, 1, 1, w - 2, h - 2, 10);
    g.clip();
    g.fillStyle = '#14121e';
    g.fillRect(0, 0, w, h);
    // With a radius of 300 on a card 210 high, the light spills over the edges and relies on the
    // clip.
    aura(g, 410, 105, 300, colour, 0.75);
    hills(g, w, h, 80, '#0e0c16a0', `peaks ${id}`, 7);
    cloud(g, 540, 44, 20, '#ffffff40');
    cloud(g, 290, 150, 16, '#ffffff30');
    // Adds to the turn that LOOKS already gives: a blade at -40 ends at -62 and lies along the
    // wide card. The bow and the forms are turned less and drawn smaller.
    thingAt(g, put(what, id === 4 || id > 100 ? -10 : -22), 380, 105, id === 4 || id > 100 ? 200 : 240);
    g.restore();
    rim(GOLD_DARK, 3)(g, w, h);
  };

const waking = (what: Pictogram, colour: string): Effect => ({
  frames: 10,
  w: 400,
  h: 400,
  draw: (phase) => (g, w, h) => {
    // Fades in from 0.4 to full at phase 0.15, holds until 0.75 and is gone at 1.
    g.globalAlpha = Math.min(1, 4 * (1 - phase), 0.4 + 4 * phase);
    aura(g, w / 2, h / 2, 110 + 90 * phase, colour, 1);
    // The ring grows from 60 to 194, just short of the edge at 200, while its line thins to
    // nothing.
    disc(g, w / 2, h / 2, 60 + 134 * phase);
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 10 * (1 - phase);
    g.stroke();
    // The square root makes the growth quick at first: a quarter of the way through, the size is
    // 285, already half of the way from 220 to 350.
    thingAt(g, what, w / 2, h / 2, 220 + 130 * Math.sqrt(phase));
  },
});

const named = (colour: string, what: Pictogram, text: string): Made => [
  88,
  92,
  (g, w, h) => {
    g.save();
    // Centres the medallion of 76 in a width of 88. The restore keeps this shift from the text,
    // which is centred on the full width.
    g.translate(6, 0);
    medallion(colour, put(what, 0, 0.62, 0, -4))(g, 76, 76);
    g.restore();
    write(g, text, w / 2, h - 15, 22, { font: 'Song', fill: GOLD_LIGHT, edge: INK, edgeWidth: 5 });
  },
];

/**
 * The arrowhead is drawn pointing right, so 0 degrees serves the right button and 180 the left.
 */
const turner = (degrees: number): Made => [64, 76, hundred(put(shape('gold', 'M22 6l60 44l-60 44l20-44z'), degrees))];

export default {
  frames: {
    godWeapon: {
      detail: named('#3c6ca8', scroll('兵'), '详情'),
      rebirth: named('#2c8c78', pill('orange'), '重生'),
      change: named('#7848b0', swap(sword), '幻化'),
      signet: named('#a83c2c', signet('gold'), '符印'),
      talent: named('#8c6424', all(sunburst, put(sword, 0, 0.6)), '天赋'),
      left: turner(180),
      right: turner(0),
      godWeapon_txtLv: [80, 36, mark.title('等级')],
      power: [
        380,
        48,
        (g, w, h) => {
          // Both ends are transparent, so the band has no visible sides.
          g.fillStyle = fade(g, w, ['#6a141000', '#6a1410e0', '#6a1410e0', '#6a141000'], 'x');
          g.fillRect(0, 0, w, h);
        },
      ],
      shade: [
        150,
        52,
        (g, w, h) => {
          g.fillStyle = '#08060aa0';
          g.fillRect(0, 0, w, h);
        },
      ],
      chosen: [
        600,
        210,
        (g, w, h) => {
          rim(GOLD_LIGHT, 6)(g, w, h);
          // The tick is 56 wide, so starting at w - 74 leaves 18 on the right, the same as above
          // it.
          g.translate(w - 74, 18);
          mark.tick()(g, 56, 48);
        },
      ],
      dot: [24, 24, mark.redDot],
      empty: [80, 80, shadow(hundred(sword))],
      taken: [110, 62, mark.seal('已领取')],
    },
  },
  addresses: [
    [/\/godWeaponBg$/, () => [628, 456, terrace]],
    [
      /\/godWeaponName\/(\d+)$/,
      ([, id]) => [240, 56, mark.title(nameOf('godWeapon', id) ?? nameOf('godWeaponChange', id) ?? '')],
    ],
    [/\/godWeaponIcon\/(\d+)$/, ([, id]) => [600, 210, card(Number(id))]],
    ...itemIcons({
      [SIGNET_ITEM]: signet('gold'),
      // By its name, this currency would get the same purple picture as the stone for refining.
      [MoneyId.GOD_WEAPON_HLS]: crystal('blue'),
      ...Object.fromEntries(Object.entries(LOOKS).map(([id, [what]]) => [iconItem(Number(id)), put(what, 0, 1.1)])),
    }),
  ],
  clips: [
    [/effect\/godWeapon\/model(\d+)$/, ([, id]) => hovering(...LOOKS[Number(id)])],
    [/effect\/godWeapon\/waking(\d+)$/, ([, id]) => coarser({ ...waking(...LOOKS[Number(id)]), sparse: true }, 1.4)],
  ],
} satisfies Pictures;
