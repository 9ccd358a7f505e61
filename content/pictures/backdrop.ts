// What lies around a main window.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { GOLD } from '../brush/colours';
import { clear, disc, fade, glow, hills, mirrored, polygon, write } from '../brush/shapes';
import { flourish } from './panels';

/** The part of the backdrop that a tall screen shows below the window; a short one shows only the water. */
const VIEW = { top: 1040, shore: 1262 };
const NIGHT = '#120e0c';

function tower(g: Pen, x: number, foot: number, size: number, storeys: number): void {
  for (let i = 0; i < storeys; i++) {
    const [half, y] = [size * (1 - i * 0.14), foot - i * size * 0.95];
    const eaves = y - size * 0.55;
    g.fillStyle = NIGHT;
    g.fillRect(x - half * 0.7, eaves, half * 1.4, size * 0.6);
    g.beginPath();
    g.moveTo(x - half * 1.35, eaves - size * 0.16);
    g.quadraticCurveTo(x - half * 0.7, eaves - size * 0.1, x - half * 0.45, eaves - size * 0.48);
    g.lineTo(x + half * 0.45, eaves - size * 0.48);
    g.quadraticCurveTo(x + half * 0.7, eaves - size * 0.1, x + half * 1.35, eaves - size * 0.16);
    g.quadraticCurveTo(x, eaves + size * 0.3, x - half * 1.35, eaves - size * 0.16);
    g.fill();
    g.fillStyle = '#f0b04acc';
    for (const at of [-0.4, 0, 0.4]) g.fillRect(x + half * (at - 0.09), y - size * 0.36, half * 0.18, size * 0.24);
  }
}

/** A town on a river at dusk, for the room below a main window. Nothing in it may call for attention. */
export const backdrop: Draw = (g, w, h) => {
  const { top, shore } = VIEW;
  g.fillStyle = fade(g, shore - top, ['#1a1a1e', '#2f3230', '#6a5236', '#8a6238'], 'y', top);
  g.fillRect(0, 0, w, shore);
  g.fillStyle = glow(g, 500, top + 70, 90, ['#fbeab844', '#fbeab800']);
  g.fillRect(0, 0, w, shore);
  disc(g, 500, top + 70, 20);
  g.fillStyle = '#d8c79a';
  g.fill();
  hills(g, w, shore + 30, 190, '#2c3636', 'backdrop far', 6);
  hills(g, w, shore + 40, 120, '#171c1b', 'backdrop near', 4);
  g.fillStyle = fade(g, h - shore, ['#3a2e22', '#1a1613', NIGHT], 'y', shore);
  g.fillRect(0, shore, w, h);
  const roll = dice('ripples');
  g.fillStyle = clear(GOLD, 0.14);
  for (let i = 0; i < 46; i++) g.fillRect(roll() * w, shore + 4 + roll() * 70, 14 + roll() * 44, 1.5);
  g.fillStyle = NIGHT;
  polygon(g, [0, shore - 26], [214, shore - 26], [222, shore - 2], [270, shore + 3], [0, shore + 6]);
  g.fill();
  for (let x = 2; x < 212; x += 12) g.fillRect(x, shore - 31, 7, 6);
  polygon(g, [w, shore - 22], [570, shore - 16], [500, shore + 3], [w, shore + 6]);
  g.fill();
  tower(g, 78, shore - 28, 30, 2);
  tower(g, 180, shore - 28, 16, 1);
  tower(g, 592, shore - 16, 17, 5);
};

/**
 * The hint below a window that a tap outside closes it. Another window's list may lie behind the hint, so it has a dark
 * ground.
 */
export const closeHint: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w - 120, [clear(NIGHT, 0), NIGHT, NIGHT, NIGHT, clear(NIGHT, 0)], 'x', 60);
  g.fillRect(0, 0, w, h);
  write(g, '点击空白处关闭', w / 2, h / 2, 20, { fill: '#cdbd9c', font: 'Song' });
  g.translate(0, h / 2 - 8);
  mirrored(g, w, () => {
    g.save();
    g.translate(130, 0);
    flourish(g, 106, 16);
    g.restore();
  });
};
