/*
 * Paints two backdrops of the same width and serves them by address. The picture of the chimes is
 * built from back to front: sky, waves of sound, frame, bells, zither, and last a fade at the foot
 * into DEPTH. The floor starts from that same colour and adds its own light, so both end up in one
 * darkness.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD_DARK, GOLD_LIGHT, INK } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, mirrored, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { aura, TURN } from '../godWeapon/hovering';
import { dusk, heavens, motes } from '../heroParty/splendour';

const DEPTH = '#060e18';
const LIGHT = '#8fe2ff';
const SKY = { light: '#2f7ea6', base: '#123a5c', dark: '#0a1a30' };
/** The five notes of the old scale, a bell each. */
const NOTES = ['宫', '商', '角', '徵', '羽'];

/** A bronze chime bell, which hangs from its loop at a point. */
function bell(g: Pen, x: number, y: number, size: number, note: string): void {
  // All measures follow from the size, so a bell keeps its shape at any scale. At size 108 it is
  // about 39 to each side, and its mouth flares to about 44.
  const [half, foot] = [size * 0.36, y + size];
  g.beginPath();
  g.moveTo(x, y - 4);
  g.lineTo(x, y + size * 0.2);
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = size * 0.09;
  g.stroke();
  g.beginPath();
  g.moveTo(x - half * 0.72, y + size * 0.18);
  g.lineTo(x + half * 0.72, y + size * 0.18);
  g.quadraticCurveTo(x + half * 0.95, foot - size * 0.3, x + half * 1.12, foot);
  // The control point lies above the foot, which arches the mouth upward between its two tips.
  g.quadraticCurveTo(x, foot - size * 0.2, x - half * 1.12, foot);
  g.quadraticCurveTo(x - half * 0.95, foot - size * 0.3, x - half * 0.72, y + size * 0.18);
  g.closePath();
  // The gradient starts at the bell's own left side, so each bell has its gleam in the middle
  // wherever it hangs.
  g.fillStyle = fade(g, half * 2, ['#4a6a4c', '#c8a45a', '#fbeab8', '#a87c34', '#34503c'], 'x', x - half);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 2.5;
  g.stroke();
  // Two rows of four studs; the gap in the middle keeps them clear of the bell's centre line.
  for (const row of [0.3, 0.42])
    for (const side of [-0.52, -0.24, 0.24, 0.52]) {
      disc(g, x + side * half, y + size * row, size * 0.032);
      g.fillStyle = GOLD_DARK;
      g.fill();
    }
  write(g, note, x, y + size * 0.64, size * 0.3, { fill: '#3a1c08', edge: '#f7dc9a', edgeWidth: 3 });
}

function beam(g: Pen, x: number, y: number, w: number, h: number): void {
  rounded(g, x, y, w, h, 5);
  g.fillStyle = fade(g, h, ['#c83c28', '#7a1812', '#3a0a0a'], 'y', y);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 2;
  g.stroke();
}

/** A zither with its seven strings, as it lies before a player. */
function zither(g: Pen, x: number, y: number, length: number): void {
  const [half, high] = [length / 2, 38];
  g.beginPath();
  // The far edge is 26 shorter at each end than the near one, so the zither seems to lie flat.
  g.moveTo(x - half + 26, y);
  g.lineTo(x + half - 26, y);
  g.quadraticCurveTo(x + half + 6, y + high * 0.5, x + half, y + high);
  g.lineTo(x - half, y + high);
  g.quadraticCurveTo(x - half - 6, y + high * 0.5, x - half + 26, y);
  g.closePath();
  g.fillStyle = fade(g, high, ['#7a3a1c', '#3c160c', '#1c0a08'], 'y', y);
  g.fill();
  g.strokeStyle = goldRim(g, high);
  g.lineWidth = 2.5;
  g.stroke();
  for (let string = 0; string < 7; string++) {
    // Seven strings divide the height into eight equal parts. Each is longer than the one before,
    // by up to 24 at either end, to follow the slanting sides.
    const at = (string + 1) / 8;
    g.beginPath();
    g.moveTo(x - half + 26 - 24 * at, y + high * at);
    g.lineTo(x + half - 26 + 24 * at, y + high * at);
    g.strokeStyle = clear('#e8fbff', 0.75);
    g.lineWidth = 1;
    g.stroke();
  }
}

/** Sound that spreads from the weapon. */
function waves(g: Pen, x: number, y: number): void {
  const roll = dice('waves of sound');
  for (let ring = 0; ring < 5; ring++) {
    g.beginPath();
    const r = 118 + ring * 32;
    // The steps of 0.005 add up with small errors, so the limit is slightly above 1; otherwise the
    // last point could be missed and the ring left open.
    for (let turn = 0; turn <= 1.001; turn += 0.005) {
      // The number of ripples is whole, from 9 on the inmost ring to 17 on the outermost, so the
      // end of a ring meets its start.
      const swing = r + Math.sin(turn * TURN * (9 + ring * 2)) * (3 + ring * 1.6);
      // The height is reduced to 0.86, which makes the rings slightly flat.
      g.lineTo(x + Math.cos(turn * TURN) * swing, y + Math.sin(turn * TURN) * swing * 0.86);
    }
    g.strokeStyle = clear(LIGHT, 0.5 - ring * 0.08);
    g.lineWidth = 2;
    g.stroke();
  }
  for (let i = 0; i < 26; i++) {
    const [turn, r] = [roll() * TURN, 130 + roll() * 130];
    aura(g, x + Math.cos(turn) * r, y + Math.sin(turn) * r * 0.86, 4 + roll() * 6, '#e8fbff', 0.8);
  }
}

const chimes: Draw = (g, w, h) => {
  heavens(g, w, h, 296, SKY, LIGHT);
  waves(g, w / 2, 296);
  // Only the left post and its foot are given here; mirrored adds those on the right.
  mirrored(g, w, () => {
    beam(g, 22, 44, 16, 430);
    beam(g, 8, 462, 46, 16);
  });
  beam(g, 4, 50, w - 8, 18);
  fret(g, 40, 54, w - 80, 9, clear(GOLD_LIGHT, 0.6));
  NOTES.forEach((note, at) => {
    // Bells shrink from 108 to 76. They hang at y 68, the lower edge of the crossbeam, and 111
    // apart from 88 on, which puts the third at 310, the middle of the picture.
    const size = 108 - at * 8;
    bell(g, 88 + at * 111, 68, size, note);
  });
  zither(g, w / 2, 396, 430);
  // Comes last, because it has to darken the feet of the frame as well.
  g.fillStyle = fade(g, 110, [clear(DEPTH, 0), DEPTH], 'y', h - 110);
  g.fillRect(0, h - 110, w, 110);
};

const floor: Draw = (g, w, h) => {
  g.fillStyle = DEPTH;
  g.fillRect(0, 0, w, h);
  // The light reaches 330 around y 690, so its top is at 360, where the filled area begins.
  g.fillStyle = glow(g, w / 2, 690, 330, [clear('#1f5c80', 0.55), clear('#1f5c80', 0)]);
  g.fillRect(0, 360, w, h - 360);
  dusk(g, w, 700, 800, h, '#04080e');
  motes(g, w, h, 50, LIGHT);
};

export default {
  addresses: [
    [/godWeapon\/music\/godWeaponChangeBg$/, () => [620, 500, chimes]],
    [/activity\/operateBg\/weaponMusic$/, () => [620, 846, floor]],
  ],
} satisfies Pictures;
