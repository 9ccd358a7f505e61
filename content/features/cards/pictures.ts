/*
 * Paints the privilege cards and the weekend gifts: broad card faces, boards and shelves for
 * awards, and a niche with a closed and an open chest for each weekday. Small factories take the
 * caption, tone or height and return a frame with its painter. The tones come from quality or
 * TONES, and faint gold ornaments hold the set together.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT, quality, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, fret, glow, inkPaper, lacquer, line, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { order } from '../../pictures/items/things';
import { seal } from '../../pictures/marks';
import { all, crown, ingots, type Pictogram, put, swords } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

const FAINT_GOLD = clear(GOLD_LIGHT, 0.45);
/**
 * Spreading the string gives one character a day, with Monday at index 0.
 */
const WEEKDAYS = [...'一二三四五六日'];

/**
 * The emblem's box of 180 starts at (36, 30), so its middle falls on (126, 120), the centre of the
 * glow; move both together. The translate is never undone and must therefore stay behind
 * everything that uses the card's own coordinates.
 */
const face = (name: string, tone: Tone, emblem: Pictogram): Made => [
  608,
  240,
  (g, w, h) => {
    lacquer(g, w, h, { light: tone.base, base: tone.dark, dark: '#15100d' }, 18);
    g.fillStyle = glow(g, 126, h / 2, 112, ['#fff0c0bb', '#fff0c000']);
    g.fillRect(8, 8, w - 16, h - 16);
    for (const y of [12, h - 22]) fret(g, 28, y, w - 56, 10, FAINT_GOLD);
    cloud(g, w - 100, 56, 32, FAINT_GOLD);
    write(g, name, 356, 62, 52, { edge: '#20120a' });
    g.translate(36, 30);
    thing(emblem)(g, 180, 180);
  },
];

/**
 * The two ornaments are 100 wide and stand 28 pixels from either edge, leaving the middle free for
 * the caption.
 */
const awardBoard = (caption: string, lit = false): Made => [
  608,
  236,
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 12, lit });
    write(g, caption, w / 2, 36, 28, { edge: '#20120a' });
    for (const x of [28, w - 128]) fret(g, x, 30, 100, 10, FAINT_GOLD);
  },
];

/** The lines separate the three groups of awards. */
const shelf = (height: number, lit: boolean): Made => [
  608,
  height,
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 8, lit });
    // The lines cut the width of 608 into columns of 358, 123 and 127 pixels.
    for (const x of [358, 481]) line(g, FAINT_GOLD, 1, [x, 14], [x, h - 14]);
  },
];

/**
 * The glow lies at y 156, between the name and the ornament, and the chest is a frame of its own.
 */
const niche = (name: string, tone: Tone): Made => [
  198,
  440,
  (g, w, h) => {
    lacquer(g, w, h, { light: tone.base, base: tone.dark, dark: '#15100d' }, 14);
    g.fillStyle = glow(g, w / 2, 156, 88, ['#fff0c099', '#fff0c000']);
    g.fillRect(6, 6, w - 12, h - 12);
    write(g, name, w / 2, 52, 42, { edge: '#20120a' });
    fret(g, 20, h - 22, w - 40, 10, FAINT_GOLD);
  },
];

/**
 * The tone cycles through three qualities: Monday gets 5, Tuesday 3, Wednesday 4, then 5 again.
 * The niche and both chests of a day share it. flatMap yields three named frames a day, numbered
 * from 1.
 */
const weekdays = WEEKDAYS.flatMap((name, i): [string, Made][] => {
  const tone = quality(3 + ((i + 2) % 3));
  return [
    [`day_${i + 1}`, niche(`周${name}`, tone)],
    [`close_${i + 1}`, [150, 150, chest(tone)]],
    [`open_${i + 1}`, [150, 150, chest(tone, true)]],
  ];
});

export default {
  frames: {
    cards: {
      cards_lifetime: face(
        '终身特权',
        quality(4),
        all(put(order('尊', 'purple'), -8, 0.9, -8, 2), put(crown, 10, 0.5, 24, 24)),
      ),
      cards_week: face('周卡特权', TONES.jade, all(put(swords, 0, 0.9, 0, -6), put(ingots, 0, 0.56, 0, 24))),
      cards_atOnce: awardBoard('购买即得'),
      cards_tray: shelf(124, true),
      cards_shelf: shelf(116, false),
    },
    personalCard: { activate_0: awardBoard('每日可领 另赠元宝'), activate_1: awardBoard('已激活 每日可领', true) },
    weekend_welfare: {
      ...Object.fromEntries(weekdays),
      had_2: [140, 80, seal('已领取', '#8fe07a')],
      had_3: [140, 80, seal('已错过', '#e8e0d0')],
    },
  },
} satisfies Pictures;
