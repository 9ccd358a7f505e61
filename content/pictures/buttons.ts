/*
 * Draws the buttons, knobs, tabs and radio marks of the interface, mostly through functions that
 * take a tone and return a `Draw`. `knob` paints a round plate, moves the origin to its middle and
 * hands the pen to a sign function with the radius. The signs draw around (0, 0) in fractions of
 * that radius, so they can be exchanged and work at any size. Moves of the pen are not undone
 * here, so a caller that goes on drawing must save and restore it.
 */
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  goldRim,
  lacquer,
  mirrored,
  notched,
  polygon,
  rounded,
  write,
} from '../brush/shapes';

const NARROW = 140;

export const button =
  (tone: Tone, text = ''): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, tone, Math.min(9, h / 6));
    // Clouds go on before the label, which must stay readable on top. A button of 120 by 50 passes
    // both tests (120 > 85 and 50 >= 44) and, being narrower than 140, gets them at 0.22.
    if (w > h * 1.7 && h >= 44) {
      // On a narrow button a label of four characters reaches the clouds, so they are drawn faintly.
      const gold = clear(GOLD, w < NARROW ? 0.22 : 0.6);
      mirrored(g, w, () => cloud(g, 10, h / 2, h * 0.26, gold));
    }
    if (text) write(g, text, w / 2, h / 2, h * 0.56, { edge: tone.dark, within: w * 0.8 });
  };

/** Round lacquer button with whatever is put on it. */
export const knob =
  (tone: Tone, sign: (g: Pen, r: number) => void): Draw =>
  (g, w, h) => {
    const r = Math.min(w, h) / 2 - 1;
    g.translate(w / 2, h / 2);
    disc(g, 0, 0, r);
    g.fillStyle = INK;
    g.fill();
    disc(g, 0, 0, r - 1.5);
    g.fillStyle = fade(g, r * 2, [tone.light, tone.base, tone.dark], 'y', -r);
    g.fill();
    g.strokeStyle = fade(g, r * 2, [GOLD_LIGHT, GOLD, '#8a6128', GOLD], 'y', -r);
    g.lineWidth = Math.max(1.5, r / 9);
    g.stroke();
    sign(g, r);
  };

/**
 * Each bar runs through the middle, from (-x, -y) to (x, y), so `length` is half of it, in radii.
 * The shadows for all angles come before the gold, or the shadow of one bar would darken the other
 * where they cross.
 */
const bars = (g: Pen, r: number, angles: readonly number[], length: number) => {
  for (const [colour, width, drop] of [
    ['#00000088', 0.3, 0.07],
    [GOLD_LIGHT, 0.22, 0],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = r * width;
    g.lineCap = 'round';
    for (const angle of angles) {
      const x = Math.cos(angle) * r * length;
      const y = Math.sin(angle) * r * length;
      g.beginPath();
      g.moveTo(-x, -y + r * drop);
      g.lineTo(x, y + r * drop);
      g.stroke();
    }
  }
};

export const cross = (g: Pen, r: number): void => bars(g, r, [Math.PI / 4, -Math.PI / 4], 0.42);
export const plus = (g: Pen, r: number): void => bars(g, r, [0, Math.PI / 2], 0.46);
export const minus = (g: Pen, r: number): void => bars(g, r, [0], 0.46);

export const letter =
  (text: string) =>
  (g: Pen, r: number): void =>
    write(g, text, 0, 0, r * 1.25, { edge: '#00000099', edgeWidth: r / 5 });

/**
 * `turn` is in radians, clockwise from an arrow that points right.
 */
export const arrowHead =
  (turn = 0) =>
  (g: Pen, r: number): void => {
    g.rotate(turn);
    polygon(g, [-r * 0.2, -r * 0.5], [r * 0.45, 0], [-r * 0.2, r * 0.5], [-r * 0.02, 0]);
    g.fillStyle = GOLD_LIGHT;
    g.strokeStyle = '#00000088';
    g.lineWidth = r / 9;
    g.stroke();
    g.fill();
  };

/** Closes a window that fills the screen: a red tongue that hangs from the frame, open to the right. */
export const closeTongue: Draw = (g, w, h) => {
  // The shape is 20 wider than the picture, so its right end falls outside and is cut off. The
  // rounding there is fully hidden for heights up to about 42, where h / 2 is no more than the 21
  // pixels beyond the edge.
  rounded(g, 1, 1, w + 20, h - 2, h / 2);
  g.fillStyle = fade(g, h, [TONES.red.light, TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2.5;
  g.stroke();
  g.translate(w / 2, h / 2);
  cross(g, h * 0.42);
};

/**
 * Traces the outline and leaves filling and stroking to the caller. `top` is the level of the
 * upper edge: 2 for the chosen tab and 5 for the others, so the chosen one stands 3 pixels higher.
 */
function tabPlate(g: Pen, w: number, h: number, top: number): void {
  g.beginPath();
  g.moveTo(2, h);
  g.lineTo(2, top + 10);
  g.quadraticCurveTo(10, top + 8, 12, top);
  g.lineTo(w - 12, top);
  g.quadraticCurveTo(w - 10, top + 8, w - 2, top + 10);
  g.lineTo(w - 2, h);
  g.closePath();
}

/** The chosen tab is a lit plate that stands on the bar; the others are only their label. */
export const tabOn: Draw = (g, w, h) => {
  tabPlate(g, w, h, 2);
  g.fillStyle = fade(g, h, ['#c0422f', '#8a221a', '#4a120e']);
  g.fill();
  g.strokeStyle = fade(g, h, [GOLD_LIGHT, GOLD, clear(GOLD, 0.1)]);
  g.lineWidth = 2;
  g.stroke();
  g.fillStyle = fade(g, w, ['#fbeab800', GOLD_LIGHT, '#fbeab800'], 'x');
  g.fillRect(4, h - 3, w - 8, 3);
};

export const tabOff: Draw = (g, w, h) => {
  tabPlate(g, w, h, 5);
  g.fillStyle = fade(g, h, ['#43362c', '#2c231d', '#1d1713']);
  g.fill();
  g.strokeStyle = fade(g, h, ['#a5854e', '#6d5430', '#6d543000']);
  g.lineWidth = 1.5;
  g.stroke();
};

export const radio =
  (on: boolean): Draw =>
  (g, w, h) => {
    // The 2 pixels leave room for the rim, since half of its 2.5 lies outside the path.
    const r = Math.min(w, h) / 2 - 2;
    disc(g, w / 2, h / 2, r);
    g.fillStyle = '#1a1410';
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 2.5;
    g.stroke();
    if (!on) return;
    disc(g, w / 2, h / 2, r * 0.55);
    g.fillStyle = fade(g, h, ['#ff8a6b', '#c42d1f']);
    g.fill();
  };

/** A piece of gold-rimmed lacquer that is stretched to any size. */
export const stretchButton =
  (tone: Tone): Draw =>
  (g, w, h) => {
    notched(g, 1, 1, w - 2, h - 2, 6);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 2;
    g.stroke();
  };
