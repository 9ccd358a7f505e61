// Builders for hire, the head of a queue that is sped up, and the celebration of a new level.
import { QueueConst } from '#city/queue/QueueConst';
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  goldRim,
  hills,
  inkPaper,
  mirrored,
  notched,
  polygon,
  rounded,
  write,
} from '../brush/shapes';
import { hundred, outlined } from './goods';
import * as mark from './marks';
import { plaque } from './rewards';
import { HOUSES, type House, house } from './scenes';
import type { Frames } from './shared';

const { red, jade, gold } = TONES;
const EDGE = '#20120a';

/** A disc of lacquer in a golden flower, on two ribbons; the level is written on it. */
const medal: Draw = (g, w, h) => {
  // Middle and radius follow the frame, but ribbons and petals have fixed sizes, so the medal only
  // keeps its look near its 132 by 132: there the middle is (66, 60.7) and the radius 52.8.
  const [x, y, r] = [w / 2, h * 0.46, w * 0.4];
  g.lineJoin = 'round';
  // Only the left ribbon has points here. Both are painted first, so the flower covers their upper
  // ends.
  mirrored(g, w, () => {
    polygon(g, [x - 36, y + 24], [x - 8, y + 38], [x - 24, h - 3], [x - 33, h - 16], [x - 50, h - 14]);
    outlined(g, fade(g, h, [red.dark, red.light]), EDGE, 3);
  });
  // Twelve petals, 30 degrees apart. The lacquer disc reaches r - 8 and their middles lie at r -
  // 7, so it hides their inner halves and only the outer curves remain.
  for (let i = 0; i < 12; i++) {
    disc(g, x + Math.cos((i * Math.PI) / 6) * (r - 7), y + Math.sin((i * Math.PI) / 6) * (r - 7), 12);
    outlined(g, fade(g, h, [GOLD_LIGHT, gold.base, gold.dark]), EDGE, 3);
  }
  disc(g, x, y, r - 8);
  outlined(g, glow(g, x, y - 12, r, [red.light, red.base, red.dark]), GOLD_LIGHT, 6);
};

/** Sunrise behind the city, and paper below it. Nothing shines through: the level-up opens over other windows. */
const ground: Draw = (g, w, h) => {
  // Fixed, not a share of the height: in the frame of 420 it leaves 60 for the paper. A frame of
  // another height needs another value.
  const horizon = 360;
  notched(g, 2, 2, w - 4, h - 4, 16);
  g.save();
  g.clip();
  g.fillStyle = fade(g, horizon, ['#2a0f0c', '#6a2416', '#b8682c']);
  g.fillRect(0, 0, w, horizon);
  hills(g, w, horizon + 20, 170, '#5a2014', 'level far', 6);
  hills(g, w, horizon + 40, 120, '#24100b', 'level near');
  g.fillStyle = '#261a14';
  // Covers the feet of both ranges, which are set 20 and 40 below the horizon. It is h high and so
  // runs past the frame, where the clip cuts it.
  g.fillRect(0, horizon, w, h);
  g.fillStyle = GOLD;
  g.fillRect(0, horizon, w, 2);
  g.restore();
  // Painted after the restore, so the clip does not cut the outer half of the strokes. The wide
  // dark line comes first, and the gold one at the same inset leaves a dark rim of 2.5 on each
  // side.
  for (const [inset, thick, colour] of [
    [4, 8, '#1a120d'],
    [4, 3, GOLD],
    [11, 1, clear(GOLD, 0.5)],
  ] as const) {
    notched(g, inset, inset, w - 2 * inset, h - 2 * inset, 16);
    g.strokeStyle = colour;
    g.lineWidth = thick;
    g.stroke();
  }
};

const line: Draw = (g, w, h) => {
  // The same brown at every stop, with only the opacity changing from 0 to about 60 percent and
  // back, so the band melts away at both ends.
  g.fillStyle = fade(g, w, ['#5a3a2400', '#5a3a2499', '#5a3a2499', '#5a3a2499', '#5a3a2400'], 'x');
  g.fillRect(0, 0, w, h);
};

/** Evening hills, with a light behind the building that stands before them. */
const head: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 8, lit: true });
  notched(g, 3, 3, w - 6, h - 6, 8);
  g.clip();
  hills(g, w, h + 10, h * 0.6, '#6f5a42', 'queue far', 6);
  hills(g, w, h + 14, h * 0.34, '#1f1711', 'queue near');
  g.fillStyle = glow(g, 108, h * 0.55, 130, ['#ffd98a77', '#ffc46b2a', '#ffb04a00']);
  g.fillRect(0, 0, w, h);
};

/**
 * Drawn about its own zero point, which lands on x, y and is also the pivot of the turn; a
 * negative turn leans it to the left. The size is a percentage: 52 makes the head of 54 about 28
 * wide. The head follows the handle and covers its top.
 */
function mallet(g: Pen, x: number, y: number, size: number, turn: number): void {
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.scale(size / 100, size / 100);
  rounded(g, -6, -30, 12, 80, 5);
  outlined(g, fade(g, 12, ['#d9a566', '#8a5a28'], 'x', -6), EDGE, 6);
  rounded(g, -27, -50, 54, 28, 6);
  outlined(g, fade(g, 28, [GOLD_LIGHT, gold.base, GOLD_DARK], 'y', -50), EDGE, 6);
  g.restore();
}

/** Poles of bamboo, tied to each other. */
function scaffold(g: Pen, x: number, foot: number, height: number): void {
  g.beginPath();
  for (const across of [0, 30]) {
    g.moveTo(x + across, foot);
    g.lineTo(x + across, foot - height);
  }
  // Each rung gets a slanting brace. In a site 156 high the foot is at 128 and the height 86,
  // which gives rungs at 106, 80 and 54; the next would lie above the poles.
  for (let y = foot - 22; y > foot - height; y -= 26) {
    g.moveTo(x - 6, y);
    g.lineTo(x + 36, y);
    g.moveTo(x, y + 20);
    g.lineTo(x + 30, y);
  }
  g.lineCap = 'round';
  // The whole path is stroked twice, dark and then light. Done pole by pole, dark rims would cut
  // across the crossings.
  for (const [colour, width] of [
    [EDGE, 5],
    ['#dcb876', 2.5],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
}

const hiringHead: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [clear(GOLD_DARK, 0), clear(GOLD_DARK, 0.45), clear(GOLD_DARK, 0)], 'x');
  g.fillRect(0, 0, w, h);
  mirrored(g, w, () => cloud(g, 36, h / 2, 52, clear(GOLD, 0.6)));
  write(g, '多一队工匠  两处同时动工', w / 2, h * 0.34, 30, { edge: EDGE });
  write(g, '雇佣期间再次雇佣，期限顺延', w / 2, h * 0.77, 17, { font: 'Song', fill: '#cdbd9c' });
};

/** A building site with the name of those who work there; the right part stays calm for words and button. */
const site =
  (name: string, tone: Tone, building: House, mallets: number): Draw =>
  (g, w, h) => {
    // This one path serves first for the fill and then for the clip, so nothing may start another
    // path before the clip is set.
    notched(g, 12, 3, w - 24, h - 10, 10);
    g.save();
    g.fillStyle = fade(g, w, [tone.light, tone.base, tone.dark, '#1c1410'], 'x');
    g.fill();
    g.clip();
    g.fillStyle = glow(g, 90, h * 0.4, 120, ['#ffe9a8cc', '#ffc46b44', '#ffb04a00']);
    g.fillRect(0, 0, w, h);
    hills(g, w, h + 12, h * 0.5, '#14100d', name, 6);
    g.save();
    // The building is 170 high in a frame of 156 and starts above it; the clip trims what sticks
    // out.
    g.translate(8, -10);
    house(building)(g, 170, 170);
    g.restore();
    scaffold(g, 122, h - 28, 86);
    // The first mallet leans left and the second right about the same point, so two of them cross
    // and a single one just leans.
    for (let i = 0; i < mallets; i++) mallet(g, 52, h - 44, 52, i ? 0.65 : -0.65);
    g.restore();
    write(g, name, 176, 54, 42, { align: 'left', edge: EDGE, fill: fade(g, 42, ['#fff7d8', '#f0b04a'], 'y', 33) });
    // The path is built again because the drawings in between have replaced it. The rim comes
    // after the restore and keeps its full width.
    notched(g, 12, 3, w - 24, h - 10, 10);
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 2;
    g.stroke();
  };

/** The items that save time, by what their seal says. */
const SEALS: readonly (readonly [text: string, tone: Tone, tids: readonly number[]])[] = [
  ['建', red, QueueConst.BUILD_SPEED_UP_ITEM],
  ['研', jade, QueueConst.RESEARCH_SPEED_UP_ITEM],
  ['兵', TONES.ink, QueueConst.CAMP_SPEED_UP_ITEM],
  ['行', red, [111005, 111006]],
  ['免', jade, [QueueConst.FREE_SPEED_TID]],
];

/** An hourglass with the seal of what it speeds up; null for other items. */
export function hourglass(tid: number): Draw | null {
  // The first row that contains the item wins, so the order matters if an item stands in two. The
  // empty list leaves both names undefined, which leads to null on the next line.
  const [text, tone] = SEALS.find(([, , tids]) => tids.includes(tid)) ?? [];
  if (!text || !tone) return null;
  return hundred((g) => {
    // The glass is centred on x 58 instead of 50, which leaves room on the left for the seal.
    g.beginPath();
    g.moveTo(36, 16);
    g.bezierCurveTo(34, 42, 54, 44, 54, 50);
    g.bezierCurveTo(54, 56, 34, 58, 36, 84);
    g.lineTo(80, 84);
    g.bezierCurveTo(82, 58, 62, 56, 62, 50);
    g.bezierCurveTo(62, 44, 82, 42, 80, 16);
    g.closePath();
    outlined(g, fade(g, 46, ['#ffffff', '#d8ecec', '#9fbcbc'], 'x', 36));
    g.save();
    // The outline leaves the glass as the current path, and the clip uses it. That is why the sand
    // can be plain rectangles and a triangle: the glass trims them.
    g.clip();
    g.fillStyle = fade(g, 56, ['#ffd766', '#d98a1c'], 'y', 30);
    g.fillRect(30, 31, 56, 19);
    g.fillRect(56.5, 50, 3, 22);
    polygon(g, [58, 66], [86, 86], [30, 86]);
    g.fill();
    g.restore();
    // The two plates span 8 to 18 and 82 to 92 and cover the ends of the glass at 16 and 84.
    for (const y of [8, 82]) {
      rounded(g, 28, y, 60, 10, 4);
      outlined(g, fade(g, 10, [GOLD_LIGHT, gold.base], 'y', y), EDGE, 4);
    }
    disc(g, 25, 40, 19);
    outlined(g, fade(g, 38, [tone.light, tone.dark], 'y', 21), GOLD_LIGHT, 4);
    write(g, text, 25, 40, 28, { font: 'Song' });
  });
}

/**
 * Each entry gives width, height and the drawing that is made for that size. Several drawings hold
 * fixed positions, such as the horizon in ground, so a new size here has to be checked against
 * them.
 */
export const QUEUES: Readonly<Record<string, Frames>> = {
  cityLevel: {
    cityLevel_ground: [620, 420, ground], // margins 380, 30
    cityLevel_title: [460, 100, plaque('主城升级')],
    cityLevel_medal: [132, 132, medal],
    cityLevel_line: [520, 48, line],
    cityLevel_arrow: [38, 26, mark.arrow(gold, 'right')],
  },
  queue: { queue_head: [560, 168, head] },
  buildQueue: {
    buildQueueBg: [582, 74, hiringHead],
    buildQueueItem_1: [572, 156, site('短期雇佣', jade, HOUSES.house, 1)],
    buildQueueItem_2: [572, 156, site('长期雇佣', red, HOUSES.tavern, 2)],
  },
};
