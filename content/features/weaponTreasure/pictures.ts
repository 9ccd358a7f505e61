/*
 * Paints a backdrop of swords in the ground under a red moon, the panels and marks that go with
 * it, and the icon of item 110565. The backdrop works from far to near: sky, moon, far blades,
 * near blades, stone, and then the earth that covers their feet. One helper draws all the planted
 * swords, and its measures are fractions of the height it is given. The table at the end joins the
 * backdrop's address with those that the icon helper returns.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, line, mirrored, polygon, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { sealed } from '../../pictures/items/things';
import { swords } from '../../pictures/pictograms';
import { aura } from '../godWeapon/hovering';
import { dusk, motes, shine, TURN } from '../heroParty/splendour';

const EARTH = '#140810';

/** A blade that somebody left in the ground. */
function buried(g: Pen, x: number, foot: number, height: number, lean: number, light: string): void {
  // The origin moves to the foot, so the sword leans about the point where it enters the ground,
  // and negative y is up. The pommel ends at about 1.01 of `height`, so that is the sword's whole
  // length.
  g.save();
  g.translate(x, foot);
  g.rotate(lean);
  const half = height * 0.045;
  polygon(g, [-half, 0], [-half, -height * 0.66], [half, -height * 0.66], [half, 0]);
  g.fillStyle = fade(g, half * 2, [light, '#5a5470', '#221c30'], 'x', -half);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 1.5;
  g.stroke();
  // Overlaps the top of the blade and hides its flat end. Its stroke still uses the ink and width
  // set for the blade.
  rounded(g, -half * 4, -height * 0.71, half * 8, height * 0.055, 3);
  g.fillStyle = '#a8803c';
  g.fill();
  g.stroke();
  g.fillStyle = '#4a1c18';
  g.fillRect(-half * 0.7, -height * 0.93, half * 1.4, height * 0.22);
  disc(g, 0, -height * 0.95, half * 1.3);
  g.fillStyle = '#d9b46c';
  g.fill();
  g.restore();
}

/** A mountain of blades below a red moon, and a stone that waits for the finest. */
const tomb: Draw = (g, w, h) => {
  const roll = dice('tomb of swords');
  g.fillStyle = fade(g, 380, ['#120618', '#3c1030', '#a03030', '#f08a4a']);
  g.fillRect(0, 0, w, h);
  shine(g, w / 2, 178, 280, '#ffb070', 0.7);
  disc(g, w / 2, 178, 138);
  g.fillStyle = glow(g, w / 2 - 30, 140, 220, ['#fff2cc', '#ffc078', '#e8603c']);
  g.fill();
  hills(g, w, 300, 130, '#4a1630', 'tomb far', 6);
  for (let i = 0; i < 16; i++) {
    // Spreads sixteen blades evenly from 14 to w - 14.
    const x = 14 + (i * (w - 28)) / 15;
    // Near 0 in the middle and near 1 at the sides, so the row sinks towards the stone. At x = 14
    // it is about 0.95 and the blade is 46 + 57 = 103 high before its roll; at x = 290 only about
    // 50.
    const away = Math.abs(x / w - 0.5) * 2;
    buried(g, x, 330, 46 + away * 60 + roll() * 30, (roll() - 0.5) * 0.5, '#8a708c');
  }
  hills(g, w, 340, 60, '#260c1e', 'tomb near', 5);
  mirrored(g, w, () => {
    for (const [x, height, lean] of [
      [34, 216, -0.14],
      [86, 170, 0.12],
      [140, 128, -0.08],
    ])
      buried(g, x, 366, height, lean, '#e6dcf0');
  });
  // Two steps, painted from the bottom up. Each is a dark ellipse with a lighter one of the same
  // reach 8 or 10 pixels above it, which leaves the dark rim as the step's side.
  for (const [y, reach, fill] of [
    [356, 150, '#1a0e1c'],
    [346, 150, '#58405c'],
    [338, 116, '#2c1c34'],
    [330, 116, '#7a5c7a'],
  ] as const) {
    g.beginPath();
    g.ellipse(w / 2, y, reach, reach / 8, 0, 0, TURN);
    g.fillStyle = fill;
    g.fill();
  }
  // Clear at 330 and solid from 390, so the near blades, whose feet are at 366, sink into the
  // earth. The glow that follows starts at 390, on solid ground.
  g.fillStyle = fade(g, 60, [clear(EARTH, 0), EARTH], 'y', 330);
  g.fillRect(0, 330, w, h - 330);
  g.fillStyle = glow(g, w / 2, 590, 330, [clear('#8a2c3c', 0.55), clear('#8a2c3c', 0)]);
  g.fillRect(0, 390, w, h - 390);
  dusk(g, w, 660, 760, h, '#0c040a');
  motes(g, w, h, 55, '#ffb08a');
};

const shelf: Draw = (g, w, h) => {
  rounded(g, 2, 2, w - 4, h - 4, 14);
  g.fillStyle = fade(g, h, [clear('#4a1a24', 0.92), clear('#1c0a12', 0.95)]);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
};

/** The ground of the chosen award, between two blades of light. */
const altar: Draw = (g, w, h) => {
  aura(g, w / 2, h / 2, w / 2, '#ffb45c', 0.8);
  mirrored(g, w, () => {
    // Three points make a bracket whose tip points outwards; the thinner one beside it repeats the
    // shape further in.
    line(g, clear(GOLD_LIGHT, 0.9), 2.5, [16, h / 2 - 44], [6, h / 2], [16, h / 2 + 44]);
    line(g, clear(GOLD, 0.6), 1.5, [23, h / 2 - 34], [15, h / 2], [23, h / 2 + 34]);
  });
};

function plus(g: Pen, x: number, y: number, reach: number): void {
  // Each pair is half an arm, drawn to both sides of the middle, so a reach of 17 gives bars 34
  // long.
  for (const [dx, dy] of [
    [reach, 0],
    [0, reach],
  ])
    line(g, GOLD_LIGHT, 9, [x - dx, y - dy], [x + dx, y + dy]);
}

const choose: Draw = (g, w, h) => {
  rounded(g, 10, 10, w - 20, h - 20, 10);
  g.fillStyle = fade(g, h, ['#4c1c20', '#220c10']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 3;
  g.stroke();
  plus(g, w / 2, 46, 17);
};

/** The upper part is empty, since the item's count stands there. */
const ownChoice: Draw = (g, w, h) => {
  // For a height of 31 the band runs from 9 to 30. The last pixel leaves room for the outer half
  // of the stroke.
  const [top, high] = [9, h - 10];
  rounded(g, 24, top, w - 48, high, high / 2);
  g.fillStyle = fade(g, high, [TONES.red.light, TONES.red.base, TONES.red.dark], 'y', top);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 1.5;
  g.stroke();
  write(g, '自选', w / 2, top + high / 2, 17, { font: 'Song', fill: GOLD_LIGHT, edge: INK, edgeWidth: 3 });
};

export default {
  frames: {
    godWeaponTreasure: {
      text2: [112, 31, ownChoice],
      shelf: [604, 146, shelf],
      altar: [168, 136, altar],
      choose: [112, 112, choose],
    },
  },
  addresses: [
    [/activity\/operateBg\/weaponTreasure$/, () => [620, 846, tomb]],
    ...itemIcons({ 110565: sealed(swords, '剑') }),
  ],
} satisfies Pictures;
