/*
 * Paints the scene of a chance meeting on a mountain path, the seals for its success and failure,
 * and the item's scroll. The scene is built from far to near, so its order must be kept.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { disc, fade, line } from '../../brush/shapes';
import { plant } from '../../city/kit/plants';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { badge } from '../../pictures/marks';
import { scroll } from '../../pictures/pictograms';
import { peak, put } from '../fightField/backgrounds/land';
import { cloudBank, dusk, shine } from '../heroParty/splendour';

const MIST = { light: '#f3e8cd', base: '#c9c4a4', dark: '#8fa08a' };

/** A mountain path above the clouds. */
const wayside: Draw = (g, w, h) => {
  g.fillStyle = fade(g, 340, ['#3f6478', '#a9b8a0', '#f3d9a0']);
  g.fillRect(0, 0, w, h);
  shine(g, 450, 110, 150, '#fff0c0', 0.8);
  disc(g, 450, 110, 36);
  g.fillStyle = '#e8603a';
  g.fill();
  for (const [x, half, high] of [
    [470, 190, 200],
    [40, 200, 280],
    [300, 170, 150],
  ])
    peak(g, x, 380, half, high, '#3d6a72', '#c4cdb0');
  // The peaks stand on 380 and the clouds begin around 350, so the clouds cover their feet.
  cloudBank(g, w, 350, h, 36, MIST);
  g.beginPath();
  // The ground is the top of an ellipse wider than the picture. Its crest lies 115 above the lower
  // edge, just where its gradient starts, and both pines are rooted below that.
  g.ellipse(w / 2, h + 10, w * 0.75, 125, 0, 0, Math.PI * 2);
  g.fillStyle = fade(g, 115, ['#8a8a50', '#4a4428'], 'y', h - 115);
  g.fill();
  put(g, 88, 440, 2.3, plant('pine', 1));
  put(g, 500, 440, 1.7, plant('pine', 2));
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
