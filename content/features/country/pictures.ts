// The nation's windows: its capital, its doors, and the insignia of offices and nobility.
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  goldRim,
  inkPaper,
  lacquer,
  mirrored,
  notched,
  write,
} from '../../brush/shapes';
import { CIVIL } from '../../city/buildings/civil';
import { gatehouse } from '../../city/buildings/military';
import { at, group, type Thing } from '../../city/kit/iso';
import { plant } from '../../city/kit/plants';
import { crate, crates, hoist, logs, sacks } from '../../city/kit/props';
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { chest, nation } from '../../pictures/goods';
import { hall } from '../../pictures/hall';
import { itemIcons } from '../../pictures/items/itemIcons';
import {
  bars,
  cart,
  coffer,
  granary,
  jadeDisc,
  lots,
  order,
  sealed,
  signet,
  slips,
  tiger,
} from '../../pictures/items/things';
import { seal, tick } from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { all, type Paint, type Pictogram, put } from '../../pictures/pictograms';
import { figure, personOf } from '../hero/people/views';
import { motes, shine, sunburst } from '../heroParty/splendour';
import { DUSK, NIGHT, type Prop, thing, vista } from '../sweep/vista';

const DAWN = ['#24303c', '#5c6a5c', '#e0c070'];
const ROYAL = ['#2a1230', '#6c2840', '#e0905a'];

/** By office. */
const INSIGNIA = [icon.crown, signet('jade'), tiger, slips, icon.banner('锋'), icon.helmet, icon.sword];
/**
 * Three copies of one rod, 18 apart from top to bottom, make a load for the cart.
 */
const TIMBER = all(...[-18, 0, 18].map((dy) => put(icon.rod('wood', 'M14 58L86 42', 13), 0, 1, 0, dy)));

/** A building of the city, with the middle of its ground at (x, y). */
const built = (what: Thing, x: number, y: number, scale: number): Prop => [
  (g) => {
    // The size comes from `scale` alone. The painter ignores any size handed to it, which is why
    // the last entry of the prop is 0.
    g.scale(scale, scale);
    what(g);
  },
  x,
  y,
  0,
];

/** Darkens the foot of a painting, where a bar lies on it. */
const shaded = ([w, h, draw]: Made, height: number): Made => [
  w,
  h,
  (g) => {
    // The painting goes first, as the shade has to lie over it.
    draw(g, w, h);
    // The shade begins without alpha at h - height and is nearly opaque at the foot: with 440 and
    // 130 it starts at 310.
    g.fillStyle = fade(g, height, ['#140c0a00', '#140c0ad8', '#140c0af0'], 'y', h - height);
    // Keeps 2 clear at the left, right and bottom edges, so the painting's border is not darkened.
    g.fillRect(2, h - height, w - 4, height - 2);
  },
];

/** A painting over a list, with one thing between two others. */
const heading = (w: number, h: number, sky: readonly string[], [left, middle, right]: readonly Pictogram[]): Made =>
  vista(w, h, sky, `nation ${w} ${h} ${sky[0]}`, [
    [thing(left), w - 205, h - 16, h * 0.48],
    [thing(right), w - 55, h - 14, h * 0.44],
    [thing(middle), w - 128, h - 12, Math.min(140, h * 0.76)],
  ]);

/**
 * Wraps a painter so that a gold border is drawn over whatever it painted.
 */
const framed =
  (draw: Draw): Draw =>
  (g, w, h) => {
    // Saved and restored around the painter, so that a clip or transform it sets can't cut or move
    // the border.
    g.save();
    draw(g, w, h);
    g.restore();
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    g.strokeRect(1, 1, w - 2, h - 2);
  };

/**
 * Paints no ground, so the frame stays transparent around the light.
 */
const rays: Draw = (g, w, h) => {
  sunburst(g, w / 2, h / 2, w / 2, '#ffe6a0', 0.7);
  shine(g, w / 2, h / 2, w / 2, '#ffd878', 0.8);
};

const splendour: Draw = (g, w, h) => {
  // The glow, the sunburst and the clouds all hang on the upper half: the light's middle is at 0.4
  // of the height, and both circles of light reach 0.6 of the width.
  g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.6, ['#a8402a', '#561612', '#1e0c0a']);
  g.fillRect(0, 0, w, h);
  sunburst(g, w / 2, h * 0.4, w * 0.6, '#ffe6a0', 0.22);
  // Only the left cloud is described here; mirrored supplies its twin on the right.
  mirrored(g, w, () => cloud(g, 40, h * 0.55, 60, clear(GOLD, 0.5)));
  motes(g, w, h, 24);
};

/**
 * A wide button with its pictogram on the left, lit from behind in the colour of its group.
 */
const door = (what: Pictogram, light: string): Made => [
  194,
  108,
  (g, w, h) => {
    inkPaper(g, w, h, { lit: true, rim: GOLD });
    // Lays the path that the glow fills, 3 inside the paper, so the paper's gold rim stays
    // visible.
    notched(g, 3, 3, w - 6, h - 6, 8);
    // Centred on the pictogram, which spans 14 to 96 across and 13 to 95 down. The light has faded
    // out at 54 + 120 = 174, short of the right edge at 194.
    g.fillStyle = glow(g, 54, h / 2, 120, [clear(light, 0.9), clear(light, 0.35), clear(light, 0)]);
    g.fill();
    drawAt(g, thing(what), 14, 13, 82);
  },
];

/**
 * Unlike the contests' medallion, this one takes the colour of its light, has no caption, and
 * thickens its rim with its size.
 */
const medallion = (size: number, what: Pictogram, light: string): Made => [
  size,
  size,
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 3);
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, [light, '#2a1a12']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    // Keeps the rim in proportion: 2.5 at size 100 and 5 at size 200.
    g.lineWidth = size / 40;
    g.stroke();
    // Shrunk to 0.7 within the full square, so that the pictogram stays clear of the rim.
    thing(put(what, 0, 0.7))(g, w, h);
  },
];

function badge(offId: number): Made {
  // Looked up when the badge is made, which for the offices below is on import, not when it is
  // painted. An office without a row gets an empty name and type 0.
  const { name = '', type = 0 } = rowOf<{ name: string; type: number }>('countryOffice', offId) ?? {};
  // Type 1 is gold and types 2 to 4 are red. Type 0 looks up index -1, finds nothing and falls
  // back to jade, as do types above 4.
  const tone: Tone = [TONES.gold, TONES.red, TONES.red, TONES.red][type - 1] ?? TONES.jade;
  return [
    108,
    38,
    (g, w, h) => {
      lacquer(g, w, h, tone);
      write(g, name, w / 2, h / 2, 24, { fill: GOLD_LIGHT, edge: tone.dark });
    },
  ];
}

const seat: Draw = (g, w, h) => {
  inkPaper(g, w, h, { lit: true });
  // The middle of the glow, 108, is half of the seat's height of 216. Its outer colour has no
  // alpha, so the paper shows through around it.
  g.fillStyle = glow(g, w / 2, 108, 88, ['#a8502c88', '#a8502c00']);
  g.fillRect(4, 4, w - 8, h - 8);
  mirrored(g, w, () => cloud(g, 8, 110, 22, clear(GOLD, 0.35)));
  // Runs across, clear at both ends and dark between, so the band from 172 to 206 has no hard
  // ends.
  g.fillStyle = fade(g, w, ['#0c080600', '#0c0806cc', '#0c0806cc', '#0c080600'], 'x');
  g.fillRect(4, 172, w - 8, 34);
};

/**
 * Turns a painted person into a flat dark silhouette. It needs a canvas of its own, because the
 * last step recolours everything already painted there.
 */
const shadow: Draw = (g, w, h) => {
  g.save();
  figure(personOf(1001))(g, w, h);
  g.restore();
  // From here on a fill shows only where the figure left pixels, and with the figure's own alpha;
  // the rectangle below therefore takes the person's outline.
  g.globalCompositeOperation = 'source-in';
  g.fillStyle = '#140c0acc';
  g.fillRect(0, 0, w, h);
};

/** A ring of jade for commoners; above them seals, ever more precious. */
function crest(level: number): Made {
  // Three levels share a metal: 1 to 3 bronze, 4 to 6 steel, 7 to 9 jade, and from 10 on gold,
  // where Math.min holds the index. Level 0 finds no paint here, but the next line then takes the
  // ring and never uses it.
  const paint = (['bronze', 'steel', 'jade', 'gold'] as Paint[])[Math.min(3, Math.floor((level - 1) / 3))];
  return medallion(200, level ? signet(paint) : jadeDisc('jade'), '#b8602c');
}

/** A nation's seal before its two standards. */
function arms(camp: number): Draw {
  const { name, tone } = nation(camp);
  // Camps 1, 2 and 3 fly blue, red and jade; camp 0 and any camp beyond the list get iron.
  const standard = icon.banner('', (['iron', 'blue', 'red', 'jade'] as Paint[])[camp] ?? 'iron');
  return (g, w, h) => {
    const [x, y, r] = [w / 2, h * 0.6, w * 0.36];
    // The right standard spans 0.46 to 1 of the width and is mirrored to the left. Both come
    // before the disc, which covers them where they meet behind the seal.
    mirrored(g, w, () => drawAt(g, thing(put(standard, 18, 0.9)), w * 0.46, 0, w * 0.54));
    disc(g, x, y, r);
    g.fillStyle = glow(g, x, y - r / 3, r * 1.3, [tone.light, tone.base, tone.dark]);
    g.fill();
    // The order of the rings matters: the gold one, 12 wide, lies on the dark one, 18 wide, and
    // leaves 3 of it showing on each side. The thin ring lies 17 further in.
    for (const [radius, width, paint] of [
      [r, 18, '#20120a'],
      [r, 12, goldRim(g, h)],
      [r - 17, 2, clear(GOLD, 0.7)],
    ] as const) {
      disc(g, x, y, radius);
      g.strokeStyle = paint;
      g.lineWidth = width;
      g.stroke();
    }
    // Written last, over the face and rings, in letters sized by the radius.
    write(g, name, x, y, r * 1.25, { edge: tone.dark, edgeWidth: 8 });
  };
}

/**
 * The trees are grouped with the building so that one position and one scale serve them all.
 */
const capital = [
  built(
    group(at(-60, -190, plant('pine')), at(-190, -40, plant('maple')), CIVIL[MainCityMapId.MAINCITY]),
    445,
    280,
    0.76,
  ),
];
/**
 * Three separate groups, as each has its own scale; the gatehouse stands between the hoist and the
 * crates.
 */
const works = [
  built(gatehouse, 330, 240, 1),
  built(group(hoist(90, crate), at(40, 30, logs(26))), 100, 250, 1.2),
  built(group(crates, at(10, 44, sacks)), 540, 262, 1.3),
];

/**
 * Frames are looked up by name and carry a fixed size. Addresses pair a pattern with a maker that
 * gets the match: role/campIcon/2 leads to arms(2) at 301 × 310. Captured digits are strings,
 * hence Number. The place in INSIGNIA sets the office's number, starting from 1, for both the
 * badge and the title picture, so reordering that list changes which insignia an office shows.
 */
export default {
  frames: {
    countryPanel: {
      country_door_office: door(icon.crown, '#a8302a'),
      country_door_war: door(icon.swords, '#a8302a'),
      country_door_city: door(icon.gate, '#a8302a'),
      country_door_task: door(icon.list, '#a8742c'),
      country_door_honour: door(icon.medal('勋'), '#a8742c'),
      country_door_shop: door(icon.shop, '#a8742c'),
      country_door_help: door(icon.friends, '#2f7468'),
      country_door_gift: door(icon.gift('red'), '#2f7468'),
      country_door_log: door(icon.book('志'), '#2f7468'),
      [`country_give_${MoneyId.GOLD_COIN}`]: medallion(104, icon.hammer, '#b8602c'),
      [`country_give_${MoneyId.FOOD}`]: medallion(104, granary, '#7c8c3c'),
      [`country_give_${MoneyId.WOOD}`]: medallion(104, cart(TIMBER), '#3c7c5c'),
      [`country_give_${MoneyId.STONES}`]: medallion(104, bars('iron'), '#4c7a8c'),
      country_notice: [38, 38, thing(icon.scroll('诏'))],
      country_claimed: [120, 64, seal('已领取')],
      country_honourBox: [46, 46, chest(TONES.red)],
      country_rays: [280, 280, rays],
      ...Object.fromEntries(INSIGNIA.map((_, i) => [`country_officePos_${i + 1}`, badge(i + 1)])),
    },
    skin_official: {
      offical_seat: [194, 216, seat],
      offical_shadow: [218, 394, shadow],
      offical_held: [32, 32, tick('#69d84a')],
      ...Object.fromEntries(INSIGNIA.map((what, i) => [`offical_title_${i + 1}`, medallion(100, what, '#8c4424')])),
    },
  },
  addresses: [
    [/role\/campIcon\/(\d)$/, ([, camp]) => [301, 310, arms(Number(camp))]],
    [/image\/country\/mainBg$/, () => shaded(vista(600, 440, DUSK, 'capital', capital), 130)],
    [/image\/country\/buildBg$/, () => shaded(vista(600, 380, DAWN, 'works', works), 130)],
    [/image\/country\/officialBg$/, () => [600, 424, framed(hall)]],
    [/image\/country\/nobilityBg$/, () => [546, 290, framed(splendour)]],
    [/image\/country\/rightsBg$/, () => heading(546, 190, ROYAL, [tiger, signet('gold'), order('令')])],
    [/image\/country\/voteBg$/, () => heading(546, 160, ROYAL, [all(), icon.crown, lots])],
    [
      /image\/country\/callBg$/,
      () => heading(546, 210, DUSK, [icon.banner('召'), icon.drum, icon.banner('集', 'blue')]),
    ],
    [/image\/country\/helpBg$/, () => heading(600, 170, DAWN, [icon.hammer, icon.friends, icon.hourglass])],
    [/image\/country\/giftBg$/, () => heading(600, 170, DUSK, [icon.gift('jade'), icon.gift('red'), icon.ingots])],
    [/image\/country\/taskBg$/, () => heading(600, 170, NIGHT, [order('令'), icon.scroll('诏'), signet('jade')])],
    [/image\/country\/honourBg$/, () => vista(600, 274, ROYAL, 'honour', [[thing(icon.medal('勋')), 470, 130, 112]])],
    [/image\/country\/nobility\/(\d+)$/, ([, level]) => crest(Number(level))],
    ...itemIcons({
      100020: icon.medal('功'),
      7604001: sealed(icon.book('牒'), '转'),
      7604002: icon.gift('jade'),
      7604003: coffer('red'),
    }),
  ],
} satisfies Pictures;
