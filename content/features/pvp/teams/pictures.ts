/*
 * Draws the places in a team that show no hero, and the buttons, marks and title around them. A
 * place is always the same paper with a sign in its middle; the sign, its size and its strength
 * tell whether it is empty, hidden or locked.
 */
import type { Draw } from '../../../brush/canvas';
import { GOLD_LIGHT } from '../../../brush/colours';
import { clear, inkPaper, notched } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { coffer } from '../../../pictures/items/things';
import { lock, questionMark, title } from '../../../pictures/marks';
import { formation, helmet, scroll } from '../../../pictures/pictograms';
import { roundButton } from '../../royal/windows/pictures';
import { thing } from '../../sweep/vista';

/** A place without a hero, with a sign of why. */
const place =
  (sign: Draw, size: number, alpha = 1): Draw =>
  (g, w, h) => {
    inkPaper(g, w, h);
    // A sign of 64 on a place of 104 starts 20 from each edge. The strength is set after the
    // paper, so that only the sign turns faint.
    g.translate((w - size) / 2, (h - size) / 2);
    g.globalAlpha = alpha;
    sign(g, size, size);
  };

const marked: Draw = (g, w, h) => {
  notched(g, 2, 2, w - 4, h - 4, 8);
  g.fillStyle = clear(GOLD_LIGHT, 0.14);
  g.fill();
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 3;
  g.stroke();
};

export default {
  frames: {
    tournament: {
      place_empty: [104, 104, place(thing(helmet), 64, 0.14)],
      place_hidden: [104, 104, place(questionMark, 64)],
      place_locked: [104, 104, place(lock, 48, 0.8)],
      row_marked: [60, 60, marked],
      chip_off: [60, 48, (g, w, h) => inkPaper(g, w, h)],
      btn_award: roundButton(coffer('gold'), '奖励'),
      btn_record: roundButton(scroll('战'), '战报'),
      btn_teams: roundButton(formation, '布阵'),
      title_end: [340, 110, title('战斗结束')],
    },
  },
} satisfies Pictures;
