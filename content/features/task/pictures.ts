/*
 * Draws the pictures of the task panels and the chapter screens. A picture is a width, a height
 * and a function that paints on the canvas. The small functions at the top make such painters,
 * some for a given tone, and the default export lists them by frame name or by address pattern.
 * Frames are fixed, while the number captured from an address can choose the icon or the chapter's
 * title.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, hills, lacquer, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { basket, lamp, slips, wine } from '../../pictures/items/things';
import { title } from '../../pictures/marks';
import { strip } from '../../pictures/panels';
import * as p from '../../pictures/pictograms';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';
import { AMBER, BLUE, JADE, medallion, PLUM, RED, tablet, veil } from './emblems';

/** From 1 on: the daily tasks in their order, then what only achievements and chapters show. */
const ICONS: readonly (readonly [p.Pictogram, Tone])[] = [
  [p.calendar('到'), BLUE],
  [p.swords, RED],
  [wine('red'), AMBER],
  [p.helmet, PLUM],
  [p.hammer, JADE],
  [p.banner('兵'), BLUE],
  [lamp, PLUM],
  [slips, JADE],
  [p.sword, AMBER],
  [p.shield('剿'), RED],
  [p.stamp, BLUE],
  [p.gate, RED],
  [basket(p.ingot), JADE],
];
/**
 * Counts from 1, so '3' takes ICONS[2], the red wine on amber. Both the task and the chapter icons
 * come here, so a new entry belongs at the end, or the numbers after it shift. A number outside 1
 * to 13 finds no entry, and spreading undefined throws.
 */
const icon = (n: string): Made => [92, 92, tablet(...ICONS[Number(n) - 1]!)];

const plate =
  (tone: Tone): Draw =>
  (g, w, h) =>
    lacquer(g, w, h, tone, 6);

/**
 * The last colour has no opacity, so the glow fades out at half the width and the filled square
 * shows no edge.
 */
const light: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffffff', '#ffe9a0cc', '#ffd06000']);
  g.fillRect(0, 0, w, h);
};

const gilding: Draw = (g, w, h) => {
  notched(g, 0, 0, w, h, 4);
  g.fillStyle = fade(g, h, ['#ffe9a0aa', '#ffd06033', '#ffe9a0aa']);
  g.fill();
};

/**
 * Painted from back to front, for the nearer hills must cover the feet of the farther ones.
 */
const dawn: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#1c1016', '#6a2a20', '#c8763a', '#3a1c16', '#140c0a', '#140c0a']);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.5, 260, '#5a261e', 'chapter far', 7);
  hills(g, w, h * 0.62, 260, '#2a1412', 'chapter near', 5);
  hills(g, w, h * 1.02, 240, '#3a2018', 'chapter foot', 4);
};

/**
 * At 380 wide the glow reaches 190 from the centre, the disc 148 and the thin inner ring 137, so
 * the glow shows round the disc. One path serves both the fill and the rim.
 */
const sun: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffd88a', '#ffd88a99', '#ffd88a00']);
  g.fillRect(0, 0, w, h);
  disc(g, w / 2, h / 2, w * 0.39);
  g.fillStyle = fade(g, h, [TONES.red.light, TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 4;
  g.stroke();
  disc(g, w / 2, h / 2, w * 0.36);
  g.strokeStyle = clear(GOLD, 0.5);
  g.lineWidth = 1.5;
  g.stroke();
};

/**
 * The patterns are bound only at the end, so what comes before does not matter. For name/2 the
 * group holds '2', which picks 二 and gives 第二章; the string has characters for 1 to 5 only.
 */
export default {
  frames: {
    mainUI: {
      mainUI_icon634_2: [70, 74, medallion(p.list, JADE, '任务')],
      task_line: [80, 40, veil(0.88, 6)],
      task_knob: [34, 34, plate(RED)],
      task_mainClass_icon_1: [38, 38, medallion(p.hammer, JADE)],
      task_mainClass_icon_2: [38, 38, medallion(p.swords, RED)],
      task_mainClass_icon_3: [38, 38, medallion(p.helmet, BLUE)],
    },
    taskPanel: {
      main_title: [200, 60, title('主线任务')],
      achievement_title: [200, 60, title('丰功伟绩')],
      main_card: [592, 180, veil(0.86, 8)],
      claim_glow: [200, 60, gilding],
      main_class_text_1: [130, 34, title('营建支线')],
      main_class_text_2: [130, 34, title('征伐支线')],
      main_class_text_3: [130, 34, title('武备支线')],
    },
    dailytaskview: {
      barHead: [40, 40, light],
      box_grey: [84, 84, chest(TONES.grey)],
      box_closed: [84, 84, chest(RED)],
      box_open: [84, 84, chest(RED, true)],
      point_off: [58, 34, plate(TONES.ink)],
      point_on: [58, 34, plate(RED)],
    },
  },
  addresses: [
    [/guide\/taskIcon\/(\d+)$/, ([, n]) => icon(n)],
    [/guide\/dayTaskBg$/, () => vista(612, 250, NIGHT, 'daily tasks', [])],
    [
      /guide\/taskBanner$/,
      () =>
        vista(612, 290, DUSK, 'main task', [
          [thing(p.banner('令')), 400, 98, 80],
          [thing(p.gate), 500, 102, 98],
        ]),
    ],
    [
      /guide\/achievementBanner_\d+$/,
      () =>
        vista(612, 150, DUSK, 'achievements', [
          [thing(p.banner('功')), 396, 130, 92],
          [thing(p.medal('勋')), 556, 136, 76],
          [thing(p.cup), 474, 142, 122],
        ]),
    ],
    [/image\/chapter\/bg$/, () => [640, 1386, dawn]],
    [/image\/chapter\/roundBg$/, () => [380, 380, sun]],
    [/image\/chapter\/chapter_bg$/, () => [520, 84, strip('#1a0d08', GOLD)]],
    [/image\/chapter\/desc_bg$/, () => [540, 510, veil(0.8, 14)]],
    [/image\/chapter\/name\/(\d)$/, ([, n]) => [250, 100, title(`第${'一二三四五'[Number(n) - 1]}章`)]],
    [/image\/chapter\/icon\/(\d+)$/, ([, n]) => icon(n)],
  ],
} satisfies Pictures;
