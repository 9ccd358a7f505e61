/*
 * Paints two lottery wheels with their hubs, pointers, halls, tabs, buttons and tickets. WHEELS,
 * HUBS, TICKETS and SKIES hold one entry for each wheel in the same order, and must be kept in
 * step. Small pictures are frames whose names end in _1 or _2; the large ones are found by
 * address, with the wheel's number taken from the address and lowered by 1.
 */
import type { Draw, Made } from '../../brush/canvas';
import { QUALITIES, TONES, type Tone } from '../../brush/colours';
import { lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import * as icon from '../../pictures/pictograms';
import { roundButton } from '../royal/windows/pictures';
import { type WheelTones, wheelDisc, wheelHall, wheelHub, wheelPointer, wheelRim } from '../wheel/art';

/**
 * The cast takes it for granted that the list has a tone at index 4, so that place must stay
 * filled.
 */
const PURPLE = QUALITIES[4] as Tone;
/**
 * An arc that ends exactly where it starts draws nothing. This one ends 0.1 further right and is
 * closed by z, which gives a full circle of radius 44 around the middle of the square.
 */
const CIRCLE = 'M50 6a44 44 0 1 0 .1 0z';

/** The colours of the two wheels: jade for the first one (宝), and those of the night sky for the second one (运). */
const WHEELS: readonly WheelTones[] = [
  {
    field: { light: '#8fd8b4', base: '#2c7f68', dark: '#0f3a34' },
    other: { light: '#fae6a8', base: '#cfa04c', dark: '#74501c' },
    rim: TONES.red,
  },
  { field: PURPLE, other: { light: '#5a86d8', base: '#243c8c', dark: '#101c4c' }, rim: TONES.red },
];
/** Tall phones show all of it, others its middle. */
const HALL = { height: 1230, wheel: 525, eaves: 115 };
const HUBS = ['宝', '运'];

/**
 * The coloured band covers the top 20 of the gold strip and the character goes on last. The
 * finished ticket is then tilted as one piece, so its parts keep their places.
 */
const lot = (text: string, paint: icon.Paint) =>
  icon.put(
    icon.all(
      icon.shape('gold', 'M30 4h40v82l-20 10l-20-10z'),
      icon.shape(paint, icon.box(30, 4, 40, 20)),
      icon.sign(text, 50, 54, 34, '#961410'),
    ),
    14,
  );
const TICKETS = [lot('宝', 'jade'), lot('天', 'purple')];

const SKIES: readonly Tone[] = [
  { light: '#c8743a', base: '#74241a', dark: '#2c0c0a' },
  { light: '#5c58b4', base: '#28246c', dark: '#0e0c2c' },
];

/**
 * The maker gets the index 0 or 1, while the name gets that index plus 1, so 'point' yields
 * point_1 and point_2. Makers that ignore the index, such as those of the buttons, give both names
 * the same picture.
 */
const each = (name: string, make: (wheel: number) => Made): Record<string, Made> =>
  Object.fromEntries([0, 1].map((wheel) => [`${name}_${wheel + 1}`, make(wheel)]));

/**
 * The dragon is shrunk to 0.72 so that a gold margin stays around it. The same coin serves as
 * money icon 33 and as item 100023.
 */
const DRAGON_COIN = icon.all(icon.shape('gold', CIRCLE), icon.put(icon.dragon, 0, 0.72));

const tab =
  (tone: Tone): Draw =>
  (g, w, h) => {
    // The lacquer starts at the origin, so the canvas is moved. On 160 by 75 the tab is 156 by 57,
    // with 2 pixels free at either side, 12 above and 6 below.
    g.translate(2, 12);
    lacquer(g, w - 4, h - 18, tone, 12);
  };

const refresh = icon.swap(icon.ingot);

/**
 * The dark select tab is written out by itself, because the helper yields only numbered names. The
 * digit in an address has to be 1 or 2, as the lists hold nothing for others.
 */
export default {
  frames: {
    lotteryDraw: {
      ...each('point', (at) => [64, 112, wheelPointer(WHEELS[at]!)]),
      ...each('circle', (at) => [128, 128, wheelHub(HUBS[at]!, { ...WHEELS[at]!, field: TONES.red })]),
      ...each('icon', (at) => [40, 40, hundred(TICKETS[at]!)]),
      ...each('btn_shop', () => roundButton(icon.shop, '商店')),
      ...each('btn_log', () => roundButton(icon.list, '记录')),
      ...each('btn_preview', () => roundButton(icon.gift('red'), '预览')),
      ...each('btn_fresh', () => roundButton(refresh, '换新')),
      ...each('btn_freshs', () => roundButton(refresh, '换新')),
      select: [160, 75, tab(TONES.ink)],
      ...each('select', (at) => [160, 75, tab([TONES.red, PURPLE][at]!)]),
    },
    moneyIcon: { moneyIcon_33: [44, 44, hundred(DRAGON_COIN)] },
  },
  addresses: [
    ...itemIcons({ 100023: DRAGON_COIN, 110508: TICKETS[0]!, 110509: TICKETS[1]! }),
    [/activity\/lottery\/lotteryDrawcicle(\d)_1$/, ([, at]) => [480, 480, wheelDisc(WHEELS[Number(at) - 1]!)]],
    [/activity\/lottery\/lotteryDrawcicle(\d)_2$/, ([, at]) => [540, 540, wheelRim(WHEELS[Number(at) - 1]!)]],
    [
      /activity\/lotteryBg_(\d)$/,
      ([, at]) => [620, HALL.height, wheelHall(SKIES[Number(at) - 1]!, HALL.wheel, HALL.eaves, true)],
    ],
  ],
} satisfies Pictures;
