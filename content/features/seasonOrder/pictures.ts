/*
 * Paints the banner for a new level and the backgrounds of two season order windows. The banner is
 * drawn here from the sky forward to the hills, the border and the title, while the two windows
 * share one look and differ in their words and in the painter they call.
 */
import { fade, glow, hills } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { title } from '../../pictures/marks';
import { crown } from '../../pictures/pictograms';
import { heading, poster } from '../pass/paintings';
import { NIGHT } from '../sweep/vista';

const LOOK = { word: '季', heroId: 1001, sky: NIGHT, sign: crown };

export default {
  frames: {
    seasonOrder: {
      /** The sun rises behind the new level. */
      lvlUpBg: [
        586,
        240,
        (g, w, h) => {
          g.fillStyle = fade(g, h, ['#4a0e12', '#b0381c', '#f4b45a']);
          g.fillRect(0, 0, w, h);
          g.fillStyle = glow(g, w / 2, h * 0.42, h * 0.9, ['#fff4cc', '#ffd87a88', '#ffd87a00']);
          g.fillRect(0, 0, w, h);
          hills(g, w, h * 0.86, h * 0.3, '#5c1c14', 'level far', 7);
          hills(g, w, h * 0.98, h * 0.24, '#2c100c', 'level near', 5);
          g.strokeStyle = '#e8c068';
          g.lineWidth = 3;
          // Half the line's width lies on either side of its path, so an inset of 1.5 keeps all 3
          // inside the picture.
          g.strokeRect(1.5, 1.5, w - 3, h - 3);
          // Centres the title, 180 wide: (586 - 180) / 2 = 203.
          g.translate((w - 180) / 2, 8);
          title('等级提升')(g, 180, 52);
        },
      ],
    },
  },
  addresses: [
    [/activity\/seasonAdvanceBg$/, () => poster({ ...LOOK, words: '进阶赛季令' })],
    [/activity\/seasonOrderBg$/, () => heading({ ...LOOK, words: '赛季令' }, '合服争锋 战功封侯')],
  ],
} satisfies Pictures;
