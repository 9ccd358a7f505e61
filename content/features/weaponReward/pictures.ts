/*
 * Paints a forge as a backdrop of 620 by 846 and two plates, one dull and one lit, and offers them
 * as a table of sizes and painters. The forge is built from back to front: sky, hills, furnaces,
 * anvil, blade, hammer, sparks, title, and then the darkness that swallows the lower part. Each
 * layer covers what came before it, so the order of the calls is the order of depth. The plates
 * share one painter, chosen by a flag.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, line, mirrored, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import { hammer, put } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { aura } from '../godWeapon/hovering';
import { LOOKS } from '../godWeapon/shapes';
import { dusk, gilded, motes, shine } from '../heroParty/splendour';

/**
 * Runs from the pale heart of the fire to its dark edge. The flames use the first three, the
 * furnace's mouth all four.
 */
const FIRE = ['#fff2b0', '#ffb43c', '#f0561c', '#7a160c'];
const HEAVEN_SWORD = 2;

/**
 * Nine tongues: three sizes, the largest and reddest first so that the brighter ones lie inside
 * it, each with three leans. With a height of 62 and a roll of 0.5 the tallest is 62 * 0.9 = 55.8.
 */
function flame(g: Pen, x: number, foot: number, height: number, width: number, seed: string): void {
  const roll = dice(seed);
  for (const [size, colour] of [
    [1, clear(FIRE[2], 0.75)],
    [0.7, clear(FIRE[1], 0.85)],
    [0.42, clear(FIRE[0], 0.95)],
  ] as const) {
    for (const lean of [-0.55, 0, 0.5]) {
      // A lean of 0 counts as false, so the middle tongue keeps its full height and the outer two
      // get 0.72 of it.
      const tip = height * size * (0.7 + roll() * 0.4) * (lean ? 0.72 : 1);
      const at = x + lean * width * 0.62;
      const half = width * size * 0.34;
      g.beginPath();
      g.moveTo(at - half, foot);
      g.bezierCurveTo(
        at - half * 1.5,
        foot - tip * 0.45,
        at + half * 0.2,
        foot - tip * 0.5,
        at + lean * 12,
        foot - tip,
      );
      g.bezierCurveTo(at + half * 0.6, foot - tip * 0.6, at + half * 1.6, foot - tip * 0.35, at + half, foot);
      g.closePath();
      g.fillStyle = colour;
      g.fill();
    }
  }
}

/** A furnace of stone with the fire in its mouth. */
function furnace(g: Pen, x: number, foot: number): void {
  polygon(g, [x - 84, foot], [x - 62, foot - 132], [x + 62, foot - 132], [x + 84, foot]);
  g.fillStyle = fade(g, 168, ['#2a1a1c', '#6a4440', '#2a1618'], 'x', x - 84);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 3;
  g.stroke();
  // The joints widen downwards with the sloping walls and end just inside them: at 104 above the
  // foot they reach 64 to each side, at 40 about 73.
  for (const y of [104, 76, 40])
    line(g, clear('#120808', 0.7), 2, [x - 60 - (132 - y) / 7, foot - y], [x + 60 + (132 - y) / 7, foot - y]);
  rounded(g, x - 42, foot - 84, 84, 84, 36);
  g.fillStyle = glow(g, x, foot - 24, 70, FIRE);
  g.fill();
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 4;
  g.stroke();
  flame(g, x, foot - 2, 62, 62, `mouth${x}`);
}

/** The anvil on which the blade lies red-hot. */
function anvil(g: Pen, x: number, foot: number): void {
  polygon(
    g,
    [x - 96, foot - 62],
    [x + 78, foot - 62],
    [x + 124, foot - 52],
    [x + 70, foot - 38],
    [x + 34, foot - 34],
    [x + 50, foot],
    [x - 58, foot],
    [x - 42, foot - 34],
    [x - 88, foot - 40],
  );
  g.fillStyle = fade(g, 62, ['#b4bac8', '#5a6070', '#1e2028'], 'y', foot - 62);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 3;
  g.stroke();
}

const forge: Draw = (g, w, h) => {
  g.fillStyle = fade(g, 220, ['#1a0a10', '#54140f', '#a83a1c']);
  g.fillRect(0, 0, w, h);
  hills(g, w, 190, 70, '#2a0c10', 'forge', 6);
  aura(g, w / 2, 120, 250, '#ffb43c', 0.8);
  mirrored(g, w, () => furnace(g, 88, 214));
  anvil(g, w / 2, 206);
  g.save();
  g.translate(w / 2, 148);
  // The turns add up: the glow takes the first, the blade both, about 127 degrees in all. The
  // restore below gives the hammer and the sparks the picture's own axes again.
  g.rotate(Math.PI / 2 - 0.05);
  aura(g, 0, 0, 96, '#ff8a2c', 0.9);
  g.rotate(0.7);
  thingAt(g, LOOKS[HEAVEN_SWORD][0], 0, 0, 190);
  g.restore();
  thingAt(g, put(hammer, 28), w / 2 + 122, 116, 88);
  const roll = dice('sparks');
  for (let i = 0; i < 46; i++) {
    // A negative turn points upwards, since y grows downwards. Two rolls of 0.5 give a spark
    // straight above the anvil with a reach of 110, drawn at y = 146 - 88 = 58.
    const [turn, reach] = [-Math.PI * (0.1 + roll() * 0.8), 40 + roll() * 140];
    const [x, y] = [w / 2 + 30 + Math.cos(turn) * reach, 146 + Math.sin(turn) * reach * 0.8];
    line(g, clear('#ffdf8a', 0.9), 1.6, [x, y], [x + Math.cos(turn) * 9, y + Math.sin(turn) * 9]);
    shine(g, x, y, 5, '#ffca5c', 0.8);
  }
  gilded(g, '铸剑悬赏', w / 2 - 10, 64, 44);
  // Solid from 228 down, which hides the feet of hills and furnaces. The red glow has to come
  // after it, or it would be hidden too.
  g.fillStyle = fade(g, 30, [clear('#1a0a0a', 0), '#1a0a0a'], 'y', 198);
  g.fillRect(0, 198, w, h - 198);
  g.fillStyle = glow(g, w / 2, 420, 360, [clear('#8a2c14', 0.5), clear('#8a2c14', 0)]);
  g.fillRect(0, 230, w, h - 230);
  dusk(g, w, 640, 740, h, '#0e0606');
  motes(g, w, h, 50, '#ffb45c');
};

const plate =
  (isLit: boolean): Draw =>
  (g, w, h) => {
    // The stroke reaches up to 1.5 beyond its path, so the inset of 2 keeps it inside the picture.
    rounded(g, 2, 2, w - 4, h - 4, 10);
    g.fillStyle = isLit ? fade(g, h, ['#c8541c', '#7a1c10', '#3c0c0a']) : fade(g, h, ['#4a2c28', '#2a1614', '#180c0c']);
    g.fill();
    g.strokeStyle = isLit ? goldRim(g, h) : clear(GOLD, 0.55);
    g.lineWidth = isLit ? 3 : 1.8;
    g.stroke();
    disc(g, w / 2, 36, 36);
    g.fillStyle = glow(g, w / 2, 36, 36, [clear(isLit ? '#fff0a0' : GOLD, isLit ? 0.7 : 0.28), clear(GOLD, 0)]);
    g.fill();
  };

export default {
  frames: {
    godWeaponReward: {
      plate: [128, 118, plate(false)],
      plate_lit: [128, 118, plate(true)],
      done: [100, 62, seal('已完成', TONES.gold.light)],
    },
  },
  addresses: [[/activity\/operateBg\/weaponReward$/, () => [620, 846, forge]]],
} satisfies Pictures;
