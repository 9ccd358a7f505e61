/*
 * Paints an undersea treasure window: the tall seabed behind it, two giant clams, a shelf, a
 * ribbon, a booth and the shells used as money. The clams are one drawing in two tones, built from
 * a shell half that is used upright and then turned over. The seabed is painted from the back
 * forwards, so the order of its steps decides what hides what. Its scattered parts draw on one
 * shared roll.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, line, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { conch, shell } from '../../pictures/items/things';
import { all, oval, put, shape, star } from '../../pictures/pictograms';
import { dusk, gilded, heavens, motes, ribbon, shine, sunburst } from '../heroParty/splendour';
import { Keeper, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

const WATER: Tone = { light: '#2f9db4', base: '#125a7c', dark: '#082a48' };
const ROSE: Tone = { light: '#fff0f2', base: '#e09ab4', dark: '#7c3a6c' };
const GILT: Tone = { light: '#fffbe0', base: '#f0b848', dark: '#9a4c14' };
/**
 * The scallops of the edge and the lines across the shell both count by this, which keeps them in
 * step.
 */
const RIBS = 13;
const pearl = all(put(shell('blue'), 0, 0.96, 0, 4), shape('paper', oval(50, 46, 24)), put(star, 0, 0.2, -8, -14));

/** Half of a shell, which opens upwards from its hinge. */
function valve(g: Pen, x: number, y: number, r: number, flat: number, { light, base, dark }: Tone): void {
  // Canvas angles run clockwise, so those between 1 and 2 times PI are the upper half. Stopping
  // 0.02 short at both ends keeps the edge just above the hinge.
  const [from, to] = [Math.PI * 1.02, Math.PI * 1.98];
  const angle = (rib: number) => from + ((to - from) * rib) / RIBS;
  // The reach is a share of the radius: 0.95 is a notch in the edge, and 1.1 pulls a scallop
  // outwards.
  const at = (turn: number, reach: number) => [Math.cos(turn) * r * reach, Math.sin(turn) * r * reach] as const;
  g.save();
  g.translate(x, y);
  // A negative flat turns the shell over, so -0.34 gives a half that opens downwards at about a
  // third of the height.
  g.scale(1, flat);
  g.beginPath();
  g.moveTo(0, 0);
  g.lineTo(...at(angle(0), 0.95));
  // Each scallop goes from one notch to the next with its control point half a rib on. The curve
  // gets only part of the way there, to about 1.02 of the radius, which the glow's 1.05 still
  // covers.
  for (let rib = 0; rib < RIBS; rib++) g.quadraticCurveTo(...at(angle(rib + 0.5), 1.1), ...at(angle(rib + 1), 0.95));
  g.closePath();
  g.fillStyle = glow(g, 0, 0, r * 1.05, [light, light, base, base, dark]);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 5;
  // The wide ink stroke goes first, so the narrow gold one on the same path leaves a dark line on
  // both sides.
  g.stroke();
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 2;
  g.stroke();
  // Ribs 0 and RIBS are the outline's own sides, so the lines run from 1 to RIBS - 1. They stop at
  // 0.94, just inside the notches.
  for (let rib = 1; rib < RIBS; rib++) line(g, clear(dark, 0.45), 2.5, [0, 0], at(angle(rib), 0.94));
  g.restore();
}

/** A giant clam with a well in its middle, through which the treasures pass. */
const clam =
  (tone: Tone, light: string): Draw =>
  (g, w, h) => {
    // The hinge of both halves, which in a picture of 420 by 330 is (210, 258).
    const [x, y] = [w / 2, h - 72];
    shine(g, x, y - 90, 208, light, 0.7);
    sunburst(g, x, y - 90, 205, light, 0.5);
    valve(g, x, y, 190, 1, tone);
    const well = (margin: number) =>
      rounded(g, 152 - margin, 98 - margin, 117 + 2 * margin, 152 + 2 * margin, 12 + margin);
    well(9);
    g.fillStyle = goldRim(g, h);
    g.fill();
    well(5);
    g.fillStyle = INK;
    g.fill();
    well(3);
    g.fillStyle = fade(g, 158, ['#04121e', '#1c5470', '#04121e'], 'y', 95);
    g.fill();
    // The lower half hangs from y 260, just under the gold rim, which ends at 98 + 152 + 9 = 259.
    valve(g, x, y + 2, 180, -0.34, tone);
  };

const shelf: Draw = (g, w, h) => {
  // Half of the 2.5 stroke falls outside the path, and the inset of 2 keeps it within the frame.
  rounded(g, 2, 2, w - 4, h - 4, 14);
  g.fillStyle = fade(g, h, [clear('#04121e', 0.75), clear('#0e3a54', 0.75)]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2.5;
  g.stroke();
};

function kelp(g: Pen, x: number, foot: number, height: number, colour: string, lean: number): void {
  g.beginPath();
  g.moveTo(x - 5, foot);
  for (const side of [-1, 1]) {
    // The outline is one path, up the left side to the tip and down the right, so the second side
    // takes its shares in falling order.
    const rise = side < 0 ? [0.33, 0.66, 1] : [0.66, 0.33, 0];
    for (const share of rise) {
      // The sine bends both sides alike, while the offset between them shrinks with height: about
      // 4.7 each way at 0.33 and none at 1, where they meet in the tip.
      const sway = Math.sin(share * 5 + lean) * 16 + side * 7 * (1 - share);
      g.quadraticCurveTo(x + sway + side * 9, foot - height * (share - side * -0.16), x + sway, foot - height * share);
    }
  }
  g.closePath();
  g.fillStyle = fade(g, height, [colour, clear('#041420', 0.9)], 'y', foot - height);
  g.fill();
}

/** The dragon king's palace, as roofs before the light. */
function palace(g: Pen, x: number, foot: number, size: number, colour: string): void {
  g.fillStyle = colour;
  // Each storey is narrower and stands 0.3 of the size above the last. At 190 they are 190, about
  // 141 and about 87 wide, 57 apart.
  for (const [floor, width] of [1, 0.74, 0.46].entries()) {
    const half = (size * width) / 2;
    const y = foot - floor * size * 0.3;
    g.fillRect(x - half * 0.66, y - size * 0.2, half * 1.32, size * 0.22);
    polygon(
      g,
      [x - half * 1.12, y - size * 0.24],
      [x - half * 0.62, y - size * 0.2],
      [x + half * 0.62, y - size * 0.2],
    );
    g.fill();
    // The eaves reach 1.12 of the half width, well beyond the walls at 0.66, and dip before they
    // rise to the ridge.
    g.beginPath();
    g.moveTo(x - half * 1.12, y - size * 0.25);
    g.quadraticCurveTo(x - half * 0.5, y - size * 0.18, x - half * 0.3, y - size * 0.34);
    g.lineTo(x + half * 0.3, y - size * 0.34);
    g.quadraticCurveTo(x + half * 0.5, y - size * 0.18, x + half * 1.12, y - size * 0.25);
    g.lineTo(x + half * 0.6, y - size * 0.16);
    g.lineTo(x - half * 0.6, y - size * 0.16);
    g.fill();
  }
}

const seabed: Draw = (g, w, h) => {
  const roll = dice('seabed');
  // The water comes first because it fills the picture. The palaces follow, then the far reef and
  // the near one, which hide their feet.
  heavens(g, w, h, 350, WATER, '#c8f8ff');
  for (const [x, size] of [
    [96, 190],
    [w - 96, 190],
  ])
    palace(g, x, 500, size, clear('#0a3a58', 0.75));
  hills(g, w, 560, 90, '#0a2f48', 'reef far');
  hills(g, w, 640, 110, '#061e32', 'reef near');
  for (let i = 0; i < 16; i++) {
    // Kelp goes by turns to the left and right 130, which keeps the middle of the picture clear.
    const x = i % 2 ? roll() * 130 : w - roll() * 130;
    kelp(g, x, 640, 90 + roll() * 150, i % 3 ? '#2c8a74' : '#b8506c', roll() * 6);
  }
  for (let i = 0; i < 46; i++) {
    // Cubing the roll keeps most bubbles small: 0.5 gives a radius of about 3.6, where an even
    // spread would give 8.5. The largest come near 15.
    const [x, y, r] = [roll() * w, 30 + roll() * 560, 2 + roll() ** 3 * 13];
    disc(g, x, y, r);
    g.strokeStyle = clear('#d8fbff', 0.5);
    g.lineWidth = 1.3;
    g.stroke();
    // The gleam sits up and to the left, and is small enough to stay inside its bubble.
    disc(g, x - r * 0.35, y - r * 0.35, r * 0.25);
    g.fillStyle = clear('#ffffff', 0.7);
    g.fill();
  }
  motes(g, w, 600, 50, '#c8f8ff');
  dusk(g, w, 540, 660, h, '#04121e');
};

const advanced: Draw = (g, w, h) => {
  // The ribbon is the ground for the words, so it has to be drawn before them.
  ribbon('#8a2a14')(g, w, h);
  gilded(g, '高级宝藏', w / 2, h / 2, 27);
};

export default {
  frames: {
    moneyIcon: {
      moneyIcon_115: [44, 44, thing(conch('bronze'))],
      moneyIcon_116: [44, 44, thing(conch('steel'))],
      moneyIcon_117: [44, 44, thing(conch('gold'))],
    },
    deep_sea_treasure: {
      type_1: [420, 330, clam(ROSE, '#bff4ff')],
      type_2: [420, 330, clam(GILT, '#ffe08a')],
      sea_shelf: [604, 116, shelf],
      sea_advanced: [180, 40, advanced],
      sea_booth: stall(626, 200, ['#0a2438', '#1c6a80', '#a8dcc8'], Keeper.XIAO_QIAO, [
        [thing(conch('gold')), 432, 188, 96],
        [thing(conch('steel')), 366, 190, 66],
      ]),
    },
  },
  addresses: [[/activity\/operateBg\/deepSea$/, () => [620, 846, seabed]], ...itemIcons({ 110520: pearl })],
} satisfies Pictures;
