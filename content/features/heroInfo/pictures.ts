// A hero's window: his banner, the shadows in his empty slots, and the signs of his attributes.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, line, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { emptyCell, inviting, shadow } from '../../pictures/emptyCell';
import { equipment } from '../../pictures/equipment';
import { hundred } from '../../pictures/goods';
import { bangle, bracer, earrings, horse, jadeDisc, necklace } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as sign from '../../pictures/pictograms';
import { camp, mountains, night } from './grounds';

/**
 * The place in this list becomes the picture's number, so the order counts: index 0 makes slot_1
 * and bare_1, the jade disc at index 4 makes slot_5, and the horse slot_6.
 */
const SLOT_THINGS = [
  ...[1, 2, 3, 4].map((slot) => equipment(slot, 1)),
  hundred(jadeDisc('steel')),
  hundred(horse('steel')),
];

const banner: Draw = (g, w, h) => {
  // The top edge lies 2 above the picture, so the gold outline shows at the sides and the pointed
  // foot but not along the top. At a height of 110 the sides end at 90 and the point at 108.
  polygon(g, [2, -2], [w - 2, -2], [w - 2, h - 20], [w / 2, h - 2], [2, h - 20]);
  g.fillStyle = fade(g, w, ['#140e0af0', '#2c2016f0', '#140e0af0'], 'x');
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
  for (const x of [7, w - 7]) line(g, GOLD_DARK, 1, [x, 0], [x, h - 22]);
};

/** Mist that swallows the figure's feet, and the dark below it on which the pages stand. */
const ground: Draw = (g, w, h) => {
  const mist = h * 0.14;
  g.fillStyle = fade(g, mist, ['#17120e00', '#17120e'], 'y');
  g.fillRect(0, 0, w, mist);
  // Begins where the mist ends, and with the colour it ends in, so that no seam shows; at a height
  // of 552 that is at about 77. The rectangle is as tall as the whole picture, and the surplus
  // falls below its edge.
  g.fillStyle = fade(g, h - mist, ['#17120e', '#2a2119', '#1c1611'], 'y', mist);
  g.fillRect(0, mist, w, h);
};

const onKnob = (what: sign.Pictogram): Made => [
  58,
  58,
  (g, w, h) => {
    // Whatever the knob leaves set on the pen is undone before the sign is drawn over it.
    g.save();
    knob(TONES.ink, () => {})(g, w, h);
    g.restore();
    hundred(sign.put(what, 0, 0.62))(g, w, h);
  },
];

/**
 * The shackle's path tells open from locked: for `lock_1` it comes back down to the body's top at
 * 46, while for `lock_0` it stops at 69, 17 and hangs free above the body.
 */
const padlock = (paint: sign.Paint, shackle: string) =>
  sign.all(
    sign.rod('steel', shackle, 8),
    sign.shape(paint, sign.box(16, 46, 68, 48)),
    sign.line('M50 62v16', '#20120a', 9),
  );

/**
 * The shape points right, with its tip at 84, 50, so a turn of 180 gives the arrow that leads
 * back.
 */
const pageArrow = (turn: number): Made => [
  60,
  81,
  hundred(sign.put(sign.shape('gold', 'M24 -2L84 50L24 102L42 50z'), turn, 0.92)),
];

const glowing =
  (colour: string) =>
  (phase: number): Draw =>
  (g, w, h) => {
    // The inset of 14 has room for half the line's width, 2, and for the shadow's blur of 12.
    rounded(g, 14, 14, w - 28, h - 28, 6);
    g.shadowColor = colour;
    g.shadowBlur = 12;
    // Swings between 0.2 and 1, with full strength at phase 0.25. Phases 0 and 1 both give 0.6, so
    // the clip can repeat without a jump.
    g.strokeStyle = clear(colour, 0.6 + 0.4 * Math.sin(phase * 2 * Math.PI));
    g.lineWidth = 4;
    g.stroke();
  };

const dragonSeat: Draw = (g, w, h) => {
  // The 6 left over keep the rim inside the picture: at a width of 256 the radius is 122, and the
  // outer ring, 4 thick, reaches 124 of 128.
  const r = w / 2 - 6;
  disc(g, w / 2, h / 2, r);
  g.fillStyle = glow(g, w / 2, h / 2, r, ['#3c6a70', '#1c3238', '#12181a']);
  g.fill();
  for (const [inset, thick] of [
    [0, 4],
    [12, 1.5],
  ]) {
    disc(g, w / 2, h / 2, r - inset);
    g.strokeStyle = GOLD;
    g.lineWidth = thick;
    g.stroke();
  }
  shadow(hundred(sign.dragon))(g, w, h);
};

/** By the number of an army's state. */
const ARMY_STATES = {
  1: '出征',
  2: '返回',
  3: '采集',
  4: '驻守',
  5: '驻扎',
  6: '皇城',
  7: '驰援',
  9: '协防',
  10: '国战',
  11: '讨伐',
};

/**
 * What an address pattern catches goes on to the painter: hero/page/infoBg_3 is painted by
 * mountains(3). The army badges take their numbers from ARMY_STATES, so there is no status_8.
 */
export default {
  frames: {
    heroInfo: {
      banner: [72, 110, banner], // margins 20, 60
      ground: [64, 552, ground],
      powerBand: [300, 46, panel.strip('#5e1610', GOLD)],
      power: [64, 34, mark.title('战力')],
      reset: onKnob(sign.swap(sign.lotus)),
      share: onKnob(sign.share),
      previous: pageArrow(180),
      next: pageArrow(0),
      becomes: [34, 24, (g, w, h) => hundred(sign.shape('gold', 'M-12 36h62V10l60 40l-60 40V64h-62z'))(g, w, h)],
      attribute_4: [32, 32, hundred(sign.swords)],
      attribute_5: [32, 32, hundred(sign.shield(''))],
      attribute_6: [32, 32, hundred(sign.helmet)],
      worn: [76, 26, mark.badge('已装备', TONES.jade)],
      dragonSeat: [256, 256, dragonSeat],
      ...Object.fromEntries(
        SLOT_THINGS.flatMap((thing, at): [string, Made][] => [
          [`slot_${at + 1}`, [80, 80, inviting(thing)]],
          [`bare_${at + 1}`, [80, 80, shadow(thing)]],
        ]),
      ),
    },
    godEquip: Object.fromEntries(
      [bracer, necklace, earrings, bangle].map((thing, at): [string, Made] => [
        `grid_${at + 1}`,
        [80, 80, emptyCell(thing('steel'))],
      ]),
    ),
    heroEmbattle: Object.fromEntries(
      Object.entries(ARMY_STATES).map(([state, word]): [string, Made] => [
        `status_${state}`,
        [54, 28, mark.badge(word, TONES.jade)],
      ]),
    ),
    skin_button: {
      lock_0: onKnob(padlock('iron', 'M30 46V24a20 20 0 0 1 39 -7')),
      lock_1: onKnob(padlock('gold', 'M30 46V30a20 20 0 0 1 40 0V46')),
    },
  },
  addresses: [
    [/hero\/page\/infoBg_(\d+)$/, ([, rank]) => [632, 516, mountains(Number(rank))]],
    [/hero\/page\/levelBg$/, () => [632, 516, camp]],
    [/hero\/page\/starsPage$/, () => [632, 516, night]],
  ],
  clips: [
    [/effect\/heroInfo\/advance$/, () => ({ frames: 12, w: 112, h: 112, draw: glowing('#8bff6a') })],
    [/effect\/heroInfo\/canMake$/, () => ({ frames: 12, w: 112, h: 112, draw: glowing(GOLD_LIGHT) })],
  ],
} satisfies Pictures;
