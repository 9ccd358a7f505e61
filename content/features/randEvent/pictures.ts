import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { disc, fade, hills, line } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { badge } from '../../pictures/marks';
import { all, put, rod, scroll, shape } from '../../pictures/pictograms';
import { cloudBank, dusk, inBox, shine } from '../summons/splendour';

const MIST = { light: '#f3e8cd', base: '#c9c4a4', dark: '#8fa08a' };

const needles = shape('jade', 'M14 60Q16 44 32 46Q40 32 54 40Q70 34 74 48Q88 48 86 60z');
const pine = all(
  rod('wood', 'M30 100C44 74 24 58 46 26M36 66L66 56M38 46L22 42', 5),
  put(needles, 0, 0.6, 20, 4),
  put(needles, 0, 0.5, -27, -10),
  put(needles, 0, 0.75, 0, -28),
);

/** A mountain path above the clouds. */
const wayside: Draw = (g, w, h) => {
  g.fillStyle = fade(g, 340, ['#3f6478', '#a9b8a0', '#f3d9a0']);
  g.fillRect(0, 0, w, h);
  shine(g, 450, 110, 150, '#fff0c0', 0.8);
  disc(g, 450, 110, 36);
  g.fillStyle = '#e8603a';
  g.fill();
  hills(g, w, 330, 250, '#5a7c80', 'far peaks');
  hills(g, w, 380, 190, '#2c4f4b', 'near peaks');
  cloudBank(g, w, 350, h, 36, MIST);
  g.beginPath();
  g.ellipse(w / 2, h + 10, w * 0.75, 125, 0, 0, Math.PI * 2);
  g.fillStyle = fade(g, 115, ['#8a8a50', '#4a4428'], 'y', h - 115);
  g.fill();
  inBox(g, hundred(pine), -30, 170, 260, 260);
  dusk(g, w, h - 80, h, h);
  line(g, GOLD, 2, [0, h - 1], [w, h - 1]);
};

export default {
  frames: {
    randEvent: {
      wayside: [567, 504, wayside],
      seal_success: [150, 70, badge('成功', TONES.red)],
      seal_failure: [150, 70, badge('错失', TONES.ink)],
    },
  },
  addresses: itemIcons({ 110302: scroll('寻') }),
} satisfies Pictures;
