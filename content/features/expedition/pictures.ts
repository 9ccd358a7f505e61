/*
 * Draws the expedition pages: rows, plates, locks, round badges, treasure boxes and landscapes.
 * Fixed names have their own entries under frames, while numbered names go through patterns whose
 * digit selects a camp, an arm, a box or a quality colour. Small builders turn a sign or a text
 * into a finished picture, and the larger scenes come from vista.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, quality, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, inkPaper, lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer, horse, order } from '../../pictures/items/things';
import {
  all,
  banner,
  box,
  helmet,
  line,
  medal,
  oval,
  type Paint,
  type Pictogram,
  put,
  rod,
  shape,
  shield,
  star,
  swap,
} from '../../pictures/pictograms';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/**
 * Keyed by the digit at the end of a box's name. The patterns below admit 4 to 6, the same as the
 * keys here, so a wider pattern needs a new entry too.
 */
const BOXES: Record<string, readonly [Paint, string]> = {
  4: ['purple', '紫檀宝箱'],
  5: ['orange', '鎏金宝箱'],
  6: ['red', '赤霄宝箱'],
};
/**
 * The position is the camp's number less one: camp 1 is 魏 and camp 4 is 群. Reordering the list
 * would put wrong banners on the badges.
 */
const CAMPS = [banner('魏', 'blue'), banner('蜀', 'red'), banner('吴', 'jade'), banner('群', 'purple')];
/**
 * String, limb and arrow are laid out upright and then turned together by -40, which keeps the
 * coordinates simple.
 */
const bow = put(
  all(line('M40 8V92', '#f3e2b8', 2), rod('wood', 'M40 8Q96 50 40 92'), rod('steel', 'M14 50h76', 4)),
  -40,
);
/**
 * In the order of the arm types 1 to 3, so that type 2 shows the horse.
 */
const ARMS = [shield('步'), horse('bronze'), bow];

/**
 * The shackle comes first, and the body covers its lower end. In the closed lock both legs reach
 * the body's upper edge at 46; in the open one the right leg stops at 26 and leaves a gap of 20.
 */
const padlock = (paint: Paint, shackle: string) =>
  all(rod('steel', shackle, 7), shape(paint, box(24, 46, 52, 40)), shape('ink', oval(50, 64, 4)));

/** A thing on a round plate. */
const medallion = (what: Pictogram, { light, base, dark }: Tone, size = 68): Made => [
  size,
  size,
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 2);
    g.fillStyle = glow(g, w / 2, h * 0.35, w * 0.7, [light, base, dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    thing(put(what, 0, 0.72))(g, w, h);
  },
];

const plate =
  (text: string, tone: Tone, size: number): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, tone, 5);
    write(g, text, w / 2, h / 2, size, { font: 'Song', fill: '#fbeab8' });
  };

const ribbon =
  ({ base, dark }: Tone): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [base, clear(dark, 0.9), clear(dark, 0)], 'x');
    g.fillRect(0, 0, w, h);
    g.fillStyle = fade(g, w, [GOLD, clear(GOLD, 0)], 'x');
    g.fillRect(0, h - 1.5, w, 1.5);
  };

const flash: Draw = (g, w, h) => {
  // The ends are the same yellow with no opacity, not a transparent black, which would darken the
  // fade.
  g.fillStyle = fade(g, w, ['#ffe9a000', '#ffe9a0bb', '#ffe9a000'], 'x');
  g.fillRect(4, 4, w - 8, h - 8);
};

/** The lower part is kept dark for the conditions. */
function mustering(): Made {
  const [w, h, scene] = vista(624, 410, NIGHT, 'mustering', [
    [thing(banner('远')), 72, 226, 110],
    [thing(banner('征')), 556, 226, 110],
  ]);
  return [
    w,
    h,
    (g) => {
      // The scene has to come first, since the shade lies over it. The shade grows from nothing at
      // 190 to 80% at 250 and keeps that strength down to the foot.
      scene(g, w, h);
      g.fillStyle = fade(g, 60, ['#14100d00', '#14100dcc'], 'y', 190);
      g.fillRect(2, 190, w - 4, h - 192);
    },
  ];
}

/**
 * A title's digit is raised by 2 before it becomes a quality, so title_bg_1 has the colours of
 * quality 3. The normal and the selected label of a box share their text and differ in tone: ink
 * for the one, the box's quality for the other.
 */
export default {
  frames: {
    expedition: {
      expedition_row: [612, 170, (g, w, h) => inkPaper(g, w, h)],
      expedition_flash: [612, 170, flash],
      expedition_score: [46, 46, thing(medal('征'))],
      expedition_token: [46, 46, thing(order('远'))],
      refreshIcon: [40, 40, thing(swap(order('远')))],
      expedition_lock: [52, 52, thing(padlock('gold', 'M35 46V32a15 15 0 0 1 30 0v14'))],
      expedition_unlock: [52, 52, thing(padlock('iron', 'M35 46V24a15 15 0 0 1 30-2v4'))],
      expedition_star: medallion(star, TONES.red),
      expedition_chosen: medallion(rod('paper', 'M20 52l22 24l40-48', 12), quality(2), 56),
      expedition_card: [34, 24, plate('卡', quality(3), 16)],
      expedition_away: [90, 30, plate('远征中', TONES.red, 19)],
    },
  },
  families: [
    [/^expedition\.expedition_title_bg_(\d)$/, ([, n]) => [400, 42, ribbon(quality(Number(n) + 2))]],
    [/^expedition\.expedition_camp_([1-4])$/, ([, n]) => medallion(CAMPS[Number(n) - 1], quality(1))],
    [/^expedition\.expedition_arm_type_([1-3])$/, ([, n]) => medallion(ARMS[Number(n) - 1], quality(3))],
    [/^expedition\.expedition_quality_(\d)$/, ([, n]) => medallion(helmet, quality(Number(n)))],
    [/^expedition\.expedition_box_0_([4-6])$/, ([, n]) => [150, 150, thing(coffer(BOXES[n][0]))]],
    [/^expedition\.expedition_box_[12]_([4-6])$/, ([, n]) => [120, 120, thing(coffer(BOXES[n][0]))]],
    [/^expedition\.expedition_box_normal_([4-6])$/, ([, n]) => [150, 36, plate(BOXES[n][1], TONES.ink, 21)]],
    [
      /^expedition\.expedition_box_(?:name|select)_([4-6])$/,
      ([, n]) => [150, 36, plate(BOXES[n][1], quality(Number(n)), 21)],
    ],
  ],
  addresses: [
    [
      /adventure\/expeditionBanner$/,
      () =>
        vista(624, 210, DUSK, 'expedition', [
          [thing(banner('征')), 384, 170, 84],
          [thing(horse('bronze')), 366, 204, 76],
        ]),
    ],
    [/adventure\/expeditionBg$/, () => vista(564, 430, DUSK, 'spoils', [])],
    [/adventure\/dispatchBg$/, mustering],
  ],
} satisfies Pictures;
