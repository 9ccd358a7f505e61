// The buttons and plates over the campaign's landscape.
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, lacquer, notched, polygon, rounded, write } from '../../brush/shapes';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { coffer, horse } from '../../pictures/items/things';
import { DARK_STAR, GOLD_STAR, seal, star, title } from '../../pictures/marks';
import { all, banner, book, line as drawn, type Pictogram, put, ranks, shape, swords } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { gateTower } from '../fightField/backgrounds/wall';

/**
 * A round button with its words across the lower rim. The disc is sized by the width alone, so the
 * height must leave room for the words: at 76 by 80 the disc ends at 69 and the words are centred
 * at 67.
 */
const medallion =
  (what: Pictogram, words: string, tone: Tone = TONES.ink, size = 18): Draw =>
  (g, w, h) => {
    const r = w / 2 - 5;
    disc(g, w / 2, r + 3, r);
    g.fillStyle = glow(g, w / 2, r - 4, r * 1.3, [tone.light, tone.base, tone.dark]);
    g.fill();
    // `disc` leaves its path behind, and the fill and both strokes use it, so no other path may
    // begin in between. Ink goes first and broader: at r = 33 it is 6.125 wide and the gold 3.625,
    // which leaves 1.25 of ink on either side.
    for (const [style, width] of [
      [INK, r / 8 + 2],
      [goldRim(g, 2 * r), r / 8 - 0.5],
    ] as const) {
      g.strokeStyle = style;
      g.lineWidth = width;
      g.stroke();
    }
    thingAt(g, what, w / 2, r + 1, r * 1.6);
    write(g, words, w / 2, h - size / 2 - 4, size, { font: 'Song', edge: INK, edgeWidth: 5, within: w - 4 });
  };

/**
 * Later parts lie over earlier ones: the sheet, its folds, the stream, the hills and at last the
 * flag.
 */
export const chart = all(
  shape('paper', 'M8 22l28-8l28 8l28-8v64l-28 8l-28-8l-28 8z'),
  drawn('M36 14v64M64 22v64', '#b89a60', 2),
  drawn('M10 62C30 44 44 72 62 58S80 50 90 40', '#3a8cc0', 5),
  shape('jade', 'M14 46l10-18l7 10l6-8l9 16z'),
  put(banner(''), 0, 0.55, 20, -16),
);

/**
 * `alpha` is the middle of the fade, which is 0.1 denser at the top and 0.1 thinner at the bottom:
 * 0.85 runs from 0.95 to 0.75. It should stay between 0.1 and 0.9.
 */
const smoked = (g: Pen, w: number, h: number, corner: number, alpha = 0.72) => {
  notched(g, 1, 1, w - 2, h - 2, corner);
  g.fillStyle = fade(g, h, [clear('#241a14', alpha + 0.1), clear(INK, alpha - 0.1)]);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.85);
  g.lineWidth = 1.5;
  g.stroke();
};

const plate =
  (alpha: number): Draw =>
  (g, w, h) =>
    smoked(g, w, h, 9, alpha);

/**
 * The fade runs across the thin side, so the line is gold in its middle and clear along both
 * edges.
 */
const way: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, [clear(GOLD, 0), GOLD, clear(GOLD, 0)]);
  g.fillRect(0, 0, w, h);
};

/**
 * A gate tower on the road, whose colours tell its state. The next stop also gets a glow behind it
 * and swords in front.
 */
const stop =
  (brick: string, tiles: string, windows: string, isNext = false): Draw =>
  (g, w, h) => {
    if (isNext) {
      g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffe08a', '#ff9a30b0', '#ff802000']);
      g.fillRect(0, 0, w, h);
    }
    // The tower is drawn at 0.32 of its size about a moved origin. Without the restore, the swords
    // would be shrunk and shifted as well.
    g.save();
    g.translate(w / 2, 54);
    g.scale(0.32, 0.32);
    gateTower('', brick, tiles, windows)(g);
    g.restore();
    if (isNext) thingAt(g, swords, w / 2, 50, 34);
  };

/**
 * An arrow to the right: the shaft fills the middle 36 percent of the height, and the head begins
 * at 55 percent of the width.
 */
const rise: Draw = (g, w, h) => {
  polygon(
    g,
    [0, h * 0.32],
    [w * 0.55, h * 0.32],
    [w * 0.55, 0],
    [w, h / 2],
    [w * 0.55, h],
    [w * 0.55, h * 0.68],
    [0, h * 0.68],
  );
  // Runs along the arrow, from a faint tail to a solid tip.
  g.fillStyle = fade(g, w, ['#4db87040', '#8fe06a'], 'x');
  g.fill();
};

/**
 * Only the line is drawn, so what lies beneath shows through. Both sides come from the width, so
 * the frame has to be square.
 */
const rim: Draw = (g, w) => {
  rounded(g, 5, 5, w - 10, w - 10, 6);
  for (const [style, width] of [
    [INK, 7],
    [goldRim(g, w), 4],
  ] as const) {
    g.strokeStyle = style;
    g.lineWidth = width;
    g.stroke();
  }
};

const ribbon =
  (words: string): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, TONES.red, 6);
    write(g, words, w / 2, h / 2, 17, { font: 'Song', fill: GOLD_LIGHT, within: w - 10 });
  };

/**
 * The title gets 12 pixels less than the height, which leaves room for the gold line: at 84 the
 * title has 72 and the line lies from 79 to 81.
 */
const previewTitle: Draw = (g, w, h) => {
  title('名将在前')(g, w, h - 12);
  g.fillStyle = fade(g, w, [clear(GOLD, 0), GOLD, clear(GOLD, 0)], 'x');
  g.fillRect(0, h - 5, w, 2);
};

/** Bright, since it lies on a grey face. */
const STAMP = '#ff6a48';

/** Tongues of fire that run around the round attack button, from behind it. */
const embers =
  (phase: number): Draw =>
  (g, w, h) => {
    const TONGUES = 22;
    for (let i = 0; i < TONGUES; i++) {
      // As `phase` goes from 0 to 1, each tongue moves exactly to the place of the next one. The
      // flicker gains one full turn and matches there too, so the clip can repeat without a jump.
      const turn = ((i + phase) / TONGUES) * Math.PI * 2;
      const flicker = Math.sin(turn * 5 + phase * Math.PI * 2);
      // The radius swings between 9 and 19. At 49 from the centre a tongue reaches 68 at most,
      // just inside the 70 that the clip's 140 pixels allow.
      const [x, y, r] = [w / 2 + Math.cos(turn) * 49, h / 2 + Math.sin(turn) * 49, 14 + flicker * 5];
      disc(g, x, y, r);
      g.fillStyle = glow(g, x, y, r, ['#fff0a0', '#ff9a2cb0', '#d8401e00']);
      g.fill();
    }
  };

const icon = (what: Pictogram, words: string) => [76, 80, medallion(what, words)] as const;

/**
 * A frame is width, height and painter. The clip gets `embers` itself, not a finished painter,
 * since it has to be called anew with the phase of each frame.
 */
export default {
  frames: {
    city: {
      city_btn_atkCity: [108, 114, medallion(swords, '攻城', TONES.red, 28)],
      city_btn_sweepAway: [80, 88, medallion(banner('扫', 'blue'), '扫荡', TONES.jade, 22)],
      city_btn_expedition: icon(horse('bronze'), '远征'),
      cityBattleRank: icon(ranks, '排行'),
      city_btn_chapter: icon(book('章'), '章节'),
      awardBtn: icon(coffer('red'), '奖励'),
      city_btnBattle: icon(chart, '地图'),
      battle_title: [200, 36, plate(0.72)],
      city_roadBg: [518, 98, plate(0.78)],
      city_chapterBg: [290, 40, plate(0.72)],
      city_nextBg: [108, 62, plate(0.78)],
      city_tipBg: [400, 124, plate(0.85)],
      city_way: [40, 6, way],
      city_stop_ahead: [68, 68, stop('#77736c', '#55565c', '#3c3a38')],
      city_stop_next: [68, 68, stop('#d8c8a4', TILES.red, '#ffd878', true)],
      city_stop_taken: [68, 68, stop('#d8c8a4', TILES.gold, '#ffd878')],
      city_star: [20, 20, star(GOLD_STAR)],
      city_starOff: [20, 20, star(DARK_STAR)],
      city_rise: [28, 20, rise],
      city_preRim: [86, 86, rim],
      city_preTitle: [260, 84, previewTitle],
      img_1: [84, 28, ribbon('招降良将')],
      img_2: [84, 28, ribbon('强敌当关')],
      img_3: [84, 28, ribbon('决战在即')],
      had_1: [104, 56, seal('已降服', STAMP)],
      had_2: [104, 56, seal('已击败', STAMP)],
      had_3: [104, 56, seal('已平定', STAMP)],
    },
  },
  clips: [[/effect\/button\/fire$/, () => ({ frames: 12, w: 140, h: 140, draw: embers })]],
} satisfies Pictures;
