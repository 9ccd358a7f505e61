// Frames of tips and hints.
import type { Draw } from '../brush/canvas';
import { GOLD, TONES } from '../brush/colours';
import { polygon } from '../brush/shapes';
import { button } from './buttons';
import * as mark from './marks';
import * as panel from './panels';
import type { Frames } from './shared';

const { red, jade, gold } = TONES;

/** Hangs below a card and points at what it speaks of. */
const tail: Draw = (g, w, h) => {
  polygon(g, [1, 0], [w - 1, 0], [w / 2, h - 2]);
  g.fillStyle = GOLD;
  g.fill();
};

/** By sheet. */
export const TIPS: Readonly<Record<string, Frames>> = {
  guide: {
    guide_arrow: [22, 19, tail],
    guide_border: [63, 61, panel.rim(gold)], // 31, 30
    guide_labelBg: [99, 56, panel.card({ corner: 10, rim: GOLD })], // 47, 26
  },
  tips: {
    btn: [138, 46, button(red)],
    detail: [60, 34, mark.badge('详情', jade)],
    skill_view: [60, 34, mark.badge('预览', jade)],
    type_preview: [60, 34, mark.badge('预览', jade)],
  },
  taskTarget: {
    entryBg: [80, 81, panel.cell(gold, 'item')],
    nameBg: [50, 20, mark.badge('目标', red)],
    numBg: [38, 14, panel.solid('#000000aa')],
    bar_bg: [77, 12, panel.groove],
    bar: [73, 8, panel.filling(gold)],
  },
};
