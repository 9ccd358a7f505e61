/*
 * Paints a festival: a lantern in two states, a board, a candle icon and a large night scene with
 * fireworks over two halls. The lantern takes its colours as one set, so that the dark and the lit
 * one share their shape. The scene is built from back to front, sky, fireworks, hills, halls and
 * then veils of dusk, and each step covers part of those before it, so their order matters.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, hills, line, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { all, box, oval, shape, sign } from '../../pictures/pictograms';
import { dusk, motes, shine, TURN } from '../heroParty/splendour';

/**
 * The first colour of metal also paints the cord, so that list must not be empty.
 */
interface Light {
  readonly paper: readonly string[];
  readonly rib: string;
  readonly metal: readonly string[];
}
const DARK: Light = { paper: ['#8a4c46', '#5c2628', '#34121a'], rib: '#a8645a', metal: ['#b89470', '#5c3c2a'] };
const LIT: Light = { paper: ['#ffd66a', '#f2542c', '#b01a14'], rib: '#ffca5c', metal: [GOLD_LIGHT, '#b87a20'] };

const candle = all(
  shape('gold', 'M24 84h52l-8 12h-36z'),
  shape('red', box(36, 40, 28, 46)),
  sign('庆', 50, 64, 22),
  shape('orange', 'M50 2Q68 24 50 40Q32 24 50 2z'),
  shape('gold', oval(50, 29, 5, 8)),
);

const lantern =
  ({ paper, rib, metal }: Light, isLit: boolean): Draw =>
  (g, w, h) => {
    const [x, y, rx, ry] = [w / 2, h / 2 - 1, 32, 25];
    // The halo has to come first, since it would otherwise lie over the globe.
    if (isLit) shine(g, x, y, 38, '#ffb43c', 0.9);
    line(g, metal[0], 2, [x, 0], [x, h - 2]);
    for (const side of [-1, 0, 1])
      line(g, isLit ? '#ff8a3c' : '#7a4a3a', 1.6, [x + side * 3, h - 14], [x + side * 5, h]);
    // Only sets the path and leaves the painting to the caller. The height is the same for each
    // width, so ribs of about 14 and 25 meet the globe of 32 at its top and bottom.
    const globe = (half: number) => {
      g.beginPath();
      g.ellipse(x, y, half, ry, 0, 0, TURN);
    };
    globe(rx);
    g.fillStyle = glow(g, x, y, rx, paper);
    g.fill();
    g.strokeStyle = INK;
    g.lineWidth = 2;
    g.stroke();
    g.strokeStyle = clear(rib, 0.7);
    g.lineWidth = 1.3;
    for (const half of [rx * 0.45, rx * 0.78]) {
      globe(half);
      g.stroke();
    }
    // On a picture of 76 the caps start at 8 and 59 and are 7 high, while the globe runs from 12
    // to 62, so both overlap its ends.
    for (const end of [y - ry - 4, y + ry - 3]) {
      rounded(g, x - 15, end, 30, 7, 2);
      // The origin is not moved to the cap, so the gradient has to be told where it starts.
      g.fillStyle = fade(g, 7, metal, 'y', end);
      g.fill();
      g.strokeStyle = INK;
      g.lineWidth = 1;
      g.stroke();
    }
  };

const board: Draw = (g, w, h) => {
  rounded(g, 2, 2, w - 4, h - 4, 14);
  g.fillStyle = fade(g, h, [clear('#3a100c', 0.9), clear('#1a0808', 0.95)]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
  rounded(g, 8, 8, w - 16, h - 16, 10);
  g.strokeStyle = clear(GOLD, 0.35);
  g.lineWidth = 1.2;
  g.stroke();
};

function burst(g: Pen, x: number, y: number, r: number, colour: string): void {
  // Named after x, so bursts at different x do not share a name. Each ray rolls twice, first for
  // its angle and then for its length, and a further roll would change the rays after it.
  const roll = dice(`burst${x}`);
  shine(g, x, y, r * 0.9, colour, 0.45);
  for (let ray = 0; ray < 26; ray++) {
    const turn = (ray / 26) * TURN + roll() * 0.1;
    const reach = r * (0.75 + roll() * 0.3);
    // A point on the ray, with part 0 at the centre and 1 at the tip. The sag grows with the
    // square: for a radius of 70 it is about 2.5 at 0.6 and 7 at the tip, so the rays bend
    // downwards.
    const at = (part: number) =>
      [x + Math.cos(turn) * reach * part, y + Math.sin(turn) * reach * part + part ** 2 * r * 0.1] as const;
    line(g, clear(colour, 0.35), 1.6, at(0.22), at(0.6));
    line(g, clear(colour, 0.9), 2.2, at(0.6), at(0.95));
    disc(g, ...at(1), 2.4);
    g.fillStyle = '#fffbe6';
    g.fill();
  }
}

/** A hall with `floors` upswept roofs, lit from within. */
function hall(g: Pen, x: number, foot: number, width: number, floors: number): void {
  for (let floor = 0; floor < floors; floor++) {
    // Each floor loses a fifth of the ground floor's width: 180 gives halves of 90 and 72. A sixth
    // floor would have no width left.
    const half = (width / 2) * (1 - floor * 0.2);
    const y = foot - (floor + 1) * 30;
    g.fillStyle = fade(g, 30, ['#7a1c12', '#c8542a'], 'y', y);
    // One more than the 30 between floors, so that no gap shows below the wall.
    g.fillRect(x - half * 0.74, y, half * 1.48, 31);
    // Seven doors. The outermost reach 0.66 of the half width, inside the wall's 0.74.
    for (let door = -3; door <= 3; door++) {
      g.fillStyle = '#ffcf6c';
      g.fillRect(x + door * half * 0.2 - half * 0.06, y + 11, half * 0.12, 15);
    }
    g.beginPath();
    g.moveTo(x - half, y - 3);
    g.quadraticCurveTo(x - half * 0.6, y + 2, x - half * 0.45, y - 17);
    g.lineTo(x + half * 0.45, y - 17);
    g.quadraticCurveTo(x + half * 0.6, y + 2, x + half, y - 3);
    g.lineTo(x + half * 0.7, y + 6);
    g.lineTo(x - half * 0.7, y + 6);
    g.closePath();
    g.fillStyle = fade(g, 24, ['#f0b848', '#7a3a12'], 'y', y - 18);
    g.fill();
    g.strokeStyle = '#2a0a06';
    g.lineWidth = 1.5;
    g.stroke();
  }
}

const celebration: Draw = (g, w, h) => {
  g.fillStyle = fade(g, 420, ['#16081e', '#4c1228', '#b8402a']);
  g.fillRect(0, 0, w, h);
  for (const [x, y, r, colour] of [
    [96, 66, 70, '#ffd45c'],
    [236, 44, 52, '#ff8a6a'],
    [392, 70, 74, '#ffe6a0'],
    [540, 58, 64, '#ff7a9a'],
  ] as const)
    burst(g, x, y, r, colour);
  // The boxes and the countdown stand before the fireworks, which are not to outshine them.
  g.fillStyle = fade(g, 180, [clear('#16081e', 0.7), clear('#2c0c20', 0.6), clear('#4c1228', 0)]);
  g.fillRect(0, 0, w, 180);
  hills(g, w, 250, 60, '#2a0a14', 'celebration');
  // With a half width of 90 around x 60, the outer eaves run 30 beyond the edge of the picture,
  // and the other hall does the same at the right.
  hall(g, 60, 262, 180, 2);
  hall(g, w - 60, 262, 180, 2);
  // Starts clear at 200 and is solid from 330 on, so the feet of hills and halls sink into the
  // dark.
  g.fillStyle = fade(g, 130, [clear('#1c0808', 0), clear('#1c0808', 0.85), '#1c0808'], 'y', 200);
  g.fillRect(0, 200, w, h - 200);
  for (const side of [0, w]) {
    g.fillStyle = glow(g, side, 430, 260, [clear('#e0622c', 0.4), clear('#e0622c', 0)]);
    g.fillRect(0, 200, w, 460);
  }
  dusk(g, w, 620, 700, h, '#120606');
  fret(g, 20, 676, w - 40, 10, clear(GOLD, 0.4));
  motes(g, w, h, 60, '#ffc870');
};

export default {
  frames: {
    national_day: {
      1: [80, 76, lantern(DARK, false)],
      2: [80, 76, lantern(LIT, true)],
      board: [424, 404, board],
    },
  },
  addresses: [[/activity\/operateBg\/nationalDay$/, () => [620, 846, celebration]], ...itemIcons({ 110525: candle })],
} satisfies Pictures;
