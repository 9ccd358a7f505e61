/*
 * Paints the two states of a boss row and the dark lair behind them. Both rows are the same scene
 * under another sky, turned round by a wrapper that keeps the size `vista` returns.
 */
import type { Draw, Made } from '../../brush/canvas';
import { clear, fade, glow, hills } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { NIGHT, vista } from '../sweep/vista';

const EMBERS = ['#2c080c', '#7a1c14', '#e0803a'];

/** The light is on the left, behind the boss. */
function row(sky: readonly string[]): Made {
  const [w, h, scene] = vista(608, 208, sky, 'boss row', []);
  return [
    w,
    h,
    (g) => {
      g.save();
      // Moving to the right edge before flipping maps x to w - x. Without the move the flipped
      // scene would lie left of the picture.
      g.translate(w, 0);
      g.scale(-1, 1);
      scene(g, w, h);
      g.restore();
    },
  ];
}

const lair: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#120a0c', '#2c1210', '#160c0a']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w / 2, h, h * 0.7, [clear(EMBERS[2], 0.4), clear(EMBERS[2], 0)]);
  g.fillRect(0, 0, w, h);
  hills(g, w, h, h * 0.3, '#0e0808', 'boss lair');
};

export default {
  frames: { selfBoss: { selfBoss_row: row(NIGHT), selfBoss_rowLit: row(EMBERS) } },
  addresses: [[/\/bossBg$/, () => [624, 996, lair]]],
} satisfies Pictures;
