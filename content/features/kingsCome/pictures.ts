/*
 * Paints a heading, a silk strip, a throne strip and a glowing picture to go with each strip. The
 * glowing ones hold no background of their own and have the sizes of their partners, 608 by 142
 * and 608 by 182, so a change of size has to be made in pairs.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, fade, glow, goldRim, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { crown } from '../../pictures/pictograms';
import { inBox, motes, shine, sunburst } from '../heroParty/splendour';
import { heading } from '../pass/paintings';
import { DUSK, thing } from '../sweep/vista';

const LIU_BEI = 2001;

/** Silk with a crown woven into its right end. */
const silk: Draw = (g, w, h) => {
  notched(g, 1.5, 1.5, w - 3, h - 3, 6);
  g.save();
  // Up to the restore, everything is cut to the notched shape, so plain rectangles can be filled
  // without spilling over its corners.
  g.clip();
  g.fillStyle = fade(g, w, ['#4a1216', '#3a1014', '#1e0c0e'], 'x');
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w - 84, h / 2, 130, [clear(GOLD, 0.22), clear(GOLD, 0)]);
  g.fillRect(0, 0, w, h);
  // The red is gone at 62 percent of the width, about 377 of 608. The strip starts 6 further right
  // and ends in the clear part, so no edge shows.
  g.fillStyle = fade(g, w * 0.62, ['#8c1c1c', clear('#8c1c1c', 0)], 'x');
  g.fillRect(6, 6, w * 0.62, 34);
  g.restore();
  // The outline is stroked after the restore, since the clip would cut away the outer half of the
  // line.
  notched(g, 1.5, 1.5, w - 3, h - 3, 6);
  g.strokeStyle = clear(GOLD, 0.55);
  g.lineWidth = 2;
  g.stroke();
};

const ready: Draw = (g, w, h) => {
  notched(g, 2, 2, w - 4, h - 4, 6);
  g.fillStyle = glow(g, w - 84, h / 2, 150, [clear('#ffb040', 0.4), clear('#ffb040', 0)]);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
};

/** The crown that stands for having done all tasks. */
const throne: Draw = (g, w, h) => {
  notched(g, 3, 3, w - 6, h - 6, 14);
  g.save();
  g.clip();
  g.fillStyle = fade(g, h, ['#a82a1c', '#6c1418', '#340a10']);
  g.fillRect(0, 0, w, h);
  sunburst(g, 76, h / 2, 220, GOLD_LIGHT, 0.4);
  shine(g, 76, h / 2, 110, '#ffd070', 0.8);
  motes(g, w, h, 26);
  g.restore();
  // A restore does not bring back an earlier path, and the rays and motes may have laid their own,
  // so the outline is laid again.
  notched(g, 3, 3, w - 6, h - 6, 14);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
  // The box is 116 wide and starts at 18, so the crown's middle is at 76, right where the rays and
  // the shine start from. It comes last to lie over both.
  inBox(g, thing(crown), 18, h / 2 - 58, 116, 116);
};

const throneReady: Draw = (g, w, h) => {
  // Same outline as the throne strip, so the glow stops exactly at its notched corners.
  notched(g, 3, 3, w - 6, h - 6, 14);
  g.fillStyle = glow(g, w - 84, h * 0.62, 170, [clear('#ffc050', 0.5), clear('#ffc050', 0)]);
  g.fill();
};

export default {
  frames: {
    kingsCome: {
      kingsCome_head: heading(
        { words: '王者归来', word: '王', heroId: LIU_BEI, sky: DUSK, sign: crown },
        '群雄归心 重赏相迎',
      ),
      kingsCome_ready: [608, 142, ready],
      kingsCome_final: [608, 182, throne],
      kingsCome_finalReady: [608, 182, throneReady],
    },
  },
  addresses: [[/activity\/kingsItemBg$/, () => [608, 142, silk]]],
} satisfies Pictures;
