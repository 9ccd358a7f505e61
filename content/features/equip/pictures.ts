// The smithy and the jeweller's room in which a piece is worked on.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, line, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { hundred } from '../../pictures/goods';
import * as sign from '../../pictures/pictograms';

/** Where the piece hovers. */
const PIECE_Y = 184;

/**
 * The last stop is fully clear, so the square filled around the circle shows no edge. At alpha 0.5
 * the stops are 0.5, 0.175 and 0. The gradient stays behind as the pen's fill.
 */
export function light(g: Pen, x: number, y: number, r: number, colour: string, alpha: number): void {
  g.fillStyle = glow(g, x, y, r, [clear(colour, alpha), clear(colour, alpha * 0.35), clear(colour, 0)]);
  g.fillRect(x - r, y - r, 2 * r, 2 * r);
}

/**
 * The colour is also the seed of the dice, so one colour scatters its sixty motes the same way on
 * each drawing. A roll added or left out changes the motes that follow.
 */
function motes(g: Pen, w: number, colour: string): void {
  const chance = dice(colour);
  for (let i = 0; i < 60; i++) {
    // The difference of two rolls lies between -1 and 1 and is most often near 0, which crowds the
    // motes around the middle. Their heights spread evenly from 50 to 280.
    disc(g, w / 2 + (chance() - chance()) * 200, 50 + chance() * 230, 0.6 + chance() * 1.8);
    g.fillStyle = clear(colour, 0.3 + chance() * 0.7);
    g.fill();
  }
}

/** Pillars at the sides, and a floor that darkens towards the texts below. */
function room(g: Pen, w: number, h: number, wood: readonly string[]): void {
  g.fillStyle = fade(g, h - 300, ['#2c2018', '#17110d', '#120e0b'], 'y', 300);
  g.fillRect(0, 300, w, h);
  for (const x of [52, w - 88]) {
    g.fillStyle = fade(g, 36, wood, 'x', x);
    g.fillRect(x, 0, 36, 318);
  }
  g.fillStyle = '#140d09';
  g.fillRect(0, 0, w, 14);
  fret(g, 0, 3, w, 8, GOLD_DARK);
}

const smithy: Draw = (g, w, h) => {
  const chance = dice('bricks');
  g.fillStyle = '#17100c';
  g.fillRect(0, 0, w, h);
  for (let row = 0; row < 12; row++) {
    // Odd rows start half a brick, 30 pixels, further left, which staggers the joints. A brick
    // fills 58 by 24 of its 60 by 26 cell, and the dark ground between shows as mortar. The twelve
    // rows end at 312, so the floor, which starts at 300, has to be painted after them.
    for (let x = -30 * (row % 2); x < w; x += 60) {
      g.fillStyle = clear('#6a4630', 0.2 + chance() * 0.2);
      g.fillRect(x + 1, row * 26 + 1, 58, 24);
    }
  }
  room(g, w, h, ['#1c0d08', '#5a2416', '#1c0d08']);
  // Leaves a path for the caller to fill: a half circle over the top from left to right, then the
  // sides down to 302. Filling closes it along the foot.
  const mouth = (r: number) => {
    g.beginPath();
    g.arc(w / 2, 190, r, Math.PI, 0);
    g.lineTo(w / 2 + r, 302);
    g.lineTo(w / 2 - r, 302);
  };
  mouth(132);
  g.fillStyle = '#3c2c24';
  g.fill();
  // Thirteen joints, 15 degrees apart, from the right end of the arch to the left; i = 6 points
  // straight up. The sine is negated because y grows downwards. The joints begin at 100, and the
  // fire of radius 108 then hides their inner ends.
  for (let i = 0; i <= 12; i++) {
    const [dx, dy] = [Math.cos((i * Math.PI) / 12), -Math.sin((i * Math.PI) / 12)];
    line(g, '#17100c', 2, [w / 2 + dx * 100, 190 + dy * 100], [w / 2 + dx * 132, 190 + dy * 132]);
  }
  mouth(108);
  g.fillStyle = glow(g, w / 2, 290, 220, ['#ffe9a0', '#f08a24', '#8c2410', '#240a06']);
  g.fill();
  light(g, w / 2, 250, 300, '#ff8a2a', 0.35);
  g.save();
  g.translate(w / 2, 256);
  const anvil = [
    [-128, 0],
    [92, 0],
    [92, 22],
    [52, 32],
    [38, 54],
    [74, 72],
    [74, 84],
    [-74, 84],
    [-74, 72],
    [-38, 54],
    [-52, 32],
    [-96, 20],
  ] as const;
  polygon(g, ...anvil);
  g.fillStyle = fade(g, 84, ['#77706c', '#34302f', '#171516']);
  g.fill();
  line(g, '#ffd08a', 3, [-126, 1], [92, 1]);
  g.restore();
  motes(g, w, '#ffd27a');
};

const jewellery: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#0f1c20', '#1c3a3c', '#10201f']);
  g.fillRect(0, 0, w, h);
  // The lines slant over 300 pixels, so they have to start 300 left of the picture to fill its
  // left side too.
  for (let x = -300; x < w; x += 36) {
    line(g, clear(GOLD, 0.08), 2, [x, 0], [x + 300, 300]);
    line(g, clear(GOLD, 0.08), 2, [x + 300, 0], [x, 300]);
  }
  room(g, w, h, ['#0c1514', '#2c4a42', '#0c1514']);
  disc(g, w / 2, PIECE_Y, 120);
  g.fillStyle = glow(g, w / 2, PIECE_Y, 120, ['#c4f4e0', '#4a9a90', '#173a3e']);
  g.fill();
  for (const [r, thick] of [
    [120, 6],
    [108, 1.5],
  ]) {
    disc(g, w / 2, PIECE_Y, r);
    g.strokeStyle = GOLD;
    g.lineWidth = thick;
    g.stroke();
  }
  light(g, w / 2, PIECE_Y, 260, '#7ae8d0', 0.25);
  for (const side of [-1, 1]) cloud(g, w / 2 + side * 138, 262, 30, clear(GOLD_LIGHT, 0.45));
  // Half the width, upper edge and height. The stem comes first, so that the foot at 318 and the
  // slab at 262 cover its ends.
  for (const [half, y, high] of [
    [56, 278, 44],
    [104, 318, 18],
    [92, 262, 20],
  ]) {
    rounded(g, w / 2 - half, y, 2 * half, high, 5);
    g.fillStyle = fade(g, 2 * half, ['#3a0e0a', '#a02e20', '#3a0e0a'], 'x', w / 2 - half);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    g.stroke();
  }
  motes(g, w, '#dcfff4');
};

const socket =
  (colour: string): Draw =>
  (g, w, h) => {
    rounded(g, 2, 3, w - 4, h - 6, 12);
    g.fillStyle = glow(g, w / 2, h / 2, w * 0.7, ['#0c0908', '#1a1411', colour]);
    g.fill();
    g.strokeStyle = colour;
    g.lineWidth = 3;
    g.stroke();
    polygon(g, [w / 2, 20], [w - 19, h / 2], [w / 2, h - 20], [19, h / 2]);
    g.strokeStyle = clear(colour, 0.5);
    g.lineWidth = 2;
    g.stroke();
  };

const chosen: Draw = (g, w, h) => {
  rounded(g, 3, 2, w - 6, h - 4, 8);
  g.fillStyle = fade(g, h, [clear(GOLD_LIGHT, 0.6), clear(GOLD_DARK, 0.8), '#140d09']);
  g.fill();
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 2;
  g.stroke();
};

const change: Draw = (g, w, h) => {
  g.save();
  knob(TONES.jade, () => {})(g, w, h);
  g.restore();
  hundred(sign.put(sign.shape('gold', 'M10 26h50V8l34 26l-34 26V42H10zM90 62H40V46L6 70l34 26V78h50z'), 0, 0.56))(
    g,
    w,
    h,
  );
};

/**
 * The digit in the address picks the room: strengthenBg_0 gives the smithy, strengthenBg_1 the
 * jeweller's room. The pattern admits no other digit.
 */
export default {
  frames: {
    equip: {
      change: [56, 56, change],
      chosen_hero: [112, 122, chosen],
    },
    skin_icon: {
      skin_icon_28: [90, 94, socket('#d8483a')],
      skin_icon_29: [90, 94, socket('#e0b23c')],
      skin_icon_30: [90, 94, socket('#3c8ee0')],
    },
  },
  addresses: [[/equip\/strengthenBg_([01])$/, ([, tab]) => [632, 400, tab === '0' ? smithy : jewellery]]],
} satisfies Pictures;
