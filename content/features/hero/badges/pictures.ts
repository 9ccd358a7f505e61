/*
 * Draws the badges, stars, plates and borders that go with heroes, and ties each to the name it is
 * asked for by. A badge comes about in steps: a number picks a colour and a sign, and `plate` lays
 * both on an outline drawn on a board of 100 by 100, whatever size the entry gives. Fixed names
 * stand under `frames`; numbered ones are matched by the patterns in `families` and `addresses`,
 * where the digits caught in the name become the quality, kind or stage.
 */
import { ColorType } from '#core/color/ColorType';
import type { Draw, Made } from '../../../brush/canvas';
import { GOLD, quality, TONES } from '../../../brush/colours';
import { fade, rounded, write } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { shadow } from '../../../pictures/emptyCell';
import { camp, hundred, nation } from '../../../pictures/goods';
import { GOLD_STAR, RED_STAR, star } from '../../../pictures/marks';
import { cell } from '../../../pictures/panels';
import { helmet, put } from '../../../pictures/pictograms';
import { flat, INK, IVORY, metal, moved, oval, paint, trace } from '../people/ink';
import { frame, ground, halo, roundFrame, starGround } from './frames';

const GILT = '#e8bc58';

/** Camps are round, arms have eight corners and roles are shields, so that the outline alone says which is which. */
const ROUND = oval(50, 50, 47);
const OCTAGON = 'M30 3H70L97 30V70L70 97H30L3 70V30z';
const SHIELD = 'M50 2Q70 12 93 12Q98 76 50 98Q2 76 7 12Q30 12 50 2z';
const BURST =
  'M50 2L62 13L79 9L82 27L98 35L90 51L97 67L81 74L77 92L61 88L50 98L39 88L23 92L19 74L3 67L10 51L2 35L18 27L21 9L38 13z';

/**
 * The same outline is drawn twice, in gilt and then in colour at 0.86 of the size. That leaves 100
 * - 86 = 14 over, so a shift of 7 centres it and a gilt rim shows around it.
 */
const plate = (outline: string, colour: string, sign: Draw): Draw =>
  hundred((g) => {
    metal(g, outline, GILT, { edge: 4 });
    moved(g, [7, 7], () => paint(g, outline, colour, { gloss: 0.3, edge: 2.5 }), 0, 0.86);
    sign(g, 100, 100);
  });

/**
 * Returns a drawing and not text, so that a character can stand where `plate` expects a sign.
 * `within` holds the text to 78 of the 100, inside the rim.
 */
const word =
  (text: string, size: number, font: 'Brush' | 'Song' = 'Brush'): Draw =>
  (g, w, h) =>
    write(g, text, w / 2, h / 2, size, {
      font,
      fill: fade(g, h, ['#ffffff', '#fff6d8', '#f3cf78']),
      edge: INK,
      edgeWidth: 9,
      within: 78,
    });

/**
 * The ink line goes first and the ivory covers its inner half, which leaves a dark edge around the
 * sign.
 */
const shape =
  (outline: string): Draw =>
  (g) => {
    trace(g, outline, INK, 7);
    flat(g, outline, IVORY);
  };

const ARMS: readonly (readonly [colour: string, outline: string])[] = [
  ['#8a5a2c', 'M79 19L76 37L50 62L58 71L52 77L42 68L29 82L18 71L32 58L23 48L29 42L38 50L62 23z'],
  ['#35589c', 'M32 82Q34 64 48 52L40 52L28 61L18 51L37 28L39 14L49 24C76 26 82 56 78 82z'],
  ['#2c7a58', 'M34 14C78 28 78 72 34 86L33 79C66 66 66 34 33 21zM16 46H70V38L88 50L70 62V54H16zM32 20H36V80H32z'],
];
/**
 * The order matters, as in `ARMS`: the first entry belongs to number 1.
 */
const ROLES = [
  ['#b8302a', '攻'],
  ['#2c8a52', '辅'],
  ['#2f64b0', '防'],
] as const;

/**
 * Counts from 1, looks at the last digit alone and starts over past the end. In a list of three, 1
 * gives the first, 4 the first again, 12 the second, and 0 or 10 the last. The list must not be
 * empty.
 */
const cyclic = <T>(list: readonly T[], n: number) => list[((n % 10) + list.length - 1) % list.length] as T;

/**
 * `of` says where name and colour come from: camps unless told otherwise, nations for the four
 * `hero_nationIcon` pictures.
 */
const campBadge = (n: number, of = camp) => plate(ROUND, of(n).tone.base, word(of(n).name, 66));

function armBadge(n: number): Draw {
  const [colour, outline] = cyclic(ARMS, n);
  return plate(OCTAGON, colour, shape(outline));
}

function roleBadge(n: number): Draw {
  const [colour, text] = cyclic(ROLES, n);
  return plate(SHIELD, colour, word(text, 58));
}

/**
 * The letters are set in Song, unlike the characters on the other badges, and the rank affects
 * nothing but the colour of the burst.
 */
const aptitude = (text: string, rank: number): Made => [
  56,
  56,
  plate(BURST, quality(rank).base, word(text, 56, 'Song')),
];

/** By stage, from 1. */
const STARS = [
  GOLD_STAR,
  RED_STAR,
  ['#fbe4ff', '#d070ff', '#8428d0'],
  ['#eaffff', '#58dcff', '#1c84e0'],
  ['#ffffff', '#fff08a', '#ff70b8', '#70a8ff'],
];
/**
 * The keys must match the kinds that the star pattern in `families` lets through. A kind missing
 * here would give a picture with an undefined size.
 */
const STAR_SIZES: Readonly<Record<string, number>> = {
  smallStar: 30,
  smallStar2: 20,
  smallStar3: 22,
  bigStar: 48,
  embattleStar: 24,
};

/** A place in an army that waits for its hero. */
const vacant: Draw = (g, w, h) => {
  // Saving and restoring keeps the pen settings of the cell from reaching the helmet drawn over
  // it.
  g.save();
  cell(TONES.ink, 'item', true)(g, w, h);
  g.restore();
  shadow(hundred(put(helmet, 0, 0.72)))(g, w, h);
};

/** Hangs on the rim of a hero's frame. */
const levelPlate: Draw = (g, w, h) => {
  rounded(g, 1, 1, w - 2, h - 2, 6);
  g.fillStyle = fade(g, h, ['#3a2418', '#14100d']);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
};

/**
 * Family patterns are tied to both ends of a name, address patterns to the end alone, so any
 * folder may come before `hero/`. The digits have to run to the end, which keeps `head_lighting`
 * apart from the numbered heads. The first element of a match is the whole name, hence the skipped
 * place in each `[, n]`.
 */
export default {
  frames: {
    hero: {
      hero_level_plate: [40, 22, levelPlate],
      hero_vacant: [100, 100, vacant],
      hero_aptitude_c: aptitude('C', ColorType.GREEN),
      hero_aptitude_b: aptitude('B', ColorType.BLUE),
      hero_aptitude_a: aptitude('A', ColorType.PURPLE),
      hero_aptitude_s: aptitude('S', ColorType.ORANGE),
      hero_aptitude_sa: aptitude('S+', ColorType.RED),
      hero_aptitude_sg: aptitude('SS', ColorType.GOLDEN),
      ...Object.fromEntries(
        [0, 1, 2, 3].map((n): [string, Made] => [`hero_nationIcon_${n}`, [44, 44, campBadge(n, nation)]]),
      ),
    },
  },
  families: [
    [/^hero\.hero_campIcon_(\d+)$/, ([, n]) => [40, 40, campBadge(Number(n))]],
    [/^hero\.hero_bigCampIcon_(\d+)$/, ([, n]) => [76, 76, campBadge(Number(n))]],
    [/^hero\.hero_armType_(\d+)$/, ([, n]) => [36, 36, armBadge(Number(n))]],
    [/^hero\.hero_(?:bigT|t)ypeIcon_(\d+)$/, ([, n]) => [44, 44, roleBadge(Number(n))]],
    [/^hero\.hero_quality_star_bg_(\d+)$/, ([, n]) => [112, 24, starGround(Number(n))]],
    [
      /^hero\.hero_(smallStar[23]?|bigStar|embattleStar)_(\d+)$/,
      ([, kind, stage]) => [STAR_SIZES[kind], STAR_SIZES[kind], star(cyclic(STARS, Number(stage)))],
    ],
  ],
  addresses: [
    [/hero\/qualityBorder\/head_lighting$/, () => [156, 156, halo]],
    [/hero\/qualityBorder\/head_(\d+)$/, ([, n]) => [112, 112, frame(Number(n))]],
    [/hero\/qualityBorder\/head(?:Star|New)_(\d+)$/, ([, n]) => [139, 139, frame(Number(n), 2)]],
    [/hero\/qualityBorder\/portrait(?:Star)?_(\d+)$/, ([, n]) => [204, 304, frame(Number(n))]],
    [/hero\/qualityBorder\/round_(\d+)$/, ([, n]) => [110, 110, roundFrame(Number(n))]],
    [/hero\/qualityBorder\/role$/, () => [112, 112, frame(ColorType.GOLDEN)]],
    [/hero\/headQualityBg\/(\d+)$/, ([, n]) => [125, 125, ground(Number(n))]],
    [/hero\/headQualityBg\/star_(\d+)$/, ([, n]) => [125, 24, starGround(Number(n))]],
    [/hero\/headQualityBg\/empty$/, () => [125, 125, shadow(hundred(helmet))]],
    [/hero\/headQualityBg\/light$/, () => [156, 156, halo]],
  ],
} satisfies Pictures;
