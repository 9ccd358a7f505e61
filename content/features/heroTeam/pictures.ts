// The drill ground on which teams line up, and what lies on it.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  glow,
  goldRim,
  hills,
  lacquer,
  line,
  mirrored,
  polygon,
  write,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { button } from '../../pictures/buttons';
import { lock } from '../../pictures/marks';
import { helmet, type Pictogram, swap, sword, tally } from '../../pictures/pictograms';

/**
 * Counted in units from the top and not as a share of the height. Sky, hills, ground, grass and
 * camp all hang on it, while the lanes and the lower shade have fixed heights of their own that
 * must be moved separately.
 */
const HORIZON = 150;

/**
 * The point (x, y) is the middle of the foot, and size is both the height and half the width. At
 * size 30 the eaves stand 24 to each side and 15 up.
 */
function tent(g: Pen, x: number, y: number, size: number): void {
  polygon(
    g,
    [x - size, y],
    [x - size * 0.8, y - size * 0.5],
    [x, y - size],
    [x + size * 0.8, y - size * 0.5],
    [x + size, y],
  );
  g.fillStyle = fade(g, size * 2, ['#e6d6b0', '#c9b488', '#8a7450'], 'x', x - size);
  g.fill();
  // The red band lies just below the eaves, where roof and walls meet. The opening is drawn after
  // it and stays under it, since 0.42 is less than 0.48.
  line(g, '#8f211a', size / 9, [x - size * 0.82, y - size * 0.48], [x + size * 0.82, y - size * 0.48]);
  polygon(g, [x - size * 0.2, y], [x, y - size * 0.42], [x + size * 0.2, y]);
  g.fillStyle = '#3a2a1c';
  g.fill();
}

function flag(g: Pen, x: number, y: number, height: number): void {
  const top = y - height;
  const fly = height * 0.42;
  line(g, '#2e2014', 2.5, [x, y], [x, top - 5]);
  // The path is left open along the pole. The fill closes it by itself, but the gold edge runs
  // only along the two waving sides.
  g.beginPath();
  g.moveTo(x, top);
  g.quadraticCurveTo(x + fly * 0.5, top + fly * 0.3, x + fly, top + fly * 0.34);
  g.quadraticCurveTo(x + fly * 0.5, top + fly * 0.6, x, top + fly * 0.85);
  g.fillStyle = fade(g, fly, [TONES.red.light, TONES.red.base], 'x', x);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1;
  g.stroke();
}

function camp(g: Pen, w: number): void {
  const roll = dice('camp');
  // The order builds depth. The tents stand at 144, the stakes rise from 156 in front and hide
  // their feet, the rail crosses the stakes at 148, and the flags come last with their feet at
  // 158.
  for (let x = 30; x < w; x += 84) tent(g, x + roll() * 24, HORIZON - 6, 24 + roll() * 9);
  // Stakes are 6 wide and set every 7, which leaves a gap of 1 through which the tents show.
  for (let x = 0; x < w; x += 7) {
    const top = HORIZON - 10 - roll() * 4;
    polygon(g, [x, HORIZON + 6], [x, top], [x + 3, top - 5], [x + 6, top], [x + 6, HORIZON + 6]);
    g.fillStyle = roll() < 0.5 ? '#5a4028' : '#6b4d30';
    g.fill();
  }
  line(g, '#3a2816', 2, [0, HORIZON - 2], [w, HORIZON - 2]);
  for (let x = 12; x < w; x += 116) flag(g, x, HORIZON + 8, 58);
}

const drillGround: Draw = (g, w, h) => {
  const roll = dice('drill ground');
  g.fillStyle = fade(g, HORIZON, ['#4d5a68', '#b08a68', '#ecc890']);
  g.fillRect(0, 0, w, HORIZON);
  hills(g, w, HORIZON + 10, 130, '#6c6a70', 'far camp', 6);
  hills(g, w, HORIZON + 30, 110, '#3f4a44', 'near camp', 4);
  // The ground is filled after the hills, so it covers whatever part of them falls below the
  // horizon. The rectangle runs past the bottom, where the canvas cuts it.
  g.fillStyle = fade(g, h - HORIZON, ['#7f8250', '#66723f', '#46522e'], 'y', HORIZON);
  g.fillRect(0, HORIZON, w, h);
  // Three lanes, trodden bare.
  for (const y of [268, 464, 660]) {
    // Each lane is 70 overlapping patches whose middles stray up to 45 above or below its line.
    // Their colour reaches full transparency at the radius, so the square that is filled shows no
    // border.
    for (let n = 0; n < 70; n++) {
      const [x, at, r] = [roll() * w, y + (roll() - 0.5) * 90, 36 + roll() * 44];
      g.fillStyle = glow(g, x, at, r, ['#c2a87455', '#c2a87400']);
      g.fillRect(x - r, at - r, 2 * r, 2 * r);
    }
  }
  for (let n = 0; n < 420; n++) {
    const [x, y] = [roll() * w, HORIZON + 14 + roll() * 640];
    // Size grows with y to give depth. In a height of 996, a tuft at y = 200 measures at most 3.4
    // and one at 800 at most 7.6.
    const size = 2 + (y / h) * 7 * roll();
    // Three of every four marks are tufts of grass, and the fourth is a flat spot: 315 and 105 in
    // all.
    if (n % 4)
      line(
        g,
        roll() < 0.5 ? '#46562a88' : '#9aa46088',
        1.2,
        [x - size / 2, y - size],
        [x, y],
        [x + size / 2, y - size * 1.2],
      );
    else {
      g.beginPath();
      // An end angle of 7 is more than a full turn, so the canvas draws the whole ellipse.
      g.ellipse(x, y, size * 0.7, size * 0.4, 0, 0, 7);
      g.fillStyle = '#5c503c88';
      g.fill();
    }
  }
  camp(g, w);
  // The five clear colours between the dark ones hold the shade to the left and right sides.
  g.fillStyle = fade(g, w, ['#14100d88', ...Array<string>(5).fill('#14100d00'), '#14100d88'], 'x');
  g.fillRect(0, 0, w, h);
  // The shade deepens from 690 to 800 and keeps its last colour below that, so the rest of the
  // picture down to the bottom is solid.
  g.fillStyle = fade(g, 110, ['#1d161100', '#1d1611'], 'y', 690);
  g.fillRect(0, 690, w, h);
};

/** Draws a round thing as it looks lying on the ground. */
const lying =
  (draw: (g: Pen, r: number) => void): Draw =>
  (g, w, h) => {
    // The drawing works with a plain circle of radius r around (0, 0), and the scale flattens it.
    // For 190 by 92, r is 95 and heights shrink to 0.48, strokes included.
    g.translate(w / 2, h / 2);
    g.scale(1, h / w);
    draw(g, w / 2);
  };

const placeMark = lying((g, r) => {
  disc(g, 0, 0, r - 4);
  g.fillStyle = glow(g, 0, 0, r, ['#2a1c1030', '#2a1c1090']);
  g.fill();
  g.strokeStyle = clear(GOLD_LIGHT, 0.85);
  g.lineWidth = 4;
  g.stroke();
  for (let side = 0; side < 8; side++) {
    // The turns add up, one eighth each time, so every group can be drawn as if it lay straight
    // below the middle.
    g.rotate(Math.PI / 4);
    for (const bar of [0, 1, 2]) {
      const y = r * (0.62 + bar * 0.1);
      // The three bits of side say which bars are broken, so each of the eight combinations occurs
      // once. Side 5 is 101 in binary: bars 0 and 2 get a gap and bar 1 is whole, its two halves
      // meeting at the middle.
      const gap = (side >> bar) & 1 ? 3 : 0;
      for (const way of [-1, 1]) line(g, clear(GOLD, 0.6), 4, [way * gap, y], [way * r * 0.17, y]);
    }
  }
});

const shadow = lying((g, r) => {
  disc(g, 0, 0, r);
  g.fillStyle = glow(g, 0, 0, r, ['#20140a70', '#20140a50', '#20140a00']);
  g.fill();
});

const band: Draw = (g, w, h) => {
  const ends = (colour: string) =>
    fade(g, w, [clear(colour, 0), ...Array<string>(5).fill(clear(colour, 0.82)), clear(colour, 0)], 'x');
  g.fillStyle = ends(INK);
  g.fillRect(0, 0, w, h);
  g.fillStyle = ends(GOLD);
  // Rows 0 and h - 1 are the first and last of the picture, so both gold lines stay inside it.
  for (const y of [0, h - 1]) g.fillRect(0, y, w, 1);
};

const plate: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.ink, 14);
  mirrored(g, w, () => cloud(g, 14, h / 2, 22, clear(GOLD, 0.7)));
};

const pictured =
  (what: Pictogram): Draw =>
  (g, w) => {
    g.save();
    // Pictograms are drawn in units of 100, so a width of 30 scales them by 0.3. Height is not
    // considered, and the motif keeps its proportions.
    g.scale(w / 100, w / 100);
    what(g);
    g.restore();
  };

export const roundButton =
  (what: Pictogram, tone: Tone, words: string): Draw =>
  (g, w, h) => {
    // Disc and motif hang from the top at fixed sizes, and the words stand 13 above the bottom. At
    // a height of 84 their middle is at 71 while the rim ends near 70, so the words overlap the
    // rim and need their ink edge to stay readable.
    disc(g, w / 2, 36, 33);
    g.fillStyle = glow(g, w / 2, 28, 42, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, 72);
    g.lineWidth = 3;
    g.stroke();
    g.save();
    g.translate(w / 2 - 25, 9);
    pictured(what)(g, 50, 50);
    g.restore();
    write(g, words, w / 2, h - 13, 20, { font: 'Song', edge: INK, edgeWidth: 5 });
  };

const heading =
  (words: string): Draw =>
  (g, w, h) => {
    write(g, words, w / 2, h / 2, 28, { edge: INK });
    mirrored(g, w, () => cloud(g, 8, h / 2, 30, GOLD));
  };

export default {
  frames: {
    teams: {
      teams_ground: [190, 92, placeMark],
      teams_shadow: [180, 80, shadow],
      teams_band: [222, 52, band],
      teams_plate: [340, 56, plate],
      teams_lock: [34, 42, lock],
      teams_power: [30, 30, pictured(tally('令'))],
      teams_btnJade: [168, 58, button(TONES.jade)],
      teams_btnRed: [184, 62, button(TONES.red)],
      teams_btnArms: [88, 84, roundButton(swap(sword), TONES.jade, '兵种克制')],
      teams_btnEnemy: [88, 84, roundButton(helmet, TONES.red, '敌军阵容')],
    },
    trial: { trial_awardText_2: [220, 38, heading('通关奖励')] },
  },
  addresses: [[/hero\/page\/embattleBg$/, () => [624, 996, drillGround]]],
} satisfies Pictures;
