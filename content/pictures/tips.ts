// Frames of tips and hints.
import type { Draw, Made } from '../brush/canvas';
import { GOLD, TONES } from '../brush/colours';
import { lacquer, polygon, write } from '../brush/shapes';
import { button } from './buttons';
import * as mark from './marks';
import * as panel from './panels';
import type { Frames } from './shared';

const { red, jade, gold } = TONES;

/** The tail below a card, which points at what the card explains. */
const tail: Draw = (g, w, h) => {
  polygon(g, [1, 0], [w - 1, 0], [w / 2, h - 2]);
  g.fillStyle = GOLD;
  g.fill();
};

/** A button in a corner of a card, large enough for a finger. */
const plate = (text: string): Made => [
  84,
  48,
  (g, w, h) => {
    lacquer(g, w, h, jade, 8);
    write(g, text, w / 2, h / 2, 24, { edge: jade.dark });
  },
];

/** By sheet. */
export const TIPS: Readonly<Record<string, Frames>> = {
  guide: {
    guide_arrow: [22, 19, tail],
    guide_border: [63, 61, panel.rim(gold)], // margins 31, 30
    guide_labelBg: [99, 56, panel.card({ corner: 10, rim: GOLD })], // margins 47, 26
  },
  tips: {
    btn: [138, 46, button(red)],
    detail: plate('详情'),
    skill_view: plate('预览'),
    type_preview: plate('预览'),
  },
  taskTarget: {
    entryBg: [80, 81, panel.cell(gold, 'item')],
    nameBg: [58, 26, mark.badge('目标', red)],
    numBg: [38, 14, panel.solid('#000000aa')],
    bar_bg: [77, 12, panel.groove],
    bar: [73, 8, panel.filling(gold)],
  },
};
